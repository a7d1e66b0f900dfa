import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { TripListItem } from '../../domain/records/tripListItem';
import { dispatchTrips } from '../../domain/state/tripsState';
import { guidInAddress } from '../frame/addressValues';
import { createRequestEffect, hasErrorStatus, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { type FrontBookingRequest, FrontBookingActionTypes as types } from './frontBookingActions';

const NOT_LOADED = 'Sorry currently we are facing some issue in getting the booking details';

function frontBookingCall({ guid }: FrontBookingRequest) {
  if (!guid) throw new RequestFailure('Guid is required');
  return { url: `${getBaseUrls().KESTROVA_V1}/Trips/GetBookingFromGuid?guid=${guidInAddress(guid)}` };
}

export const GetBookingFromGUID = createRequestEffect<FrontBookingRequest, TripListItem>({
  start: types.FRONT_BOOKING_REQUEST,
  needsSession: true,
  call: (request) => {
    const options = frontBookingCall(request);
    dispatchTrips({ type: types.SET_FRONT_BOOKING_GUID, payload: { frontBookingGuid: request.guid } });
    return options;
  },
  result: (responseResults, { guid }) =>
    logEvent(EventNames.GETBOOKINGFROMGUID_API_RESULT, { responseResults, guid }, { guid }),
  error: 'GETBOOKINGFROMGUID_API_ERROR',
  isFailure: (result) => hasErrorStatus(result) && !getTransactionGuidFromTrip(result.response),
  noAnswerError: NOT_LOADED,
  done: (frontBooking) => ({ type: types.FRONT_BOOKING_SUCCESS, payload: { frontBooking } }),
  failed: types.FRONT_BOOKING_FAILED,
  defaultError: NOT_LOADED,
});

export const GetBookingFromGUIDInBackground = createRequestEffect<FrontBookingRequest, TripListItem>({
  needsSession: 'quietly',
  call: frontBookingCall,
  noAnswerError: 'Not getting response from GetBookingFromGuid API',
  done: () => ({ type: types.FRONT_BOOKING_CHECKED }),
  failed: types.FRONT_BOOKING_CHECKED,
  defaultError: '',
});

export function* FrontBookingSaga() {
  yield takeLatest(types.GET_FRONT_BOOKING, endedBy('RESET_CONFIRMATION', GetBookingFromGUID));
  yield takeLatest(types.GET_FRONT_BOOKING_IN_BACKGROUND, GetBookingFromGUIDInBackground);
}
