import { listingActionTypes as types } from './listing/listingActionTypes';
import { createReducer, setField, takeFields } from './reducers';

/** `pointsValue` is the number of points for one unit of money; the type "Air" is the fare's. */
export type RedemptionRule = { redemptionType: string; pointsValue: number; partnerGuid?: string };

/** What points pay in this checkout: "Air" for the fare, "AirAncillary_" and a service type for an add-on. */
export type RedeemedPoints = { ProductType: string; Amount: number; Points: number; PartnerGuid?: string };
export type PointConsumption = { BalancePoints: number; ClientRedeemPoints: RedeemedPoints[] };

/** How many loyalty points the user can spend, and where the app offers it. */
export type RedemptionPoints = {
  isEligibleForRedeem: boolean;
  currentTier: string;
  availablePoints: number;
  redemptionRules: RedemptionRule[] | null;
  currency: string;
  maxAllowedRedeemAmount: number;
  /** The page that offers it, such as "listing" or "payment". */
  variation: string;
  listing: unknown;
  isDisplayRedeemBanner: boolean;
  isDisplayPaymentRedeemBanner: boolean;
};

/** The smallest part of a fare that points can pay. Without the setting they pay none. */
export const leastRedeemAmount = (): number =>
  globalThis.torvikSetting.ContentSettings?.MinimumAmountForRedeem ?? Number.POSITIVE_INFINITY;

export const initialState: RedemptionPoints = {
  isEligibleForRedeem: false,
  currentTier: '',
  availablePoints: 0,
  redemptionRules: null,
  currency: 'USD',
  maxAllowedRedeemAmount: 0,
  variation: '',
  listing: null,
  isDisplayRedeemBanner: false,
  isDisplayPaymentRedeemBanner: false,
};

const takeStanding = takeFields<RedemptionPoints>(
  'redemptionRules',
  'isEligibleForRedeem',
  'currentTier',
  'availablePoints',
  'currency',
);

export const redemptionPointsReducer = createReducer<RedemptionPoints>(initialState, {
  [types.UPDATE_REDEMPTION_POINT_DATA]: (state, standing) =>
    standing ? takeStanding(state, standing) : initialState,
  [types.UPDATE_AVAILABLE_POINTS]: setField('availablePoints'),
  [types.UPDATE_MAX_ALLOWED_AMOUNT]: setField('maxAllowedRedeemAmount'),
  [types.UPDATE_VARIATION]: setField('variation'),
  [types.UPDATE_DISPLAY_BANNER]: takeFields('isDisplayRedeemBanner', 'isDisplayPaymentRedeemBanner'),
});
