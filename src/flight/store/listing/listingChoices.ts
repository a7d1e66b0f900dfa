import { createReducer, replaceState, takeFields } from '../reducers';
import type { Contract } from '../types';
import { listingActionTypes as types } from './listingActionTypes';

/** State of choosing the outbound and return flights separately. `selectedTrip` is the one chosen first. */
export type EachWay = { isEachWaySelected: boolean; selectedTrip?: Contract | null };

export const eachWayReducer = createReducer<EachWay>(
  { isEachWaySelected: false, selectedTrip: null },
  { [types.UPDATE_SELECTED_TRIP]: replaceState(), [types.SELECT_EACHWAY]: replaceState() },
);

/** The fare-family pop-up, and the fare that it was opened for. Both are null while the pop-up is closed. */
export type FareFamilyModel = { farefamilyModel: unknown; selectedContract: Contract | null };

export const fareFamilyReducer = createReducer<FareFamilyModel>(
  { farefamilyModel: null, selectedContract: null },
  { [types.GET_FAREFAMILY_DETAILS]: takeFields('farefamilyModel', 'selectedContract') },
);

export const baggageFeeReducer = createReducer<unknown>(null, { [types.BAGGAGE_FEE_DATA]: replaceState() });

export type PromoCodeDetails = {
  code: string;
  amount: number;
  type: string;
  /** Codes of a campaign depend on the culture and on whether the search is international. */
  campaignCode?: string;
  code_frca?: string;
  amount_frca?: number;
  internationalCode?: string;
  internationalAmount?: number;
  designType?: string;
  content?: unknown;
  /** True if the code is for children who travel alone. */
  showUMNRCode?: boolean;
  showGroupCode?: boolean;
};

export type ListingPromoCode = {
  promoCodeDetails: PromoCodeDetails | null;
  showFareAlert: boolean;
  isNewsletterSignUp?: boolean;
  isPromoCodeAutoApply?: boolean;
  showPromoCode?: boolean;
  isPromoCodeApplied?: boolean;
  isDealsSignUp?: boolean;
  isFareAlertSignUp?: boolean;
};

export const promoCodeReducer = createReducer<ListingPromoCode>(
  {
    promoCodeDetails: null,
    showFareAlert: false,
    isNewsletterSignUp: false,
    isPromoCodeAutoApply: false,
    showPromoCode: false,
    isPromoCodeApplied: false,
    isDealsSignUp: false,
    isFareAlertSignUp: false,
  },
  {
    // The checkout dispatches the same type after a code was accepted there. The three flags then become undefined.
    [types.UPDATE_PROMOCODE]: takeFields('isPromoCodeApplied', 'showPromoCode', 'isPromoCodeAutoApply'),
    [types.UPDATE_NEWSLETTERSIGNUP]: takeFields('isNewsletterSignUp', 'isDealsSignUp', 'isFareAlertSignUp'),
    [types.PROMOCODE_API_RESPONSE]: takeFields('promoCodeDetails'),
  },
);

export type RewardPoints = { isRewardPointsApplied: boolean; irPopUpInfo: { type?: string } };

export const rewardPointsReducer = createReducer<RewardPoints>(
  { isRewardPointsApplied: false, irPopUpInfo: {} },
  {
    [types.APPLY_REWARD_POINTS]: takeFields('isRewardPointsApplied'),
    [types.IR_SHOW_LOYALTY_POPUP]: takeFields('irPopUpInfo'),
  },
);
