import { doubleTexts } from '../cutTexts';
import { goTo, isLedTo } from '../focus';
import { journey } from '../journey';
import { knowsTheApp, openTrip } from '../trips';

journey('an insurance of a trip is found and paid for with the keyboard alone', async (traveller) => {
  const { page, open, sees, misses, picture } = traveller;
  const { keyboard } = page;
  const choose = async (name: RegExp, key?: string) => {
    await goTo(traveller, name, key);
    await keyboard.press('Enter');
  };
  const fill = async (name: RegExp, text: string) => {
    await goTo(traveller, name);
    await keyboard.type(text);
  };
  await open({ tab: 'trips', user: 'ben.moss@mail.example' });
  await sees(/4102801/);
  await choose(/4102801/);
  // The tour of a first visit takes the focus, and gives way to the Escape key.
  await isLedTo(traveller, /^Skip/);
  await keyboard.press('Escape');
  await misses('Skip');
  await choose(/^Add Travel protection plan/);
  await isLedTo(traveller, /^Remove Travel protection plan/);
  await choose(/^Check out/);
  await isLedTo(traveller, /^Close/);
  await goTo(traveller, /^Saved card/);
  await choose(/^New card/, 'ArrowRight');
  await fill(/card number/, '4111111111111111');
  await fill(/^Name on card/, 'Ben Moss');
  await fill(/expiry/, '0931');
  await fill(/CVV/, '123');
  await picture('card');
  await choose(/^Confirm and pay/);
  await sees('Your add-ons are booked.');
  await misses('Review and pay');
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
  await press('Add Travel protection plan');
  await picture('cart');
  await press('Check out');
  await sees('Review and pay');
  await picture('payment');
  await press('New card');
  await picture('card');
});
