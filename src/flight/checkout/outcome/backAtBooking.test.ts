import { until } from '../../../../test/waiting';
import { pause } from '../../../common/async/pause';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { BaggageSelection } from '../../store/payment/records';
import { resetPayment } from '../../store/payment/resetPayment';
import { LOGIN_USER } from '../../store/session';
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
import { createAffirmBooking } from '../payment/affirmCheckout';
import { initPayment } from '../payment/load/initPayment';
import { waitState } from '../payment/waitState';
import { updateBillingInfo } from '../paymentActions';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import { applyRedemptionPointV2 } from '../price/points/applyPoints';
import { sentContracts } from '../sentContracts';
import { getBookingMidscreenData } from './pollBookingStatus';
import { rebook } from './rebook';

startTestsOnResults();
const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
beforeEach(() => void alert.mockClear());

/** Leaves the wait page for another fare, and accepts the offer that appears once the booking has an outcome. */
async function comeBack(
  { open, isChecked }: Awaited<ReturnType<typeof openCheckout>>,
  beside = async () => {},
) {
  await open('review', 1);
  await until(isChecked);
  await beside();
  await until(() => alert.mock.calls.length > 0);
  const [, , buttons] = alert.mock.lastCall!;
  buttons?.at(-1)?.onPress?.();
}

test.each([
  ['even if more extras were chosen on another fare', false],
  ['even if the app was restarted and the extras are still loading', true],
])('a new price covers exactly what was booked, %s', async (_from, isNewStart) => {
  const checkout = await openCheckout({ cases: 'priceUp' });
  const { ready, payWithCard, dispatch, state, store, options, callsOf, complaints } = checkout;
  const services = () => state().airPayment.optionalServices;
  const addService = async () => {
    await until(() => Boolean(getOptionalService(services(), 'PriceDrop')));
    await dispatch(manageOptionalService('PriceDrop', true, 'book'));
  };
  await ready();
  if (isNewStart) {
    await addService();
    const offer = () => state().airPayment.baggageData.baggageData;
    await until(() => Boolean(offer()?.length));
    const bag = { SegmentID: 0, PaxOrderId: 0, BaggageType: 1, Id: 0 } as BaggageSelection;
    await dispatch(manageBaggageService(markSavedBags(offer()!, [bag])));
  }
  const due = selectDue(state());
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  if (isNewStart) {
    sentContracts(store.getState).purchases.clear();
    dispatch(resetPayment());
    options.intercept = ({ path: asked }) =>
      /getpayment|baggage/i.test(asked) ? pause(4000).then(() => undefined) : undefined;
  } else await comeBack(checkout, addService);

  const { search } = airHistory.location;
  void dispatch(initPayment(search, 'bookingmidscreen'));
  void dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  await untilSettled(waitState(store.getState).newPrice!);
  expect(toCents(Number(state().bookingMidScreenData.newPrice))).toBe(toCents(due + 30));
  await dispatch(rebook(0));
  await until(() => path() === '/confirmationnext');
  expect([callsOf('/rebook').length, complaints]).toEqual([1, []]);
});

test('a loan for a new price does not include points redeemed for another fare meanwhile', async () => {
  const checkout = await openCheckout({ cases: 'priceUp' });
  const { ready, dispatch, state, store, callsOf, complaints } = checkout;
  globalThis.pguid = 'ab-12';
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } });
  await ready();
  dispatch(updateBillingInfo(billing));
  approveLoans(() => 'AffirmInc Sam Rivera');
  await untilSettled(dispatch(createAffirmBooking()));
  await dispatch(getBookingMidscreenData());
  await comeBack(checkout, async () => {
    await until(() => state().airListing.rewardPoints.irPopUpInfo.type === 'IRInfoPopUpMainNonSignIn');
    await untilSettled(dispatch(applyRedemptionPointV2('ADD', 'Air', 20)));
  });

  await dispatch(initPayment(airHistory.location.search, 'bookingmidscreen'));
  void dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  await untilSettled(waitState(store.getState).newPrice!);
  await untilSettled(dispatch(createAffirmBooking(true)));
  expect(callsOf('book/book').map(({ body }) => body.RedeemPoints)).toEqual([[], []]);
  expect(complaints).toEqual([]);
});

test.each([
  ['another fare', 1],
  ['the same fare', 0],
])(
  'an accepted price whose response was lost is not asked for again after opening %s',
  async (_where, cid) => {
    const { ready, payWithCard, dispatch, state, options, callsOf, open } = await openCheckout({
      cases: 'priceUp',
    });
    const status = () => state().bookingMidScreenData.bookingStatus;
    await ready();
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => status() === 'CHANGEPRICE');
    // The acceptance reaches the service late.
    const { length: before } = callsOf('bookingstatus');
    options.cases = 'lostAnswer@/rebook';
    options.intercept = ({ path: asked }, answer) =>
      asked.endsWith('bookingstatus') && callsOf('bookingstatus').length < before + 6
        ? { ...(answer as object), Message: 'CHANGEPRICE', Errors: ['300.00', '270.00'] }
        : undefined;
    const accepted = dispatch(rebook(0));
    if (cid) await open('review', cid);
    await untilSettled(accepted);
    if (!cid) {
      await open('review');
      await until(() => path() === '/air/bookingmidscreen');
      void dispatch(getBookingMidscreenData());
    }
    await until(() => callsOf('bookingstatus').length > before + 4);
    expect([status(), alert.mock.calls]).toEqual(['NONE', []]);
    await until(() => path() === '/confirmationnext' || alert.mock.calls.length > 0);
    expect(alert.mock.calls.map(([, text]) => text)).toEqual(
      cid ? [globalThis.iLn.PaymentResources.BookedWithoutPage] : [],
    );
  },
);

test('the declined-card page shows no form until its own booking is loaded', async () => {
  const checkout = await openCheckout({ cases: 'cardDeclined' });
  const { ready, payWithCard, dispatch, state, options } = checkout;
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await comeBack(checkout);
  expect(path()).toBe('/air/ccdpayment');
  options.intercept = ({ path: asked }) => (asked.endsWith('getpayment') ? new Promise(() => {}) : undefined);
  await dispatch(initPayment(airHistory.location.search, 'ccdpayment'));
  // Without payment data the page shows neither a form nor a book button.
  expect(state().airPayment.payment.isPaymentData).toBe(false);
});
