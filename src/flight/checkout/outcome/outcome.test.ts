import { AppState, type AppStateStatus } from 'react-native';
import { pause, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/async/pause';
import { setSignedInPerson } from '../../../common/person';
import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import * as dialogs from '../../../platform/alertDialog';
import { deviceStore } from '../../../platform/deviceStore';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightDispatch } from '../../store';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import type { CardInfo } from '../../store/payment/records';
import {
  approveLoans,
  billing,
  openCheckout,
  path,
  startTestsOnResults,
  untilSettled,
  visa,
} from '../checkout.fixture';
import { currentContractName } from '../contractNames';
import { manageOptionalService } from '../extras/chooseExtra';
import { createAffirmBooking } from '../payment/affirmCheckout';
import { createNewCardBooking } from '../payment/bookWithMethod';
import { OUTCOME_UNKNOWN } from '../payment/callBookingService';
import { initPayment } from '../payment/load/initPayment';
import { updateCardInfo, updatePriceForAdditionalServices } from '../payment/methodActions';
import { CARD_CHANGE_UNKNOWN, CARD_NOT_CHANGED } from '../payment/replaceDeclinedCard';
import { readSentCheckout } from '../payment/sentPurchases';
import { waitState } from '../payment/waitState';
import { updateBillingInfo } from '../paymentActions';
import { pointKeys } from '../price/choiceKeys';
import { selectDue, selectLedger } from '../price/ledger';
import { toAmount } from '../price/money';
import { assignSeats } from '../seatmap/seatAssignment';
import { manageSeats, updateFlightSeats, updatePrice } from '../seatmap/seatChoice';
import { getBookingMidscreenData } from './pollBookingStatus';
import { manageInusrance } from './protectionOffer';
import { rebook } from './rebook';
import { openEarlierBooking, rejectRebook } from './waitRedirections';
import { LONG_WAIT_MS } from './waitTimes';

startTestsOnResults();

async function booked(cases = '') {
  const checkout = await openCheckout({ cases });
  await checkout.ready();
  await checkout.payWithCard();
  await checkout.dispatch(getBookingMidscreenData());
  const status = () => checkout.state().bookingMidScreenData.bookingStatus;
  const addProtection = async () => {
    await until(() => checkout.state().bookingMidScreenData.showInsuranceOnMidScreen);
    checkout.dispatch(manageInusrance(true));
  };
  return { ...checkout, status, addProtection };
}

test.each([
  ['', 'SUCCESS', '/confirmationnext'],
  ['nextPage', 'SUCCESS', '/air/bookingnext'],
  ['fraudReview', 'SUCCESS', '/confirmationnext'],
  ['unclear=3', 'SUCCESS', '/confirmationnext'],
  ['soldOut', 'SOLDOUT', '/air/recommendedlisting'],
  ['soldOutNoOther', 'SOLDOUT', '/air/recommendedlistingall'],
  ['ends=RESULTEXPIRED', 'RESULTEXPIRED', '/'],
  ['lostAnswer@book/book', 'SUCCESS', '/confirmationnext'],
  ['noAnswer@getbookingmidscreendata', 'SUCCESS', '/confirmationnext'],
])('a booking with "%s" ends as %s at %s', async (cases, end, page) => {
  const { status, bookings, complaints } = await booked(cases);
  await until(() => path() === page && status() === end);
  expect([bookings(), complaints]).toEqual([1, []]);
  // Going back must not reopen the wait page of an ended booking.
  airHistory.goBack();
  if (end === 'SUCCESS') expect(path()).toBe('/air/listing');
  else expect(path()).not.toBe('/air/bookingmidscreen');
});

test.each([
  'cardRefused',
  'sameBooking',
  'pointsShortLate',
  'ends=ZEROAUTH',
  'ends=THIRDPARTYVAL',
  'ends=SOMETHINGNEW',
  'extraCheck',
])('the wait page shows an error for "%s"', async (cases) => {
  const { state } = await booked(cases);
  await until(() => state().bookingMidScreenData.showErrorMessage);
  expect(path()).toBe('/air/bookingmidscreen');
});

test('the wait page leads to the home page if no booking is in progress', async () => {
  const { dispatch } = await openCheckout();
  airHistory.push('/air/bookingmidscreen');
  await dispatch(getBookingMidscreenData());
  expect(path()).toBe('/');
});

test("coming back from the bank's page completes the booking", async () => {
  const listeners: ((state: AppStateStatus) => void)[] = [];
  const listen = jest.spyOn(AppState, 'addEventListener').mockImplementation((_kind, listener) => {
    listeners.push(listener);
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const { status, bookings } = await booked('bankPage');
  await until(() => status() === 'THIRDPARTYVAL');
  for (const state of ['background', 'active'] as const) for (const listener of listeners) listener(state);
  await until(() => path() === '/confirmationnext');
  expect(bookings()).toBe(1);
  listen.mockRestore();
});

test('accepting a higher price twice sends it once, at the price that was shown', async () => {
  const { dispatch, state, status, callsOf, complaints } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  const accepted = Promise.all([dispatch(rebook(0)), dispatch(rebook(0))]);
  dispatch(rejectRebook(0));
  expect(path()).toBe('/air/bookingmidscreen');
  await accepted;
  await until(() => path() === '/confirmationnext');
  expect(callsOf('/rebook')).toHaveLength(1);
  expect(complaints).toEqual([]);
  expect(state().bookingMidScreenData.newPrice).toBeGreaterThan(0);
});

test.each([
  ['AffirmInc Sam Rivera', false],
  ['Sam Rivera', true],
])(
  'a booking paid through a lender with the card of "%s" is offered protection on the wait page: %s',
  async (holder, isOffered) => {
    const { ready, dispatch, state } = await openCheckout();
    await ready();
    dispatch(updateBillingInfo(billing));
    approveLoans(() => holder);
    await dispatch(createAffirmBooking());
    await until(() => path() === '/air/bookingmidscreen');
    await dispatch(getBookingMidscreenData());
    await until(() => Boolean(state().bookingMidScreenData.bookingData));
    expect(state().bookingMidScreenData.showInsuranceOnMidScreen).toBe(isOffered);
  },
);

test.each([
  ['the response to the acceptance is lost', false],
  ['the app restarts before the response to the acceptance', true],
])('a new price that was accepted is not asked for again if %s', async (_why, isClosed) => {
  const { dispatch, status, options, callsOf, startAnew } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  let told: unknown;
  options.cases = 'lostAnswer@/rebook';
  options.intercept = ({ path: asked }, answer) => {
    if (isClosed && asked.endsWith('/rebook')) return new Promise(() => {});
    if (!asked.endsWith('getbookingstatus')) return undefined;
    told ??= { ...(answer as object), Message: 'CHANGEPRICE', Errors: ['300.00', '270.00'] };
    return callsOf('getbookingstatus').length < 6 ? told : undefined;
  };
  const answered = dispatch(rebook(0));
  await until(() => callsOf('/rebook').length === 1);
  if (isClosed) {
    startAnew();
    await dispatch(getBookingMidscreenData());
  } else await answered;
  await until(() => callsOf('getbookingstatus').length > 4);
  expect(status()).toBe('NONE');
  await until(() => path() === '/confirmationnext');
  expect(callsOf('/rebook')).toHaveLength(1);
});

test('a new price that is not a valid amount is requested again and not shown', async () => {
  const { state, status, options, callsOf } = await booked('priceUp');
  let isTold = false;
  options.intercept = ({ path: asked }, answer) => {
    const { Data, Message } = (answer ?? {}) as { Data: object; Message: string };
    if (isTold || !asked.endsWith('getbookingstatus') || Message !== 'CHANGEPRICE') return undefined;
    return { Message, Data: { ...Data, PriceDetails: { totalPriceWithDisount: -5 } }, Errors: ['NaN'] };
  };
  await until(() => callsOf('getbookingstatus').length > 4);
  expect(status()).not.toBe('CHANGEPRICE');
  isTold = true;
  await until(() => status() === 'CHANGEPRICE');
  expect(state().bookingMidScreenData.newPrice).toBeGreaterThan(0);
});

test.each([[null], [['1,450.50', '1,234.50']]])(
  'a new price is taken from the fare if the response lists %j in place of amounts',
  async (Errors) => {
    const { state, store, status, options } = await booked('priceUp');
    const before = selectDue(state());
    options.intercept = ({ path: asked }, answer) =>
      asked.endsWith('getbookingstatus') ? { ...(answer as object), Errors } : undefined;
    await until(() => status() === 'CHANGEPRICE');
    await waitState(store.getState).newPrice;
    const { newPrice, oldPrice } = state().bookingMidScreenData;
    expect([oldPrice, newPrice]).toEqual([String(before), before + 30]);
  },
);

test('a new price includes each extra once, even if the wait page restarts while it loads', async () => {
  const { ready, payWithCard, dispatch, state, options, callsOf } = await openCheckout({ cases: 'priceUp' });
  const status = () => state().bookingMidScreenData.bookingStatus;
  await ready();
  await dispatch(manageOptionalService('Insurance', true, 'review'));
  const before = selectDue(state());
  await payWithCard();
  const asked = callsOf('GetAdditionalServices').length;
  options.cases = 'priceUp,slow=9000@GetAdditionalServices';
  await dispatch(getBookingMidscreenData());
  await until(() => callsOf('GetAdditionalServices').length > asked);
  await dispatch(getBookingMidscreenData());
  await until(() => status() === 'CHANGEPRICE');
  await pause(9000);
  expect(state().bookingMidScreenData.newPrice).toBeCloseTo(before + 30, 2);
});

test('points that were not used in a booking do not reduce its new price after an app restart', async () => {
  const { ready, payWithCard, state } = await openCheckout({ cases: 'priceUp' });
  await ready();
  const { locatorkey, cid } = state().airPayment.payment;
  await saveInSessionStorage(pointKeys.redeemed, { data: { Air: 20 }, locatorkey, cid });
  const before = selectDue(state());
  await payWithCard();
  const { store } = nativeStore();
  const run = store.dispatch as FlightDispatch;
  await run(initPayment(airHistory.location.search, 'bookingmidscreen'));
  await run(getBookingMidscreenData());
  await until(() => store.getState().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  await waitState(store.getState).newPrice;
  expect(store.getState().bookingMidScreenData.newPrice).toBe(before + 30);
});

test.each([
  ['', '/confirmationnext'],
  ['cardDeclined', '/air/ccdpayment'],
])('after "%s", the card\'s data is cleared when %s opens', async (cases, page) => {
  const { dispatch, state } = await booked(cases);
  dispatch(updateCardInfo([{ cardNumber: '4111 1111 1111 1111', cvvNumber: '123' } as CardInfo]));
  await until(() => path() === page);
  expect(state().airPayment.paymentMethods.cardInfo).toBeNull();
});

test.each([
  ['', 'BookedWithoutPage', '/air/review', false],
  ['', 'ProtectionToBuy', '/air/bookingnext', true],
  ['soldOut', 'NotBookedElsewhere', '/air/review', false],
  ['cardDeclined', 'CcdHaederMsg', '/air/ccdpayment', false],
  ['priceUp', 'AnswerNeeded', '/air/bookingmidscreen', false],
  ['unclear=999', 'LastBookingNotKnownYet', '/air/review', false],
] as const)(
  'a traveller who has opened another fare stays there and is notified of "%s": %s',
  async (cases, text, page, isProtected) => {
    const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
    const { callsOf, addProtection, open, state } = await booked(cases);
    if (isProtected) await addProtection();
    await open('review', 1);
    await pause(LONG_WAIT_MS + 10_000);
    expect(path()).toBe('/air/review');
    expect(state().airPayment.payment).toMatchObject({ cid: 1, verificationStatus: 'SUCCESS' });
    const [, told, buttons] = alert.mock.lastCall!;
    expect(told).toBe(globalThis.iLn.PaymentResources[text].replace(/<.?b>/g, ''));
    expect(new Set(callsOf('getbookingstatus').map(({ body }) => body.XmlID))).toEqual(new Set([0]));
    buttons?.at(-1)?.onPress?.();
    expect([path(), alert.mock.calls.length]).toEqual([page, 1]);
    alert.mockRestore();
  },
);

test('accepting a new price does not close another fare opened meanwhile', async () => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  const { dispatch, open, status, options } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  options.intercept = ({ path: asked }) => (asked.endsWith('/rebook') ? delay(3000) : undefined);
  const accepted = dispatch(rebook(0));
  await open('review', 1);
  await untilSettled(accepted);
  await until(() => alert.mock.calls.length > 0);
  expect(path()).toBe('/air/review');
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([
    globalThis.iLn.PaymentResources.BookedWithoutPage,
  ]);
  alert.mockRestore();
});

test.each([
  ['https://www.zentaro.example/confirmation?guid=G1', '/confirmationnext?guid=G1', undefined],
  [null, '/air/book', 'https://www.zentaro.example/my-trips'],
])('an earlier booking with the link %s opens %s', (link, page, opened) => {
  airHistory.push('/air/book');
  globalThis.openLink = jest.fn();
  openEarlierBooking(link);
  const { pathname, search } = airHistory.location;
  expect([pathname + search, jest.mocked(globalThis.openLink).mock.lastCall?.[0]]).toEqual([page, opened]);
});

test.each([
  ['after a new card has paid for the flight', 'cardDeclined', false],
  ['after an app restart and a payment with a new card', 'cardDeclined', true],
  ['after an app restart during the wait', '', true],
])('protection added on the wait page is sold %s', async (_when, cases, isAnew) => {
  const { dispatch, state, options, addProtection } = await booked(cases);
  await addProtection();
  const store = isAnew ? nativeStore().store : { dispatch, getState: state };
  const run = store.dispatch as FlightDispatch;
  if (isAnew) {
    await run(initPayment(airHistory.location.search, 'bookingmidscreen'));
    await run(getBookingMidscreenData());
  }
  if (cases) {
    await until(() => path() === '/air/ccdpayment');
    options.cases = '';
    await run(initPayment(airHistory.location.search, 'ccdpayment'));
    await until(() => store.getState().airPayment.payment.verificationStatus === 'SUCCESS');
    const card = { ...visa, amount: selectDue(store.getState()).toFixed(2) };
    await untilSettled(run(createNewCardBooking(false, [card], billing)));
  }
  await until(() => path() === '/air/bookingnext');
  expect(airHistory.location.search).toContain('isInsuranceSelected=true');
});

test('declining a new price leads back to the results', async () => {
  const { dispatch, status } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  dispatch(rejectRebook(0));
  expect(path()).toBe('/air/listing');
});

test('after a declined card was replaced, the next flight is booked as a new booking', async () => {
  const { payWithCard, callsOf, complaints, state, open, options, isChecked } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  expect(state().ccdUpdateCard.IsCcd).toBe(true);
  options.cases = 'noAnswer@updateCardDetails';
  await untilSettled(payWithCard());
  expect([path(), globalThis.BookResponseError]).toEqual(['/air/ccdpayment', CARD_NOT_CHANGED]);
  options.cases = '';
  await untilSettled(payWithCard());
  expect([path(), callsOf('updateCardDetails').length, callsOf('book/book').length]).toEqual([
    '/air/bookingnext',
    2,
    1,
  ]);
  expect(complaints).toEqual([]);

  await open('review', 1);
  await until(isChecked);
  expect(state().ccdUpdateCard.IsCcd).toBe(false);
  await payWithCard();
  expect(callsOf('book/book')).toHaveLength(2);
});

test.each([
  ['with the booking status', /getbookingstatus$/, '/air/bookingnext'],
  ['in any response', /getbookingstatus$|getpayment$/, '/'],
])(
  "a declined card is replaced although the service does not send the booking's id %s",
  async (_when, silent, end) => {
    const { ready, payWithCard, dispatch, callsOf } = await openCheckout({
      cases: 'cardDeclined',
      intercept({ path: asked }, answer) {
        if (asked.endsWith('updateCardDetails')) return { data: 'OK' };
        const told = answer as { Data?: object };
        const Data = { ...told?.Data, BookingGUID: null, BookingGuid: null };
        return silent.test(asked) ? { ...told, Data } : undefined;
      },
    });
    await ready();
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => path() === '/air/ccdpayment');
    await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
    await pause(1000);
    await untilSettled(payWithCard());
    expect([path(), callsOf('updateCardDetails').length]).toEqual([end, 1]);
  },
);

test('a card accepted right before an app restart is not followed by a second one', async () => {
  const { payWithCard, callsOf } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  void payWithCard();
  await until(() => callsOf('updateCardDetails').length > 0);
  await pause();
  const { store } = nativeStore();
  const run = store.dispatch as FlightDispatch;
  await run(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => store.getState().airPayment.payment.verificationStatus === 'SUCCESS');
  expect(path()).toBe('/air/ccdpayment');
  await untilSettled(run(createNewCardBooking(false, [visa], billing)));
  expect([path(), callsOf('updateCardDetails').length]).toEqual(['/air/bookingnext', 1]);
});

test.each([
  ['in the same session', 'cardDeclined', false],
  ['after an app restart', 'cardDeclined', true],
  ['after a new price was accepted', 'priceUp,cardDeclined', false],
  ['after an app restart and an accepted new price', 'priceUp,cardDeclined', true],
])('a new card in place of a declined one is charged the booked total %s', async (_what, cases, isAnew) => {
  const { dispatch, state, options, ready, payWithCard, callsOf, complaints } = await openCheckout({
    cases,
  });
  await ready();
  const seats = () => selectSeatMap(state());
  await until(() => Boolean(seats().seatmap && state().airPayment.optionalServices));
  const row = seats().seatmap!.SeatRows.find(({ Seats }) => Seats.some(isOpenSeat))!;
  const seat = row.Seats.find(isOpenSeat)!;
  dispatch(updatePrice(assignSeats(seats().seatMapSegment!, { row, seat }, 0, []), []));
  await dispatch(updateFlightSeats(0, 0));
  await dispatch(manageSeats());
  await dispatch(manageOptionalService('Insurance', true, 'review'));
  const booked = selectLedger(state());
  expect([booked.seats > 0, booked.services > 0]).toEqual([true, true]);
  await payWithCard();
  expect(callsOf('book/book')[0]?.body.oldSelectedPrice).toBe(toAmount(booked.due));
  expect(await deviceStore.getItem('bookingMethods')).not.toMatch(/Rivera|4111 ?1111|mail\.example/);

  // The seats that were booked are now shown as taken.
  const areTaken = (answer: unknown) =>
    JSON.parse(JSON.stringify(answer), (key, value) => (key === 'CssClass' ? '' : value));
  options.intercept = ({ path: asked }, answer) =>
    asked.endsWith('Availability') ? areTaken(answer) : undefined;

  if (isAnew) sessionValues.removeAll(() => true);
  const store = isAnew ? nativeStore().store : { dispatch, getState: state };
  const now = { dispatch: store.dispatch as FlightDispatch, state: store.getState };
  if (isAnew) await now.dispatch(initPayment(airHistory.location.search, 'bookingmidscreen'));
  await now.dispatch(getBookingMidscreenData());
  const isAsked = cases.startsWith('priceUp');
  if (isAsked) {
    await until(() => now.state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
    await waitState(store.getState).newPrice;
    await now.dispatch(rebook(0));
  }
  const due = isAsked ? now.state().bookingMidScreenData.newPrice : booked.due;
  expect(due).toBeCloseTo(booked.due + (isAsked ? 30 : 0), 5);

  options.intercept = ({ path: asked }) =>
    asked.endsWith('GetAdditionalServices') ? { OptionalServices: [] } : undefined;
  await until(() => path() === '/air/ccdpayment');
  // The first new card is refused too, and the page is reopened before the second try.
  options.cases = 'cardDeclined=always';
  for (let tries = 0; tries < 2; tries++) {
    await now.dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
    await until(() => now.state().airPayment.payment.verificationStatus === 'SUCCESS');
    await pause();
    // Another billing address, which changes the taxes.
    await now.dispatch(updatePriceForAdditionalServices('ON', 'CA'));
    expect(selectLedger(now.state())).toMatchObject({ due, seats: booked.seats, services: booked.services });
    const amount = selectDue(now.state()).toFixed(2);
    const card = { ...visa, amount };
    await untilSettled(now.dispatch(createNewCardBooking(false, [card], billing)));
    expect(callsOf('updateCardDetails')[tries]?.body.paymentDetails).toMatchObject({ cardInfo: { amount } });
    options.cases = '';
  }
  expect([path(), complaints]).toEqual(['/air/bookingnext', []]);
});

test.each([
  ['another member', () => setSignedInPerson({ Email: 'ada@mail.example' })],
  ['another site', () => void (globalThis.PORTAL_ID = 2)],
])('the checkout of a sent booking is not restored for %s', async (_what, change) => {
  const portal = globalThis.PORTAL_ID;
  setSignedInPerson({ Email: 'sam@mail.example' });
  const { state } = await booked('cardDeclined');
  const contract = currentContractName(state());
  const recall = () => (nativeStore().store.dispatch as FlightDispatch)(readSentCheckout(contract));
  expect((await recall())?.prices.totalPrice).toBe(state().airPayment.priceDetails.totalPrice);
  change();
  expect(await recall()).toBeUndefined();
  globalThis.PORTAL_ID = portal;
  setSignedInPerson(null);
});

test.each([
  ['fails to load', 'status500@getpayment', {}],
  ['has expired', 'expired@getpayment', {}],
  ['has sold out', '', { VerificationStatus: 'SOLDOUT' }],
])('a declined card can be replaced even if the fare %s', async (_what, cases, changes) => {
  const { dispatch, state, options, payWithCard } = await booked('cardDeclined');
  const due = selectDue(state());
  await until(() => path() === '/air/ccdpayment');
  options.cases = cases;
  options.intercept = ({ path: asked }, answer) => {
    const { Data } = (answer ?? {}) as { Data?: object };
    return asked.endsWith('getpayment') && Data ? { Data: { ...Data, ...changes } } : undefined;
  };
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await pause(5000);
  expect([path(), state().airPayment.payment.verificationStatus]).toEqual(['/air/ccdpayment', 'SUCCESS']);
  expect(selectDue(state())).toBe(due);
  await untilSettled(payWithCard());
  expect(path()).toBe('/air/bookingnext');
});

test('after an app restart, a declined-card page that fails to load is offered again', async () => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  const { options } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  options.cases = 'status500@getpayment';
  const { search } = airHistory.location;
  await (nativeStore().store.dispatch as FlightDispatch)(initPayment(search, 'ccdpayment'));
  await pause(5000);
  expect(path()).toBe('/air/listing');
  alert.mock.lastCall?.[2]?.at(-1)?.onPress?.();
  expect(airHistory.location).toMatchObject({ pathname: '/air/ccdpayment', search });
  alert.mockRestore();
});

test('a new card refused because the booking was paid elsewhere leads on to the next page', async () => {
  const { payWithCard, options } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  options.intercept = ({ path: asked }) =>
    asked.endsWith('updateCardDetails') ? { Data: 'FAILED' } : undefined;
  await untilSettled(payWithCard());
  expect(path()).toBe('/air/bookingnext');
});

test.each([
  ['same session', false],
  ['app restart', true],
])(
  'if the response to a new card is lost, its status is requested and no second card is sent (%s)',
  async (_what, isAnew) => {
    const { payWithCard, callsOf, options, complaints, ...checkout } = await booked('cardDeclined');
    await until(() => path() === '/air/ccdpayment');
    options.cases = 'lostAnswer@updateCardDetails,status500@getbookingstatus';
    for (let presses = 0; presses < 2; presses++) {
      await untilSettled(payWithCard());
      expect([path(), globalThis.BookResponseError]).toEqual(['/air/ccdpayment', CARD_CHANGE_UNKNOWN]);
    }
    options.cases = '';
    const { dispatch, getState } = isAnew ? nativeStore().store : checkout.store;
    const run = dispatch as FlightDispatch;
    if (isAnew) await run(initPayment(airHistory.location.search, 'ccdpayment'));
    await until(() => getState().airPayment.payment.verificationStatus === 'SUCCESS');
    const card = { ...visa, amount: selectDue(getState()).toFixed(2) };
    await untilSettled(run(createNewCardBooking(false, [card], billing)));
    expect([path(), callsOf('updateCardDetails').length, complaints]).toEqual(['/air/bookingnext', 1, []]);
  },
);

test('while a booking\'s outcome is unknown, pressing "book" asks for it before booking again', async () => {
  const { payWithCard, callsOf, state, options, bookings } = await openCheckout().then(async (checkout) => {
    await checkout.ready();
    return checkout;
  });
  options.cases = 'lostAnswer@book/book,status500@getflightbookingstatus';
  await payWithCard();
  expect([path(), globalThis.BookResponseError]).toEqual(['/air/book', OUTCOME_UNKNOWN]);
  expect(state().airPayment.addLoadingClass).toBe(false);
  await payWithCard();
  expect(callsOf('book/book')).toHaveLength(1);
  options.cases = '';
  await payWithCard();
  expect([path(), callsOf('book/book').length, bookings()]).toEqual(['/air/bookingmidscreen', 1, 1]);
});
