import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../../test/waiting';
import { parameterizedString } from '../../../../common/text/placeholders';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../../config/airStorage';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectBaggage } from '../../../store/payment/paymentSelectors';
import type { UpsellInfo } from '../../../store/payment/records';
import { LOGIN_USER } from '../../../store/session';
import { openCheckout } from '../../checkout.fixture';
import { manageBaggageService, withChoice } from '../../extras/baggageChoice';
import { CHECKED } from '../../extras/bagRules';
import { LostWithBrand } from '../../extras/LostExtras';
import { bagKeys } from '../../price/choiceKeys';
import { selectDue, selectLedger } from '../../price/ledger';
import { updateBaggagePrice, updateSeatPrice } from '../../price/lines';
import { PriceDetails } from '../../price/panel/PriceDetails';
import { applyRedemptionPointV2 } from '../../price/points/applyPoints';
import { AppliedCode } from '../../price/promo/AppliedCode';
import { managePromoGiftCode } from '../../price/promo/tryPromoCode';
import { manageUpsellPopupDisplay, manageUpsellService } from './changeBrand';
import { BrevassaUpsellTable } from './SeveralTicketsUpgrade';
import { DynamicUpsellPopup } from './UpgradePopUp';
import { UpsellTable } from './UpgradeTable';

const texts = globalThis.iLn.PaymentResources;
const path = 'ManageAllAirlineUpSellService';

async function verified(options: Parameters<typeof openCheckout>[0] = {}) {
  const checkout = await openCheckout(options);
  const { dispatch, state, open, isChecked } = checkout;
  await open('review');
  await until(isChecked);
  const store = { dispatch, getState: state, subscribe: () => () => {} };
  return {
    ...checkout,
    upsell: () => state().airPayment.upsellDetails,
    draw: (element: ReactElement) => render(<Provider store={store as never}>{element}</Provider>),
    /** Overrides what the service returned about the brands. */
    offer: (changes: Partial<UpsellInfo>) => {
      Object.assign(state().airPayment.upsellDetails.upsellInfo!, changes);
    },
  };
}

test('an upgrade changes the fare, its price and its included bags, and can be undone', async () => {
  const { dispatch, state, upsell, callsOf } = await verified();
  const before = selectDue(state());
  const included = () => selectBaggage(state()).baggageAllowanceData;
  await until(() => included() !== null);
  const brand = upsell().upsellInfo!.FareFamilies![0]!;
  await dispatch(manageUpsellService(1, false, brand.BrandOrder, brand.fareFamily));
  await until(() => selectDue(state()) !== before);
  expect(selectDue(state())).toBeCloseTo(before + brand.DisplayPrice, 2);
  expect(upsell().isFareUpgraded).toBe(true);
  expect(included()).toBeNull();
  expect(state().airPayment.payment.brandOrder).toBe(brand.BrandOrder);
  const { cid, locatorkey } = state().airPayment.payment;
  const chosen = { cid, locatorkey, brandorder: brand.BrandOrder };
  expect(await getDataFromSessionStorage('selectedcontractdetails')).toEqual(chosen);

  await dispatch(manageUpsellService(0, false, 0));
  await until(() => selectDue(state()) === before && included() !== null);
  expect(upsell().isFareUpgraded).toBe(false);
  expect(callsOf(path)).toHaveLength(2);
});

test('keeping the brand of a fare keeps bags and seats, and changing it removes them', async () => {
  const { dispatch, state, upsell, options } = await verified();
  await until(() => Boolean(selectBaggage(state()).baggageData?.length));
  const seat = { TotalSeatSelected: 1, EsaTotal: 5, Subtotal: 15, Total: 20, AnySeatSelectedSeg: true };
  const bag = { value: '0', segment: 0, passenger: 0, type: CHECKED, isForAll: false };
  await dispatch(manageBaggageService(withChoice(selectBaggage(state()).baggageData!, bag)));
  dispatch(updateSeatPrice(seat));
  const due = selectDue(state());
  const { bags } = selectLedger(state());
  await dispatch(manageUpsellService(0, true, 0));
  await pause();
  expect([selectDue(state()), upsell().showBaggageResetMsg]).toEqual([due, false]);

  options.cases = 'status500@GetBaggageData';
  await dispatch(manageUpsellService(1, true, 1));
  await pause();
  // No bags are sold until those of the new brand have loaded.
  expect(selectBaggage(state()).baggageData).toBeNull();
  const { baggagePrice, seatPrice } = state().airPayment.priceDetails;
  expect([baggagePrice.price, seatPrice.totalPrice, upsell().showBaggageResetMsg]).toEqual([0, 0, true]);

  // Back in the first brand, its bag is booked again, although the agency no longer sells any.
  globalThis.enableBaggage = false;
  await dispatch(manageUpsellService(0, true, 0));
  await pause();
  expect(selectLedger(state()).bags).toBe(bags);
});

test("an upgrade answered after another fare was opened does not remove that fare's bags", async () => {
  const { dispatch, state, upsell, offer, open, isChecked, options, callsOf } = await verified();
  const chooseBag = async () => {
    await until(() => Boolean(selectBaggage(state()).baggageData?.length));
    const bag = { value: '0', segment: 0, passenger: 0, type: CHECKED, isForAll: false };
    await dispatch(manageBaggageService(withChoice(selectBaggage(state()).baggageData!, bag)));
  };
  await chooseBag();
  offer({ ShowTaxMessage: true });
  const { flightPrice } = state().airPayment.priceDetails;
  dispatch({ type: T.UPDATE_SERVERPRICE, payload: { ...flightPrice, promoCode: 'WELCOME20' } });
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  const code = 'applypromocodeorgiftcard';
  options.intercept = ({ path: asked }) => (asked.endsWith(code) ? held : undefined);
  const upgraded = dispatch(manageUpsellService(1, false, 1));
  await until(() => callsOf(code).length > 0);
  await open('review', 1);
  await until(isChecked);
  await chooseBag();
  const { bags } = selectLedger(state());
  release();
  await upgraded;
  expect([selectLedger(state()).bags, upsell().showBaggageResetMsg]).toEqual([bags, false]);
});

test('bags chosen in an external component are also removed when the brand changes', async () => {
  const { dispatch, state, upsell } = await verified();
  const { payment, ...checkout } = state().airPayment;
  dispatch({
    type: T.UPDATE_PAYMENT,
    payload: { ...checkout, payment: { ...payment, loadBaggageSDK: true } },
  });
  const choose = async () => {
    await saveInSessionStorage(bagKeys(state()).selections, [{ TotalPrice: 30 }]);
    await dispatch(updateBaggagePrice());
  };
  await choose();
  await dispatch(manageUpsellService(1, true, 1));
  await choose();
  await dispatch(manageUpsellService(0, true, 0));
  await pause();
  expect([selectLedger(state()).bags, upsell().showBaggageResetMsg]).toEqual([0, true]);
});

test('seats lost with a change of brand are named until new ones are chosen, and not again later', async () => {
  const { dispatch, store } = await verified();
  render(
    <Provider store={store}>
      <LostWithBrand />
    </Provider>,
  );
  const lostSeats = () =>
    Boolean(screen.queryByText(parameterizedString(texts.NoLongerIncluded, texts.Seats)));
  const seat = { TotalSeatSelected: 1, EsaTotal: 5, Subtotal: 15, Total: 20, AnySeatSelectedSeg: true };
  const none = { ...seat, TotalSeatSelected: 0, EsaTotal: 0, Subtotal: 0, Total: 0 };
  const steps = [
    () => updateSeatPrice(seat),
    () => manageUpsellService(1, true, 1),
    () => updateSeatPrice(seat),
  ];
  const told: boolean[] = [];
  for (const step of [...steps, () => updateSeatPrice(none)]) {
    await act(async () => {
      await dispatch(step() as never);
      await pause();
    });
    told.push(lostSeats());
  }
  expect(told).toEqual([false, true, false, false]);
});

test('a brand chosen while the fare is still being verified is kept', async () => {
  const { dispatch, state, open, callsOf, options } = await openCheckout();
  let isChecked = () => {};
  const check = new Promise<void>((resolve) => {
    isChecked = resolve;
  });
  options.intercept = () => (callsOf('getpayment').length > 1 ? check : undefined);
  await open('review');
  await until(() => callsOf('getpayment').length > 1);
  const choice = dispatch(manageUpsellService(1, true, 1));
  isChecked();
  await choice;
  expect(state().airPayment.payment).toMatchObject({ verificationStatus: 'SUCCESS', brandOrder: 1 });
});

test('a late upgrade response does not remove a promo code, and a lost one is requested again', async () => {
  const { dispatch, state, callsOf, options } = await verified();
  const before = selectDue(state());
  let isLost = true;
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  options.intercept = async ({ path: asked }) => {
    if (!asked.endsWith(path)) return;
    if (isLost) {
      isLost = false;
      throw new AxiosError('Network Error', AxiosError.ERR_NETWORK);
    }
    await late;
  };
  const [brand] = state().airPayment.upsellDetails.upsellInfo!.FareFamilies!;
  const upgrade = dispatch(manageUpsellService(1, false, brand!.BrandOrder, brand!.fareFamily));
  await until(() => callsOf(path).length === 2);
  const code = dispatch(managePromoGiftCode('WELCOME20', texts));
  await pause();
  answer();
  await Promise.all([upgrade, code]);
  const { promoCode, promoDiscount } = state().airPayment.priceDetails.flightPrice;
  expect(promoCode).toBe('WELCOME20');
  expect(selectDue(state())).toBeCloseTo(before + brand!.DisplayPrice - Math.abs(promoDiscount), 2);
});

test.each([
  ['is refused', 'status500', 1],
  ['gets no response', 'noAnswer', 2],
])(
  'an upgrade that %s changes nothing, and is retried only after a lost connection',
  async (_, name, times) => {
    const { dispatch, state, callsOf, options } = await verified();
    const before = selectDue(state());
    options.cases = `${name}@${path}`;
    await expect(dispatch(manageUpsellService(1, false, 1))).rejects.toThrow();
    expect(callsOf(path)).toHaveLength(times);
    expect(selectDue(state())).toBe(before);
  },
);

test.each([
  ['stays open after a price increase', 'fareUp', true],
  ['closes if the fare is no longer available', 'fareGone', false],
])('the pop-up that offers an upgrade %s', async (_what, cases, isAsked) => {
  const { dispatch, state, open, callsOf, options } = await openCheckout({ cases });
  let isChecked = () => {};
  const check = new Promise<void>((resolve) => {
    isChecked = resolve;
  });
  options.intercept = () => (callsOf('getpayment').length > 1 ? check : undefined);
  await open('review');
  await until(() => callsOf('getpayment').length > 1);
  dispatch(manageUpsellPopupDisplay(true));
  isChecked();
  await until(() => state().airPayment.payment.verificationStatus !== 'INPROGRESS');
  expect(state().airPayment.upsellDetails.showUpsellPopup).toBe(isAsked);
});

test('an upgrade to a brand without promo codes removes the code, and a failed removal keeps a price', async () => {
  const { dispatch, state, upsell, offer, callsOf, options } = await verified();
  const { flightPrice } = state().airPayment.priceDetails;
  const applied = () =>
    dispatch({ type: T.UPDATE_SERVERPRICE, payload: { ...flightPrice, promoCode: 'WELCOME20' } });
  offer({ ShowTaxMessage: true });
  applied();
  await dispatch(manageUpsellService(1, false, 1));
  expect(callsOf('applypromocodeorgiftcard')).toHaveLength(1);
  expect(state().airPayment.priceDetails.flightPrice.promoCode).toBeFalsy();

  applied();
  options.cases = 'status500@applypromocodeorgiftcard';
  await dispatch(manageUpsellService(1, false, 2));
  expect(callsOf('applypromocodeorgiftcard')).toHaveLength(2);
  const best = upsell().upsellInfo!.FareFamilies![1]!.DisplayPrice;
  const { totalPrice } = state().airPayment.priceDetails.flightPrice;
  expect(totalPrice).toBeCloseTo(flightPrice.totalPrice + best, 2);
});

test('after an upgrade that needs more points, the former number is shown until they are redeemed again', async () => {
  globalThis.pguid = 'ab-12';
  const { dispatch, state, store } = await verified();
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } });
  const redeemed = () => state().airPayment.priceDetails.irPrice.redeemAmount?.Air ?? 0;
  await until(() => state().airListing.rewardPoints.irPopUpInfo.type === 'IRInfoPopUpMainNonSignIn');
  await pause();
  await dispatch(applyRedemptionPointV2('ADD', 'Air', 20));
  await dispatch(manageUpsellService(1, false, 1));
  await until(() => redeemed() > 20);
  const panel = () =>
    render(
      <Provider store={store}>
        <PriceDetails step="review" />
      </Provider>,
    );
  panel();
  expect(screen.getByText(parameterizedString(texts.PointsBeforeUpgrade, 2000))).toBeTruthy();
  screen.unmount();

  await dispatch(applyRedemptionPointV2('REMOVE', 'Air', 30));
  await dispatch(applyRedemptionPointV2('ADD', 'Air', 30));
  panel();
  expect(screen.getByText(/points redeemed/)).toBeTruthy();
  expect(screen.queryByText(/before your upgrade/)).toBeNull();
});

test('a change of brand that the service refuses leaves the fare as it was', async () => {
  const { dispatch, state } = await verified({ cases: `status500@${path}` });
  const before = state().airPayment.upsellDetails;
  await expect(dispatch(manageUpsellService(1, false, 1))).rejects.toThrow();
  expect(state().airPayment.upsellDetails).toBe(before);
});

test.each<[string, ((price: object) => object) | null]>([
  ['a negative total', (price) => ({ ...price, totalPriceWithDisount: -5 })],
  ['no total', (price) => ({ ...price, totalPriceWithDisount: undefined })],
  ['a total that is not a number', (price) => ({ ...price, totalPriceWithDisount: 'NaN' })],
  ['no content', null],
])(
  'an upgrade response with %s leaves fare and price unchanged and shows a message',
  async (_case, change) => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
    const { draw, state, options, upsell, complaints } = await verified();
    const before = [selectDue(state()), upsell()];
    options.intercept = ({ path: asked }, answer) => {
      if (!asked.endsWith(path)) return undefined;
      const { Data } = answer as { Data: { PriceDetail: object } };
      return change ? { Data: { ...Data, PriceDetail: change(Data.PriceDetail) } } : '';
    };
    draw(<UpsellTable />);
    fireEvent.press(screen.getAllByLabelText(/^Upgrade (?!your)/)[0]!);
    await until(() => alert.mock.calls.length > 0);
    expect(alert.mock.lastCall?.[1]).toBe(texts.NewPriceNotLoaded);
    expect([[selectDue(state()), upsell()], complaints]).toEqual([before, []]);
    alert.mockRestore();
  },
);

test.each([
  ['an upgrade', path, <UpsellTable key="table" />, /^Upgrade (?!your)/],
  ['a removed promo code', 'applypromocodeorgiftcard', <AppliedCode key="code" />, /^Remove/],
])('a missing price for %s is not reported on another fare', async (_what, call, element, label) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  const { dispatch, draw, open, isChecked, options, callsOf } = await verified();
  await dispatch(managePromoGiftCode('WELCOME20', texts));
  const before = callsOf(call).length;
  let release = () => {};
  const held = new Promise((done) => {
    release = () => done('<html>Back soon</html>');
  });
  options.intercept = ({ path: asked }) => (asked.endsWith(call) ? held : undefined);
  draw(element);
  fireEvent.press(screen.getAllByLabelText(label)[0]!);
  await until(() => callsOf(call).length > before);
  await open('review', 1);
  await until(isChecked);
  release();
  await pause(1000);
  expect(alert).not.toHaveBeenCalled();
});

test.each<[string, (offer: UpsellInfo) => object, number]>([
  ['the current brand has no name', (offer) => Object.assign(offer, { DefaultCabin: null }), 0],
  [
    'one of two better brands has no price',
    ({ FareFamilies }) => Object.assign(FareFamilies![0]!, { DisplayPrice: null }),
    1,
  ],
])('upgrades with incomplete data are not offered: %s', async (_, change, count) => {
  const { draw } = await verified({
    intercept: ({ path: asked }, answer) => {
      const reply = structuredClone(answer) as { Data: { DynamicUpsellInfo: UpsellInfo } };
      if (!asked.endsWith('getpayment')) return undefined;
      change(reply.Data.DynamicUpsellInfo);
      return reply;
    },
  });
  draw(<UpsellTable />);
  expect(screen.queryAllByLabelText(/^Upgrade (?!your)/)).toHaveLength(count);
});

test('the upgrade table compares the brands, and is hidden if an offer is incomplete', async () => {
  const { draw, upsell, offer } = await verified();
  const feature = (Description: string, ServiceType = 'F') => ({
    GroupName: 'All',
    ServiceType,
    Description,
  });
  const many = Array.from({ length: 9 }, (_, index) => feature(`Feature ${index}<i>Remark ${index}</i>`));
  const [next] = upsell().upsellInfo!.FareFamilies!;
  offer({
    DefaultCabinAttribute: [feature('For #curren# only', 'W')],
    FareFamilies: [{ ...next!, DisplayPrice: 120, Attributes: many }],
  });
  draw(<UpsellTable />);
  expect(screen.getByText(/^For \$\d+ only/)).toBeTruthy();
  expect(screen.getAllByLabelText(texts.NotIncluded)).toHaveLength(1);
  expect(screen.queryByText(/^Feature 8/)).toBeNull();
  expect(screen.queryByText('9. Remark 8')).toBeNull();
  fireEvent.press(screen.getByText('Show More'));
  expect(screen.getByText(/^Feature 8/)).toBeTruthy();
  expect(screen.getByText('9. Remark 8')).toBeTruthy();
  screen.unmount();

  offer({ FareFamilies: [{ ...next!, DisplayPrice: 0 }, next!] });
  draw(<UpsellTable />);
  expect(screen.toJSON()).toBeNull();
});

test('declining the upgrade pop-up closes it and sends the choice once', async () => {
  const { draw, dispatch, upsell, callsOf, offer } = await verified();
  offer({ UpsellFlightDetails: [{ AirlineCode: 'AA' }] });
  dispatch(manageUpsellPopupDisplay(true));
  const { DefaultCabin } = upsell().upsellInfo!;
  draw(<DynamicUpsellPopup />);
  expect(screen.getByText(texts.TermConditionsOfBE)).toBeTruthy();
  fireEvent.press(screen.getByText(`Proceed with ${DefaultCabin}`));
  expect(upsell().showUpsellPopup).toBe(false);
  await until(() => callsOf(path).length === 1);
  expect(callsOf(path)[0]!.body).toMatchObject({ value: 0, brandOrder: 0, upgradeFromPopup: true });
});

test('a fare of single tickets is upgraded as a whole', async () => {
  const { draw, upsell, callsOf } = await verified({ XmlId: 4 });
  draw(<UpsellTable />);
  expect(screen.toJSON()).toBeNull();
  screen.unmount();
  draw(<BrevassaUpsellTable />);
  expect(screen.getAllByText('Return Flight')).toHaveLength(1);
  fireEvent.press(screen.getByText(`${texts.UpgradeFor} +`));
  await until(() => upsell().isFareUpgraded);
  expect(callsOf(path)[0]!.body).toMatchObject({ value: 1, brandOrder: 1, selectedCabin: '' });
});
