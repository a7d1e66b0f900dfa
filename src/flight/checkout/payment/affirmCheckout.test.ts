import { until } from '../../../../test/waiting';
import { approveLoans, billing, openCheckout, path } from '../checkout.fixture';
import { updateBillingInfo } from '../paymentActions';
import { createAffirmBooking } from './affirmCheckout';

afterEach(() => {
  globalThis.AffirmCheckout = undefined;
});

test.each([
  ['AffirmInc Sam Rivera', 'affirmpay', '2090-05-01T00:00:00'],
  ['Sam Rivera', 'NewCard', '05/2090'],
])(
  'a loan with the card of "%s" is booked as %s, and no card number is logged',
  async (holder, method, expiryDate) => {
    const { ready, dispatch, callsOf, complaints } = await openCheckout();
    await ready();
    dispatch(updateBillingInfo(billing));
    approveLoans(() => holder);
    await dispatch(createAffirmBooking());
    await until(() => path() === '/air/bookingmidscreen');
    const [booking] = callsOf('book/book');
    expect(booking?.body).toMatchObject({
      paymentMethod: method,
      paymentDetails: { cardInfo: { accountHolder: 'Sam Rivera', expiryDate } },
    });
    expect(complaints).toEqual([]);
    const logged = callsOf('logtheresponse');
    expect(logged.length).toBeGreaterThan(0);
    expect(JSON.stringify(logged)).not.toMatch(/4111|af-\d/);
  },
);

test.each([
  ['canceled', { isAffirmAbort: true, isAffirmCancel: false }],
  ['declined', { isAffirmAbort: false, isAffirmCancel: true }],
])('a loan that is %s releases the book button', async (reason, flags) => {
  const { ready, dispatch, state, callsOf } = await openCheckout();
  await ready();
  globalThis.AffirmCheckout = ({ error }) => error({ reason });
  await dispatch(createAffirmBooking());
  expect(state().airPayment.paymentMethods).toMatchObject(flags);
  expect(state().airPayment.addLoadingClass).toBe(false);
  expect(callsOf('book/book')).toHaveLength(0);
});
