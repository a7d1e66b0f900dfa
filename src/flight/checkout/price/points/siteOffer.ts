import { addAttribute } from '../../../analytics/logEvent';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import type { RedeemedPoints } from '../../../store/redemptionPoints';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { updatePointConsumed } from '../../../store/userActivityActions';
import { type OfferKind, redeemPointSubscribe, showOffer, showPointsApplied } from './offerKinds';

export const layaltyOptionChoosen = (): FlightThunk<Promise<void>> => (dispatch) => {
  dispatch(redeemPointSubscribe(true));
  addAttribute('offer_applied', true);
  return dispatch(showPointsApplied());
};

export const layaltyPopupMaximise = (): FlightThunk => (dispatch, getState) => {
  addAttribute('offer_applied', undefined);
  if (selectRewardPoints(getState()).irPopUpInfo.type === 'IRInfoPopUpMiniInfoNonSignIn') {
    dispatch(showOffer('IRInfoPopUpMainNonSignIn'));
  }
};

export const removeSubscribeAfterSignout =
  (isChosen: boolean): FlightThunk =>
  (dispatch, getState) => {
    dispatch(redeemPointSubscribe(isChosen));
    dispatch(showOffer('IRInfoPopUpNone'));
    if (selectUserActivity(getState()).isDisplayRedeemBanner) {
      dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA });
    }
  };

export const showNonSignBanner = (): boolean => false;

/** Stores these entries as the redeemed points, and takes them from the full balance. */
export const updatePointConsumptionData =
  (ClientRedeemPoints: RedeemedPoints[]): FlightThunk =>
  (dispatch, getState) => {
    const available = selectRedemptionPoints(getState())?.availablePoints ?? 0;
    if (available <= 0) return;
    const BalancePoints = ClientRedeemPoints.reduce((left, { Points }) => left - Points, available);
    dispatch(updatePointConsumed({ BalancePoints, ClientRedeemPoints }));
  };

/** The agency's web site relies on the misspelled name. */
export const removeRedeemptionPoint = (): FlightThunk => (dispatch, getState) => {
  if (selectRedemptionPoints(getState()).variation === 'listing') {
    dispatch({ type: L.UPDATE_REDEMPTION_POINT_DATA });
  }
};

export const IRInfoPopUp: { readonly [Name in OfferKind]: Name } = Object.freeze({
  IRInfoPopUpNone: 'IRInfoPopUpNone',
  IRInfoPopUpMainNonSignIn: 'IRInfoPopUpMainNonSignIn',
  IRInfoPopUpMiniInfoNonSignIn: 'IRInfoPopUpMiniInfoNonSignIn',
  IRInfoPopupMiniAppliedNonSignIn: 'IRInfoPopupMiniAppliedNonSignIn',
  IRInfoPopUpMain: 'IRInfoPopUpMain',
  IRInfoPopUpRepeatVisitor: 'IRInfoPopUpRepeatVisitor',
  IRInfoPopUpEmailLessPoint: 'IRInfoPopUpEmailLessPoint',
  IRInfoPopUpDirectContinue: 'IRInfoPopUpDirectContinue',
  IRInfoPopUpMiniInfo: 'IRInfoPopUpMiniInfo',
  IRInfoPopUpMiniApplied: 'IRInfoPopUpMiniApplied',
  IRInfoPopUpMiniSignIn: 'IRInfoPopUpMiniSignIn',
  IRInfoPopUpWellDone: 'IRInfoPopUpWellDone',
});
