import { isAnotherPerson, notePerson } from '../../../../common/person';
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
import { isAtWait } from '../../checkoutRoutes';
import { noteContract } from '../../contractNames';
import { pointKeys } from '../choiceKeys';
import { selectLedger } from '../ledger';
import { applyRedemptionPointV2, redeemPoints } from './applyPoints';
import { offerNotAvailable, showIRLoyaltyPopUp } from './offerForm';
import { FARE } from './payableWithPoints';
import { appliyIROnLoad } from './pointsInPrice';
import { fetchRedemptionData, type RedemptionAnswer } from './pointsRequests';

// What each page begins with: whether points are offered there, and whether they are applied at once.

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
 * Applies the points that were saved for this fare, also where they pay for extras alone; then, with a claim, as many as the
 * fare takes. Where nothing is paid with points it clears them.
 */
export const manageRedemPoints =
  (amount: number, isAutoApplied: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isZTRPlusSubscribed: isSubscribing } = selectUserActivity(getState());
    const { locatorkey, cid } = selectPayment(getState());
    const isKnown = Boolean(selectUser(getState()));
    const isPaying = isKnown && (await dispatch(appliyIROnLoad(locatorkey, cid)));
    // The fare is being booked, with the points that it was sent with.
    if (isAtWait()) return;
    if (isKnown && isAutoApplied) {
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
 * Decides on each checkout page whether points are offered for the fare, which lets them pay `amount` at most, and
 * applies those that were chosen for it before.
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
    // Those of the fare before are not spent on this one. The points of a membership may stand in its price already.
    if (areOffered || !selectLedger(getState()).points) dispatch(updatePointConsumed(null));
    if (!areOffered) return;
    addAttribute('maxallowedredeemamount', amount);
    const isSameFare = noteContract(getState);
    const personGuid = await getPersonGuid();
    const page = subscription().EnableLoyaltyIRPage;
    if (!page) return;
    dispatch({ type: L.UPDATE_VARIATION, payload: page });
    const isHere = notePerson();
    const wallet = await fetchRedemptionData(personGuid);
    // Another fare takes another sum, which its own load applies.
    if (!wallet || !isHere() || !isSameFare() || isZTRPlusTier(wallet.currentTier)) return;
    // Where the load at the sign-in failed, the offer would take nothing off the price.
    if (!selectRedemptionPoints(getState()).redemptionRules) {
      dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA, payload: wallet });
    }

    const isPayment = page === 'payment';
    const isDecided = amount >= leastRedeemAmount();
    const isOffered = isDecided && isPayment && wallet.availablePoints >= fewestPoints();
    if (isDecided && isPayment) {
      const change = isOffered
        ? manageRedemPoints(amount, isAutoApplied)
        : applyRedemptionPointV2('REMOVE', 'ALL', amount);
      await dispatch(change).catch((error) => logFailure('Points were not applied', error));
    }
    const banners = { isDisplayRedeemBanner: false, isDisplayPaymentRedeemBanner: isOffered };
    dispatch({ type: L.UPDATE_DISPLAY_BANNER, payload: banners });
    if (!isDecided || !showPopUp || !isPayment) return;
    const shown = {
      ...selectRedemptionPoints(getState()),
      ...banners,
      availablePoints: wallet.availablePoints,
      maxAllowedRedeemAmount: amount,
    };
    await dispatch(showPopUp(shown, isAutoApplied, isMainHidden));
  };

/** After a sign-in from the offer the points are applied without another press. */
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

/** Puts a member's points into the store. The source "IRPopup" stands for a sign-in from the offer. */
export const getRedemptionData =
  (personGuid: string | undefined, source: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!subscription().EnableLoyaltyIR || !personGuid) return;
    const bonus = selectUserActivity(getState()).bonusRedemptionPointsData as RedemptionAnswer | null;
    const isHere = notePerson();
    let fetched: RedemptionAnswer | null;
    try {
      fetched = await fetchRedemptionData(personGuid);
    } catch (error) {
      logFailure('The points were not loaded', error);
      return;
    }
    // A guest may have been known by the id of whoever was here before.
    const user = selectUser(getState());
    if (!isHere() || (user && isAnotherPerson({ Pguid: personGuid }, user))) return;
    const isBonusKept =
      bonus &&
      !isZTRPlusTier(fetched?.currentTier ?? '') &&
      (bonus.availablePoints ?? 0) === (fetched?.availablePoints ?? 0);
    const kept = isBonusKept ? bonus : fetched;
    addAttribute('rewardPointsRange', rewardPointsRange(kept?.availablePoints));
    addAttribute('rewardPoints', kept?.availablePoints);
    dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA, payload: kept });
    if (source === 'IRPopup') dispatch(applyPointRewardsOnLoginSuccess(source, kept?.availablePoints ?? 0));
  };

/** Offers a member's points for the fare in hand, without taking any off its price. */
export const offerPoints = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(
    initializeRedemptionFlow(
      selectRedemptionPoints(getState()).maxAllowedRedeemAmount,
      false,
      true,
      showIRLoyaltyPopUp,
    ),
  );
