import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../../analytics/logEvent';
import { saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { RedemptionPoints } from '../../../store/redemptionPoints';
import { selectUser } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { redeemPointSubscribed } from '../../../store/userActivityActions';
import { getPersonGuid } from '../../../webcommon/personId';
import { pointsOfferPage } from '../analyticsPage';
import { isCodeShown } from '../promo/promoCodeRules';

/** Variants of the offer to pay with points. Only the first four are in use, for guests and members alike. */
export type OfferKind =
  | 'IRInfoPopUpNone'
  | 'IRInfoPopUpMainNonSignIn'
  | 'IRInfoPopUpMiniInfoNonSignIn'
  | 'IRInfoPopupMiniAppliedNonSignIn'
  | 'IRInfoPopUpMain'
  | 'IRInfoPopUpRepeatVisitor'
  | 'IRInfoPopUpEmailLessPoint'
  | 'IRInfoPopUpDirectContinue'
  | 'IRInfoPopUpMiniInfo'
  | 'IRInfoPopUpMiniApplied'
  | 'IRInfoPopUpMiniSignIn'
  | 'IRInfoPopUpWellDone';

export const showOffer = (type: OfferKind) => ({
  type: L.IR_SHOW_LOYALTY_POPUP,
  payload: { irPopUpInfo: { type } },
});
const offerEvent = (event: object) => logEvent({ ...event, Label: 'main', Value: {} });

export const applyRewardPoints = (isRewardPointsApplied: boolean) => ({
  type: L.APPLY_REWARD_POINTS,
  payload: { isRewardPointsApplied },
});

/** Stores and reports whether the traveller chose to pay with points. */
export const redeemPointSubscribe =
  (isChosen: boolean): FlightThunk =>
  (dispatch) => {
    if (isChosen) offerEvent(analyticsEvents.rewardPointsApplied);
    logGA4Event('payment', `ir_main_${isChosen ? 'applied' : 'removed'}`);
    dispatch(redeemPointSubscribed(isChosen));
  };

/** Decides which variant of the offer this page shows. Once small, the offer stays small on later pages. */
export const showIRLoyaltyPopUp =
  (
    wallet: RedemptionPoints | null | undefined,
    isApplied: boolean,
    isMainHidden: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await getPersonGuid();
    if (!wallet?.isDisplayPaymentRedeemBanner) {
      if (wallet?.isDisplayRedeemBanner) return;
      dispatch(showOffer('IRInfoPopUpNone'));
      if (isApplied) dispatch(redeemPointSubscribe(false));
      return;
    }
    addAttribute('IRlocation', pointsOfferPage());
    const user = selectUser(getState());
    if (!user && isApplied) dispatch(redeemPointSubscribe(false));

    const isMainOpen =
      globalThis.torvikSetting.ApplicationSettings.ShowIrPopup &&
      selectRewardPoints(getState()).irPopUpInfo.type !== 'IRInfoPopUpMiniInfoNonSignIn' &&
      !isMainHidden &&
      !isCodeShown(selectPriceDetails(getState()).flightPrice);
    let kind: OfferKind = isMainOpen ? 'IRInfoPopUpMainNonSignIn' : 'IRInfoPopUpMiniInfoNonSignIn';
    if (user && isApplied) kind = 'IRInfoPopupMiniAppliedNonSignIn';
    offerEvent(analyticsEvents.irLoyaltyOfferShown);
    if (user) logGA4Event('payment', 'ir_shown', kind);
    dispatch(showOffer(kind));
  };

export const showPointsApplied = (): FlightThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(showIRLoyaltyPopUp(selectRedemptionPoints(getState()), true, false));

export const loyaltyMwebOptions =
  (_isApplied?: boolean): FlightThunk<Promise<void>> =>
  (dispatch) => {
    addAttribute('offer_applied', true);
    dispatch(redeemPointSubscribe(true));
    return dispatch(showPointsApplied());
  };

export const layaltyOptionUndo =
  (isMiniShown = false): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage('IsIRApplied', false);
    dispatch(redeemPointSubscribe(false));
    if (!isMiniShown) return;
    dispatch(showOffer('IRInfoPopUpMiniInfoNonSignIn'));
    offerEvent(analyticsEvents.instantRewardsRemoved);
  };

export const layaltyPopupMinimize =
  (kind: OfferKind, _more?: unknown): FlightThunk =>
  (dispatch, getState) => {
    const sdk = globalThis.Ombrix;
    if (sdk && sdk.attributes?.offer_applied !== true) addAttribute('offer_applied', false);
    const isOpen = kind === 'IRInfoPopUpMainNonSignIn' || kind === 'IRInfoPopUpNone';
    if (!isOpen || !selectRedemptionPoints(getState()).isDisplayPaymentRedeemBanner) return;
    offerEvent(analyticsEvents.irMinimized);
    dispatch(showOffer('IRInfoPopUpMiniInfoNonSignIn'));
  };

export const nonSingUserStatus = (isWithdrawn: boolean) =>
  showOffer(isWithdrawn ? 'IRInfoPopUpNone' : 'IRInfoPopUpMiniInfoNonSignIn');

export const offerNotAvailable = (): FlightThunk => (dispatch) => {
  dispatch(showOffer('IRInfoPopUpNone'));
  dispatch(redeemPointSubscribe(false));
};
