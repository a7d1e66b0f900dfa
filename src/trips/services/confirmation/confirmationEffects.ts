import { takeLatest } from '../../../kit/store/guardedRuns';
import { CoachMarksActionTypes } from '../../shell/tours/coachMarksActions';
import { endedBy } from '../frame/endedBy';
import { CallDependentAPIs } from '../openBooking/callDependentAPIs';
import { ConfirmationActionTypes as types } from './confirmationActions';
import {
  GetConfirmationPrint,
  GetConfirmationTrip,
  GetCurrencyRatios,
  GetUpcomingConfirmationTrip,
} from './confirmationRequests';

export function* ConfirmationTripSaga() {
  const ofBooking = types.RESET_CONFIRMATION;
  yield takeLatest(types.GET_CONFIRMATION_TRIP, endedBy(ofBooking, GetConfirmationTrip));
  yield takeLatest(
    types.GET_UPCOMING_CONFIRMATION_TRIP,
    endedBy(types.RESET_UPCOMING_BOOKING_DATA, GetUpcomingConfirmationTrip),
  );
  yield takeLatest(types.GET_CONFIRMATION_PRINT, endedBy(ofBooking, GetConfirmationPrint));
  yield takeLatest(types.GET_CURRENCY_RATIOS, GetCurrencyRatios);
  yield takeLatest(CoachMarksActionTypes.CALL_DEPENDENTS_API, endedBy(ofBooking, CallDependentAPIs));
}
