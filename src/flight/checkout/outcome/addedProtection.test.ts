import { pause, until } from '../../../../test/waiting';
import { tellWhoIsSignedIn } from '../../../common/person';
import * as dialogs from '../../../platform/alertDialog';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import type { FlightDispatch } from '../../store';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { goneExtras } from '../extras/goneExtras';
import { initPayment } from '../payment/load/initPayment';
import { waitState } from '../payment/waitState';
import { getBookingMidscreenData } from './askForStatus';
import { manageInusrance } from './protectionOffer';
import { rebook } from './rebook';
import { recallProtected } from './recallProtected';
import { LONG_WAIT_MS } from './waitTimes';

beginOnResults();
const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
beforeEach(() => void alert.mockClear());
afterEach(() => tellWhoIsSignedIn(null));
const texts = () => globalThis.iLn.PaymentResources;
const told = () => alert.mock.calls.map(([, text]) => text);
const isSold = () => airHistory.location.search.includes('isInsuranceSelected=true');

/** Protection was added while the flight is being booked. */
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

test('after two refused cards the traveller is told that protection was not bought', async () => {
  const { dispatch, payWithCard, state } = await added('cardDeclined=always');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  await inTime(payWithCard());
  expect(told()).toEqual([]);
  await inTime(payWithCard());
  expect([path(), told()]).toEqual(['/confirmationnext', [texts().ProtectionNotBoughtYet]]);
});

test('for a flight that is under review none is sold, and the traveller is told', async () => {
  await added('fraudReview');
  await until(() => path() === '/confirmationnext');
  expect(told()).toEqual([texts().ProtectionNotBoughtYet]);
});

test('protection is sold once, and with its own flight alone', async () => {
  const { dispatch, open, payWithCard, isAdded } = await added();
  await until(() => path() === '/air/bookingnext');
  expect(isSold()).toBe(true);

  // The results still hold the fare, and lead to its booking.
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
])('when protection costs %s with a new price of the flight', async (_what, more, page) => {
  const { dispatch, state, options, isAdded } = await added('priceUp');
  options.meanwhile = ({ path: asked }, answer) => {
    if (!asked.endsWith('GetAdditionalServices')) return undefined;
    const { OptionalServices, ...others } = answer as { OptionalServices: { TotalAmount: number }[] };
    const dearer = OptionalServices.map((one) => ({ ...one, TotalAmount: one.TotalAmount + more }));
    return { ...others, OptionalServices: dearer };
  };
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  await inTime(dispatch(rebook(0)));
  await until(() => path() === page);
  expect([isAdded(), isSold(), told()]).toEqual([!more, !more, more ? [texts().ProtectionDearer] : []]);
});

test('protection that went with a sold-out fare is named beside the next one', async () => {
  const { store } = await added('soldOut');
  await until(() => path() === '/air/recommendedlisting');
  expect(goneExtras(store.getState).extrasBefore.names).toEqual(['text:TravelProtection']);
});

test('whoever was away when the booking ended is told of its protection, and nobody else', async () => {
  const sam = { Email: 'sam@mail.example' };
  tellWhoIsSignedIn(sam);
  await added();
  airHistory.push('/');
  tellWhoIsSignedIn({ Email: 'ada@mail.example' });
  const recall = async () => {
    await inTime((nativeStore().store.dispatch as FlightDispatch)(recallProtected()));
    await pause(LONG_WAIT_MS);
  };
  await recall();
  expect(told()).toEqual([]);
  tellWhoIsSignedIn(sam);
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
  'an app that was closed in the wait tells at its next start what came of it: "%s"',
  async (cases, text) => {
    const { store } = await added(cases);
    waitState(store.getState).wait.cancel();
    airHistory.push('/');
    await inTime((nativeStore().store.dispatch as FlightDispatch)(recallProtected()));
    await until(() => told().length > 0);
    expect(told()).toEqual([expect.stringContaining(texts()[text])]);
  },
);

test('the page of a declined card leads on at a new start, when the answer to the new one was lost', async () => {
  const { dispatch, payWithCard, state, options } = await added('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  options.cases = 'lostAnswer@updateCardDetails,status500@getbookingstatus';
  await inTime(payWithCard());
  options.cases = '';
  expect(path()).toBe('/air/ccdpayment');
  await inTime((nativeStore().store.dispatch as FlightDispatch)(recallProtected()));
  await until(() => path() === '/air/bookingnext');
  expect([isSold(), told()]).toEqual([true, []]);
  // No step back leads to a page that asks for another card.
  airHistory.goBack();
  expect(path()).toBe('/air/listing');
});

test('protection is still told of when its traveller leaves while the new card leads on', async () => {
  const sam = { Email: 'sam@mail.example' };
  tellWhoIsSignedIn(sam);
  const { dispatch, payWithCard, state, callsOf } = await added('cardDeclined');
  await until(() => path() === '/air/ccdpayment');
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
  const paid = payWithCard();
  await until(() => callsOf('updateCardDetails').length > 0);
  await pause(1000);
  tellWhoIsSignedIn({ Email: 'ada@mail.example' });
  await inTime(paid);
  expect(isSold()).toBe(false);
  alert.mockClear();
  tellWhoIsSignedIn(sam);
  await inTime((nativeStore().store.dispatch as FlightDispatch)(recallProtected()));
  await until(() => told().length > 0);
  expect(told()).toEqual([texts().ProtectionToBuy]);
});
