import { pause, stopClock, until } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import { saveInSessionStorage } from '../../../config/airStorage';
import { getRedeemablePoints } from '../../../fare/redeemablePoints';
import type { FlightDispatch } from '../../../store';
import type { OptionalService } from '../../../store/payment/records';
import { resetPayment } from '../../../store/payment/resetPayment';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { forgetOfferedExtras, openCheckout } from '../../checkout.fixture';
import { isAtWaitPage } from '../../checkoutRoutes';
import { manageOptionalService } from '../../extras/chooseExtra';
import { initPayment } from '../../payment/load/initPayment';
import { manageUpsellService } from '../../review/upgrades/changeBrand';
import { rememberFormerExtras } from '../../travellers/FormerExtras';
import { selectDue, selectLedger } from '../ledger';
import { managePromoGiftCode } from '../promo/tryPromoCode';
import { readPoints } from '../purchases';
import { applyRedemptionPointV2 } from './applyPoints';
import { type PointsAction, redeemPointDataV2 } from './balanceAfterSpending';
import { applicableServicesForIR } from './payableWithPoints';
import { rewardPointsRange } from './pointsOffered';
import { fetchRedemptionData } from './pointsRequests';

// With fake timers, work that a page starts after rendering, such as a hotel search, cannot outlive its test.
beforeEach(stopClock);

const sam = { type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } };

const wallet = {
  isEligibleForRedeem: true,
  availablePoints: 12_000,
  redemptionRules: [
    { redemptionType: 'Air', pointsValue: 100 },
    { redemptionType: 'AirAncillary', pointsValue: 125 },
  ],
};

test('points are spent on one product after another until none are left', () => {
  const steps: [PointsAction, string, number, number | undefined, number][] = [
    ['ADD', 'Air', 50, 50, 7000],
    // The second press of a double press.
    ['ADD', 'Air', 50, 50, 7000],
    ['ADD', 'AirAncillary_FlexibleTicket', 30, 30, 3250],
    ['ADD', 'AirAncillary_SupportPackagePremium', 40, 26, 0],
    ['REMOVE', 'Air', 50, undefined, 5000],
  ];
  let consumed: ReturnType<typeof redeemPointDataV2> = null;
  for (const [action, product, most, amount, balance] of steps) {
    consumed = redeemPointDataV2(action, product, wallet, consumed as never, most) as never;
    const { BalancePoints, ClientRedeemPoints } = consumed as never as {
      BalancePoints: number;
      ClientRedeemPoints: { ProductType: string; Amount: number }[];
    };
    const entry = ClientRedeemPoints.find(({ ProductType }) => ProductType === product);
    expect([product, entry?.Amount, BalancePoints]).toEqual([product, amount, balance]);
  }
});

test.each([
  [2500, 100, 20, 20, 2000],
  [1234, 100, 50, 12.34, 1234],
  [1005, 100, 50, 10.05, 1005],
  [1500.7, 100, 15, 15, 1500],
  [2500, 0, 20, 0, 0],
  [2500, 100, 0, 0, 0],
])(
  '%s points at %s per unit of currency, with a limit of %s, save %s',
  (availablePoints, pointsValue, most, saving, points) => {
    const redemptionRules = [{ redemptionType: 'Air', pointsValue }];
    const result = getRedeemablePoints({ isEligibleForRedeem: true, availablePoints, redemptionRules }, most);
    expect(result).toEqual({ savingAmount: saving, pointConsumed: points });
  },
);

const sold = [
  'Insurance',
  'PriceDrop',
  'CancelAnytime',
  'FTBundle',
  'FlexibleTicket',
  'SupportPackagePlatinum',
  'SupportPackagePremium',
  'TACBundle',
  'TravelAssistClassic',
];

test.each([
  [
    'all extras',
    sold,
    ['TACBundle', 'SupportPackagePremium', 'SupportPackagePlatinum', 'FlexibleTicket', 'FTBundle'],
  ],
  ['travel assistance and insurance', ['TravelAssistClassic', 'Insurance'], ['TravelAssistClassic']],
])('points can pay only for the permitted extras among %s', (_, types, payable) => {
  const services = types.map((ServiceType) => ({
    ServiceType,
    DisplayAmount: 10,
    IsRedemptionAllowed: true,
  }));
  const offered = applicableServicesForIR(false, null, services as OptionalService[]);
  expect(offered.map(({ ServiceType }) => ServiceType)).toEqual(payable);
});

test('a number of points is reported as a range', () => {
  const points = [0, 0.5, undefined, 500, 501, 20_000, 20_000.5];
  expect(points.map(rewardPointsRange)).toEqual([
    '0',
    'NA',
    'NA',
    '1-500',
    '500-1000',
    '10000-20000',
    'More-than-20000',
  ]);
});

test('redeemed points stay on the fare across pages, exclude promo codes and end at sign-out', async () => {
  const { dispatch, state, open, callsOf } = await openCheckout();
  const Pguid = 'ab-12';
  globalThis.pguid = Pguid;
  dispatch({ type: LOGIN_USER, userLogin: { Pguid, Email: 'sam@mail.example' } });
  const offer = () => state().airListing.rewardPoints.irPopUpInfo.type;
  const redeemed = () => state().airPayment.priceDetails.irPrice.redeemAmount?.Air ?? 0;
  await open('review');
  await until(() => offer() === 'IRInfoPopUpMainNonSignIn');
  // Wait until the page has removed points left by an earlier visit.
  await pause();
  const fare = selectDue(state());
  const { MaxAllowedRedeemAmount } = state().airPayment.upsellDetails.contractDetail!.PriceDetails;
  // The member has 4500 points.
  const most = Math.min(MaxAllowedRedeemAmount!, 45);

  await dispatch(applyRedemptionPointV2('ADD', 'Air', most));
  await until(() => offer() === 'IRInfoPopupMiniAppliedNonSignIn');
  expect(selectDue(state())).toBeCloseTo(fare - most, 2);
  await open('pax');
  await until(() => redeemed() === most);
  expect(selectDue(state())).toBeCloseTo(fare - most, 2);
  expect(offer()).toBe('IRInfoPopupMiniAppliedNonSignIn');
  // If points do not cover everything, they pay for the fare first and for the support package last.
  const products = Object.keys(state().airPayment.priceDetails.irPrice.redeemAmount ?? {}).join();
  expect(products).toMatch(/^Air,.*FTBundle,.*Premium,.*Platinum$/);

  await dispatch(managePromoGiftCode('WELCOME20', globalThis.iLn.PaymentResources));
  expect(callsOf('applypromocodeorgiftcard')).toHaveLength(0);
  expect(state().airPayment.promoData.promoErrorMessage).toMatch(/^Promo code and Kestrova points cannot/);

  // Points must also come off a fare that accepts none.
  await dispatch(applyRedemptionPointV2('REMOVE', 'Air', 0));
  expect([redeemed(), offer()]).toEqual([0, 'IRInfoPopUpMiniInfoNonSignIn']);
  await dispatch(managePromoGiftCode('WELCOME20', globalThis.iLn.PaymentResources));
  await dispatch(applyRedemptionPointV2('ADD', 'Air', most));
  expect(redeemed()).toBe(0);
  expect(state().airPayment.promoData.redeemPointErrorMessage).toMatch(
    /^Promo Code and Reward Points cannot/,
  );

  await dispatch(managePromoGiftCode('REMOVE', {}));
  await dispatch(applyRedemptionPointV2('ADD', 'Air', most));
  dispatch({ type: LOGOUT_USER });
  expect(selectDue(state())).toBeCloseTo(fare, 2);
  expect([redeemed(), offer()]).toEqual([0, 'IRInfoPopUpNone']);
  // The points must not return when another brand of the fare is chosen.
  await dispatch(manageUpsellService(1, false, 1));
  expect(redeemed()).toBe(0);
});

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

/** Signs in a member who is offered points, and adds an extra that points can pay for. */
async function chooseTicket({ dispatch, state, open }: Checkout) {
  globalThis.pguid = 'ab-12';
  dispatch(sam);
  await open('review');
  await until(() => Boolean(state().airListing.rewardPoints.irPopUpInfo.type));
  await until(() => Boolean(state().airPayment.optionalServices));
  await dispatch(manageOptionalService('FlexibleTicket', true, 'review'));
}

test.each<[string, (checkout: Checkout) => Promise<Checkout['store']>]>([
  [
    'another fare was opened',
    async ({ open, isChecked, store }) => {
      await open('review', 1);
      await until(isChecked);
      await open('review', 0);
      return store;
    },
  ],
  [
    'an app restart',
    async ({ query }) => {
      const { store } = nativeStore();
      store.dispatch(sam);
      await (store.dispatch as FlightDispatch)(initPayment(query, 'review'));
      return store;
    },
  ],
  [
    'an app restart during the booking',
    async ({ query, payWithCard }) => {
      await payWithCard();
      const { store } = nativeStore();
      store.dispatch(sam);
      await (store.dispatch as FlightDispatch)(initPayment(query, 'bookingmidscreen'));
      return store;
    },
  ],
  [
    'the fare was reopened under another contract',
    async ({ dispatch, state, open, store }) => {
      dispatch(rememberFormerExtras(state().airPayment.payment.deeplink));
      dispatch(resetPayment());
      await open('review', 1);
      return store;
    },
  ],
  [
    'the card was declined and the wallet has no points left',
    async ({ query, dispatch, options, store, payWithCard }) => {
      await payWithCard();
      fetchRedemptionData.clear();
      options.intercept = ({ path }) =>
        path.endsWith('redemption/get') ? { data: { ...wallet, availablePoints: 0 } } : undefined;
      await dispatch(initPayment(query, 'ccdpayment'));
      await pause(1000);
      return store;
    },
  ],
])('points still pay for an extra after %s', async (_what, comeBack) => {
  const checkout = await openCheckout();
  const { dispatch, state } = checkout;
  await chooseTicket(checkout);
  const { services } = selectLedger(state());
  await dispatch(applyRedemptionPointV2('ADD', 'AirAncillary_FlexibleTicket', services));
  // The member's whole balance.
  expect(selectLedger(state()).points).toBe(36);

  const store = await comeBack(checkout);
  await until(() => selectLedger(store.getState()).services === services);
  await until(() => selectLedger(store.getState()).points === 36);
  expect(store.getState().userActivity.pointConsumptionData?.ClientRedeemPoints).toHaveLength(1);
});

test.each<[string, (dispatch: FlightDispatch) => void]>([
  [
    'the agency has stopped accepting points',
    () => {
      const { torvikSetting } = globalThis;
      const SubscriptionSettings = { ...torvikSetting.SubscriptionSettings, EnableLoyaltyIR: false };
      jest.replaceProperty(globalThis, 'torvikSetting', { ...torvikSetting, SubscriptionSettings });
    },
  ],
  ['a paid membership was bought', (dispatch) => dispatch({ type: 'ZTR_PLUS_PURCHASED', payload: true })],
])('points that paid for an extra are not spent on another fare once %s', async (_, change) => {
  const checkout = await openCheckout();
  const { dispatch, state, open, isChecked } = checkout;
  await chooseTicket(checkout);
  await dispatch(applyRedemptionPointV2('ADD', 'AirAncillary_FlexibleTicket', 20));
  expect(readPoints(state()).sent.RedeemPoints).toHaveLength(1);
  change(dispatch);
  await open('review', 1);
  await until(isChecked);
  await pause();
  jest.restoreAllMocks();
  expect([selectLedger(state()).points, readPoints(state()).sent.RedeemPoints]).toEqual([0, []]);
});

test('if an extra is cheaper after an app restart, points pay no more than its new price', async () => {
  const checkout = await openCheckout();
  const { dispatch, state, options, query } = checkout;
  await chooseTicket(checkout);
  await dispatch(
    applyRedemptionPointV2('ADD', 'AirAncillary_FlexibleTicket', selectLedger(state()).services),
  );
  const before = selectLedger(state());

  options.intercept = ({ path }, answer) => {
    if (!path.endsWith('GetAdditionalServices')) return undefined;
    const { OptionalServices } = answer as { OptionalServices: OptionalService[] };
    return { OptionalServices: OptionalServices.map((one) => ({ ...one, TotalAmount: 10 })) };
  };
  await forgetOfferedExtras();
  const { store } = nativeStore();
  store.dispatch(sam);
  await (store.dispatch as FlightDispatch)(initPayment(query, 'review'));
  await until(() => selectLedger(store.getState()).services === 10);
  await until(() => selectLedger(store.getState()).points > 0);
  await pause();
  expect([before.points, selectLedger(store.getState()).points]).toEqual([36, 10]);
  const [entry] = store.getState().userActivity.pointConsumptionData?.ClientRedeemPoints ?? [];
  expect(entry).toMatchObject({ Amount: 10, Points: 1250 });
});

test('points redeemed for another fare do not change the total of a fare that is being booked', async () => {
  const { dispatch, state, ready, open, isChecked, payWithCard } = await openCheckout();
  globalThis.pguid = 'ab-12';
  dispatch(sam);
  await ready();
  const sent = selectDue(state());
  await payWithCard();
  await open('review', 1);
  await until(isChecked);
  await dispatch(applyRedemptionPointV2('ADD', 'Air', 20));
  await open('review', 0);
  await until(isAtWaitPage);
  await pause(1000);
  expect(selectDue(state())).toBe(sent);
});

test('points that load after another fare was opened pay no more than that fare accepts', async () => {
  let answer = () => {};
  const held = new Promise((resolve) => {
    answer = () => resolve({ data: { ...wallet, availablePoints: 90_000 } });
  });
  const { dispatch, state, open, isChecked } = await openCheckout({
    intercept: ({ path }) => (path.endsWith('redemption/get') ? held : undefined),
  });
  globalThis.pguid = 'ab-12';
  dispatch(sam);
  fetchRedemptionData.clear();
  // Points are applied automatically wherever they are accepted.
  await saveInSessionStorage('IsIRApplied', true);
  for (const cid of [0, 1]) {
    await open('review', cid);
    await until(isChecked);
    await pause();
  }
  answer();
  await until(() => selectLedger(state()).points > 0);
  await pause(1000);
  const { MaxAllowedRedeemAmount } = state().airPayment.upsellDetails.contractDetail!.PriceDetails;
  expect(selectLedger(state()).points).toBe(MaxAllowedRedeemAmount);
});
