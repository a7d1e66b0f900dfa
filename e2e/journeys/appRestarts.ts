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

/** Records each booking request: its name and payment method. */
function sentBookings({ page }: Traveller): string[] {
  const sent: string[] = [];
  page.on('request', (request) => {
    const [, name] = /\/((?:re)?book)$/.exec(request.url()) ?? [];
    const { paymentMethod = '' } = name ? JSON.parse(request.postData() ?? '{}') : {};
    if (name) sent.push(`${name} ${paymentMethod}`.trim());
  });
  return sent;
}

/** Restarts the app while it waits for a booking, then searches for the same flights and selects the fare again. */
async function restartApp(traveller: Traveller, settings: Record<string, string>): Promise<void> {
  await traveller.waitsFor(isAt('/air/bookingmidscreen'));
  await searchFlights(traveller, { case: 'noSeatMap', ...settings });
  await traveller.page.getByTestId('contract-press').first().click();
}

journey('accepting a new price opens the wallet again, even after an app restart', async (traveller) => {
  const { page, press, waitsFor, equal, told } = traveller;
  const sent = sentBookings(traveller);
  await goToPayment(traveller, { wallet: 'paid', case: 'noSeatMap,priceUp' });
  await page.getByTestId('payment-option-applepay').click();
  await page.getByTestId('book-button').click();
  await restartApp(traveller, { wallet: 'paid' });
  await press('OK');
  await press('Accept the new price');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['book applepay', 'book applepay']);
  equal((await told('ApplePayModule.presentApplePay')).length, 1);
});

journey('accepting a new price opens the lender again, even after an app restart', async (traveller) => {
  const { page, press, pressInFrame, waitsFor, equal } = traveller;
  const sent = sentBookings(traveller);
  await goToPayment(traveller, { portal: 'CA', case: 'noSeatMap,priceUp' });
  await page.getByTestId('payment-option-paybright').click();
  await fillCanadianBilling(traveller);
  await page.getByTestId('book-button').click();
  await pressInFrame('PayBright', 'Approve');
  await restartApp(traveller, { portal: 'CA' });
  await press('OK');
  await press('Accept the new price');
  await pressInFrame('PayBright', 'Approve');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['book paybright', 'book paybright']);
});

const cents = (amount: number) => Number(amount.toFixed(2));

/** Polls, since the page shows an incomplete price at first. */
async function expectTotal(traveller: Traveller, sum: number): Promise<void> {
  for (let looks = 0; looks < 100 && (await totalOf(traveller)) !== sum; looks++)
    await traveller.page.waitForTimeout(100);
  traveller.equal(await totalOf(traveller), sum);
}

// The services also check the booking's total against everything selected.
journey('a closed app restores all choices of the checkout and their total', async (traveller) => {
  const { page, press, open, sees, type, waitsFor, equal } = traveller;
  const booked: { SelectedCarDetails: unknown }[] = [];
  page.on('request', (request) => {
    if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
  });
  const settings = { user: 'sam.rivera@mail.example', exp: 'app_car_in_path:variation' };
  const reopenApp = async () => {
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
  await reopenApp();
  await expectTotal(traveller, withSeat);
  // Close the offer to pay for the fare with the remaining points.
  await press('minimize popup');

  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/seatmap'));
  // Open the last seat map. On some days there are connecting flights with their own.
  await page
    .getByTestId(/^segment-\d/)
    .last()
    .click();
  await press('Confirm');
  await waitsFor(isAt('/air/book'));
  await press('See car options');
  await press(/^Add to Trip: Nissan/);
  await sees('Rental car (USD)');
  const total = await totalOf(traveller);
  await reopenApp();
  await expectTotal(traveller, total);
  await type('CVV *', '123');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  equal(
    booked.map(({ SelectedCarDetails }) => Boolean(SelectedCarDetails)),
    [true],
  );
});
