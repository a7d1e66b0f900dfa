import { pause, until } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import * as dialogs from '../../../platform/alertDialog';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import type { FlightDispatch } from '../../store';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { lostExtrasState } from '../extras/lostExtrasState';
import { initPayment } from '../payment/load/initPayment';
import { waitState } from '../payment/waitState';
import { followProtectedBookings } from './followProtectedBookings';
import { getBookingMidscreenData } from './pollBookingStatus';
import { manageInusrance } from './protectionOffer';
import { rebook } from './rebook';
import { LONG_WAIT_MS } from './waitTimes';

startTestsOnResults();
const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
beforeEach(() => void alert.mockClear());
afterEach(() => setSignedInPerson(null));
const texts = () => globalThis.iLn.PaymentResources;
const told = () => alert.mock.calls.map(([, text]) => text);
const isSold = () => airHistory.location.search.includes('isInsuranceSelected=true');

/** Books a flight and adds protection while the booking is being made. */
async function added(cases = '') {
  const checkout = await openCheckout({ cases });
  const { dispatch, state, payWithCard, ready } = checkout;
  const isOffered = () => state().bookingMidScreenData.showInsuranceOnMidScreen;
  const isAdded = () => state().bookingMidScreenData.isInsuranceBookingNextSelected;
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(isOffered);
  dispatch(manageInusrance(true));
  return { ...checkout, isAdded };
}

test('after two refused cards, a message says that protection was not bought', async () => {
  const { dispatch, payWithCard, state } = await added('cardDeclined=always');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  await untilSettled(payWithCard());
  expect(told()).toEqual([]);
  await untilSettled(payWithCard());
  expect([path(), told()]).toEqual(['/confirmationnext', [texts().ProtectionNotBoughtYet]]);
});

test('protection is not sold for a flight under fraud review, and a message says so', async () => {
  await added('fraudReview');
  await until(() => path() === '/confirmationnext');
  expect(told()).toEqual([texts().ProtectionNotBoughtYet]);
});

test('protection is sold once, and only with the flight it was added to', async () => {
  const { dispatch, open, payWithCard, isAdded } = await added();
  await until(() => path() === '/air/bookingnext');
  expect(isSold()).toBe(true);

  // The results still list the booked fare. Opening it shows the wait page of its booking.
  await open('review', 1);
  await open('review');
  await until(() => path() === '/air/bookingmidscreen');
  void dispatch(initPayment(airHistory.location.search, 'bookingmidscreen'));
  await dispatch(getBookingMidscreenData());
  expect(isAdded()).toBe(false);
  await until(() => path() === '/confirmationnext');

  await open('book', 1);
  await pause();
  await payWithCard();
  expect([isAdded(), told()]).toEqual([false, []]);
});

test.each([
  ['the same', 0, '/air/bookingnext'],
  ['more', 15, '/confirmationnext'],
])(
  'after a new flight price, protection that costs %s is sold only if its price is unchanged',
  async (_what, more, page) => {
    const { dispatch, state, options, isAdded } = await added('priceUp');
    options.intercept = ({ path: asked }, answer) => {
      if (!asked.endsWith('GetAdditionalServices')) return undefined;
      const { OptionalServices, ...others } = answer as { OptionalServices: { TotalAmount: number }[] };
      const dearer = OptionalServices.map((one) => ({ ...one, TotalAmount: one.TotalAmount + more }));
      return { ...others, OptionalServices: dearer };
    };
    await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
    await untilSettled(dispatch(rebook(0)));
    await until(() => path() === page);
    expect([isAdded(), isSold(), told()]).toEqual([!more, !more, more ? [texts().ProtectionDearer] : []]);
  },
);

test('protection lost with a sold-out fare is named beside the next fare', async () => {
  const { store } = await added('soldOut');
  await until(() => path() === '/air/recommendedlisting');
  expect(lostExtrasState(store.getState).soldOutExtras.names).toEqual(['text:TravelProtection']);
});

test('a member who was away when the booking ended is reminded of protection, and no other member', async () => {
  const sam = { Email: 'sam@mail.example' };
  setSignedInPerson(sam);
  await added();
  airHistory.push('/');
  setSignedInPerson({ Email: 'ada@mail.example' });
  const recall = async () => {
    await untilSettled((nativeStore().store.dispatch as FlightDispatch)(followProtectedBookings()));
    await pause(LONG_WAIT_MS);
  };
  await recall();
  expect(told()).toEqual([]);
  setSignedInPerson(sam);
  await recall();
  expect(told()).toEqual([texts().ProtectionToBuy]);
  alert.mock.lastCall?.[2]?.at(-1)?.onPress?.();
  expect([path(), isSold()]).toEqual(['/air/bookingnext', true]);
  await recall();
  expect(told()).toHaveLength(1);
});

test.each([
  ['', 'ProtectionToBuy'],
  ['fraudReview', 'ProtectionNotBought'],
  ['cardDeclined', 'ProtectionAfterCard'],
  ['priceUp', 'AnswerNeeded'],
] as const)(
  'the next start of an app closed on the wait page reports the fate of protection: "%s"',
  async (cases, text) => {
    const { store } = await added(cases);
    waitState(store.getState).wait.cancel();
    airHistory.push('/');
    await untilSettled((nativeStore().store.dispatch as FlightDispatch)(followProtectedBookings()));
    await until(() => told().length > 0);
    expect(told()).toEqual([expect.stringContaining(texts()[text])]);
  },
);

test('an app restart closes the declined-card page if the response to an accepted new card was lost', async () => {
  const { dispatch, payWithCard, state, options } = await added('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  options.cases = 'lostAnswer@updateCardDetails,status500@getbookingstatus';
  await untilSettled(payWithCard());
  options.cases = '';
  expect(path()).toBe('/air/ccdpayment');
  await untilSettled((nativeStore().store.dispatch as FlightDispatch)(followProtectedBookings()));
  await until(() => path() === '/air/bookingnext');
  expect([isSold(), told()]).toEqual([true, []]);
  // Going back must not reopen the page that asks for another card.
  airHistory.goBack();
  expect(path()).toBe('/air/listing');
});

test('a member who leaves while the new card is being accepted is reminded of protection later', async () => {
  const sam = { Email: 'sam@mail.example' };
  setSignedInPerson(sam);
  const { dispatch, payWithCard, state, callsOf } = await added('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  const paid = payWithCard();
  await until(() => callsOf('updateCardDetails').length > 0);
  await pause(1000);
  setSignedInPerson({ Email: 'ada@mail.example' });
  await untilSettled(paid);
  expect(isSold()).toBe(false);
  alert.mockClear();
  setSignedInPerson(sam);
  await untilSettled((nativeStore().store.dispatch as FlightDispatch)(followProtectedBookings()));
  await until(() => told().length > 0);
  expect(told()).toEqual([texts().ProtectionToBuy]);
});
