import type { ShownAncillary } from '../../domain/ancillaries/shownAncillaries';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import { InsuranceState } from '../../domain/vocabulary/tripOptions';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type Propensity, AncillaryActionTypes as types } from './ancillaryActions';

export type AncillaryState = {
  ancillaries?: OptionalService[];
  loader: boolean;
  error?: string;
  purchasedAncillaries: ShownAncillary[];
  /** Sorted by likelihood of purchase, highest first. */
  recommendedAncillaries: ShownAncillary[];
  insuranceState: InsuranceState;
  /** Sorted by likelihood of purchase, highest first. Includes bags and seats. */
  propensityReference?: Propensity[];
};

const init: AncillaryState = {
  ...commonInitialState,
  ancillaries: undefined,
  error: undefined,
  purchasedAncillaries: [],
  recommendedAncillaries: [],
  insuranceState: InsuranceState.UNKNOWN,
  propensityReference: undefined,
};

const loading = (started: string) =>
  requestFields<AncillaryState>(
    { result: 'ancillaries', loader: 'loader', error: 'error' },
    { started, succeeded: types.UPDATE_ANCILLARIES, failed: types.FAILED_ANCILLARIES },
    { clearsAtStart: true },
  );

export const AncillaryReducer = createTripsReducer<AncillaryState>(init, {
  ...loading(types.FETCH_ANCILLARIES),
  // Add-ons are only requested once the booking has loaded. Loading therefore starts with the booking, and also ends if
  // no booking arrives.
  ...loading(ConfirmationActionTypes.FETCH_CONFIRMATION_TRIP),
  // Also clears the recommendations, which may have been bought in the meantime.
  [types.FAILED_ANCILLARIES]: ({ error }) => ({
    ancillaries: undefined,
    loader: false,
    error,
    recommendedAncillaries: [],
  }),
  [ConfirmationActionTypes.FAILED_CONFIRMATION_TRIP]: () => ({ loader: false }),
  [ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP]: ({ confirmationTrip }) =>
    Object.keys(confirmationTrip ?? {}).length ? {} : { loader: false },
  [types.UPDATE_PURCHASED_ANCILLARIES]: ({ purchasedAncillaries }) => ({ purchasedAncillaries }),
  [types.UPDATE_RECOMMENDED_ANCILLARIES]: ({ recommendedAncillaries }) => ({ recommendedAncillaries }),
  [types.UPDATE_INSURANCE_STATE]: ({ insuranceState }) => ({ insuranceState }),
  [types.SET_PROPENSITY_VALUES]: ({ propensityReference }) => ({ propensityReference }),
  [types.RESET_ANCILLARIES]: () => init,
});
