import { listingActionTypes as types } from './listing/listingActionTypes';
import { createReducer, setField, takeFields } from './reducers';

/** `pointsValue` is the number of points for one unit of money. The type "Air" applies to the fare. */
export type RedemptionRule = { redemptionType: string; pointsValue: number; partnerGuid?: string };

/**
 * What is paid with points in this checkout. `ProductType` is "Air" for the fare, or "AirAncillary_" and a service type
 * for an add-on.
 */
export type RedeemedPoints = { ProductType: string; Amount: number; Points: number; PartnerGuid?: string };
export type PointConsumption = { BalancePoints: number; ClientRedeemPoints: RedeemedPoints[] };

export type RedemptionPoints = {
  isEligibleForRedeem: boolean;
  currentTier: string;
  availablePoints: number;
  redemptionRules: RedemptionRule[] | null;
  currency: string;
  maxAllowedRedeemAmount: number;
  /** Page that offers to pay with points, such as "listing" or "payment". */
  variation: string;
  listing: unknown;
  isDisplayRedeemBanner: boolean;
  isDisplayPaymentRedeemBanner: boolean;
};

/** Without the setting, points cannot be used. */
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

const takeMemberStatus = takeFields<RedemptionPoints>(
  'redemptionRules',
  'isEligibleForRedeem',
  'currentTier',
  'availablePoints',
  'currency',
);

export const redemptionPointsReducer = createReducer<RedemptionPoints>(initialState, {
  [types.UPDATE_REDEMPTION_POINT_DATA]: (state, memberStatus) =>
    memberStatus ? takeMemberStatus(state, memberStatus) : initialState,
  [types.UPDATE_AVAILABLE_POINTS]: setField('availablePoints'),
  [types.UPDATE_MAX_ALLOWED_AMOUNT]: setField('maxAllowedRedeemAmount'),
  [types.UPDATE_VARIATION]: setField('variation'),
  [types.UPDATE_DISPLAY_BANNER]: takeFields('isDisplayRedeemBanner', 'isDisplayPaymentRedeemBanner'),
});
