import { AppState, type AppStateStatus } from 'react-native';
import { pause, until } from '../../../../test/waiting';
import { pause as delay } from '../../../common/pause';
import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import type { CardInfo } from '../../store/payment/records';
import { bookingLife } from '../bookingLife';
import { approveLoans, beginOnResults, billing, inTime, openCheckout, path } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { createAffirmBooking } from '../payment/affirmCheckout';
import { OUTCOME_UNKNOWN } from '../payment/callBookingService';
import { initPayment } from '../payment/initPayment';
import { updateCardInfo, updatePriceForAdditionalServices } from '../payment/methodActions';
import { CARD_CHANGE_UNKNOWN, CARD_NOT_CHANGED } from '../payment/replaceDeclinedCard';
import { updateBillingInfo } from '../paymentActions';
import { selectDue, selectLedger } from '../price/ledger';
import { manageSeats, updateFlightSeats, updatePrice } from '../seatmap/seatChoice';
import { assignSeats } from '../seatmap/whoseSeat';
import { getBookingMidscreenData } from './askForStatus';
import { rebook } from './rebook';
import { LONG_WAIT_MS } from './waitTimes';
import { openEarlierBooking, rejectRebook } from './waysFromWait';

beginOnResults();

async function booked(cases = '') {
  const checkout = await openCheckout({ cases });
  await checkout.ready();
  await checkout.payWithCard();
  await checkout.dispatch(getBookingMidscreenData());
  const status = () => checkout.state().bookingMidScreenData.bookingStatus;
  return { ...checkout, status };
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
  // No step back leads into what has ended.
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
])('the traveller is told of "%s"', async (cases) => {
  const { state } = await booked(cases);
  await until(() => state().bookingMidScreenData.showErrorMessage);
  expect(path()).toBe('/air/bookingmidscreen');
});

test('a link that waits for no booking leads home', async () => {
  const { dispatch } = await openCheckout();
  airHistory.push('/air/bookingmidscreen');
  await dispatch(getBookingMidscreenData());
  expect(path()).toBe('/');
});

test('who comes back from the page of his bank learns how the booking ended', async () => {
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

test('a dearer fare is asked for, and accepted by two presses once, at the price that was shown', async () => {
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
  'a lender’s customer who pays with the card of %s is offered protection: %s',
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

test('whoever has accepted a new price is not asked again while his answer may be on its way', async () => {
  const { dispatch, status, options, callsOf } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  let told: unknown;
  options.cases = 'lostAnswer@/rebook';
  options.meanwhile = ({ path: asked }, answer) => {
    if (!asked.endsWith('getbookingstatus')) return undefined;
    told ??= { ...(answer as object), Message: 'CHANGEPRICE', Errors: ['300.00', '270.00'] };
    return callsOf('getbookingstatus').length < 6 ? told : undefined;
  };
  await dispatch(rebook(0));
  await until(() => callsOf('getbookingstatus').length > 4);
  expect(status()).toBe('NONE');
  await until(() => path() === '/confirmationnext');
  expect(callsOf('/rebook')).toHaveLength(1);
});

test('a new price that is no sum is asked for again, and not shown', async () => {
  const { state, status, options, callsOf } = await booked('priceUp');
  let isTold = false;
  options.meanwhile = ({ path: asked }, answer) => {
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

test('a new price without its list of sums is that of the fare', async () => {
  const { state, store, status, options } = await booked('priceUp');
  const before = selectDue(state());
  options.meanwhile = ({ path: asked }, answer) =>
    asked.endsWith('getbookingstatus') ? { ...(answer as object), Errors: null } : undefined;
  await until(() => status() === 'CHANGEPRICE');
  await bookingLife(store.getState).newPrice;
  const { newPrice, oldPrice } = state().bookingMidScreenData;
  expect([oldPrice, newPrice]).toEqual([String(before), before + 30]);
});

test.each([
  ['', '/confirmationnext'],
  ['cardDeclined', '/air/ccdpayment'],
])('after "%s" nothing of the card is left when %s opens', async (cases, page) => {
  const { dispatch, state } = await booked(cases);
  dispatch(updateCardInfo([{ cardNumber: '4111 1111 1111 1111', cvvNumber: '123' } as CardInfo]));
  await until(() => path() === page);
  expect(state().airPayment.paymentMethods.cardInfo).toBeNull();
});

test.each([
  ['', 'BookedWithoutPage', '/air/review'],
  ['soldOut', 'NotBookedElsewhere', '/air/review'],
  ['cardDeclined', 'CcdHaederMsg', '/air/ccdpayment'],
  ['priceUp', 'AnswerNeeded', '/air/bookingmidscreen'],
  ['unclear=999', 'LastBookingNotKnownYet', '/air/review'],
] as const)(
  'whoever has gone on to another fare stays there, and hears what became of "%s"',
  async (cases, text, page) => {
    const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
    const { callsOf, open, state } = await booked(cases);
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

test('who accepts a new price and goes on to another fare is not thrown out of it', async () => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  const { dispatch, open, status, options } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  options.meanwhile = ({ path: asked }) => (asked.endsWith('/rebook') ? delay(3000) : undefined);
  const accepted = dispatch(rebook(0));
  await open('review', 1);
  await inTime(accepted);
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
])('an earlier booking at %s opens %s', (link, page, opened) => {
  airHistory.push('/air/book');
  globalThis.openLink = jest.fn();
  openEarlierBooking(link);
  const { pathname, search } = airHistory.location;
  expect([pathname + search, jest.mocked(globalThis.openLink).mock.lastCall?.[0]]).toEqual([page, opened]);
});

test('a refused price leads back to the results', async () => {
  const { dispatch, status } = await booked('priceUp');
  await until(() => status() === 'CHANGEPRICE');
  dispatch(rejectRebook(0));
  expect(path()).toBe('/air/listing');
});

test('a declined card is replaced, and the next flight is booked and not taken for it', async () => {
  const { payWithCard, callsOf, complaints, state, open, options, isChecked } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  expect(state().ccdUpdateCard.IsCcd).toBe(true);
  options.cases = 'noAnswer@updateCardDetails';
  await inTime(payWithCard());
  expect([path(), globalThis.BookResponseError]).toEqual(['/air/ccdpayment', CARD_NOT_CHANGED]);
  options.cases = '';
  await inTime(payWithCard());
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

test('the new card pays what was booked, whatever of it could be bought by now', async () => {
  const { dispatch, state, options, ready, payWithCard, callsOf } = await openCheckout({
    cases: 'cardDeclined',
  });
  await ready();
  const seats = () => selectSeatMap(state());
  await until(() => Boolean(seats().seatmap && state().airPayment.optionalServices));
  const row = seats().seatmap!.SeatRows.find(({ Seats }) => Seats.some(isOpenSeat))!;
  const seat = row.Seats.find(isOpenSeat)!;
  const taken = assignSeats(seats().seatMapSegment!, { row, seat }, 0, []);
  dispatch(updatePrice(taken, []));
  await dispatch(updateFlightSeats(0, 0));
  await dispatch(manageSeats());
  await dispatch(manageOptionalService('Insurance', true, 'review'));
  const booked = selectLedger(state());
  expect([booked.seats > 0, booked.services > 0]).toEqual([true, true]);
  await payWithCard();
  options.meanwhile = ({ path: asked }) =>
    asked.endsWith('GetAdditionalServices') ? { OptionalServices: [] } : undefined;
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  await pause();
  // Another address, and with it other taxes.
  await dispatch(updatePriceForAdditionalServices('ON', 'CA'));
  expect(selectLedger(state())).toEqual(booked);
  await inTime(payWithCard());
  expect(callsOf('updateCardDetails')[0]?.body.paymentDetails).toMatchObject({
    cardInfo: { amount: booked.due.toFixed(2) },
  });
});

test('a card whose answer was lost is asked about, and no second one is sent in its place', async () => {
  const { payWithCard, callsOf, options, complaints } = await booked('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  options.cases = 'lostAnswer@updateCardDetails,status500@getbookingstatus';
  for (let presses = 0; presses < 2; presses++) {
    await inTime(payWithCard());
    expect([path(), globalThis.BookResponseError]).toEqual(['/air/ccdpayment', CARD_CHANGE_UNKNOWN]);
  }
  options.cases = '';
  await inTime(payWithCard());
  expect([path(), callsOf('updateCardDetails').length, complaints]).toEqual(['/air/bookingnext', 1, []]);
});

test('while nobody knows what became of a booking, the next press asks first', async () => {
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
