import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { ANCILLARY_BOOKING_MEDIUM } from '../../domain/vocabulary/payments';
import { createRequestEffect, hasErrorStatus, isError, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { XClientID } from '../frame/requestSources';
import {
  type AvailabilityRequest,
  type OptionalServicesRequest,
  type ServiceAvailability,
  type ServiceLists,
  OptionalServicesActionTypes as types,
} from './optionalServicesActions';

const headers = () => ({ 'x-client-id': XClientID });

export const UpdateSpecialOptionalServices = createRequestEffect<OptionalServicesRequest, object>({
  start: types.UPDATE_OPTIONAL_SERVICES_REQUEST,
  headers,
  call: ({ transactionID, passenger, sSRRequestTypeList, servicesList, fFNoInput }) => {
    if (!passenger) throw new RequestFailure('Invalid Request');
    const { paxOrder, firstName, middleName, lastName } = passenger;
    return {
      method: 'POST',
      url: `${getBaseUrls().CONFIRMATION}/SendSSRRequestApi`,
      data: {
        transactionID,
        paxOrder,
        firstName,
        middleName,
        lastName,
        sSRRequestTypeList,
        servicesList,
        fFNoInput,
      },
    };
  },
  result: 'SENDSSRREQUESTAPI_API_RESULT',
  error: 'SENDSSRREQUESTAPI_API_ERROR',
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting response from Optional services API.',
  done: (payload) => ({ type: types.UPDATE_OPTIONAL_SERVICES_SUCCESS, payload }),
  failed: types.UPDATE_OPTIONAL_SERVICES_FAILURE,
  defaultError: 'Unable to update try again.',
});

/** Loads the lists of all existing meals and special requests. */
export const GetAncillaryServiceLists = createRequestEffect<object, ServiceLists>({
  start: types.SET_ANCILLARY_SERVICE_LISTS_REQUEST,
  headers,
  call: () => ({
    method: 'POST',
    url: `${getBaseUrls().CONFIRMATION2}/GetAncillaryServicesLists`,
    data: {},
  }),
  result: 'GETANCILLARYSERVICESLIST_API_RESULT',
  error: 'GETANCILLARYSERVICESLIST_API_ERROR',
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting response from GetAncillaryServicesList API.',
  done: (payload) => ({ type: types.SET_ANCILLARY_SERVICE_LISTS_SUCCESS, payload }),
  failed: types.SET_ANCILLARY_SERVICE_LISTS_FAILED,
  defaultError: 'Unable to update try again.',
});

export const GetSpecialServiceRequestsAvailability = createRequestEffect<
  AvailabilityRequest,
  ServiceAvailability
>({
  start: types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_REQUEST,
  headers,
  call: ({ portalId, contractDetails }) => ({
    method: 'POST',
    url: `${getBaseUrls().CONFIRMATION2}/GetSpecialServiceRequestsAvailability`,
    data: { source: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE, portalId, contractDetails },
  }),
  result: 'GETSPECIALSERVICEREQUESTSAVAILABLITY_API_RESULT',
  error: 'GETSPECIALSERVICEREQUESTSAVAILABLITY_API_ERROR',
  // An error record must count as a failure. Otherwise its missing fields would mean that the airlines accept nothing.
  isFailure: isError,
  noAnswerError: 'Not getting response from GetSpecialServiceRequestsAvailability API.',
  done: (payload) => ({ type: types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_SUCCESS, payload }),
  failed: types.SET_SPECIAL_SERVICE_REQUESTS_AVAILABLITY_FAILURE,
  defaultError: 'GetSpecialServiceRequestsAvailability API failure!',
});

export function* OptionalServicesSaga() {
  yield takeLatest(types.UPDATE_OPTIONAL_SERVICES, UpdateSpecialOptionalServices);
  yield takeLatest(types.GET_ANCILLARY_SERVICE_LISTS, GetAncillaryServiceLists);
  yield takeLatest(
    types.GET_SPECIAL_SERVICE_REQUESTS_AVAILABILITY,
    endedBy('RESET_CONFIRMATION', GetSpecialServiceRequestsAvailability),
  );
}
