import type { HttpResult } from '../../../common/http/apiRequest';
import { chargesBagFee } from '../../domain/baggage/bagPrices';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getTransactionGuidFromConfirmationTrip } from '../../domain/booking/transactionGuid';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { callUpcomingAncillary } from '../ancillaries/ancillaryCalls';
import { getOptionalServiceListFromConfirmationTrip } from '../ancillaries/ancillaryRecords';
import { callUpcomingBaggage } from '../baggage/baggageCalls';
import { callUpcomingBoardingPassAvailablity } from '../boardingPass/passAvailabilityCalls';
import { type ConfirmationAnswer, getUpcomingConfirmationTrip } from '../confirmation/confirmationActions';
import { isSameGuid, setBookingAtHome, whileAtHome } from '../frame/bookingInFront';
import { getVisitor, hasFlight } from '../openBooking/bookingFacts';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { confirmationRequest } from '../openBooking/confirmationRequest';
import { generateGetPropensityRequest } from '../openBooking/propensityRequest';
import { callUpcomingSeatMap } from '../seatMap/seatMapCalls';
import { getUpcomingConfirmationSelector } from './homeCardSelectors';

/** Requests what the home screen's card can sell, once the card's booking has loaded. */
export function upcomingBookingCallback(
  requestedGuid?: string,
  flightTripType?: number,
  { statusCode, response }: Partial<HttpResult<ConfirmationAnswer>> = {},
): void {
  const trip = response?.data;
  if (statusCode !== 200 || !trip) return;
  // The host may spell the guid in a different case from the record. Searching the record needs the record's own
  // spelling.
  const recordGuid = getTransactionGuidFromConfirmationTrip(trip);
  const guid = isSameGuid(recordGuid, requestedGuid) ? recordGuid : requestedGuid;
  const flowType = getFlowType(trip, guid);
  const { uid, profileUserId } = getVisitor();
  if (hasFlight(getBooking(trip, guid), flowType)) {
    callUpcomingBoardingPassAvailablity(guid, profileUserId, getPortalFromConfirmationTrip(trip));
    callUpcomingBaggage(guid, chargesBagFee());
    callUpcomingSeatMap(guid);
  }
  const tid = getTransactionIdFromConfirmationTrip(trip, guid);
  callUpcomingAncillary(
    tid,
    getOptionalServiceListFromConfirmationTrip(guid, trip),
    flowType ?? undefined,
    generateGetPropensityRequest(trip, guid, flightTripType, uid, profileUserId, tid),
  );
}

/** Loads the booking for the home screen's card, independently of the open booking. */
export function callUpcomingBookingConfirmation(
  BookingGuid?: string,
  portalId?: number,
  flightTripType?: number,
): void {
  setBookingAtHome(BookingGuid);
  dispatchTrips(
    getUpcomingConfirmationTrip(
      confirmationRequest(BookingGuid, portalId),
      whileAtHome((result) => upcomingBookingCallback(BookingGuid, flightTripType, result)),
    ),
  );
}

/**
 * Reloads the home screen's card if it shows the given booking. Called when that booking is reloaded, and after a
 * purchase for it.
 */
export function reloadBookingAtHome(guid?: string, portalId?: number, flightTripType?: number): void {
  const shownGuid = getTransactionGuidFromConfirmationTrip(getUpcomingConfirmationSelector(tripsState()));
  if (isSameGuid(shownGuid, guid)) callUpcomingBookingConfirmation(guid, portalId, flightTripType);
}
