import { journey } from '../journey';
import { openTrip, skipTours } from '../trips';

journey('a declined card can be replaced, and trips changed and cancelled in the chat', async (traveller) => {
  const { page, open, press, pressInFrame, sees, misses, picture } = traveller;
  const chat = page.frameLocator('[data-testid=chatbot-webview] iframe');
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'paul.weber@mail.example', portal: 'KQ' });
  await openTrip(traveller, 4102809);
  await picture('declined');
  await press(/^Your card was declined\. Pay/);
  await pressInFrame(/4102809/, 'Pay with a new card');
  await page.getByRole('button', { name: 'Choose seats' }).waitFor();
  await misses(/^Your card was declined/);
  await press('Go back');

  await openTrip(traveller, 4102810);
  await press(/^The airline has changed your flight/);
  await pressInFrame(/^Chat/, 'CustomerAcceptedOptionsAtChatbot_event');
  await press('Minimize the chat');
  await misses(/^The airline has changed your flight/);
  await press('Go back');

  await openTrip(traveller, 4102801);
  await press('Change your flights');
  await pressInFrame(/^Chat/, 'NewExchangeGuid');
  await press('Minimize the chat');
  await sees(/^Booking no\. 41\d{3}$/);
  await picture('exchanged');
  await press('Go back');

  // A link opens another trip while the chat is still running.
  await openTrip(traveller, 4102814);
  await press('Cancel your booking');
  await chat.getByText('Chat · Booking 4102814').waitFor();
  await press('Minimize the chat');
  const guid = '0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0011';
  await page.evaluate((other) => {
    globalThis.openSelfServDeeplink?.({ deepLinkType: 'confirmation', guid: other, url: '' });
  }, guid);
  await sees('Booking no. 4102811');
  await chat.getByText('CancellationStatus').evaluate((it) => (it as HTMLElement).click());
  await press('Go back');
  await press('Canceled');
  await openTrip(traveller, 4102814);
  await picture('canceled');
  await press('See your refund');
  await chat.getByText('Chat · Booking 4102814').waitFor();
});
