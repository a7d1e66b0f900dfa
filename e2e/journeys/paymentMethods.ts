import { fillBilling, fillCanadianBilling, fillCard, goToPayment, isAt, totalOf } from '../checkout';
import { journey, type Traveller } from '../journey';

type Settings = Parameters<typeof goToPayment>[1];

/** At the payment page with a method chosen, and what is sent to be booked from there on. */
async function choose(traveller: Traveller, method: string, settings?: Settings) {
  const { page } = traveller;
  const sent: string[] = [];
  page.on('request', (request) => {
    if (/\/(re)?book$/.test(request.url())) sent.push(JSON.parse(request.postData() ?? '{}').paymentMethod);
  });
  await goToPayment(traveller, settings);
  await page.getByTestId(`payment-option-${method}`).click();
  return sent;
}

const book = ({ page }: Traveller) => page.getByTestId('book-button').click();

/** One booking, however often it was tried. */
async function isBooked({ waitsFor, equal }: Traveller, sent: string[], method: string): Promise<void> {
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, [method]);
}

journey('pay with Affirm: closed, refused, granted, and once more for a new price', async (traveller) => {
  const { press, pressInFrame, sees, misses, waitsFor, equal, picture } = traveller;
  const sent = await choose(traveller, 'affirmpay', { case: 'noSeatMap,priceUp' });
  await fillBilling(traveller);
  await picture('form');
  await book(traveller);
  await pressInFrame('Affirm', 'Cancel');
  await press(/^Continue to the lender/);
  await pressInFrame('Affirm', 'Refuse');
  await sees('Your payment with Affirm did not go through.');
  await picture('refused');
  await book(traveller);
  await misses('Your payment with Affirm did not go through.');
  await pressInFrame('Affirm', 'Approve');
  await press('Accept the new price');
  await pressInFrame('Affirm', 'Approve');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['affirmpay', 'affirmpay']);
});

journey('pay with PayBright: closed, refused, granted, and once more for a new price', async (traveller) => {
  const { page, press, pressInFrame, sees, waitsFor, equal, picture } = traveller;
  const sent = await choose(traveller, 'paybright', { portal: 'CA', case: 'noSeatMap,priceUp' });
  await fillCanadianBilling(traveller);
  await picture('form');
  await book(traveller);
  await page.getByTestId('paybright-checkout').getByRole('button', { name: 'Close' }).click();
  await press(/^Continue to the lender/);
  await pressInFrame('PayBright', 'Cancel');
  await sees('Your payment with PayBright did not go through.');
  await picture('cancelled');
  await book(traveller);
  await pressInFrame('PayBright', 'Approve');
  await press('Accept the new price');
  await pressInFrame('PayBright', 'Cancel');
  await sees('Your payment with PayBright did not go through.');
  await picture('cancelled at the new price');
  await press('Accept the new price');
  await pressInFrame('PayBright', 'Approve');
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['paybright', 'paybright']);
});

journey('a loan that could not be booked with waits for the next press', async (traveller) => {
  const { page, press, pressInFrame, sees, picture } = traveller;
  const setCase = (value: string) => page.context().addCookies([{ name: 'case', value, url: page.url() }]);
  const sent = await choose(traveller, 'paybright', { portal: 'CA' });
  await fillCanadianBilling(traveller);
  await book(traveller);
  await page.locator('iframe[title="PayBright"]').waitFor();
  await setCase('status500@getpayment');
  await pressInFrame('PayBright', 'Approve');
  await sees(/^Your payment is approved, but your flight is not booked yet/);
  await picture('approved');
  await setCase('noSeatMap');

  // He is not charged twice without knowing.
  await page.getByTestId('payment-option-cardpay').click();
  await fillCard(traveller);
  await book(traveller);
  await sees(/^PayBright has approved your payment of/);
  await picture('asked');
  await press('Close');
  await page.getByTestId('payment-option-paybright').click();
  await book(traveller);
  await isBooked(traveller, sent, 'paybright');
});

journey('pay with PayPal: cancelled, approved, and once more for another total', async (traveller) => {
  const { page, pressInFrame, sees, picture } = traveller;
  const sent = await choose(traveller, 'paypal', { portal: 'CA', currency: 'CAD' });
  await pressInFrame('PayPal', 'Pay with PayPal');
  await picture('expanded');
  await pressInFrame('PayPal', 'Cancel');
  await sees('Your payment with PayPal did not go through.');
  await picture('cancelled');
  await pressInFrame('PayPal', 'Pay with PayPal');
  await pressInFrame('PayPal', 'Approve');
  await sees('ann.lee@mail.example');
  await picture('approved');

  // What is added afterwards was not approved.
  await page.getByText('Add now').first().click();
  await sees('Added');
  await book(traveller);
  await sees(/^Your total has changed/);
  await pressInFrame('PayPal', 'Pay with PayPal');
  await pressInFrame('PayPal', 'Approve');
  await sees('ann.lee@mail.example');
  await book(traveller);
  await isBooked(traveller, sent, 'paypal');
});

journey('pay with Venmo: closed, failed, then paid', async (traveller) => {
  const { page, sees, picture } = traveller;
  const settings = { wallet: 'closed,failed,paid', exp: 'venmo_pay_v2:variation' };
  const sent = await choose(traveller, 'venmo', settings);
  await fillBilling(traveller);
  await book(traveller);
  await sees(/^You left Venmo before paying/);
  await picture('closed');
  await book(traveller);
  await sees(/^Your payment with Venmo did not go through/);
  await page.getByTestId('book-button').dblclick();
  await isBooked(traveller, sent, 'venmo');
});

journey('a wallet pays for one fare: another in its place is paid for anew', async (traveller) => {
  const { page, sees, waitsFor, equal } = traveller;
  const settings = { wallet: 'paid', exp: 'venmo_pay_v2:variation', case: 'noSeatMap,soldOut' };
  const sent = await choose(traveller, 'venmo', settings);
  await fillBilling(traveller);
  await book(traveller);
  await sees('these fares are still available');
  await page.getByTestId('contract-press').nth(1).click();
  await waitsFor(isAt('/air/review'));
  await page.getByTestId('continue-button').waitFor();
  equal(sent, ['venmo']);
});

journey('pay with Apple Pay: closed, failed, then paid', async (traveller) => {
  const { page, sees, told, equal, picture } = traveller;
  const sent = await choose(traveller, 'applepay', { wallet: 'closed,failed,paid' });
  for (const _ of ['closed', 'failed']) {
    await book(traveller);
    await sees(/^Payment with Apple Pay was unsuccessful/);
  }
  await picture('failed');
  await page.getByTestId('book-button').dblclick();
  await isBooked(traveller, sent, 'applepay');
  equal((await told('ApplePayModule.presentApplePay')).length, 3);
});

journey('no wallet opens offline, nor for a sum that has changed', async (traveller) => {
  const { page, press, sees, told, equal } = traveller;
  const setCase = (value: string) => page.context().addCookies([{ name: 'case', value, url: page.url() }]);
  const sent = await choose(traveller, 'applepay', { wallet: 'paid' });
  await page.getByTestId('promo-code').filter({ visible: true }).fill('WELCOME20');
  await page.getByTestId('apply-code').filter({ visible: true }).click();
  await page.getByTestId('applied-code').filter({ visible: true }).waitFor();
  await page.context().setOffline(true);
  await press('OK');
  await book(traveller);
  await sees(/^Nothing could be sent without an internet connection/);
  await page.context().setOffline(false);

  const before = await totalOf(traveller);
  await setCase('lostAnswer@applypromocode');
  await press(/^Remove/);
  await press('OK');
  await setCase('noSeatMap');
  await book(traveller);
  await sees(/^Your total has just changed/);
  const total = await totalOf(traveller);
  equal(total > before, true);
  await book(traveller);
  await isBooked(traveller, sent, 'applepay');
  const opened = await told('ApplePayModule.presentApplePay');
  equal(
    opened.map(([, amount]) => amount),
    [total.toFixed(2)],
  );
});

journey('a wallet without a whole address is completed, also for a new price', async (traveller) => {
  const { page, press, type, sees, waitsFor, equal, pictures } = traveller;
  const sent = await choose(traveller, 'applepay', { wallet: 'unnamed', case: 'noSeatMap,priceUp' });
  const complete = async () => {
    await waitsFor(isAt('/air/applePayError'));
    await page.getByTestId('applePaySubmit').click();
    await sees('Please enter the name on your card.');
    await pictures('address');
    await type('Name on card *', 'Ann Lee');
    await press(/^State: /);
    await press('CA - CALIFORNIA');
    await page.getByTestId('applePaySubmit').click();
    await waitsFor(isAt('/air/bookingmidscreen'));
  };
  await book(traveller);
  await complete();
  await press('Accept the new price');
  await complete();
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, ['applepay', 'applepay']);
});
