import { pause, settled, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/async/pause';
import { getKeyValQueryString } from '../../../common/links/queryString';
import { setSignedInPerson } from '../../../common/person';
import { updateSettings } from '../../../entry/hostSettings';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { sessionValues } from '../../config/sessionValues';
import type { CardInfo } from '../../store/payment/records';
import { LOGIN_USER } from '../../store/session';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { addOnKeys } from '../price/choiceKeys';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { ensurePriceKnown } from './ensurePriceKnown';
import { initPayment } from './load/initPayment';
import { updateCardInfo } from './methodActions';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));
startTestsOnResults();
beforeEach(() => jest.mocked(alertDialog).mockClear());
afterEach(async () => {
  setSignedInPerson(null);
  updateSettings('portal', 'US');
  await settled();
  globalThis.AIR_STORE = undefined;
});

const booked = () => globalThis.iLn.PaymentResources.BookedWithoutPage;

/**
 * Sends a new card for a declined one as member 7. Before the response, member `next` opens fare `cid`, by default
 * another fare.
 */
async function openOther(
  next: number,
  { cases = 'cardDeclined', isCardLeft = false, sites = ['US'], cid = 1 } = {},
) {
  const checkout = await openCheckout({ cases });
  globalThis.AIR_STORE = checkout.store;
  const { ready, payWithCard, dispatch, open, isChecked, options, callsOf } = checkout;
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path: asked }) => (asked.endsWith('updateCardDetails') ? held : undefined);
  void payWithCard();
  await until(() => callsOf('updateCardDetails').length > 0);
  signIn(next);
  if (isCardLeft) airHistory.push('/air/listing');
  for (const site of sites) {
    updateSettings('portal', site);
    await settled();
  }
  await open('review', cid);
  await until(isChecked);
  await pause();
  return { ...checkout, release };
}

test('an accepted new card does not close another open fare or clear what was typed there', async () => {
  const { dispatch, state, release } = await openOther(7);
  const typed = [{ cardNumber: '5555 5555 5555 4444' } as CardInfo];
  dispatch(updateCardInfo(typed));
  const { location } = airHistory;
  release();
  await pause(10_000);
  expect([airHistory.location, state().airPayment.paymentMethods.cardInfo]).toEqual([location, typed]);
  expect(sessionValues.read(addOnKeys.services)).toBeTruthy();
  expect(alertDialog).toHaveBeenCalledWith('', booked());
});

test.each([
  { isCardLeft: false, sites: ['CA'] },
  { isCardLeft: true, sites: ['CA'] },
  { isCardLeft: false, sites: ['CA', 'US'] },
])(
  'after a change of site, an accepted new card is reported without closing the open fare: %j',
  async (change) => {
    const { release } = await openOther(7, change);
    release();
    await pause(10_000);
    expect([path(), jest.mocked(alertDialog).mock.calls]).toEqual(['/air/review', [['', booked()]]]);
  },
);

test('if the same flight is open again, an accepted new card leads to the page after its booking', async () => {
  const { release } = await openOther(7, { cid: 0 });
  release();
  await pause(10_000);
  expect([path(), jest.mocked(alertDialog).mock.calls]).toEqual(['/air/bookingnext', []]);
});

test("a former member's booking is not reported to the next member", async () => {
  const { release } = await openOther(8);
  release();
  await pause(10_000);
  expect(alertDialog).not.toHaveBeenCalledWith('', booked());
});

test("a former member's booking does not open its next page for the next member", async () => {
  const { release } = await openOther(8);
  airHistory.push('/air/listing');
  release();
  await pause(10_000);
  expect(path()).toBe('/air/listing');
});

test.each([
  ['for another fare', ['US']],
  ['for another site and returned', ['CA', 'US']],
])('a refused new card is reported once to a traveller who has left %s', async (_, sites) => {
  const { state, release } = await openOther(7, { cases: 'cardDeclined=always', sites });
  release();
  await pause(10_000);
  expect(state().userActivity.bookError).toBeNull();
  expect(alertDialog).toHaveBeenCalledTimes(1);
  expect(alertDialog).toHaveBeenCalledWith(
    expect.any(String),
    expect.stringContaining('not paid yet'),
    expect.any(Array),
  );
});

/** Applies a promo code, whose response takes `late` ms, and reopens the page of the declined card meanwhile. */
async function reopenDuringCode(late: number) {
  const checkout = await openCheckout({ cases: 'cardDeclined' });
  const { ready, payWithCard, dispatch, open, isChecked, options } = checkout;
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  const { search } = airHistory.location;
  await open('review');
  await until(isChecked);
  options.intercept = ({ path: asked }, answer) => {
    const time = asked.endsWith('applypromocodeorgiftcard') ? late : 1000;
    return delay(time).then(() => answer);
  };
  void dispatch(managePromoGiftCode('WELCOME20', globalThis.iLn.PaymentResources)).catch(() => {});
  await pause();
  airHistory.push({ pathname: '/air/ccdpayment', search });
  await dispatch(initPayment(search, 'ccdpayment'));
  await pause(5000);
  return checkout;
}

test.each([
  ['before', 500],
  ['after', 2500],
])(
  'a promo code answered %s the declined-card page has loaded does not block paying there',
  async (_, late) => {
    const { payWithCard, callsOf } = await reopenDuringCode(late);
    await untilSettled(payWithCard());
    expect(callsOf('updateCardDetails')).toHaveLength(1);
  },
);

test('the declined-card page stays open although its fare is no longer available', async () => {
  const { dispatch, options } = await reopenDuringCode(500);
  const { location } = airHistory;
  const gone = { Data: { VerificationStatus: 'CONTRACTNOTFOUND' } };
  options.intercept = ({ path: asked }) => (asked.endsWith('getpayment') ? gone : undefined);
  await untilSettled(dispatch(ensurePriceKnown()));
  expect(airHistory.location).toBe(location);
});

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

/** Pays for the open fare and returns the address of the page that requests another card. */
async function payInVain({ payWithCard, dispatch, options }: Checkout): Promise<string> {
  options.cases = 'cardDeclined=always';
  await untilSettled(payWithCard());
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  options.cases = '';
  return airHistory.location.search;
}

test('of two bookings that need another card, each is paid with the card entered for it', async () => {
  const checkout = await openCheckout({ cases: 'cardRefused' });
  const { ready, payWithCard, dispatch, open, state, isChecked, callsOf, complaints } = checkout;
  await ready();
  await payWithCard();
  const { location: firstWait } = airHistory;
  await open('book', 1);
  await until(isChecked);
  const cardPage = await payInVain(checkout);

  airHistory.push(firstWait);
  await dispatch(initPayment(firstWait.search, 'bookingmidscreen'));
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'INVALIDCC');
  await open('book');
  await untilSettled(payWithCard());
  expect([callsOf('book/book').length, callsOf('updateCardDetails').length]).toEqual([3, 0]);

  airHistory.push({ pathname: '/air/ccdpayment', search: cardPage });
  await dispatch(initPayment(cardPage, 'ccdpayment'));
  await until(isChecked);
  await untilSettled(payWithCard());
  expect([callsOf('book/book').length, callsOf('updateCardDetails').length]).toEqual([3, 1]);
  expect(complaints).toEqual([]);
});

test.each([
  ['that cannot be loaded', () => ({})],
  ['loaded without its booking number', (data: object) => ({ Data: { ...data, BookingNumber: null } })],
])('a card page %s pays its own booking, not another one whose card was declined', async (_, replyTo) => {
  const checkout = await openCheckout();
  const { ready, payWithCard, dispatch, open, isChecked, options, callsOf } = checkout;
  await ready();
  const search = await payInVain(checkout);
  await open('book', 1);
  await until(isChecked);
  await payInVain(checkout);
  options.intercept = ({ path: asked }, answer) =>
    asked.endsWith('getpayment') ? replyTo((answer as { Data: object }).Data) : undefined;
  airHistory.push({ pathname: '/air/ccdpayment', search });
  await dispatch(initPayment(search, 'ccdpayment'));
  await until(isChecked);
  await untilSettled(payWithCard());
  const paid = callsOf('updateCardDetails').map(({ body }) => body.guid);
  expect(paid).toEqual([getKeyValQueryString(search).guid]);
});

test.each([
  { next: 7, site: 'US', sent: 2 },
  { next: 8, site: 'US', sent: 1 },
  { next: 7, site: 'CA', sent: 1 },
])(
  'after an unanswered card, the next one pays its own booking, for the same member and site only: %j',
  async ({ next, site, sent }) => {
    const checkout = await openCheckout();
    globalThis.AIR_STORE = checkout.store;
    const { ready, payWithCard, dispatch, open, options, callsOf, complaints } = checkout;
    const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
    signIn(7);
    await ready();
    await payInVain(checkout);
    options.cases = 'noAnswer@updateCardDetails,status500@getbookingstatus';
    await untilSettled(payWithCard());
    options.cases = '';
    let release = () => {};
    const held = new Promise<void>((done) => {
      release = done;
    });
    options.intercept = ({ path: asked }) => (asked.endsWith('getbookingstatus') ? held : undefined);
    const before = callsOf('getbookingstatus').length;
    const paid = payWithCard();
    await until(() => callsOf('getbookingstatus').length > before);
    signIn(next);
    updateSettings('portal', site);
    await open('review', 1);
    release();
    await untilSettled(paid);
    expect([callsOf('updateCardDetails').length, complaints]).toEqual([sent, []]);
  },
);
