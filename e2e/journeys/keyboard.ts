import { smallPhone } from '../browser';
import { isAt } from '../checkout';
import { cardExpiry } from '../days';
import { focused, moveFocusTo, pressByKeys, waitForFocus } from '../focus';
import { journey } from '../journey';

journey('a flight can be searched, chosen and paid for with the keyboard alone', async (traveller) => {
  const { page, open, sees, misses, waitsFor, picture } = traveller;
  const { keyboard } = page;
  const to = (name: RegExp, key?: string) => moveFocusTo(traveller, name, key);
  const waitForFocusOn = (name: RegExp) => waitForFocus(traveller, name);
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  const fill = async (name: RegExp, text: string) => {
    await to(name);
    await keyboard.type(text);
  };

  await page.setViewportSize(smallPhone);
  await open();
  await sees('Search flights');
  await choose(/^Round trip/);
  await to(/^One way/, 'ArrowLeft');
  await keyboard.press('Space');
  await choose(/^Where to/);
  await waitForFocusOn(/^Enter a city/);
  // Typed at once, since each single letter would reload the suggestions.
  await keyboard.insertText('new york');
  await sees(/John F\. Kennedy/);
  await choose(/John F\. Kennedy/, 'ArrowDown');
  await waitForFocusOn(/, 20\d\d$/);
  await keyboard.press('ArrowDown');
  await picture('day');
  await keyboard.press('Enter');
  await waitForFocusOn(/^(Where to|Depart)/);
  await choose(/^Search flights/);

  await sees('Filter by');
  await choose(/^Stops/);
  await waitForFocusOn(/^Stops/);
  await to(/^Nonstop/);
  await keyboard.press('Escape');
  // Closing a sheet returns the focus to the button that opened it.
  await waitForFocusOn(/^Stops/);
  await choose(/^\$\d/);
  await waitForFocusOn(/^Proceed with/);
  await keyboard.press('Enter');
  await misses(/^Proceed with/);

  await sees('Travel protection');
  await to(/add travel protection/);
  await keyboard.press('Space');
  await sees('Added');
  await choose(/^Continue$/);
  await waitsFor(isAt('/air/pax'));
  await fill(/^First name/, 'Ada');
  await fill(/^Last name/, 'Byron');
  await choose(/^Date of birth: Month/);
  await waitForFocusOn(/^Month/);
  await choose(/^May/, 'ArrowDown');
  await waitForFocusOn(/Day/);
  await keyboard.type('12');
  await waitForFocusOn(/Year/);
  await keyboard.type('1988');
  await to(/^male/i);
  await to(/^female/i, 'ArrowRight');
  await keyboard.press('Space');
  await choose(/^Continue to seats/);
  await sees('Please enter the email address');
  await to(/^Email address/, 'Shift+Tab');
  await keyboard.type('ada.byron@mail.example');
  await choose(/^Continue to seats/);

  await waitsFor(isAt('/air/seatmap'));
  await to(/^\d+[A-F]/);
  await keyboard.press('ArrowRight');
  await keyboard.press('Enter');
  await choose(/^Select: Ada/);
  await waitForFocusOn(/for traveler Ada/);
  await picture('seat');
  // On some days the trip has a connecting flight.
  await to(/^(Next flight|Confirm)/);
  while (/^Next/.test(await focused(traveller))) {
    await keyboard.press('Enter');
    await page.waitForTimeout(300);
  }
  await keyboard.press('Enter');

  await waitsFor(isAt('/air/book'));
  await fill(/^Card number/, '4111111111111111');
  await fill(/^Name on card/, 'Ada Byron');
  await fill(/^Expiry/, cardExpiry);
  await fill(/^CVV/, '123');
  await fill(/^Address/, '2200 Ocean Avenue');
  await fill(/^City/, 'Santa Monica');
  await choose(/^State/);
  await choose(/^CA - /, 'ArrowDown');
  await fill(/^ZIP/, '90405');
  await fill(/^Phone/, '3105550123');
  await picture('card');
  await choose(/^Confirm and book/);
  await waitsFor(isAt('/confirmationnext'));
});
