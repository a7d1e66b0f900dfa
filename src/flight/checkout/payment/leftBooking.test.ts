import { traveller } from '../../../../test/bookingTraveller';
import { pause, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/async/pause';
import { setSignedInPerson } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { LOGIN_USER, LOGOUT_USER } from '../../store/session';
import { openCheckout, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { isAtWaitPage, isInCheckout } from '../checkoutRoutes';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { initPayment } from './load/initPayment';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));
startTestsOnResults();
afterEach(() => setSignedInPerson(null));

const refused = { IsSuccess: false, Error: 'CARD_CVV_MISSING' };

test.each([
  ['a refused booking', 7, 7, refused, 'TechnicalError'],
  // A guest who has signed in since.
  ['a refused booking', null, 7, refused, 'TechnicalError'],
  ['a refused booking', 7, 8, refused, null],
  ['a successful booking', 7, 8, { IsSuccess: true }, null],
  // The buyer has signed out, or their session has ended.
  ['a successful booking', 7, null, { IsSuccess: true }, 'SessionOverWhileBooking'],
] as const)(
  '%s leaves another open fare alone and releases its button (booked by: %s, now signed in: %s)',
  async (_, buyer, next, reply, text) => {
    jest.mocked(alertDialog).mockClear();
    const { ready, payWithCard, dispatch, state, open, isChecked, options, callsOf } = await openCheckout();
    const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
    if (buyer) signIn(buyer);
    await ready();
    let release = () => {};
    const held = new Promise((done) => {
      release = () => done(reply);
    });
    options.intercept = ({ path }) => (path.endsWith('book/book') ? held : undefined);
    void payWithCard();
    await until(() => callsOf('book/book').length > 0);
    airHistory.push('/air/listing');
    if (next) signIn(next);
    else dispatch({ type: LOGOUT_USER });
    await open('review', 1);
    await until(isChecked);
    const { location } = airHistory;
    void payWithCard();
    release();
    await pause(1000);
    expect([airHistory.location, state().userActivity.bookError]).toEqual([location, null]);
    expect(state().airPayment.addLoadingClass).toBe(false);
    const told = jest.mocked(alertDialog).mock.calls.map(([, words]) => words);
    expect(told).toEqual(text ? [globalThis.iLn.PaymentResources[text]] : []);
  },
);

test('a flight not booked because the session expired can be booked by the next member at once', async () => {
  const { ready, payWithCard, dispatch, options, callsOf } = await openCheckout();
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  await ready();
  options.cases = 'expired@book/book';
  options.intercept = ({ path }) => (path.endsWith('book/book') ? delay(1000) : undefined);
  void payWithCard();
  await until(() => callsOf('book/book').length > 0);
  airHistory.push('/air/listing');
  signIn(8);
  await pause(2000);
  options.cases = '';
  await ready();
  await untilSettled(payWithCard());
  expect(callsOf('book/book')).toHaveLength(2);
});

test('a traveller who leaves while a loan is being booked can still use it or is reminded of it', async () => {
  jest.mocked(alertDialog).mockClear();
  const { ready, borrow, options, callsOf } = await openCheckout();
  await ready();
  const reply = { IsSuccess: false, Error: 'PAX_DETAILS_MISSING' };
  options.intercept = ({ path }) => (path.endsWith('book/book') ? delay(1000).then(() => reply) : undefined);
  void borrow();
  await until(() => callsOf('book/book').length > 0);
  airHistory.push('/air/listing');
  await pause(2000);
  const told = jest.mocked(alertDialog).mock.calls.join();
  expect(isInCheckout() || told.includes('PayBright')).toBe(true);
});

test('an unknown booking outcome is not reported for a fare opened since', async () => {
  const { ready, payWithCard, state, open, isChecked, options, callsOf } = await openCheckout();
  await ready();
  options.cases = 'lostAnswer@book/book,status500@getflightbookingstatus';
  await payWithCard();
  options.cases = '';
  let release = () => {};
  const held = new Promise((done) => {
    release = () => done({});
  });
  options.intercept = ({ path }) => (path.endsWith('getflightbookingstatus') ? held : undefined);
  const before = callsOf('getflightbookingstatus').length;
  void payWithCard();
  await until(() => callsOf('getflightbookingstatus').length > before);
  options.intercept = undefined;
  await open('review', 1);
  await until(isChecked);
  await pause();
  release();
  await pause();
  expect(state().userActivity.bookError).toBeNull();
});

test('the outcome of a booking with a lost response is reported even after another fare was opened', async () => {
  jest.mocked(alertDialog).mockClear();
  const { ready, payWithCard, open, options, callsOf } = await openCheckout();
  await ready();
  options.cases = 'lostAnswer@book/book,soldOut';
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path }) => (path.endsWith('getflightbookingstatus') ? held : undefined);
  const before = callsOf('getflightbookingstatus').length;
  void payWithCard();
  await until(() => callsOf('getflightbookingstatus').length > before);
  await open('review', 1);
  release();
  await pause(30_000);
  const told = jest.mocked(alertDialog).mock.calls.map(([, words]) => words);
  expect(told).toEqual([globalThis.iLn.PaymentResources.NotBookedElsewhere]);
});

test.each(['', 'lostAnswer@book/book'])(
  'pressing "book" on another fare during a booking reports that the first one is being booked (%s)',
  async (cases) => {
    jest.mocked(alertDialog).mockClear();
    const { ready, payWithCard, open, isChecked, options, callsOf } = await openCheckout();
    await ready();
    options.cases = `${cases},slow=5000@book/book`;
    void payWithCard();
    await until(() => callsOf('book/book').length > 0);
    await open('review', 1);
    await until(isChecked);
    void payWithCard();
    await until(isAtWaitPage);
    await pause();
    expect(callsOf('book/book')).toHaveLength(1);
    expect(alertDialog).toHaveBeenCalledWith('', globalThis.iLn.PaymentResources.OtherFlightSentBefore);
  },
);

/** Returns a checkout with `openAgain`, which opens the same flights as found by a new search. */
async function withSameFlights() {
  const checkout = await openCheckout();
  const { key } = await traveller({ state: checkout.person.state });
  const search = `locatorkey=${key}&cid=0&cntIndex=0`;
  await checkout.ready();
  const openAgain = async () => {
    airHistory.push({ pathname: '/air/review', search });
    await checkout.dispatch(initPayment(search, 'review'));
    await until(checkout.isChecked);
  };
  return { ...checkout, openAgain };
}

test('opening the same flights again during their booking does not report them as not booked', async () => {
  jest.mocked(alertDialog).mockClear();
  const { payWithCard, openAgain, options, callsOf } = await withSameFlights();
  options.cases = 'slow=5000@book/book';
  void payWithCard();
  await until(() => callsOf('book/book').length > 0);
  await openAgain();
  await until(isAtWaitPage);
  await pause();
  const told = jest.mocked(alertDialog).mock.calls.map(([, words]) => words);
  expect(told).toEqual([globalThis.iLn.PaymentResources.SameFlightsSentBefore]);
});

test.each([
  ['after the outcome is known', 12_000, false],
  ['after the wait page was reopened', 3000, true],
])(
  "a booking's outcome is reported once, although a status request is answered %s",
  async (_, late, isBack) => {
    jest.mocked(alertDialog).mockClear();
    const { payWithCard, openAgain, options, dispatch } = await withSameFlights();
    await payWithCard();
    await until(isAtWaitPage);
    const { location } = airHistory;
    await dispatch(getBookingMidscreenData());
    options.intercept = ({ path }, answer) =>
      path.endsWith('getflightbookingstatus') ? delay(late).then(() => answer) : undefined;
    await openAgain();
    await pause(200);
    airHistory.push(isBack ? location : '/air/listing');
    if (isBack) {
      void dispatch(initPayment(location.search, 'bookingmidscreen'));
      await dispatch(getBookingMidscreenData());
    }
    await pause(30_000);
    expect(alertDialog).toHaveBeenCalledTimes(1);
  },
);

test('"Continue anyway" pressed after a sign-out does not let the member book the same flights twice', async () => {
  jest.mocked(alertDialog).mockClear();
  const { payWithCard, openAgain, dispatch, options, callsOf } = await withSameFlights();
  const signIn = () => dispatch({ type: LOGIN_USER, userLogin: { PersonId: 7 } });
  signIn();
  options.cases = 'lostAnswer@book/book,status500@getflightbookingstatus';
  await untilSettled(payWithCard());
  options.intercept = ({ path }) => (path.endsWith('getflightbookingstatus') ? delay(1000) : undefined);
  await openAgain();
  dispatch({ type: LOGOUT_USER });
  await until(() => jest.mocked(alertDialog).mock.calls.length > 0);
  jest.mocked(alertDialog).mock.lastCall?.[2]?.at(-1)?.onPress?.();
  signIn();
  await openAgain();
  await untilSettled(payWithCard());
  expect(callsOf('book/book')).toHaveLength(1);
});
