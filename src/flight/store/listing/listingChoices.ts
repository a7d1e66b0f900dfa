import { createReducer, replaceState, takeFields } from '../reducers';
import type { Contract } from '../types';
import { listingActionTypes as types } from './listingActionTypes';

/** Choosing the outbound flight first, then the return. */
export type EachWay = { isEachWaySelected: boolean; selectedTrip?: Contract | null };

export const eachWayReducer = createReducer<EachWay>(
  { isEachWaySelected: false, selectedTrip: null },
  { [types.UPDATE_SELECTED_TRIP]: replaceState(), [types.SELECT_EACHWAY]: replaceState() },
);

/** The fare-family pop-up and the fare that it was opened for; both null while it is closed. */
export type FareFamilyModel = { farefamilyModel: unknown; selectedContract: Contract | null };

export const fareFamilyReducer = createReducer<FareFamilyModel>(
  { farefamilyModel: null, selectedContract: null },
  { [types.GET_FAREFAMILY_DETAILS]: takeFields('farefamilyModel', 'selectedContract') },
);

export const baggageFeeReducer = createReducer<unknown>(null, { [types.BAGGAGE_FEE_DATA]: replaceState() });

/** The promotional code as its service answers it. */
export type PromoCodeDetails = {
  code: string;
  amount: number;
  type: string;
  /** In a campaign the code depends on the culture and on where the search goes. */
  campaignCode?: string;
  code_frca?: string;
  amount_frca?: number;
  internationalCode?: string;
  internationalAmount?: number;
  designType?: string;
  content?: unknown;
  /** For children who travel alone. */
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
    // The checkout sends the same text after a code was accepted there; the three flags then lose their values.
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
