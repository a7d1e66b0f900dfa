import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { askVariation } from '../../../../common/askExperiment';
import { logFailure } from '../../../../common/safeLog';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { useTextScale } from '../../../../platform/textScale';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import {
  selectContract,
  selectOptionalServices,
  selectPayment,
  selectPriceDetails,
} from '../../../store/payment/paymentSelectors';
import { leastRedeemAmount } from '../../../store/redemptionPoints';
import { selectCurrency, selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { setShowIRTop } from '../../../store/userActivityActions';
import { writePrice } from '../../../ui/Currency';
import { manageOptionalService } from '../../extras/chooseExtra';
import { isVerified } from '../../steps';
import { fareRows, selectLedger } from '../ledger';
import { redeemPoints } from '../points/applyPoints';
import { getTotalAvilablePointWithAncillary, type PointsAction } from '../points/balanceAfterSpending';
import { applicableServicesForIR, FARE } from '../points/payableWithPoints';
import { getPointsEarnAfterBooking } from '../points/pointsEarned';
import { updatePromoErrorMessage } from '../promo/tryPromoCode';
import { servicesWithRows } from './extraRowRules';
import type { PanelProps } from './panelProps';

/**
 * Runs the panel's two experiments. One decides where the points block is shown, the other whether add-ons are offered
 * for points, which is returned.
 */
function usePanelExperiments({ step, isRecommended, IsCleanCheckoutActive }: PanelProps): boolean {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { maxAllowedRedeemAmount } = useAppSelector(selectRedemptionPoints);
  const isSnapshot = useIsSnapshot();
  const [hasAddOnOffer, setAddOnOffer] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: requested once, when the panel appears
  useEffect(() => {
    if (isSnapshot) return;
    if (maxAllowedRedeemAmount < leastRedeemAmount() && globalThis.Ombrix) {
      void askVariation('ir_on_addons', 'control').then((answer) => setAddOnOffer(answer === 'variation'));
    }
    if (step === 'book') dispatch(setShowIRTop(false));
    else if (!IsCleanCheckoutActive && isSignedIn && !isRecommended && globalThis.Ombrix) {
      void askVariation('price_breakup_ir', 'control').then((answer) =>
        dispatch(setShowIRTop(answer === 'variation')),
      );
    }
  }, []);
  return hasAddOnOffer;
}

/**
 * Updates the points that the booking earns whenever the price changes. Clears the promo code message when the panel
 * closes.
 */
function usePanelEffects(): void {
  const dispatch = useAppDispatch();
  const prices = useAppSelector(selectPriceDetails);
  const isSnapshot = useIsSnapshot();
  const lastPrices = useRef(prices);
  useEffect(() => {
    if (lastPrices.current === prices || isSnapshot) return;
    lastPrices.current = prices;
    dispatch(getPointsEarnAfterBooking()).catch((error) =>
      logFailure('Failed to load the points that the booking earns', error),
    );
  }, [prices, dispatch, isSnapshot]);
  useEffect(() => () => void dispatch(updatePromoErrorMessage('')), [dispatch]);
}

/** Returns whether points can pay for add-ons on this page, and for which. */
function usePointsBlock(props: PanelProps, hasOffer: boolean) {
  const { isRecommended = false, IsCleanCheckoutActive, isCcdOnApps } = props;
  const wallet = useAppSelector(selectRedemptionPoints);
  const consumed = useAppSelector((state) => state.userActivity.pointConsumptionData);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { IRAncillaries, verificationStatus } = useAppSelector(selectPayment);
  const list = useAppSelector(selectOptionalServices);
  const services = applicableServicesForIR(isRecommended, IRAncillaries, list);
  const fewest = globalThis.torvikSetting.SubscriptionSettings?.MiniPointToDisplayLoyaltyIR;
  const { redeemAmount } = useAppSelector(selectPriceDetails).irPrice;
  const isPaying = Object.entries(redeemAmount ?? {}).some(([type, paid]) => type !== FARE && paid > 0);
  const isOffered =
    fewest !== undefined &&
    getTotalAvilablePointWithAncillary(wallet, consumed).totalPoints >= fewest &&
    (hasOffer || wallet.isDisplayRedeemBanner || wallet.isDisplayPaymentRedeemBanner);
  const isShown =
    isSignedIn &&
    !IsCleanCheckoutActive &&
    isVerified(verificationStatus) &&
    services.length > 0 &&
    // Add-ons paid by points stay visible, however many points are left, and even if points are no longer offered.
    (isPaying || (isOffered && !isCcdOnApps));
  return { services, isShown };
}

/** Width of one character of an amount, in dp. */
const CHARACTER_WIDTH = 6.6;
/** Width of an amount column, as a fraction of the window's width. */
const COLUMN = 0.2;

/** Width of the mark after "per person", in characters. */
const MARK = 2.5;

/** Returns whether amounts of this length, or their headings, are too wide to be shown side by side. */
function useIsStacked(amount: number): boolean {
  const { width } = useWindowDimensions();
  const scale = useTextScale();
  const heading = globalThis.iLn.PaymentResources.Per_Person.split(' ').map((word) => word.length + MARK);
  const characters = Math.max(writePrice(amount, useAppSelector(selectCurrency)).length, ...heading);
  return characters * CHARACTER_WIDTH * scale > width * COLUMN;
}

export function usePricePanel(props: PanelProps) {
  const dispatch = useAppDispatch();
  const hasOffer = usePanelExperiments(props);
  usePanelEffects();
  const payment = useAppSelector(selectPayment);
  const prices = useAppSelector(selectPriceDetails);
  const list = useAppSelector(selectOptionalServices);
  const contract = useAppSelector(selectContract);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const showIRTop = useAppSelector((state) => state.userActivity.showIRTop);
  const isMember = useAppSelector(
    ({ userActivity }) => userActivity.isZTRPlusSubscribed || userActivity.isZTRPlusPurchased,
  );
  const points = usePointsBlock(props, hasOffer);
  // Services that have moved to the points block do not return to the rows, except selected ones if the block
  // disappears. After a sign-out, and in a clean checkout, which has no such block, all of them return.
  const hasMoved = useRef(false);
  if (points.isShown) hasMoved.current = true;
  else if (!isSignedIn || props.IsCleanCheckoutActive) hasMoved.current = false;

  const { HideBreakup, ShowUnitPriceColumn, ombrixTestList } = payment;
  const { numTravelers } = payment.criteria ?? {};
  const total = numTravelers?.Total ?? 1;
  return {
    ...props,
    prices,
    ledger: useAppSelector(selectLedger),
    currency: useAppSelector(selectCurrency),
    payment,
    isSignedIn,
    showIRTop,
    travelers: { total, lapInfants: numTravelers?.lapInfants ?? 0 },
    layout: {
      isCompact: HideBreakup,
      hasUnitColumn: ShowUnitPriceColumn,
      isStacked: useIsStacked(prices.flightPrice.totalPrice),
      hasTaxColumn: fareRows(prices.flightPrice).some(({ tax }) => tax > 0),
    },
    services: servicesWithRows(list, {
      ...props,
      isMember,
      isHideAncillary: hasMoved.current,
      isPointsBlockGone: !points.isShown,
      irAncillaries: payment.IRAncillaries,
    }),
    pointsServices: points.services,
    isPointsBlockShown: points.isShown,
    isFareInParts: Boolean(ombrixTestList?.brevassaVerbiageVariation) && Boolean(contract?.IsBrevassa),
    addService: (type: string) => void dispatch(manageOptionalService(type, true, 'price-details')),
    removeRedeemPoint: (action: PointsAction, product: string, amount: number) => {
      dispatch(redeemPoints({ action, productType: product, amount, isRemovalLogged: true })).catch((error) =>
        logFailure('The points were not changed', error),
      );
      logEvent({ ...analyticsEvents.instantRewardsRemoved, Label: product, Value: {} });
    },
    allowedRedeemAmt: contract?.PriceDetails?.MaxAllowedRedeemAmount ?? 0,
  };
}
export type PricePanel = ReturnType<typeof usePricePanel>;
