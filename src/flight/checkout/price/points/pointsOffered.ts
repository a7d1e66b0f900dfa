import { isAnotherPerson, rememberPerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { addAttribute } from '../../../analytics/logEvent';
import { saveInSessionStorage } from '../../../config/airStorage';
import { isZTRPlusTier } from '../../../config/helpers/portalRules';
import type { FlightState, FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { leastRedeemAmount } from '../../../store/redemptionPoints';
import { selectUser } from '../../../store/session';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { updatePointConsumed } from '../../../store/userActivityActions';
import { selectZtrPlus } from '../../../store/ztrPlus';
import { getPersonGuid } from '../../../webcommon/personId';
import { isAtWaitPage } from '../../checkoutRoutes';
import { rememberContract } from '../../contractNames';
import { pointKeys } from '../choiceKeys';
import { selectLedger } from '../ledger';
import { applyRedemptionPointV2, redeemPoints } from './applyPoints';
import { offerNotAvailable, showIRLoyaltyPopUp } from './offerKinds';
import { FARE } from './payableWithPoints';
import { appliyIROnLoad } from './pointsInPrice';
import { fetchRedemptionData, type RedemptionAnswer } from './pointsRequests';

const subscription = () => globalThis.torvikSetting.SubscriptionSettings;
const fewestPoints = () => subscription().MiniPointToDisplayLoyaltyIR ?? Number.POSITIVE_INFINITY;

const ranges: [most: number, label: string][] = [
  [500, '1-500'],
  [1000, '500-1000'],
  [3000, '1000-3000'],
  [5000, '3000-5000'],
  [10_000, '5000-10000'],
  [20_000, '10000-20000'],
  [Number.POSITIVE_INFINITY, 'More-than-20000'],
];

export function rewardPointsRange(points: number | undefined): string {
  if (points === 0) return '0';
  if (points === undefined || !(points >= 1)) return 'NA';
  return ranges.find(([most]) => points <= most)![1];
}

/**
 * Restores the points saved for this fare, even if they pay only for extras. With `isAutoApplied`, also applies as many
 * points as the fare accepts. If no points are in use, clears what was saved.
 */
export const manageRedemPoints =
  (amount: number, isAutoApplied: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isZTRPlusSubscribed: isSubscribing } = selectUserActivity(getState());
    const { locatorkey, cid } = selectPayment(getState());
    const isSignedIn = Boolean(selectUser(getState()));
    const isPaying = isSignedIn && (await dispatch(appliyIROnLoad(locatorkey, cid)));
    // The fare is being booked, with the points that were sent with it.
    if (isAtWaitPage()) return;
    if (isSignedIn && isAutoApplied) {
      if (selectPriceDetails(getState()).irPrice.redeemAmount?.[FARE]) return;
      await dispatch(redeemPoints({ action: 'ADD', productType: FARE, amount, isSubscribing }));
    } else if (!isPaying) {
      await Promise.all([
        saveInSessionStorage(pointKeys.redeemed, null),
        saveInSessionStorage(pointKeys.wallet, null),
      ]);
      await dispatch(redeemPoints({ action: 'REMOVE', productType: 'ALL', amount, isSubscribing }));
    }
  };

const isMember = (state: FlightState) => {
  const { isZTRPlusSubscribed, isZTRPlusPurchased } = selectUserActivity(state);
  return selectZtrPlus(state)?.eligibility === true || isZTRPlusSubscribed || isZTRPlusPurchased;
};

/**
 * Decides whether to offer points for the fare, up to `amount`, and reapplies those chosen for it earlier. Called after
 * a fare has loaded and after a sign-in.
 */
export const initializeRedemptionFlow =
  (
    amount: number,
    isAutoApplied: boolean,
    isMainHidden: boolean,
    showPopUp: typeof showIRLoyaltyPopUp | null,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const areOffered = subscription().EnableLoyaltyIR && !isMember(getState());
    // Points of the previous fare must not be spent on this one. A paid member's points may already be part of the
    // price, and stay.
    if (areOffered || !selectLedger(getState()).points) dispatch(updatePointConsumed(null));
    if (!areOffered) return;
    addAttribute('maxallowedredeemamount', amount);
    const isSameFare = rememberContract(getState);
    const personGuid = await getPersonGuid();
    const page = subscription().EnableLoyaltyIRPage;
    if (!page) return;
    dispatch({ type: L.UPDATE_VARIATION, payload: page });
    const isSameTraveller = rememberPerson();
    const wallet = await fetchRedemptionData(personGuid);
    // Another fare accepts another amount, which is applied when that fare loads.
    if (!wallet || !isSameTraveller() || !isSameFare() || isZTRPlusTier(wallet.currentTier)) return;
    // If loading the wallet failed at sign-in, store it now. Without its rules, the offer would not lower the price.
    if (!selectRedemptionPoints(getState()).redemptionRules) {
      dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA, payload: wallet });
    }

    const isPayment = page === 'payment';
    const reachesMinimum = amount >= leastRedeemAmount();
    const isOffered = reachesMinimum && isPayment && wallet.availablePoints >= fewestPoints();
    if (reachesMinimum && isPayment) {
      const change = isOffered
        ? manageRedemPoints(amount, isAutoApplied)
        : applyRedemptionPointV2('REMOVE', 'ALL', amount);
      await dispatch(change).catch((error) => logFailure('Points were not applied', error));
    }
    const banners = { isDisplayRedeemBanner: false, isDisplayPaymentRedeemBanner: isOffered };
    dispatch({ type: L.UPDATE_DISPLAY_BANNER, payload: banners });
    if (!reachesMinimum || !showPopUp || !isPayment) return;
    const offeredWallet = {
      ...selectRedemptionPoints(getState()),
      ...banners,
      availablePoints: wallet.availablePoints,
      maxAllowedRedeemAmount: amount,
    };
    await dispatch(showPopUp(offeredWallet, isAutoApplied, isMainHidden));
  };

/**
 * Offers points after a sign-in. If the traveller signed in from the points offer, applies them without another press.
 */
export const applyPointRewardsOnLoginSuccess =
  (source: string | undefined, availablePoints: number): FlightThunk =>
  (dispatch, getState) => {
    if (!subscription().EnableLoyaltyIR) return;
    const { maxAllowedRedeemAmount } = selectRedemptionPoints(getState());
    dispatch(initializeRedemptionFlow(maxAllowedRedeemAmount, source === 'IRPopup', false, null)).catch(
      (error) => logFailure('Points were not offered', error),
    );
    const hasEnough = availablePoints >= fewestPoints();
    addAttribute('ir_non_sign_popup', hasEnough ? 'sign_in_claim' : 'sign_in_not_claim');
    if (!hasEnough) dispatch(offerNotAvailable());
  };

/** Loads a member's points into the store. `source` is "IRPopup" after a sign-in from the points offer. */
export const getRedemptionData =
  (personGuid: string | undefined, source: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!subscription().EnableLoyaltyIR || !personGuid) return;
    const bonus = selectUserActivity(getState()).bonusRedemptionPointsData as RedemptionAnswer | null;
    const isSameTraveller = rememberPerson();
    let fetched: RedemptionAnswer | null;
    try {
      fetched = await fetchRedemptionData(personGuid);
    } catch (error) {
      logFailure('The points were not loaded', error);
      return;
    }
    // The id may be that of the previous member, which the device can keep for a guest.
    const user = selectUser(getState());
    if (!isSameTraveller() || (user && isAnotherPerson({ Pguid: personGuid }, user))) return;
    const isBonusKept =
      bonus &&
      !isZTRPlusTier(fetched?.currentTier ?? '') &&
      (bonus.availablePoints ?? 0) === (fetched?.availablePoints ?? 0);
    const redemptionData = isBonusKept ? bonus : fetched;
    addAttribute('rewardPointsRange', rewardPointsRange(redemptionData?.availablePoints));
    addAttribute('rewardPoints', redemptionData?.availablePoints);
    dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA, payload: redemptionData });
    if (source === 'IRPopup')
      dispatch(applyPointRewardsOnLoginSuccess(source, redemptionData?.availablePoints ?? 0));
  };

/** Offers a member's points for the current fare. Applies none, except those already chosen for it. */
export const offerPoints = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(
    initializeRedemptionFlow(
      selectRedemptionPoints(getState()).maxAllowedRedeemAmount,
      false,
      true,
      showIRLoyaltyPopUp,
    ),
  );
