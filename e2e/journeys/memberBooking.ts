import {
  fillCanadianBilling,
  goToPayment,
  isAt,
  searchFlights,
  submitTravellers,
  tapSeat,
  totalOf,
} from '../checkout';
import { journey } from '../journey';

const cents = (amount: number) => Number(amount.toFixed(2));

// The services also check the booking's total, promo code and points.
journey(
  'a member can sign in for a promo code, pay an extra with points and book with saved details',
  async (traveller) => {
    const { page, press, sees, type, waitsFor, equal, picture } = traveller;
    await searchFlights(traveller, { case: 'noSeatMap', theme: 'dark' });
    await page.getByTestId('contract-press').first().click();
    await press(/^Proceed with/);
    await sees('Total price');
    const fare = await totalOf(traveller);

    await page.getByTestId('promo-code').fill('loyal10');
    await page.getByTestId('apply-code').click();
    await sees('Please sign in to apply this coupon code.');
    await picture('refused');
    await press('Sign In');
    await type('Email', 'sam.rivera@mail.example');
    await type('Password', 'secret');
    await page.getByTestId('signInClick').click();
    await sees(/^Loyal10 is applied/i);
    equal(await totalOf(traveller), cents(fare - 10));

    await press(/^add now: Flexible ticket/);
    await sees('+ Use points');
    equal(await totalOf(traveller), cents(fare - 10 + 24));
    await press(/^redeem instant redemption points/);
    await sees('(3000 points redeemed)');
    const total = cents(fare - 10);
    equal(await totalOf(traveller), total);
    await page.waitForTimeout(2_000);
    await picture('points');

    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/pax'));
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/book'));
    await sees('Total price');
    await picture('payment');
    equal(await totalOf(traveller), total);
    await type('CVV *', '123');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/confirmationnext'));
  },
);

journey(
  'points redeemed for a fare in another currency reduce its total up to the booking',
  async (traveller) => {
    const { page, press, sees, type, waitsFor, equal } = traveller;
    const user = 'sam.rivera@mail.example';
    await searchFlights(traveller, { case: 'noSeatMap', user, portal: 'CA', currency: 'CAD' });
    await page.getByTestId('contract-press').first().click();
    await press(/^Proceed with/);
    await sees('Total price');
    const fare = await totalOf(traveller);
    await press('Redeem points');
    await sees(/^\(\d+ points redeemed\)/);
    const total = await totalOf(traveller);
    equal(total < fare, true);
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/pax'));
    await submitTravellers(traveller, { user });
    await sees(/^\(\d+ points redeemed\)/);
    equal(await totalOf(traveller), total);
    await type('CVV *', '123');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/confirmationnext'));
  },
);

// After the return from the lender only the bare fare is loaded. The services complain if the booking's total differs
// from the loan, for example because an extra is missing.
journey('a loan pays exactly the total that was shown with a bag, a seat and points', async (traveller) => {
  const { page, press, pressInFrame, sees, waitsFor, equal } = traveller;
  const booked: { oldSelectedPrice: number }[] = [];
  page.on('request', (request) => {
    if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
  });
  const user = 'sam.rivera@mail.example';
  await searchFlights(traveller, { user, portal: 'CA', currency: 'CAD' });
  await page.getByTestId('contract-press').first().click();
  await press(/^Proceed with/);
  await page.getByTestId('Baggage0').click();
  await press(/^1 bag \(23 kg\)/);
  await press('Redeem points');
  await sees(/^\(\d+ points redeemed\)/);
  await tapSeat(traveller, 'first');
  await press('Select: Sam Rivera');
  await press('Confirm');
  await waitsFor(isAt('/air/book'));
  await sees('Total price');
  const total = await totalOf(traveller);

  await page.getByTestId('payment-option-paybright').click();
  await fillCanadianBilling(traveller);
  await page.getByTestId('book-button').click();
  await pressInFrame('PayBright', 'Approve');
  await waitsFor(isAt('/confirmationnext'));
  equal(
    booked.map(({ oldSelectedPrice }) => oldSelectedPrice),
    [total],
  );
});

journey(
  'after a change of member, the checkout uses neither names nor card of the former member',
  async (traveller) => {
    const { page, press, sees, type, waitsFor, equal } = traveller;
    const sent: Record<string, Record<string, unknown>> = {};
    page.on('request', (request) => {
      const [call = ''] = /(savepax|book)$/.exec(request.url()) ?? [];
      if (call) sent[call] = request.postDataJSON();
    });
    await goToPayment(traveller, { user: 'sam.rivera@mail.example' });
    await sees('Sam Rivera');
    const { contractLocatorKey, xmlId } = sent.savepax!;
    await press('Home');
    await press('Account');
    await press('Sign out');
    await press('Sign in');
    await type('E-mail', 'ann.lee@mail.example');
    await type('Password', 'secret');
    await press('Sign in');
    await sees('ann.lee@mail.example');

    const search = `locatorkey=${contractLocatorKey}&cid=${xmlId}`;
    await page.evaluate(
      (query) => globalThis.pushAirHistory?.({ pathname: '/air/book', search: query }),
      search,
    );
    await waitsFor(isAt('/air/pax'));
    equal(await page.getByLabel('First name*').inputValue(), '');
    await press('Select saved traveler');
    await press('Ann Lee');
    await press('Continue');
    await page.getByTestId('continue-button').click();
    await waitsFor(isAt('/air/book'));
    await type('CVV *', '123');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/confirmationnext'));
    const { paxinfo } = sent.savepax as unknown as { paxinfo: { FirstName: string }[] };
    const { paymentDetails } = sent.book as unknown as {
      paymentDetails: { cardInfo: { accountHolder: string } };
    };
    equal([paxinfo[0]?.FirstName, paymentDetails.cardInfo.accountHolder], ['Ann', 'Ann Lee']);
  },
);

journey('the checkout of a closed app reopens for its own member, not for another one', async (traveller) => {
  const { page, press, open, sees, misses, waitsFor, equal, picture } = traveller;
  const [owner, other] = ['sam.rivera@mail.example', 'new.lee@mail.example'];
  await searchFlights(traveller, { case: 'noSeatMap', user: owner });
  await page.getByTestId('contract-press').first().click();
  await press(/^Proceed with/);
  await sees('Total price');
  const fare = await totalOf(traveller);
  await press(/^add now: Flexible ticket/i);
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/pax'));
  await submitTravellers(traveller, { user: owner });
  const total = await totalOf(traveller);
  equal(total > fare, true);
  await press('Back to the home screen');
  await open({ open: '/', user: owner, case: 'noSeatMap' });
  await waitsFor(isAt('/air/book'));
  await sees('Total price');
  await sees('Sam Rivera');
  await sees('Flexible ticket');
  equal(await totalOf(traveller), total);
  await press('Back to the home screen');

  // Another member has signed in to the host since.
  await open({ open: '/', user: other });
  await sees('Search flights');
  await page.waitForTimeout(1_500);
  await misses('Sam Rivera');
  equal(await page.evaluate(() => globalThis.appHistory.air.location.pathname), '/');
  await picture('other');
});
