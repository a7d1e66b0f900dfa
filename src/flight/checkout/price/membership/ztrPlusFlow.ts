import { askExperiment } from '../../../../common/askExperiment';
import { writeCount } from '../../../../common/money/prices';
import { logFailure } from '../../../../common/safeLog';
import { parameterizedString } from '../../../../common/text/placeholders';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { analyticsEvents } from '../../../analytics/siteFlightEvents';
import { publicProfileApi } from '../../../config/apiClients';
import { isZTRPlusTier } from '../../../config/helpers/portalRules';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectContract } from '../../../store/payment/paymentSelectors';
import type { RedemptionRule } from '../../../store/redemptionPoints';
import { selectUser, type UserDetails } from '../../../store/session';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { updatePointConsumed } from '../../../store/userActivityActions';
import { selectZtrPlus, type ZtrPlusData } from '../../../store/ztrPlus';
import { removeAllFreeBenefitFormPrice } from '../../extras/chooseExtra';
import { applyRedemptionPointV2, redeemPoints } from '../points/applyPoints';
import { redeemPointSubscribe } from '../points/offerKinds';
import { FARE } from '../points/payableWithPoints';
import { getRedemptionData } from '../points/pointsOffered';
import { fetchRedemptionData } from '../points/pointsRequests';
import type { OfferSource } from './ztrPlusOffer';

declare global {
  /** Read by the host. True if the traveller has the paid membership or buys it with this booking. */
  var IsZTRPlusReactNative: boolean | undefined;
}

export const updateZtrPlusData = (payload?: ZtrPlusData) => ({ type: 'UPDATE_ZTR_PLUS_DATA', payload });
export const closeZTRPlusPopup = (payload: boolean) => ({ type: L.ZTR_PLUS_CLOSE_POPUP, payload });
export const updateCurrentContractID = (payload: unknown) => ({ type: L.ZTR_PLUS_CID, payload });
const setSubscribed = (payload: boolean) => ({ type: L.ZTR_PLUS_SUBSCRIBED, payload });
const setPurchased = (payload: boolean) => ({ type: L.ZTR_PLUS_PURCHASED, payload });
const showPointsError = (payload: string | null) => ({ type: T.ZTR_PLUS_ERROR_MESSAGE, payload });

/** Adds the membership to this booking and redeems its points for the fare, or removes both. */
export const subscribeZtrPlus =
  (isOn: boolean, source: OfferSource, amount: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isZTRPlusPurchased } = selectUserActivity(getState());
    const isSignedIn = Boolean(selectUser(getState()));
    await dispatch(removeAllFreeBenefitFormPrice(selectZtrPlus(getState())?.benefits));
    if (!isSignedIn) {
      dispatch(updateZtrPlusData());
      dispatch(setSubscribed(false));
      dispatch(setPurchased(false));
    }
    globalThis.IsZTRPlusReactNative = isOn;
    if (!isOn) {
      dispatch(setSubscribed(false));
      dispatch(redeemPointSubscribe(false));
      dispatch(updatePointConsumed(null));
      await dispatch(applyRedemptionPointV2('REMOVE', 'ALL', amount));
      return;
    }
    if (source === 'Listing' || source === 'Home') {
      // The yearly membership requires an account.
      if (!isZTRPlusPurchased && isSignedIn) dispatch(setSubscribed(true));
      dispatch(redeemPointSubscribe(true));
    }
    await dispatch(redeemPoints({ action: 'ADD', productType: FARE, amount, isSubscribing: isSignedIn }));
  };

/** Records whether the traveller already has the membership, and if so applies its benefits. */
export const checkZTRPlusPurchased =
  (tier: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isPurchased = isZTRPlusTier(tier);
    if (isPurchased) globalThis.IsZTRPlusReactNative = true;
    dispatch(setPurchased(isPurchased));
    if (!isPurchased) return;
    dispatch(redeemPointSubscribe(true));
    const most = selectContract(getState())?.PriceDetails?.MaxAllowedRedeemAmount ?? 0;
    await dispatch(subscribeZtrPlus(true, 'Home', most));
  };

/** Stores the bonus points of the offer, which can be redeemed like the traveller's own points. */
export const setBonusRedemptionPointData =
  (
    user: Pick<UserDetails, 'Pguid'>,
    { eligibility, points }: NonNullable<ZtrPlusData>,
    redemptionRules: RedemptionRule[] | null | undefined,
    currentTier: string | undefined,
  ): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const payload = {
      isEligibleForRedeem: eligibility,
      currentTier,
      availablePoints: points,
      redemptionRules,
      currency: 'USD',
    };
    dispatch({ type: L.BONUS_REDEMPTION_POINTS_DATA, payload });
    await dispatch(getRedemptionData(user.Pguid, undefined));
  };

async function fetchEligibility(isIOS: boolean, { email, Pguid }: UserDetails): Promise<ZtrPlusData> {
  const start = Date.now();
  let offer: ZtrPlusData = null;
  try {
    const { data } = await publicProfileApi().post<{ data?: ZtrPlusData } | null>(
      'Subscription/GetEligibiltyInfo',
      {
        domainID: globalThis.torvikSetting.ProfileSettings.DomainId,
        platform: isIOS ? 'IOS' : 'ANDROID',
        email,
        pGuid: Pguid,
      },
    );
    offer = data?.data ?? null;
    addAttribute('apistatus', 'success');
    addAttribute('responsetime', Date.now() - start);
  } catch (error) {
    logFailure('The membership offer was not loaded', error);
    addAttribute('apistatus', 'failure');
  }
  logEvent(analyticsEvents.apieligibityresponse);
  return offer;
}

/** Checks whether the member may buy the paid membership, and stores the offer. */
export const initializeZTRPlusFlow =
  (isIOS: boolean, userDetails?: UserDetails | null): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const user = userDetails ?? selectUser(getState());
    const { EnableZtrPluse } = globalThis.torvikSetting.SubscriptionSettings;
    if (!EnableZtrPluse || selectZtrPlus(getState()) || !user?.Pguid) return;
    const wallet = await fetchRedemptionData(user.Pguid, user.loyaltyData?.TotalPoint);
    if (!wallet) return;
    const { currentTier, redemptionRules } = wallet;
    const offer = await fetchEligibility(isIOS, user);
    if (!offer || !(offer.eligibility === true || isZTRPlusTier(currentTier))) {
      await dispatch(checkZTRPlusPurchased(currentTier));
      dispatch(updateZtrPlusData());
      return;
    }
    if ((await askExperiment('zentaroplus', 'false')) !== 'true') {
      dispatch(updateZtrPlusData());
      return;
    }
    const banners = { isDisplayRedeemBanner: false, isDisplayPaymentRedeemBanner: false };
    dispatch({ type: L.UPDATE_DISPLAY_BANNER, payload: banners });
    logEvent(analyticsEvents.ztrPlusEligibleUsers);
    await dispatch(checkZTRPlusPurchased(currentTier));
    dispatch(updateZtrPlusData(offer));
    if (offer.points !== 0) {
      await dispatch(setBonusRedemptionPointData(user, offer, redemptionRules, currentTier));
    }
  };

export const updateRedeemPoints =
  (points: number, pointsPerUnit: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { pointConsumptionData, isZTRPlusSubscribed, isZTRPlusPurchased } = selectUserActivity(getState());
    if (!pointConsumptionData || !(isZTRPlusSubscribed || isZTRPlusPurchased)) return;
    const others = (pointConsumptionData.ClientRedeemPoints ?? []).filter(
      ({ ProductType }) => ProductType !== FARE,
    );
    const BalancePoints = selectRedemptionPoints(getState()).availablePoints;
    dispatch(updatePointConsumed({ BalancePoints, ClientRedeemPoints: others }));
    const amount = points / pointsPerUnit;
    await dispatch(
      redeemPoints({ action: 'ADD', productType: FARE, amount, isSubscribing: isZTRPlusSubscribed }),
    );
  };

/** `fewest` is the minimum, and also the number of points per currency unit. */
export const editZTRPlusPointsConsumed =
  (points: number, available: number, fewest: number, accept: () => void): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { TooManyPoints, TooFewPoints } = globalThis.iLn.PaymentResources;
    if (points > available) {
      dispatch(showPointsError(parameterizedString(TooManyPoints, writeCount(available))));
    } else if (points < fewest) {
      dispatch(showPointsError(parameterizedString(TooFewPoints, fewest)));
    } else {
      if (fewest !== 0) {
        accept();
        await dispatch(updateRedeemPoints(points, fewest));
      }
      dispatch(showPointsError(null));
    }
  };
