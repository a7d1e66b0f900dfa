import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import {
  type ServiceAvailability,
  type ServiceLists,
  OptionalServicesActionTypes as types,
} from './optionalServicesActions';

export type OptionalServicesState = {
  optionalServicesUpdate: object;
  optionalServicesUpdateLoader: boolean;
  optionalServicesUpdateError?: string;
  /** Index of the passenger whose services are being updated, or -1. */
  activePassengerIndex: number;
  ancillaryServiceLists: ServiceLists;
  ancillaryServiceListsLoader: boolean;
  ancillaryServiceListsError?: string;
  specialServiceRequestsAvailability: ServiceAvailability;
  specialServiceRequestsAvailabilityLoader: boolean;
  specialServiceRequestsAvailabilityError?: string;
};

const init: OptionalServicesState = {
  optionalServicesUpdate: {},
  optionalServicesUpdateLoader: false,
  optionalServicesUpdateError: undefined,
  activePassengerIndex: -1,
  ancillaryServiceLists: {},
  ancillaryServiceListsLoader: false,
  ancillaryServiceListsError: undefined,
  specialServiceRequestsAvailability: {},
  specialServiceRequestsAvailabilityLoader: false,
  specialServiceRequestsAvailabilityError: undefined,
};

type Result = 'optionalServicesUpdate' | 'ancillaryServiceLists' | 'specialServiceRequestsAvailability';

/** Like `requestFields`, but the response is the payload itself, and a missing response is an empty record. */
const steps = (result: Result, started: string, succeeded: string, failed: string) => {
  const fields = (value: object, isLoading: boolean, error?: string) => ({
    [result]: value,
    [`${result}Loader`]: isLoading,
    [`${result}Error`]: error,
  });
  return {
    [started]: () => fields({}, true),
    [succeeded]: (answer: object) => fields(answer, false),
    [failed]: ({ error }: { error?: string }) => fields({}, false, error),
  };
};

export const OptionalServicesReducer = createTripsReducer<OptionalServicesState>(
  { ...commonInitialState, ...init },
  {
    ...steps(
      'optionalServicesUpdate',
      types.UPDATE_OPTIONAL_SERVICES_REQUEST,
      types.UPDATE_OPTIONAL_SERVICES_SUCCESS,
      types.UPDATE_OPTIONAL_SERVICES_FAILURE,
    ),
    ...steps(
      'ancillaryServiceLists',
      types.SET_ANCILLARY_SERVICE_LISTS_REQUEST,
      types.SET_ANCILLARY_SERVICE_LISTS_SUCCESS,
      types.SET_ANCILLARY_SERVICE_LISTS_FAILED,
    ),
    ...steps(
      'specialServiceRequestsAvailability',
      types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_REQUEST,
      types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_SUCCESS,
      types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_FAILURE,
    ),
    [types.SET_ACTIVE_PASSENGER_INDEX]: ({ activePassengerIndex }) => ({ activePassengerIndex }),
    [types.RESET_UPDATE_OPTIONAL_SERVICES]: () => init,
  },
);
