import { DeviceEventEmitter } from 'react-native';
import { traveller } from '../../../../test/bookingTraveller';
import { pause, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/async/pause';
import { setSignedInPerson } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { onNativeSessionExpire } from '../../config/interceptors';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { paymentActionTypes } from '../../store/payment/paymentActionTypes';
import type { BaggageSelection, CardInfo } from '../../store/payment/records';
import { resetPayment } from '../../store/payment/resetPayment';
import { LOGIN_USER, LOGOUT_USER } from '../../store/session';
import {
  approveLoans,
  billing,
  openCheckout,
  path,
  startTestsOnResults,
  untilSettled,
} from '../checkout.fixture';
import { manageBaggageService, markSavedBags } from '../extras/baggageChoice';
import { manageOptionalService } from '../extras/chooseExtra';
import { getOptionalService } from '../extras/optionalServices';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { manageInusrance } from '../outcome/protectionOffer';
import { rebook } from '../outcome/rebook';
import { updateBillingInfo } from '../paymentActions';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import { trackRepricing } from '../price/priceState';
import { sentContracts } from '../sentContracts';
import { savePaxInfo } from '../travellers/passengerRequests';
import { createAffirmBooking } from './affirmCheckout';
import { PRICE_MISSING, TOTAL_CHANGED } from './agreedTotal';
import { createRecommendedBooking } from './bookWithMethod';
import { OUTCOME_UNKNOWN, showEarlierBooking } from './callBookingService';
import { initPayment } from './load/initPayment';
import { managePayMethod, updateCardInfo, updatePriceForAdditionalServices } from './methodActions';
import { payWithVenmo } from './methods/venmo/payWithVenmo';
import { startPurchase } from './purchase';
import { purchaseState } from './purchaseState';
import { APPROVED_NOT_BOOKED } from './unusedApproval';
import { waitState } from './waitState';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));

startTestsOnResults();
const site = globalThis.PORTAL_ID;
afterEach(() => {
  globalThis.PORTAL_ID = site;
  setSignedInPerson(null);
});
beforeEach(() => {
  jest.mocked(alertDialog).mockClear();
  globalThis.AffirmCheckout = undefined;
});

async function atBookStep(cases = '') {
  const checkout = await openCheckout({ cases });
  await checkout.ready();
  const { state, dispatch, callsOf } = checkout;
  return {
    ...checkout,
    status: () => state().bookingMidScreenData.bookingStatus,
    sent: () => callsOf('book/book').length,
    wait: () => dispatch(getBookingMidscreenData()),
  };
}

async function returnFromLender({ borrow }: Awaited<ReturnType<typeof atBookStep>>) {
  await borrow();
  await until(() => path() === '/air/bookingmidscreen');
}

test.each(['<html>Back soon</html>', {}, { Message: 'Error' }, { IsSuccess: null, Error: '' }])(
  'after a meaningless booking response (%j), the next press asks for the outcome first',
  async (page) => {
    const { payWithCard, options, sent } = await atBookStep('status500@getflightbookingstatus');
    options.intercept = ({ path: asked }) => (asked.endsWith('book/book') ? page : undefined);
    await payWithCard();
    expect(globalThis.BookResponseError).toBe(OUTCOME_UNKNOWN);
    options.cases = '';
    await payWithCard();
    expect([path(), sent()]).toEqual(['/air/bookingmidscreen', 1]);
  },
);

test.each([
  ['whose response was lost', false],
  ['that had no response when the app was closed', true],
])('a booking %s is sent again only after some minutes', async (_what, isClosed) => {
  const { payWithCard, options, sent, open, startAnew } = await atBookStep('lostAnswer@book/book');
  options.intercept = ({ path: asked }) => {
    if (asked.endsWith('getflightbookingstatus')) return { Message: 'NOTBOOKED' };
    return isClosed && asked.endsWith('book/book') && sent() === 1 ? new Promise(() => {}) : undefined;
  };
  const answered = payWithCard();
  await until(() => sent() === 1);
  if (isClosed) startAnew();
  else await answered;
  // Opening a checkout page also requests the booking's status.
  await open('book');
  await pause();
  await payWithCard();
  expect([sent(), globalThis.BookResponseError]).toEqual([1, OUTCOME_UNKNOWN]);
  jest.setSystemTime(Date.now() + 3 * 60_000);
  await payWithCard();
  expect(sent()).toBe(2);
});

test('reopening a fare while it is being booked leads to the wait page without an error', async () => {
  const { payWithCard, dispatch, sent, open } = await atBookStep('slow=9000@book/book');
  void payWithCard();
  await until(() => sent() === 1);
  dispatch(resetPayment());
  await open('review');
  await until(() => path() === '/air/bookingmidscreen');
  expect(globalThis.BookResponseError).toBeFalsy();
});

test('a session that expires on the wait page does not close it, and the outcome is still requested', async () => {
  const { payWithCard, options, wait, callsOf, bookings } = await atBookStep('unclear=4');
  await payWithCard();
  options.cases = 'expired';
  await wait();
  await until(() => callsOf('getbookingstatus').length > 3);
  expect(path()).toBe('/air/bookingmidscreen');
  options.cases = '';
  await until(() => path() === '/confirmationnext');
  expect(bookings()).toBe(1);
});

test.each([
  { what: 'being booked' },
  { what: 'booked at a new price', isDearer: true },
  { what: 'still being booked after an app restart', isStartedAnew: true },
  { what: 'still being booked after a new sign-in', signsInAgain: true },
  { what: 'being booked, although a late response says they are not,', isToldLate: true },
])(
  'searching again for flights that are $what leads to that booking without making a second one',
  async (since) => {
    const { payWithCard, dispatch, state, store, person, options, complaints, wait, status, open, bookings } =
      await atBookStep(since.isDearer ? 'priceUp,unclear=90' : 'unclear=90');
    const { locatorkey } = state().airPayment.payment;
    if (since.isToldLate) {
      options.intercept = ({ path: asked }, answer) =>
        asked.endsWith('getflightbookingstatus') ? delay(5000).then(() => answer) : undefined;
      await open('book');
      await pause();
      options.intercept = undefined;
    }
    const signIn = () => dispatch({ type: LOGIN_USER, userLogin: { PersonId: 7 } });
    if (since.signsInAgain) signIn();
    await payWithCard();
    if (since.signsInAgain) {
      dispatch({ type: LOGOUT_USER });
      signIn();
    }
    if (since.isDearer) {
      await wait();
      await until(() => status() === 'CHANGEPRICE');
      options.cases = 'unclear=90';
      const accepted = dispatch(rebook(0));
      // The traveller leaves the page before the response arrives.
      airHistory.push('/air/listing');
      await accepted;
    }
    if (since.isStartedAnew) sentContracts(store.getState).bookings.clear();
    if (since.isToldLate) await pause(5000);
    // The app caches responses by search number, so this search needs a number that no other test uses.
    for (let number = 0; number < 500; number++) person.state.nextNumber();
    const again = await traveller({ state: person.state });
    const query = `locatorkey=${again.key}&cid=0&cntIndex=0`;
    const isLedBack = () =>
      path() === '/air/bookingmidscreen' && airHistory.location.search.includes(`${locatorkey}`);

    airHistory.push({ pathname: '/air/review', search: query });
    await dispatch(initPayment(query, 'review'));
    await until(isLedBack);
    expect(state().airPayment.payment.locatorkey).toBe(again.key);
    airHistory.push({ pathname: '/air/book', search: query });
    await payWithCard();
    expect([isLedBack(), bookings(), complaints]).toEqual([true, 1, []]);
    expect(alertDialog).toHaveBeenCalledWith('', globalThis.iLn.PaymentResources.SameFlightsSentBefore);
  },
);

test.each([
  { who: 'another member', PersonId: 8 },
  { who: 'the same member hours later', hours: 3 },
  { who: 'a member who confirms a second booking', button: 1 },
  { who: 'a member who confirms a second booking, on another site', button: 1, portal: 93 },
])('a booking whose outcome is unknown does not keep blocking the same flights for $who', async (wish) => {
  const { PersonId = 7, hours = 0, button = 0, portal } = wish;
  const { payWithCard, dispatch, state, options } = await atBookStep('unclear=90');
  const signIn = (userLogin: object) => dispatch({ type: LOGIN_USER, userLogin });
  signIn({ PersonId: 7 });
  await payWithCard();
  // On another site the app must not ask, although the stand-in services know the bookings of all sites.
  if (portal) globalThis.PORTAL_ID = portal;
  else options.cases = 'status500@getflightbookingstatus';
  const { airPayment } = state();
  const payment = { ...airPayment.payment, locatorkey: 'K2' };
  dispatch({ type: paymentActionTypes.UPDATE_PAYMENT, payload: { ...airPayment, payment } });
  airHistory.push('/air/book');
  expect(await dispatch(showEarlierBooking())).toBe(true);
  const [, , buttons] = jest.mocked(alertDialog).mock.lastCall!;
  buttons?.[button]?.onPress?.();
  signIn({ PersonId });
  jest.setSystemTime(Date.now() + hours * 3_600_000);
  expect(await dispatch(showEarlierBooking())).toBe(false);
});

test('a booking that the service knows nothing about is reported as having an unknown outcome', async () => {
  const { payWithCard, wait, options } = await atBookStep('unclear=90');
  await payWithCard();
  // Response without a body.
  options.intercept = ({ path: asked }) => (asked.endsWith('getbookingstatus') ? '' : undefined);
  await wait();
  await until(() => path() === '/air/book');
  expect(globalThis.BookResponseError).toBe(OUTCOME_UNKNOWN);
});

test('a loan refused after a change of member leaves no billing address for the next member', async () => {
  const checkout = await atBookStep();
  const { state, dispatch, borrow, options, sent } = checkout;
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  dispatch(updateBillingInfo(billing));
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = async ({ path: asked }) => {
    if (!asked.endsWith('book/book')) return undefined;
    await held;
    return { IsSuccess: false, Error: 'OTHER' };
  };
  await borrow();
  await until(() => sent() === 1);
  signIn(8);
  release();
  await until(() => path() === '/air/pax');
  expect(JSON.stringify(state().airPayment.paymentMethods)).not.toContain(billing.address1);
});

test.each([
  ['priceUp', 'CHANGEPRICE', 30],
  ['cardRefused', 'INVALIDCC', 0],
])(
  'after a loan and then "%s", the checkout shows the total of what was booked',
  async (cases, end, more) => {
    const checkout = await atBookStep(cases);
    const { state, dispatch, status, wait, complaints } = checkout;
    const offer = () => state().airPayment.baggageData.baggageData;
    await until(() => Boolean(offer()?.length));
    const bag = { SegmentID: 0, PaxOrderId: 0, BaggageType: 1, Id: 0 } as BaggageSelection;
    await dispatch(manageBaggageService(markSavedBags(offer()!, [bag])));
    const due = selectDue(state());
    await returnFromLender(checkout);
    await wait();
    await until(() => status() === end);
    await waitState(checkout.store.getState).newPrice;
    expect(toCents(selectDue(state()))).toBe(toCents(due + more));
    if (more) expect(toCents(Number(state().bookingMidScreenData.newPrice))).toBe(toCents(due + more));
    expect(complaints).toEqual([]);
  },
);

test('no lender opens while the outcome of a booking is unknown', async () => {
  const { payWithCard, dispatch, options, sent } = await atBookStep(
    'lostAnswer@book/book,status500@getflightbookingstatus',
  );
  dispatch(updateBillingInfo(billing));
  await payWithCard();
  const open = jest.fn();
  globalThis.AffirmCheckout = open;
  await dispatch(createAffirmBooking());
  expect([open.mock.calls.length, globalThis.BookResponseError]).toEqual([0, OUTCOME_UNKNOWN]);
  options.cases = '';
  await dispatch(createAffirmBooking());
  expect([open.mock.calls.length, path(), sent()]).toEqual([0, '/air/bookingmidscreen', 1]);
});

test('a new price can be paid with an ordinary card from the lender', async () => {
  const { dispatch, store, state, status, wait, sent, complaints } = await atBookStep('priceUp');
  dispatch(updateBillingInfo(billing));
  let holder = 'AffirmInc Sam Rivera';
  approveLoans(() => holder);
  await dispatch(createAffirmBooking());
  // Simulates another press of the book button, which records the old price.
  purchaseState(store.getState).pressedPrice = selectDue(state());
  await until(() => path() === '/air/bookingmidscreen');
  await wait();
  await until(() => status() === 'CHANGEPRICE');
  await waitState(store.getState).newPrice;
  holder = 'Sam Rivera';
  await dispatch(createAffirmBooking(true));
  await until(() => path() === '/confirmationnext');
  expect([sent(), complaints]).toEqual([2, []]);
});

test('protection added on the wait page belongs to that booking attempt and is sold after it', async () => {
  const { payWithCard, dispatch, state, wait, status, options } = await atBookStep('cardRefused');
  const isProtected = () => state().bookingMidScreenData.isInsuranceBookingNextSelected;
  const addProtection = async () => {
    await wait();
    await until(() => state().bookingMidScreenData.showInsuranceOnMidScreen);
    dispatch(manageInusrance(true));
  };
  await payWithCard();
  await addProtection();
  await until(() => status() === 'INVALIDCC');
  airHistory.push('/air/book');
  options.cases = '';
  await payWithCard();
  expect(isProtected()).toBe(false);
  await addProtection();
  await until(() => path() === '/air/bookingnext');
  expect(airHistory.location.search).toContain('isInsuranceSelected=true');
});

test('a refused card keeps its number for correction, but its security code is cleared', async () => {
  const { payWithCard, dispatch, state, wait, status } = await atBookStep('cardRefused');
  const card = { cardNumber: '4111 1111 1111 1111', cvvNumber: '123' } as CardInfo;
  dispatch(updateCardInfo([card]));
  await payWithCard();
  await wait();
  await until(() => status() === 'INVALIDCC');
  expect(state().airPayment.paymentMethods.cardInfo).toEqual([{ ...card, cvvNumber: '' }]);
});

test('changing the payment method while the price is loading cancels a press of "book"', async () => {
  const { payWithCard, dispatch, store, state, sent } = await atBookStep();
  let release = () => {};
  void trackRepricing(
    store.getState,
    new Promise<void>((done) => {
      release = done;
    }),
  );
  const pressed = payWithCard();
  await until(() => state().airPayment.addLoadingClass);
  dispatch(managePayMethod('paypal'));
  release();
  await pressed;
  expect([sent(), state().airPayment.addLoadingClass]).toEqual([0, false]);
});

test('an extra added to one fare is not selected for another fare opened by a link', async () => {
  const { dispatch, state, open, isChecked } = await atBookStep();
  const services = () => state().airPayment.optionalServices;
  await until(() => Boolean(getOptionalService(services(), 'PriceDrop')));
  await dispatch(manageOptionalService('PriceDrop', true, 'book'));
  await open('review', 1);
  await until(() => isChecked() && Boolean(getOptionalService(services(), 'PriceDrop')));
  expect(getOptionalService(services(), 'PriceDrop')?.Selected).toBe(false);
});

test('pressing "book" waits for new add-on prices, and books nothing if the total has changed', async () => {
  const { payWithCard, dispatch, state, store, options, sent } = await atBookStep();
  const services = () => state().airPayment.optionalServices;
  await until(() => Boolean(getOptionalService(services(), 'PriceDrop')));
  await dispatch(manageOptionalService('PriceDrop', true, 'book'));
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = async ({ path: asked }, answer) => {
    if (!asked.endsWith('GetAdditionalServices')) return undefined;
    await held;
    const { OptionalServices } = answer as { OptionalServices: object[] };
    return { OptionalServices: OptionalServices.map((one) => ({ ...one, TotalProvincialTaxes: 3 })) };
  };
  void dispatch(updatePriceForAdditionalServices('QC', 'CA'));
  purchaseState(store.getState).pressedPrice = selectDue(state());
  const pressed = payWithCard();
  release();
  await untilSettled(pressed);
  expect([sent(), globalThis.BookResponseError]).toEqual([0, TOTAL_CHANGED]);
});

test('an outdated payment page books nothing, but a new price can still be accepted', async () => {
  const { payWithCard, dispatch, state, sent } = await atBookStep();
  const lastTouchTime = Date.now() - 50 * 3_600_000;
  dispatch({ type: 'UPDATE_USER_TOUCH', payload: lastTouchTime });
  await payWithCard();
  expect([sent(), state().userActivity.lastTouchTime]).toEqual([0, lastTouchTime]);
  expect(await dispatch(startPurchase('applepay', true))).toBeDefined();
});

test('pressing "book" ends with an error if the price never loads', async () => {
  const { payWithCard, store, state, sent } = await atBookStep();
  void trackRepricing(store.getState, new Promise(() => {}));
  const pressed = payWithCard();
  // Longer than a press waits for the price.
  await pause(20_000);
  await pressed;
  expect([sent(), globalThis.BookResponseError]).toEqual([0, PRICE_MISSING]);
  expect(state().airPayment.addLoadingClass).toBe(false);
});

test("the outcome of a booking is requested even if the wait page's offer does not load", async () => {
  const { payWithCard, wait, options } = await atBookStep();
  await payWithCard();
  options.intercept = ({ path: asked }) =>
    asked.endsWith('getbookingmidscreendata') ? new Promise(() => {}) : undefined;
  void wait();
  await until(() => path() === '/confirmationnext');
});

test('a question that was accepted is not shown while the booking continues', async () => {
  const { payWithCard, wait, status, state, dispatch } = await atBookStep('similarBooking,unclear=9');
  await payWithCard();
  await wait();
  await until(() => status() === 'SIMILARBOOKING');
  await dispatch(rebook(3));
  expect(state().bookingMidScreenData).toMatchObject({ showErrorMessage: false, bookingStatus: 'NONE' });
});

test.each([
  ['expired@book/book', 'SessionOverNotBooked', undefined],
  ['ends=SESSIONTIMEOUT', 'SessionOverWhileBooking', undefined],
  ['soldOut,status500@getrecommendedlisting', 'FareSoldOut', undefined],
  ['soldOut', 'FareSoldOut', { soldOutMessage: 'MoreThanOneSoldOut' }],
  ['', 'BookedWithoutPage', null],
] as const)(
  'when "%s" closes the checkout, a message says what is known of the booking',
  async (cases, text, Data) => {
    const { payWithCard, wait, options } = await atBookStep(cases);
    await payWithCard();
    if (Data !== undefined)
      options.intercept = ({ path: asked }, answer) =>
        asked.endsWith('getbookingstatus') ? { ...(answer as object), Data } : undefined;
    if (path() === '/air/bookingmidscreen') await wait();
    await until(() => ['/', '/air/clienthandler', '/air/listing'].includes(path()));
    expect(alertDialog).toHaveBeenCalledWith('', globalThis.iLn.PaymentResources[text]);
  },
);

test.each([
  ['no response arrives', undefined, 'LastBookingNotKnownYet'],
  ['the booking is refused', { IsSuccess: false, Error: 'X' }, 'TechnicalError'],
] as const)(
  'when the session expires during a booking, a message reports its outcome even if %s',
  async (_, reply, text) => {
    const { payWithCard, options, callsOf } = await atBookStep();
    if (!reply) options.cases = 'noAnswer@book/book,expired@getflightbookingstatus';
    let release = () => {};
    const held = new Promise<void>((done) => {
      release = done;
    });
    options.intercept = ({ path: asked }) =>
      asked.endsWith('book/book') ? held.then(() => reply) : undefined;
    const pressed = payWithCard();
    await until(() => callsOf('book/book').length > 0);
    await onNativeSessionExpire();
    release();
    await pressed;
    expect(path()).not.toBe('/air/book');
    expect(alertDialog).toHaveBeenLastCalledWith('', globalThis.iLn.PaymentResources[text]);
  },
);

test.each([
  ['an error response', 'status500@getpayment', undefined],
  ['an incomplete response', '', { Data: { VerificationStatus: 'SUCCESS', PaxData: null } }],
])('a fare that fails to load leads to the results with a message: %s', async (_what, cases, reply) => {
  const intercept = ({ path: asked }: { path: string }) => (asked.endsWith('getpayment') ? reply : undefined);
  const { open } = await openCheckout({ cases, intercept });
  await open('review');
  await until(() => path() === '/air/listing');
  expect(alertDialog).toHaveBeenCalledWith('', globalThis.iLn.PaymentResources.FareNotLoaded);
});

test('a fare replacing a sold-out one keeps the travellers, and going back reopens neither checkout', async () => {
  const { payWithCard, dispatch, state, wait, query, isChecked } = await atBookStep('soldOut');
  const [blank] = state().airPayment.travelerData.travelerList!;
  const ada = { ...blank!, FirstName: 'Ada', LastName: 'Byron', BirthDate: '05/12/1988' };
  await dispatch(savePaxInfo([ada], null));
  const { contractDetail: soldoutContract } = state().airPayment.upsellDetails;
  await payWithCard();
  await wait();
  await until(() => path() === '/air/recommendedlisting');
  // The list of other fares names the one that sold out.
  dispatch({ type: L.UPDATE_RECOMMENDEDLISTING, payload: { soldoutContract } });
  const other = query.replace(/000&cid=0/, '001&cid=1');
  airHistory.push({ pathname: '/air/recommendedpayment', search: other });
  await dispatch(initPayment(other, 'recommendedpayment'));
  await until(isChecked);
  expect(state().airPayment.travelerData).toMatchObject({
    travelerList: [{ FirstName: 'Ada' }],
    isTravelerValidated: true,
  });
  await dispatch(createRecommendedBooking());
  await wait();
  await until(() => path() === '/confirmationnext');
  airHistory.goBack();
  expect(path()).toBe('/air/listing');
});

test.each([
  ['priceUp', '/air/pax'],
  ['cardDeclined', '/air/listing'],
  ['soldOut', '/air/review'],
])('after "%s", the former member\'s card is not charged for the next member', async (cases, next) => {
  const { payWithCard, dispatch, isChecked, wait, status, open, query, sent } = await atBookStep(cases);
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  await payWithCard();
  await wait();
  await until(() => status() === 'CHANGEPRICE' || path() !== '/air/bookingmidscreen');
  signIn(8);
  expect(path()).toMatch(/listing/);
  if (cases === 'soldOut') {
    const other = query.replace(/000&cid=0/, '001&cid=1');
    airHistory.push({ pathname: '/air/recommendedpayment', search: other });
    await dispatch(initPayment(other, 'recommendedpayment'));
    await until(isChecked);
  } else await open('book');
  await until(() => path() === next);
  expect(sent()).toBe(1);
});

test.each([
  [7, '/air/bookingmidscreen'],
  [8, '/air/listing'],
])(
  'after a new sign-in, a booking response opens the wait page only for its buyer, member 7 (signed in: %d)',
  async (next, page) => {
    const { payWithCard, dispatch, options } = await atBookStep();
    const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
    signIn(7);
    options.intercept = ({ path: asked }) => {
      if (!asked.endsWith('book/book')) return;
      dispatch({ type: LOGOUT_USER });
      signIn(next);
    };
    await payWithCard();
    await pause();
    expect(path()).toBe(page);
  },
);

test.each([
  ['review', ''],
  ['book', ''],
  ['book', '&x_isrebook=true'],
] as const)(
  'a link to "%s" that claims an approved loan%s opens the fare and books nothing',
  async (page, more) => {
    const { person, dispatch, query, isChecked, sent, ...checkout } = await atBookStep();
    const link = `${query}&x_result=Completed&x_gateway_reference=FAKE1&x_reference=Thu&x_amount=1${more}`;
    const follow = async () => {
      await dispatch(initPayment(link, page, true));
      await until(isChecked);
      // Long enough for a booking to be sent.
      await pause(1000);
    };
    await person.savePax();
    await follow();
    // The link must book nothing even while a lender has really been asked.
    await dispatch(startPurchase('paybright'));
    await follow();
    expect([sent(), checkout.complaints]).toEqual([0, []]);
  },
);

/** Number of `atVenmo` calls, which makes every approval unique. */
let phones = 0;

/**
 * Opens Venmo for a signed-in traveller at the book step. The wallet responds only when the test calls
 * `approveInWallet`.
 */
async function atVenmo(cases = '') {
  const checkout = await atBookStep(cases);
  globalThis.isHomeReactNative = true;
  const opened = jest.fn();
  globalThis.startVenmo = opened;
  const press = () => checkout.dispatch(payWithVenmo('merchant'));
  const signIn = (PersonId: number) => checkout.dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  checkout.dispatch(updateBillingInfo(billing));
  await press();
  const phone = ++phones;
  let approvals = 0;
  const approveInWallet = async () => {
    const answer = { response: { nonce: `n-${phone}-${++approvals}` } };
    // A phone may emit the same response twice.
    for (let times = 0; times < 2; times++) DeviceEventEmitter.emit('venmoSuccess', answer);
    // The message about a refused approval appears a moment later.
    await pause(1000);
  };
  return { ...checkout, opened, press, signIn, approveInWallet };
}
type AtVenmo = Awaited<ReturnType<typeof atVenmo>>;

test.each<[what: string, change: (at: AtVenmo) => unknown, isTold: boolean]>([
  [
    'another fare is open',
    async ({ open, isChecked }) => {
      await open('review', 1);
      await until(isChecked);
      // The book button was pressed on this path, too, so only the fare differs.
      airHistory.replace({ pathname: '/air/book', search: airHistory.location.search });
    },
    true,
  ],
  [
    'another member has signed in',
    async ({ signIn }) => {
      signIn(8);
      airHistory.push('/air/book');
    },
    false,
  ],
  ['the traveller page is open', () => airHistory.push('/air/pax'), true],
  [
    'the traveller page opens while a new price is loading',
    ({ store }) => {
      void trackRepricing(store.getState, new Promise((done) => setTimeout(done, 60)));
      setTimeout(() => airHistory.push('/air/pax'), 30);
    },
    true,
  ],
])("a wallet's approval that arrives when %s books nothing", async (_what, change, isTold) => {
  const at = await atVenmo();
  await change(at);
  await at.approveInWallet();
  expect([at.sent(), jest.mocked(alertDialog).mock.calls.length]).toEqual([0, isTold ? 1 : 0]);
});

test("a wallet's approval that could not be used is kept for the next press and used once", async () => {
  const { approveInWallet, press, opened, sent, complaints } = await atVenmo();
  airHistory.push('/air/pax');
  await approveInWallet();
  airHistory.push('/air/book');
  await press();
  expect([opened.mock.calls.length, sent(), path()]).toEqual([1, 1, '/air/bookingmidscreen']);
  expect(complaints).toEqual([]);
});

test("a wallet's approval that is reported twice makes only one booking", async () => {
  const { press, wait, status, options, sent } = await atVenmo('cardRefused');
  const approveInWallet = async () => {
    DeviceEventEmitter.emit('venmoSuccess', { response: { nonce: 'spent' } });
    await pause(1000);
  };
  await approveInWallet();
  await wait();
  await until(() => status() === 'INVALIDCC');
  options.cases = '';
  airHistory.push('/air/book');
  await press();
  await approveInWallet();
  expect(sent()).toBe(1);
});

test('an extra added while the wallet is open needs a new approval', async () => {
  const { approveInWallet, press, opened, sent, dispatch, state, callsOf } = await atVenmo();
  await until(() => Boolean(getOptionalService(state().airPayment.optionalServices, 'PriceDrop')));
  await dispatch(manageOptionalService('PriceDrop', true, 'book'));
  await approveInWallet();
  expect([sent(), globalThis.BookResponseError]).toEqual([0, TOTAL_CHANGED]);
  await press();
  await approveInWallet();
  expect([opened.mock.calls.length, sent()]).toEqual([2, 1]);
  expect(callsOf('book/book')[0]?.body.oldSelectedPrice).toBe(toCents(selectDue(state())) / 100);
});

test.each([
  ['was never answered', () => {}],
  ['was cancelled late', () => DeviceEventEmitter.emit('venmoError', { error: 'USER_CANCELLED' })],
])(
  'an approval in the wallet applies to the last press of "book" if the previous request %s',
  async (_what, answerLate) => {
    const { approveInWallet, press, sent, dispatch, state, callsOf } = await atVenmo();
    await until(() => Boolean(getOptionalService(state().airPayment.optionalServices, 'PriceDrop')));
    await dispatch(manageOptionalService('PriceDrop', true, 'book'));
    await pause(1000);
    await press();
    answerLate();
    await approveInWallet();
    expect([sent(), jest.mocked(alertDialog).mock.calls]).toEqual([1, []]);
    expect(callsOf('book/book')[0]?.body.oldSelectedPrice).toBe(toCents(selectDue(state())) / 100);
  },
);

test('an approved loan that could not be used is kept, and paying in another way needs a confirmation', async () => {
  const { borrow, payWithCard, options, sent, state, callsOf } = await atBookStep();
  options.cases = 'status500@getpayment';
  await borrow();
  await until(() => globalThis.BookResponseError === APPROVED_NOT_BOOKED);
  expect(state().airPayment.addLoadingClass).toBe(false);
  options.cases = '';
  await payWithCard();
  const [, , buttons] = jest.mocked(alertDialog).mock.lastCall!;
  expect([buttons?.length, sent()]).toEqual([2, 0]);
  await borrow();
  await until(() => path() === '/air/bookingmidscreen');
  expect(callsOf('book/book').map(({ body }) => body.paymentMethod)).toEqual(['paybright']);
});

test.each(['getpayment', 'book/book'])(
  'a message reports an approved loan if the session has expired at the request %s',
  async (request) => {
    const { borrow, options } = await atBookStep();
    options.cases = `expired@${request}`;
    await borrow();
    await until(() => ['/', '/air/clienthandler'].includes(path()));
    const told = /^PayBright has approved your payment of .*, but your session had ended/;
    expect(alertDialog).toHaveBeenCalledWith('', expect.stringMatching(told));
  },
);

test("a former member's late wallet approval is not used for the next member's booking", async () => {
  const { approveInWallet, press, signIn, sent, callsOf, dispatch } = await atVenmo();
  signIn(8);
  airHistory.push('/air/book');
  dispatch(updateBillingInfo(billing));
  await press();
  await approveInWallet();
  expect(sent()).toBe(0);
  await approveInWallet();
  expect(callsOf('book/book').map(({ body }) => body.paymentDetails)).toMatchObject([
    { venmoInfo: { Nonce: expect.stringMatching(/-2$/) } },
  ]);
});

test("a wallet's approval stays valid after a refusal that the traveller can correct", async () => {
  const { approveInWallet, press, opened, sent, person, dispatch, bookings } = await atVenmo();
  person.kept().paxinfo = undefined;
  const type = paymentActionTypes.UPDATE_TRAVELER_DATA;
  dispatch({ type, payload: { travelerList: [], isTravelerValidated: true } });
  await approveInWallet();
  expect([path(), globalThis.BookResponseError]).toEqual(['/air/pax', 'PAX_DETAILS_MISSING']);
  await person.savePax();
  airHistory.push('/air/book');
  await press();
  expect([opened.mock.calls.length, sent(), bookings()]).toEqual([1, 2, 1]);
});
