import type { HttpResult } from '../../../common/apiRequest';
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
import { isSameGuid, noteBookingAtHome, whileAtHome } from '../frame/bookingInFront';
import { getVisitor, hasFlight } from '../openBooking/bookingFacts';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { confirmationRequest } from '../openBooking/confirmationRequest';
import { generateGetPropensityRequest } from '../openBooking/propensityRequest';
import { callUpcomingSeatMap } from '../seatMap/seatMapCalls';
import { getUpcomingConfirmationSelector } from './homeCardSelectors';

/** The booking of the home screen's card has come: now for what the card can sell beside it. */
export function upcomingBookingCallback(
  askedGuid?: string,
  flightTripType?: number,
  { statusCode, response }: Partial<HttpResult<ConfirmationAnswer>> = {},
): void {
  const trip = response?.data;
  if (statusCode !== 200 || !trip) return;
  // The host may spell the guid in another letter case than the record, which is searched by it.
  const own = getTransactionGuidFromConfirmationTrip(trip);
  const guid = isSameGuid(own, askedGuid) ? own : askedGuid;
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

/** Loads the booking of the home screen's card, apart from the open one. */
export function callUpcomingBookingConfirmation(
  BookingGuid?: string,
  portalId?: number,
  flightTripType?: number,
): void {
  noteBookingAtHome(BookingGuid);
  dispatchTrips(
    getUpcomingConfirmationTrip(
      confirmationRequest(BookingGuid, portalId),
      whileAtHome((result) => upcomingBookingCallback(BookingGuid, flightTripType, result)),
    ),
  );
}

/** A booking was loaded anew or has changed: the home screen's card follows when it shows the same one. */
export function reloadBookingAtHome(guid?: string, portalId?: number, flightTripType?: number): void {
  const shown = getTransactionGuidFromConfirmationTrip(getUpcomingConfirmationSelector(tripsState()));
  if (isSameGuid(shown, guid)) callUpcomingBookingConfirmation(guid, portalId, flightTripType);
}
