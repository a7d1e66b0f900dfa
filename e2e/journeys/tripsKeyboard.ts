/*
 * Registers three journeys in the Trips app: two are driven by the keyboard, and one by presses
 * with the text size doubled. The keyboard journeys move the focus, press a key and then wait for
 * the control that has to hold the focus next. Each such wait checks the focus and also tells when
 * the next key can be sent. Loading the file only registers the journeys; the runner calls them
 * later with a traveller of their own.
 */
import { doubleTextSize } from '../cutTexts';
import { cardExpiry } from '../days';
import { moveFocusTo, pressByKeys, waitForFocus } from '../focus';
import { journey } from '../journey';
import { openTrip, skipTours } from '../trips';

journey('trip insurance can be found and paid for with the keyboard alone', async (traveller) => {
  const { page, open, sees, misses, picture } = traveller;
  const { keyboard } = page;
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  // Keys go to whatever has the focus, so the move has to finish before the typing starts.
  const fill = async (name: RegExp, text: string) => {
    await moveFocusTo(traveller, name);
    await keyboard.type(text);
  };
  await open({ tab: 'trips', user: 'ben.moss@mail.example' });
  await sees('All your trips in one place');
  await choose(/^Skip/);
  await misses('All your trips in one place');
  await choose(/4102801/);
  // On a first visit the tour takes the focus. Escape closes it.
  await waitForFocus(traveller, /^Skip/);
  await keyboard.press('Escape');
  await misses('Skip');
  await sees('Travel protection plan');
  await choose(/^Add Travel protection plan/);
  // The button just pressed gives way to its opposite, which must take over the focus. Otherwise a
  // keyboard user would lose their place on the page.
  await waitForFocus(traveller, /^Remove Travel protection plan/);
  await choose(/^Check out/);
  await waitForFocus(traveller, /^Close/);
  // Puts the focus on the saved card first, so that ArrowRight has a starting point from which to
  // reach the new card.
  await moveFocusTo(traveller, /^Saved card/);
  await choose(/^New card/, 'ArrowRight');
  await fill(/card number/, '4111111111111111');
  await fill(/^Name on card/, 'Ben Moss');
  await fill(/expiry/, cardExpiry);
  await fill(/CVV/, '123');
  await picture('card');
  await choose(/^Confirm and pay/);
  await sees('Your add-ons are booked.');
  await misses('Review and pay');
});

journey('closing a sheet or page of a trip returns the keyboard focus to where it was', async (traveller) => {
  const { page, open, sees, waitsFor } = traveller;
  const { keyboard } = page;
  const waitForFocusOn = (name: RegExp) => waitForFocus(traveller, name);
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  // This works through an init script, which runs only in documents loaded afterwards, so it has
  // to come before `open`.
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'kim.moss@mail.example', case: 'slow=1500@GetDetails' });
  await sees(/4102801/);
  await choose(/4102801/);
  await waitForFocusOn(/^Booking no/);
  await choose(/^Ask us/, 'Shift+Tab');
  await waitForFocusOn(/^Minimize/);
  await keyboard.press('Escape');
  await waitForFocusOn(/^Ask us/);

  // Escape closes the tour of the seat map, but not the sheet below it.
  await choose(/^Choose seats/);
  await waitForFocusOn(/^Close/);
  await choose(/^Select seats/);
  await sees('What the seats mean');
  await choose(/^Show me around/);
  await waitForFocusOn(/^Skip/);
  await keyboard.press('Escape');
  await waitForFocusOn(/^Select seats/);
  // With the tour gone, the second Escape reaches the sheet, and the focus returns to the button
  // that opened it.
  await keyboard.press('Escape');
  await waitForFocusOn(/^Choose seats/);

  // The next page opens in the same sheet.
  await choose(/^Auto check-in/);
  await waitForFocusOn(/^Close/);
  await choose(/^Add/);
  await waitForFocusOn(/^Details as in the passport/);
  await keyboard.press('Escape');
  await waitForFocusOn(/^Auto check-in/);

  // Holding Enter down must not also close the sheet that it opened.
  await moveFocusTo(traveller, /^View details/);
  // Repeated `down` calls without an `up` arrive as the auto-repeat of a held key. 25 rounds of 40
  // ms hold Enter for at least a second, long enough for repeats to land on the Close button once
  // it has the focus.
  for (let times = 0; times < 25; times++) {
    await keyboard.down('Enter');
    await page.waitForTimeout(40);
  }
  await keyboard.up('Enter');
  await waitForFocusOn(/^Close/);
  await keyboard.press('Escape');
  await waitForFocusOn(/^View details/);

  await choose(/^Go back/, 'Shift+Tab');
  // The trip has to leave the document before the focus is checked on its entry in the list.
  await waitsFor(() => !document.querySelector('[data-testid="trip-booking"]'));
  await waitForFocusOn(/4102801/);
});

journey('a trip and its payment page work with text twice as large', async (traveller) => {
  const { page, open, press, sees, picture } = traveller;
  await doubleTextSize(page);
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'max.moss@mail.example' });
  await sees(/4102801/);
  await picture('list');
  await openTrip(traveller, 4102801);
  await sees('Travel protection plan');
  await picture('trip');
  await press(/^ATH - JFK/);
  await picture('return');
  await press('View details');
  await picture('flights');
  await press('Travelers');
  await picture('travelers');
  await press('Close');
  await press('Add Travel protection plan');
  await picture('cart');
  await press('Check out');
  await sees('Review and pay');
  await picture('payment');
  await press('New card');
  await picture('card');
});
