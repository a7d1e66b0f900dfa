import { named } from '../../../common/records/named';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

/** Note the spelling `AVAILABLITY` in three of these names. */
export const OptionalServicesActionTypes = named(
  'UPDATE_OPTIONAL_SERVICES',
  'UPDATE_OPTIONAL_SERVICES_REQUEST',
  'UPDATE_OPTIONAL_SERVICES_SUCCESS',
  'UPDATE_OPTIONAL_SERVICES_FAILURE',
  'RESET_UPDATE_OPTIONAL_SERVICES',
  'SET_ACTIVE_PASSENGER_INDEX',
  'GET_ANCILLARY_SERVICE_LISTS',
  'SET_ANCILLARY_SERVICE_LISTS_REQUEST',
  'SET_ANCILLARY_SERVICE_LISTS_SUCCESS',
  'SET_ANCILLARY_SERVICE_LISTS_FAILED',
  'GET_SPECIAL_SERVICE_REQUESTS_AVAILABILITY',
  'SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_REQUEST',
  'SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_SUCCESS',
  'SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_FAILURE',
);
const types = OptionalServicesActionTypes;

export type OptionalServicesRequest = {
  transactionID?: string | number;
  passenger?: { firstName?: string; middleName?: string; lastName?: string; paxOrder?: number };
  /** 1 = special request, 2 = frequent-flyer numbers, 3 = meal. */
  sSRRequestTypeList?: number[];
  servicesList?: string[];
  /** Airline code, comma and number, such as "DL,4567". */
  fFNoInput?: string[];
};

export type ContractDetail = { airline?: string; engine?: string | number };
export type AvailabilityRequest = { portalId?: number; contractDetails?: ContractDetail[] };

export type ServiceLists = {
  mealPreferances?: { value?: string }[];
  specialRequests?: { value?: string }[];
};
/** Services that the airlines of the booking accept. */
export type ServiceAvailability = { wheelchair?: boolean; meals?: boolean; frequent_flyer?: boolean };

export const updateOptionalServices = (payload: OptionalServicesRequest, callback?: AnswerCallback) =>
  requestAction(types.UPDATE_OPTIONAL_SERVICES, payload, callback);
export const getAncillaryServiceLists = (payload: object, callback?: AnswerCallback<ServiceLists>) =>
  requestAction(types.GET_ANCILLARY_SERVICE_LISTS, payload, callback);
export const getSpecialServiceRequestsAvailablity = (
  payload: AvailabilityRequest,
  callback?: AnswerCallback<ServiceAvailability>,
) => requestAction(types.GET_SPECIAL_SERVICE_REQUESTS_AVAILABILITY, payload, callback);
export const setActivePassengerIndex = (activePassengerIndex: number) => ({
  type: types.SET_ACTIVE_PASSENGER_INDEX,
  payload: { activePassengerIndex },
});
export const resetOptionalServices = () => ({ type: types.RESET_UPDATE_OPTIONAL_SERVICES });
