import { smallPhone } from '../browser';
import { isAt } from '../checkout';
import { cardExpiry } from '../days';
import { focused, goTo, isLedTo, pressByKeys } from '../focus';
import { journey } from '../journey';

journey('a flight is searched, chosen and paid for with the keyboard alone', async (traveller) => {
  const { page, open, sees, misses, waitsFor, picture } = traveller;
  const { keyboard } = page;
  const to = (name: RegExp, key?: string) => goTo(traveller, name, key);
  const ledTo = (name: RegExp) => isLedTo(traveller, name);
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
  await ledTo(/^Enter a city/);
  // Each letter by itself would bring another list.
  await keyboard.insertText('new york');
  await sees(/John F\. Kennedy/);
  await choose(/John F\. Kennedy/, 'ArrowDown');
  await ledTo(/, 20\d\d$/);
  await keyboard.press('ArrowDown');
  await picture('day');
  await keyboard.press('Enter');
  await ledTo(/^(Where to|Depart)/);
  await choose(/^Search flights/);

  await sees('Filter by');
  await choose(/^Stops/);
  await ledTo(/^Stops/);
  await to(/^Nonstop/);
  await keyboard.press('Escape');
  // Who leaves a sheet is where he was.
  await ledTo(/^Stops/);
  await choose(/^\$\d/);
  await ledTo(/^Proceed with/);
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
  await ledTo(/^Month/);
  await choose(/^May/, 'ArrowDown');
  await ledTo(/Day/);
  await keyboard.type('12');
  await ledTo(/Year/);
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
  await ledTo(/for traveler Ada/);
  await picture('seat');
  // On some days there is a flight to change to.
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
