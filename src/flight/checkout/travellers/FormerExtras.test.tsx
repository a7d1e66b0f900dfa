import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import { parameterizedString } from '../../../common/text/placeholders';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import { saveInSessionStorage } from '../../config/airStorage';
import { type ChosenFare, updatePaymentData } from '../../listing/choice/fareForCheckout';
import type { FlightDispatch } from '../../store';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectContract } from '../../store/payment/paymentSelectors';
import { resetPayment } from '../../store/payment/resetPayment';
import { LOGIN_USER } from '../../store/session';
import { forgetOfferedExtras, openCheckout, path } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { createRecommendedBooking } from '../payment/bookWithMethod';
import { saveFareChoices } from '../payment/checkoutCleanup';
import { initPayment } from '../payment/load/initPayment';
import { bagKeys } from '../price/choiceKeys';
import { selectLedger } from '../price/ledger';
import { updateBaggagePrice } from '../price/lines';
import { fetchRedemptionData } from '../price/points/pointsRequests';
import { priceState } from '../price/priceState';
import { REMOVE } from '../price/promo/promoCodeRules';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { FormerExtras, rememberFormerExtras } from './FormerExtras';

beforeAll(stopClock);
afterEach(() => setSignedInPerson(null));

test('a fare that is opened again keeps its promo code, and a message names the lost car', async () => {
  const { open, dispatch, state, store, isChecked } = await openCheckout();
  const { PaymentResources } = globalThis.iLn;
  await open('review');
  await until(isChecked);
  await dispatch(managePromoGiftCode('WELCOME20', PaymentResources));
  const car = { totalPriceCar: 250, amountPayableAtBooking: 50 };
  dispatch({ type: T.UPDATE_CARPRICE, payload: car });
  dispatch(rememberFormerExtras(state().airPayment.payment.deeplink));
  dispatch(resetPayment());
  await open('review', 1);
  await until(isChecked);
  const { couponlocatorKey } = state().airPayment.priceDetails.flightPrice;
  expect(couponlocatorKey).toBeFalsy();

  render(
    <Provider store={store}>
      <FormerExtras />
    </Provider>,
  );
  const { NoLongerIncluded, CarPriceDetails } = PaymentResources;
  const notice = parameterizedString(NoLongerIncluded, CarPriceDetails);
  await screen.findByText(notice);
  expect(state().airPayment.priceDetails.flightPrice.promoCode).toBe('WELCOME20');
  // A code that the traveller removes is not reported as lost.
  await act(async () => void (await dispatch(managePromoGiftCode(REMOVE, PaymentResources))));
  expect(state().airPayment.priceDetails.flightPrice.promoCode).toBeFalsy();
  expect(screen.getByText(notice)).toBeTruthy();
});

test.each([
  ['the same fare', true],
  ['another fare', false],
])('after a link back to %s, a message says that its bags are lost: %s', async (_what, isSame) => {
  const { open, dispatch, state, store, isChecked } = await openCheckout();
  await open('review');
  await until(isChecked);
  dispatch({ type: T.UPDATE_BAGGAGEPRICE, payload: { price: 30, baggageFee: 5 } });
  dispatch(rememberFormerExtras(isSame ? state().airPayment.payment.deeplink : 't=f&tripType=1'));
  dispatch(resetPayment());
  await open('review', 1);
  await until(isChecked);

  render(
    <Provider store={store}>
      <FormerExtras />
    </Provider>,
  );
  const { NoLongerIncluded, Baggage } = globalThis.iLn.PaymentResources;
  const notice = parameterizedString(NoLongerIncluded, Baggage);
  // The notice appears only once the new price is complete.
  await act(async () => void (await priceState(store.getState).repricing));
  expect(Boolean(screen.queryByText(notice))).toBe(isSame);
});

test('extras lost with a sold-out fare are also named if its replacement is booked step by step', async () => {
  const cases = 'soldOut,pointsShort';
  const { ready, payWithCard, dispatch, state, store, isChecked, query } = await openCheckout({ cases });
  await ready();
  dispatch({ type: T.UPDATE_CARPRICE, payload: { totalPriceCar: 250, amountPayableAtBooking: 50 } });
  const page = (
    <Provider store={store}>
      <FormerExtras />
    </Provider>
  );
  render(page).unmount();
  const { contractDetail: soldoutContract } = state().airPayment.upsellDetails;
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/recommendedlisting');
  dispatch({ type: L.UPDATE_RECOMMENDEDLISTING, payload: { soldoutContract } });
  const other = query.replace(/000&cid=0/, '001&cid=1');
  airHistory.push({ pathname: '/air/recommendedpayment', search: other });
  await dispatch(initPayment(other, 'recommendedpayment'));
  await until(isChecked);
  await dispatch(createRecommendedBooking());
  expect(path()).toBe('/air/book');

  render(page);
  const { NoLongerIncluded, CarPriceDetails } = globalThis.iLn.PaymentResources;
  await screen.findByText(parameterizedString(NoLongerIncluded, CarPriceDetails));
});

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

/** Restarts the app with the previous session. */
async function restartApp({ dispatch, query }: Checkout): Promise<Checkout['store']> {
  dispatch(saveFareChoices());
  const { store } = nativeStore();
  await (store.dispatch as FlightDispatch)(initPayment(query, 'review'));
  return store;
}

/** Chooses another fare from the results, then opens the first one by its address. */
async function comeFromAnother({ dispatch, store, open, isChecked }: Checkout): Promise<Checkout['store']> {
  dispatch(saveFareChoices());
  const { payment, upsellDetails } = store.getState().airPayment;
  const another = {
    ...payment,
    cid: 1,
    locatorkey: 'K1',
    isFromListing: true,
    verificationStatus: 'INPROGRESS',
  };
  dispatch({
    type: T.UPDATE_PAYMENT,
    payload: { ...store.getState().airPayment, upsellDetails, payment: another },
  });
  await open('review', 1);
  await until(isChecked);
  await open('review', 0);
  return store;
}

async function chooseAgain({ dispatch, store, open, person }: Checkout): Promise<Checkout['store']> {
  dispatch(saveFareChoices());
  const ContractDetail = selectContract(store.getState())!;
  const fare = { ContractDetail, BrandOrder: 0, VerificationStatus: 'INPROGRESS' } as ChosenFare;
  dispatch(updatePaymentData(fare, { sid: 1, xmlid: 0, contractLocatorKey: person.key, cntIndex: 0 }));
  await open('review');
  return store;
}

test.each([
  ['after an app restart', restartApp, '', null],
  ['after an app restart, with the extra no longer sold', restartApp, 'noAddOns', 'FlexibleTicket'],
  ['after another fare', comeFromAnother, '', null],
  ['after another fare, with the extra no longer sold', comeFromAnother, 'noAddOns', 'FlexibleTicket'],
  ['chosen again from the results', chooseAgain, '', 'FlexibleTicket'],
] as const)(
  'a reopened fare keeps its extras, or a message names the lost ones: %s',
  async (_what, comeBack, cases, lost) => {
    const checkout = await openCheckout();
    const { open, dispatch, state, options, isChecked } = checkout;
    await open('review');
    await until(isChecked);
    await until(() => Boolean(state().airPayment.optionalServices));
    await dispatch(manageOptionalService('FlexibleTicket', true, 'review'));
    const { services } = selectLedger(state());

    options.cases = cases;
    await forgetOfferedExtras();
    const store = await comeBack(checkout);
    render(
      <Provider store={store}>
        <FormerExtras />
      </Provider>,
    );
    const { PaymentResources } = globalThis.iLn;
    const notice = lost && parameterizedString(PaymentResources.NoLongerIncluded, PaymentResources[lost]);
    if (notice) await screen.findByText(notice);
    else await until(() => selectLedger(store.getState()).services === services);
    await act(async () => void (await priceState(store.getState).repricing));
    expect(Boolean(screen.queryByText(/./))).toBe(Boolean(lost));
  },
);

test('a fare chosen again from the results is booked with its bag even if the bags do not load', async () => {
  const checkout = await openCheckout();
  const { ready, dispatch, state, options, payWithCard, callsOf } = checkout;
  await ready();
  await saveInSessionStorage(bagKeys(state()).selections, [{ TotalPrice: 30 }]);
  await dispatch(updateBaggagePrice());
  options.intercept = ({ path: asked }) =>
    asked.endsWith('GetBaggageData') ? new Promise(() => {}) : undefined;
  await chooseAgain(checkout);
  await ready();
  void payWithCard();
  await until(() => callsOf('book/book').length > 0);
  expect(callsOf('book/book')[0]?.body.bookBaggageSelections).toEqual([{ TotalPrice: 30 }]);
});

test('choosing a fare again does not report points as lost while they are still loading', async () => {
  const checkout = await openCheckout();
  const { open, dispatch, state, options, isChecked } = checkout;
  globalThis.pguid = 'ab-12';
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12' } });
  // The member pays with points wherever possible.
  await saveInSessionStorage('IsIRApplied', true);
  await open('review');
  await until(() => selectLedger(state()).points > 0);
  fetchRedemptionData.clear();
  options.intercept = ({ path: asked }) =>
    asked.endsWith('redemption/get') ? new Promise(() => {}) : undefined;
  const store = await chooseAgain(checkout);
  render(
    <Provider store={store}>
      <FormerExtras />
    </Provider>,
  );
  await until(isChecked);
  await pause(1000);
  expect(screen.queryByText(/./)).toBeNull();
});
