import {
  amountIn,
  fillCanadianBilling,
  goToPayment,
  isAt,
  KEEP_FARE,
  searchFlights,
  tapSeat,
  totalOf,
} from '../checkout';
import { journey, type Traveller } from '../journey';

/** What is sent to be booked: the request's name and how it is paid. */
function followBookings({ page }: Traveller): string[] {
  const sent: string[] = [];
  page.on('request', (request) => {
    const [, name] = /\/((?:re)?book)$/.exec(request.url()) ?? [];
    const { paymentMethod = '' } = name ? JSON.parse(request.postData() ?? '{}') : {};
    if (name) sent.push(`${name} ${paymentMethod}`.trim());
  });
  return sent;
}

/** The phone ends the app while it waits for a booking; started again, it searches the same flights. */
async function startAnew(traveller: Traveller, settings: Record<string, string>): Promise<void> {
  await traveller.waitsFor(isAt('/air/bookingmidscreen'));
  await searchFlights(traveller, { case: 'noSeatMap', ...settings });
  await traveller.page.getByTestId('contract-press').first().click();
}

journey('a wallet is asked for a new price, also after the app was started anew', async (traveller) => {
  const { page, press, waitsFor, equal, told } = traveller;
  const sent = followBookings(traveller);
  await goToPayment(traveller, { wallet: 'paid', case: 'noSeatMap,priceUp' });
  await page.getByTestId('payment-option-applepay').click();
  await page.getByTestId('book-button').click();
  await startAnew(traveller, { wallet: 'paid' });
  await press('OK');
  await press('Accept the new price');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['book applepay', 'book applepay']);
  equal((await told('ApplePayModule.presentApplePay')).length, 1);
});

journey('a lender is asked for a new price, also after the app was started anew', async (traveller) => {
  const { page, press, pressInFrame, waitsFor, equal } = traveller;
  const sent = followBookings(traveller);
  await goToPayment(traveller, { portal: 'CA', case: 'noSeatMap,priceUp' });
  await page.getByTestId('payment-option-paybright').click();
  await fillCanadianBilling(traveller);
  await page.getByTestId('book-button').click();
  await pressInFrame('PayBright', 'Approve');
  await startAnew(traveller, { portal: 'CA' });
  await press('OK');
  await press('Accept the new price');
  await pressInFrame('PayBright', 'Approve');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['book paybright', 'book paybright']);
});

const cents = (amount: number) => Number(amount.toFixed(2));

/** The price is complete some time after its page is there. */
async function costs(traveller: Traveller, sum: number): Promise<void> {
  for (let looks = 0; looks < 100 && (await totalOf(traveller)) !== sum; looks++)
    await traveller.page.waitForTimeout(100);
  traveller.equal(await totalOf(traveller), sum);
}

// The services hold the sum of the booking against all that was chosen.
journey('an app that was closed comes back with all that was chosen, for the same sum', async (traveller) => {
  const { page, press, open, sees, type, waitsFor, equal } = traveller;
  const booked: { SelectedCarDetails: unknown }[] = [];
  page.on('request', (request) => {
    if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
  });
  const settings = { user: 'sam.rivera@mail.example', exp: 'app_car_in_path:variation' };
  const closeApp = async () => {
    await press('Back to the home screen');
    await open({ open: '/', ...settings });
    await sees('Total price');
  };
  await searchFlights(traveller, { isRoundTrip: true, ...settings });
  await page.getByTestId('contract-press').first().click();
  await press(KEEP_FARE);
  await press('Upgrade Main Cabin');
  await page.getByRole('button', { name: 'Upgraded Main Cabin' }).waitFor();
  await press(/^add now: Flexible ticket/);
  await press(/^redeem instant redemption points/);
  await sees('(3000 points redeemed)');
  const fare = await totalOf(traveller);

  await tapSeat(traveller, 'first');
  await press('Select: Sam Rivera');
  const seat = page.getByTestId('seat-price');
  await seat.filter({ hasNotText: '$0.00' }).waitFor();
  const withSeat = cents(fare + (await amountIn(seat)));
  await closeApp();
  await costs(traveller, withSeat);
  // The points that are left are offered for the fare.
  await press('minimize popup');

  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/seatmap'));
  await press(/^(Confirm|Next flight)/);
  if (!(await page.evaluate(isAt('/air/book')))) await press('Confirm');
  await waitsFor(isAt('/air/book'));
  await press('See car options');
  await press(/^Add to Trip: Nissan/);
  await sees('Rental car (USD)');
  const total = await totalOf(traveller);
  await closeApp();
  await costs(traveller, total);
  await type('CVV *', '123');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  equal(
    booked.map(({ SelectedCarDetails }) => Boolean(SelectedCarDetails)),
    [true],
  );
});
