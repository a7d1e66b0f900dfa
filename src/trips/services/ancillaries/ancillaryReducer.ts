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
  /** The likeliest first. */
  recommendedAncillaries: ShownAncillary[];
  insuranceState: InsuranceState;
  /** The likeliest first, bags and seats included. */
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
  // The add-ons are asked for when the booking is there; without one nobody would end the loading.
  ...loading(ConfirmationActionTypes.FETCH_CONFIRMATION_TRIP),
  // What was recommended may have been bought since.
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
