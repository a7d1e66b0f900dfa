import isEmpty from 'lodash/isEmpty';
import { getFirstFlightForBoundType, getJourneyData } from '../../domain/booking/journeyData';
import { sortFlights } from '../../domain/booking/times';
import { mayHaveOffers } from '../../domain/offers/offerRules';
import type { JourneyLeg, TripListItem } from '../../domain/records/tripListItem';
import { BoundType, FlightTripType, TripType } from '../../domain/vocabulary/bookingKinds';
import type { HotelRequest } from './hotelActions';

const DAY_MS = 86_400_000;

/** Parses a time. A time without a time zone is taken as UTC, because only days matter here. */
const timeOf = (text: string) => Date.parse(/T[\d:.]+$/.test(text) ? `${text}Z` : text);

export const getCheckOutDate = (time?: string): string =>
  time ? new Date(timeOf(time) + DAY_MS).toISOString() : '';

const arrivalOf = (leg?: JourneyLeg | null) => leg?.ToDateTime ?? leg?.arrivalDateTime;

/** Returns the arrival time of the outbound journey's last flight. */
function getArrival({ JourneyDetails: journey, ToDateTime }: TripListItem): string | undefined {
  const legs = (Array.isArray(journey) ? journey : (journey?.flights ?? [])) as JourneyLeg[];
  const outboundLegs = legs.filter((leg) => (leg.BoundTypeId ?? leg.boundTypeId) === BoundType.OUTBOUND);
  const last =
    sortFlights(outboundLegs, arrivalOf).at(-1) ?? getFirstFlightForBoundType(journey, BoundType.OUTBOUND);
  return arrivalOf(last) ?? getJourneyData(journey).ToDateTime ?? ToDateTime;
}

type Stay = { checkInDateTime?: string; checkOutDateTime?: string };

/**
 * Returns the hotel stay: from the arrival to the flight home, or a single night. For a completed trip, this is a
 * single night from now.
 */
export function getCheckINCheckOutTime(booking?: TripListItem | null, tripType?: string): Stay {
  if (!booking) return {};
  const checkInDateTime = tripType === TripType.COMPLETED ? new Date().toISOString() : getArrival(booking);
  if (!checkInDateTime) return {};

  const isReturn = tripType !== TripType.COMPLETED && booking.TripType === FlightTripType.ROUND_TRIP;
  const home = isReturn ? (getJourneyData(booking.JourneyDetails).ToDateTime ?? booking.ToDateTime) : '';
  const isLongEnough = home && Math.abs(timeOf(home) - timeOf(checkInDateTime)) >= DAY_MS;
  return { checkInDateTime, checkOutDateTime: isLongEnough ? home : getCheckOutDate(checkInDateTime) };
}

export function getRecommendationPayload(
  booking?: TripListItem | null,
  tripType?: string,
  profileUserId?: string | number | null,
): HotelRequest | undefined {
  if (!booking || isEmpty(booking) || !mayHaveOffers(tripType)) return undefined;
  const { checkInDateTime, checkOutDateTime } = getCheckINCheckOutTime(booking, tripType);
  return {
    destinationCity: booking.ToCity || booking.ToCityName,
    airportCityCode: booking.ToCityCode,
    checkIn: checkInDateTime,
    checkOut: checkOutDateTime,
    tokenId: profileUserId ?? undefined,
    occupancy: 1,
    searchFrom: 1,
    salesEnvironment: 0,
  };
}

export const isHotelRequestComplete = (request?: HotelRequest): request is HotelRequest =>
  Boolean(request?.tokenId && request.checkIn && request.airportCityCode);

export const isHotelRecommendationAvailable = (
  booking?: TripListItem | null,
  tripType?: string,
  profileUserId?: string | number | null,
): boolean => isHotelRequestComplete(getRecommendationPayload(booking, tripType, profileUserId));
