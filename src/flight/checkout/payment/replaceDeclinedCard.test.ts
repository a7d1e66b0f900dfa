import { pause, settled, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/pause';
import { tellWhoIsSignedIn } from '../../../common/person';
import { getKeyValQueryString } from '../../../common/queryString';
import { updateSettings } from '../../../entry/hostSettings';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { sessionValues } from '../../config/sessionValues';
import type { CardInfo } from '../../store/payment/records';
import { LOGIN_USER } from '../../store/session';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { getBookingMidscreenData } from '../outcome/askForStatus';
import { addOnKeys } from '../price/choiceKeys';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { initPayment } from './load/initPayment';
import { updateCardInfo } from './methodActions';
import { settlePrice } from './settlePrice';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));
beginOnResults();
beforeEach(() => jest.mocked(alertDialog).mockClear());
afterEach(async () => {
  tellWhoIsSignedIn(null);
  updateSettings('portal', 'US');
  await settled();
  globalThis.AIR_STORE = undefined;
});

const booked = () => globalThis.iLn.PaymentResources.BookedWithoutPage;

/** Member 7 has sent another card, and somebody opens a fare before it is answered: another one, unless told. */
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
  options.meanwhile = ({ path: asked }) => (asked.endsWith('updateCardDetails') ? held : undefined);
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

test('a card that was accepted leads nobody away from another fare, nor empties what he has there', async () => {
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
  'who has opened a fare after a change of site stays there, and hears that his card was accepted, not that one is wanted: %j',
  async (change) => {
    const { release } = await openOther(7, change);
    release();
    await pause(10_000);
    expect([path(), jest.mocked(alertDialog).mock.calls]).toEqual(['/air/review', [['', booked()]]]);
  },
);

test('who has opened the same flight again is led on to what follows its booking', async () => {
  const { release } = await openOther(7, { cid: 0 });
  release();
  await pause(10_000);
  expect([path(), jest.mocked(alertDialog).mock.calls]).toEqual(['/air/bookingnext', []]);
});

test('of the booking of a former member nobody else is told', async () => {
  const { release } = await openOther(8);
  release();
  await pause(10_000);
  expect(alertDialog).not.toHaveBeenCalledWith('', booked());
});

test('nor is anybody else led to what follows it', async () => {
  const { release } = await openOther(8);
  airHistory.push('/air/listing');
  release();
  await pause(10_000);
  expect(path()).toBe('/air/listing');
});

test.each([
  ['for another fare', ['US']],
  ['to another site and back', ['CA', 'US']],
])('who has left %s hears once that his new card was refused', async (_, sites) => {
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

/** The page of a declined card is opened once more, and a code is answered so late. */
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
  options.meanwhile = ({ path: asked }, answer) => {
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
  ['while', 500],
  ['after', 2500],
])(
  'a code that is answered %s the page of a declined card is loaded keeps nobody from paying there',
  async (_, late) => {
    const { payWithCard, callsOf } = await reopenDuringCode(late);
    await inTime(payWithCard());
    expect(callsOf('updateCardDetails')).toHaveLength(1);
  },
);

test('nobody is led away from there when the connection is back, though the fare can be had no more', async () => {
  const { dispatch, options } = await reopenDuringCode(500);
  const { location } = airHistory;
  const gone = { Data: { VerificationStatus: 'CONTRACTNOTFOUND' } };
  options.meanwhile = ({ path: asked }) => (asked.endsWith('getpayment') ? gone : undefined);
  await inTime(dispatch(settlePrice()));
  expect(airHistory.location).toBe(location);
});

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

/** Pays for the open fare, and gives the address of the page that asks for another card. */
async function payInVain({ payWithCard, dispatch, options }: Checkout): Promise<string> {
  options.cases = 'cardDeclined=always';
  await inTime(payWithCard());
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
  await inTime(payWithCard());
  expect([callsOf('book/book').length, callsOf('updateCardDetails').length]).toEqual([3, 0]);

  airHistory.push({ pathname: '/air/ccdpayment', search: cardPage });
  await dispatch(initPayment(cardPage, 'ccdpayment'));
  await until(isChecked);
  await inTime(payWithCard());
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
  options.meanwhile = ({ path: asked }, answer) =>
    asked.endsWith('getpayment') ? replyTo((answer as { Data: object }).Data) : undefined;
  airHistory.push({ pathname: '/air/ccdpayment', search });
  await dispatch(initPayment(search, 'ccdpayment'));
  await until(isChecked);
  await inTime(payWithCard());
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
    await inTime(payWithCard());
    options.cases = '';
    let release = () => {};
    const held = new Promise<void>((done) => {
      release = done;
    });
    options.meanwhile = ({ path: asked }) => (asked.endsWith('getbookingstatus') ? held : undefined);
    const before = callsOf('getbookingstatus').length;
    const paid = payWithCard();
    await until(() => callsOf('getbookingstatus').length > before);
    signIn(next);
    updateSettings('portal', site);
    await open('review', 1);
    release();
    await inTime(paid);
    expect([callsOf('updateCardDetails').length, complaints]).toEqual([sent, []]);
  },
);
