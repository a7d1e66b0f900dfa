import { getAffiliateGroup } from '../../../common/affiliateGroup';
import { getBooking } from '../../domain/booking/getBooking';
import { getLastTripBasedOnIndex, getTrips } from '../../domain/booking/tripFlights';
import type { MaybeTrip, Passenger, TransactionId } from '../../domain/records/confirmationTrip';
import { getPassengerDetailsFromConfirmation } from '../../domain/travellers/passengerLists';
import { FlightTripType, FlowType } from '../../domain/vocabulary/bookingKinds';
import { PaxTypeStr } from '../../domain/vocabulary/passengerTypes';
import {
  getAirlineCode,
  getClassOfService,
  getPaxCount,
  getTier,
  getTripType,
} from '../ancillaries/propensityFields';
import { BookingDetailsCredentials } from './bookingCredentials';

const flag = (value: unknown) => (value ? 1 : 0);

/** Returns all passengers of a booking, or the rooms of a hotel booking. */
export const getAllPassengers = (trip?: MaybeTrip, guid?: string | null) =>
  getPassengerDetailsFromConfirmation(trip, -1, guid) as Passenger[];

/** Returns the data from which the service forecasts the traveller's purchases. */
export function generateGetPropensityRequest(
  trip?: MaybeTrip,
  guid?: string | null,
  flightTripType?: number,
  anonymousId?: string,
  personGuid?: string | number | null,
  transactionId?: TransactionId,
): Record<string, unknown> {
  const booking = getBooking(trip, guid);
  const { transaction, invoice } = booking;
  const trips = getTrips(trip, guid);
  const [outboundTrip] = trips;
  const inboundTrip = getLastTripBasedOnIndex(trip);
  const flights = outboundTrip?.flights ?? [];
  const passengers = getAllPassengers(trip, guid);
  const travelsWith = (...paxTypes: string[]) => flag(paxTypes.some((type) => getPaxCount(passengers, type)));

  const isOpenJawOrMultiCity =
    flightTripType === FlightTripType.OPEN_JAW || flightTripType === FlightTripType.MULTI_CITY;
  const next = isOpenJawOrMultiCity && flights.length > 1 ? flights[1] : inboundTrip.flights?.at(-1);
  const brevassa: unknown[] = ['BREVASSA', FlowType.BREVASSA];
  const tier = globalThis.selfServeParentReducers?.userDetails?.loyaltyData?.CurrentTierStatus;

  return {
    AffiliateGroup: getAffiliateGroup(),
    Airline: getAirlineCode(trips),
    AlternateDate_Booked: flag(booking.alternateDate),
    AnonymousId: anonymousId,
    Application: BookingDetailsCredentials.ApplicationId,
    BookingEngine_Booked: transaction?.engineID ?? 0,
    DepartureDateTime: flights[0]?.departureDateTime ?? '',
    DisplayPrice_Booked: invoice?.totalPrice ?? 0,
    OutBoundStops: outboundTrip?.stops ?? 0,
    InboundStops: inboundTrip.stops ?? 0,
    OutBoundDuration: outboundTrip?.duration ?? 0,
    InboundDuration: inboundTrip.duration ?? 0,
    FromAirport: flights[0]?.sourceCity ?? '',
    IsChildTravelling: travelsWith(PaxTypeStr.INFANT_IN_LAP, PaxTypeStr.CHILD, PaxTypeStr.INFANT_ON_SEAT),
    IsBrevassa: flag(brevassa.includes(transaction?.flowType)),
    IsSeniorTravelling: travelsWith(PaxTypeStr.SENIOR),
    MemberShipTier: getTier(tier),
    NearbyAirport_Booked: flag(booking.nearByAirport),
    PersonGuid: personGuid ?? undefined,
    Portal: trip?.portalId,
    ReturnDateTime: next?.departureDateTime ?? '',
    SearchClassOfService: getClassOfService(flights[0]?.flightClass),
    SearchDateTime: transaction?.bookedOn,
    SearchTypeOfTrip: getTripType(flightTripType),
    ToAirport: flights.at(-1)?.destinationCity ?? '',
    TotalPax: passengers.length,
    Transactionid: transactionId ?? 0,
  };
}
