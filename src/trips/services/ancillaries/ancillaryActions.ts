import { named } from '../../../common/records/named';
import type { ShownAncillary } from '../../domain/ancillaries/shownAncillaries';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import type { InsuranceState, TripOptionId } from '../../domain/vocabulary/tripOptions';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const AncillaryActionTypes = {
  ...named(
    'GET_ANCILLARIES',
    'GET_UPCOMING_ANCILLARIES',
    'FETCH_ANCILLARIES',
    'UPDATE_ANCILLARIES',
    'FAILED_ANCILLARIES',
    'UPDATE_PURCHASED_ANCILLARIES',
    'UPDATE_INSURANCE_STATE',
    'SET_PROPENSITY_VALUES',
    'RESET_ANCILLARIES',
    // For the booking on the home screen
    'SET_UPCOMING_PROPENSITY_VALUES',
    'UPDATE_UPCOMING_BOOKING_CARD_LOGGED_EVENTS',
  ),
  UPDATE_RECOMMENDED_ANCILLARIES: 'UPDATED_RECOMMENDED_ANCILLARIES',
} as const;
const types = AncillaryActionTypes;

export type AncillariesRequest = {
  transactionID?: number | string;
  optionalServiceList?: readonly unknown[];
  flowType?: number | null;
  /** Data from which the service forecasts the traveller's purchases. */
  getPropensity?: object;
};
export type AncillariesAnswer = {
  OptionalServices?: OptionalService[];
  AncillaryPropensityList?: { BaggagePropensity?: number; SeatMapPropensity?: number };
};
type AncillariesCallback = AnswerCallback<AncillariesAnswer>;

/** How likely the traveller is to buy a product, and the trip option that sells it. */
export type Propensity = { type?: string; value: number; tabId: TripOptionId };

export const getAncillariesData = (payload: AncillariesRequest, callback?: AncillariesCallback) =>
  requestAction(types.GET_ANCILLARIES, payload, callback);
export const getUpcomingAncillariesData = (payload: AncillariesRequest, callback?: AncillariesCallback) =>
  requestAction(types.GET_UPCOMING_ANCILLARIES, payload, callback);
export const updatePurchasedAncillaries = (purchasedAncillaries: ShownAncillary[]) => ({
  type: types.UPDATE_PURCHASED_ANCILLARIES,
  payload: { purchasedAncillaries },
});
export const updateRecommendedAncillaries = (recommendedAncillaries: ShownAncillary[]) => ({
  type: types.UPDATE_RECOMMENDED_ANCILLARIES,
  payload: { recommendedAncillaries },
});
export const updateInsuranceState = (insuranceState: InsuranceState) => ({
  type: types.UPDATE_INSURANCE_STATE,
  payload: { insuranceState },
});
export const setPropensityValues = (propensityReference: Propensity[]) => ({
  type: types.SET_PROPENSITY_VALUES,
  payload: { propensityReference },
});
export const setUpcomingPropensityValues = (propensityReference: Propensity[]) => ({
  type: types.SET_UPCOMING_PROPENSITY_VALUES,
  payload: { propensityReference },
});
export const updateUpcomingBookingCardLoggedEvents = (logEvent: string) => ({
  type: types.UPDATE_UPCOMING_BOOKING_CARD_LOGGED_EVENTS,
  payload: { logEvent },
});
export const resetAncillariesData = () => ({ type: types.RESET_ANCILLARIES, payload: {} });
