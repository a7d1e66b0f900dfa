import { fillCanadianBilling, goToPayment, isAt, searchFlights } from '../checkout';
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
