import { fillBilling, fillCanadianBilling, fillCard, goToPayment, isAt, totalOf } from '../checkout';
import { journey, type Traveller } from '../journey';

type Settings = Parameters<typeof goToPayment>[1];

/** Opens the payment page and selects a method. Returns the payment methods of all bookings sent from then on. */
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

async function expectOneBooking(
  { waitsFor, equal }: Traveller,
  sent: string[],
  method: string,
): Promise<void> {
  await waitsFor(isAt('/confirmationnext'));
  equal(sent, [method]);
}

journey(
  'an Affirm payment can be retried after closing or refusal, and repeated for a new price',
  async (traveller) => {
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
  },
);

journey(
  'a PayBright payment can be retried after closing or refusal, and repeated for a new price',
  async (traveller) => {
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
  },
);

journey(
  'an approved loan whose booking could not be made is used by the next press of "book"',
  async (traveller) => {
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

    // The traveller is warned before paying a second time.
    await page.getByTestId('payment-option-cardpay').click();
    await fillCard(traveller);
    await book(traveller);
    await sees(/^PayBright has approved your payment of/);
    await picture('asked');
    await press('Close');
    await page.getByTestId('payment-option-paybright').click();
    await book(traveller);
    await expectOneBooking(traveller, sent, 'paybright');
  },
);

journey(
  'a PayPal payment can be retried after cancelling, and is repeated when the total changes',
  async (traveller) => {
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

    // The approval does not cover what is added after it.
    await page.getByText('Add now').first().click();
    await sees('Added');
    await book(traveller);
    await sees(/^Your total has changed/);
    await pressInFrame('PayPal', 'Pay with PayPal');
    await pressInFrame('PayPal', 'Approve');
    await sees('ann.lee@mail.example');
    await book(traveller);
    await expectOneBooking(traveller, sent, 'paypal');
  },
);

journey('a Venmo payment can be retried after it was closed or failed', async (traveller) => {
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
  await expectOneBooking(traveller, sent, 'venmo');
});

journey(
  'a wallet payment for a sold-out fare is not used for the fare chosen in its place',
  async (traveller) => {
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
  },
);

journey('an Apple Pay payment can be retried after it was closed or failed', async (traveller) => {
  const { page, sees, told, equal, picture } = traveller;
  const sent = await choose(traveller, 'applepay', { wallet: 'closed,failed,paid' });
  for (const _ of ['closed', 'failed']) {
    await book(traveller);
    await sees(/^Payment with Apple Pay was unsuccessful/);
  }
  await picture('failed');
  await page.getByTestId('book-button').dblclick();
  await expectOneBooking(traveller, sent, 'applepay');
  equal((await told('ApplePayModule.presentApplePay')).length, 3);
});

journey('the wallet does not open while offline or when the total has just changed', async (traveller) => {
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
  await expectOneBooking(traveller, sent, 'applepay');
  const opened = await told('ApplePayModule.presentApplePay');
  equal(
    opened.map(([, amount]) => amount),
    [total.toFixed(2)],
  );
});

journey('an incomplete address from the wallet can be completed, also for a new price', async (traveller) => {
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
