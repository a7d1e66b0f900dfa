import { doubleTexts } from '../cutTexts';
import { cardExpiry } from '../days';
import { goTo, isLedTo, pressByKeys } from '../focus';
import { journey } from '../journey';
import { knowsTheApp, openTrip } from '../trips';

journey('an insurance of a trip is found and paid for with the keyboard alone', async (traveller) => {
  const { page, open, sees, misses, picture } = traveller;
  const { keyboard } = page;
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  const fill = async (name: RegExp, text: string) => {
    await goTo(traveller, name);
    await keyboard.type(text);
  };
  await open({ tab: 'trips', user: 'ben.moss@mail.example' });
  await sees('All your trips in one place');
  await choose(/^Skip/);
  await misses('All your trips in one place');
  await choose(/4102801/);
  // The tour of a first visit takes the focus, and gives way to the Escape key.
  await isLedTo(traveller, /^Skip/);
  await keyboard.press('Escape');
  await misses('Skip');
  await sees('Travel protection plan');
  await choose(/^Add Travel protection plan/);
  await isLedTo(traveller, /^Remove Travel protection plan/);
  await choose(/^Check out/);
  await isLedTo(traveller, /^Close/);
  await goTo(traveller, /^Saved card/);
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

journey('whoever uses the keyboard keeps his place in a trip', async (traveller) => {
  const { page, open, sees, waitsFor } = traveller;
  const { keyboard } = page;
  const ledTo = (name: RegExp) => isLedTo(traveller, name);
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  await knowsTheApp(traveller);
  await open({ tab: 'trips', user: 'kim.moss@mail.example', case: 'slow=1500@GetDetails' });
  await sees(/4102801/);
  await choose(/4102801/);
  await ledTo(/^Booking no/);
  await choose(/^Ask us/, 'Shift+Tab');
  await ledTo(/^Minimize/);
  await keyboard.press('Escape');
  await ledTo(/^Ask us/);

  // The Escape key ends the tour of the seats and leaves their sheet open.
  await choose(/^Choose seats/);
  await ledTo(/^Close/);
  await choose(/^Select seats/);
  await sees('What the seats mean');
  await choose(/^Show me around/);
  await ledTo(/^Skip/);
  await keyboard.press('Escape');
  await ledTo(/^Select seats/);
  await keyboard.press('Escape');
  await ledTo(/^Choose seats/);

  // A page follows in the same sheet.
  await choose(/^Auto check-in/);
  await ledTo(/^Close/);
  await choose(/^Add/);
  await ledTo(/^Details as in the passport/);
  await keyboard.press('Escape');
  await ledTo(/^Auto check-in/);

  // A key that is held down does not go on to close what it has opened.
  await goTo(traveller, /^View details/);
  for (let times = 0; times < 25; times++) {
    await keyboard.down('Enter');
    await page.waitForTimeout(40);
  }
  await keyboard.up('Enter');
  await ledTo(/^Close/);
  await keyboard.press('Escape');
  await ledTo(/^View details/);

  await choose(/^Go back/, 'Shift+Tab');
  await waitsFor(() => !document.querySelector('[data-testid="trip-booking"]'));
  await ledTo(/4102801/);
});

journey('a trip and its payment with texts twice as large', async (traveller) => {
  const { page, open, press, sees, picture } = traveller;
  await doubleTexts(page);
  await knowsTheApp(traveller);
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
