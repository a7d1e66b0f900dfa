import isEmpty from 'lodash/isEmpty';
import { getFlights } from '../../domain/booking/tripFlights';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import {
  getBookedSeatsFromSeatMap,
  getFlightSegmentsForSeatMap,
  getPassengersFromSeatMap,
  getSeatMapDataForSegment,
  getSeatMapFromSeatMapSegmentData,
  getSeatMapSegments,
} from '../../domain/seats/readSeatMap';
import {
  checkForAllSeatsPurchasedForSegment,
  getPassengersForSeatMapSegment,
} from '../../domain/seats/unseatedTravellers';

const JETBLUE = 'B6';

/** If the response has no data for a flight, the title of its tab comes from the booking. */
function tabsOf(answer: SeatMapResponse | null | undefined, trip: MaybeTrip) {
  const segments = getSeatMapSegments(answer);
  return getFlightSegmentsForSeatMap(segments).map((tab, index) => {
    const id = segments[index]?.SegmentId ?? index;
    const flight = tab ? undefined : getFlights(trip).find(({ orderID }) => orderID === id);
    return { id, title: tab?.title ?? `${flight?.sourceCity ?? ''} - ${flight?.destinationCity ?? ''}` };
  });
}

export function segmentView(
  answer: SeatMapResponse | null | undefined,
  activeSegmentId: number,
  trip: MaybeTrip,
) {
  const segment = getSeatMapDataForSegment(activeSegmentId, answer);
  const seatMap = getSeatMapFromSeatMapSegmentData(segment);
  const passengers = getPassengersFromSeatMap(segment);
  const bookedSeats = getBookedSeatsFromSeatMap(segment);
  const tabs = tabsOf(answer, trip);
  return {
    segment,
    seatMap,
    passengers,
    bookedSeats,
    tabs,
    /** Passengers who still need a seat come first. Infants on a lap are not included. */
    seated: getPassengersForSeatMapSegment(passengers, bookedSeats, activeSegmentId),
    isLastSegment: activeSegmentId === tabs.length - 1,
    allSeatsPurchasedForSegment: checkForAllSeatsPurchasedForSegment(answer, activeSegmentId),
    isSeatMapAvailableForSegment: !isEmpty(seatMap),
    isJetBlueAirline: getSeatMapSegments(answer).some(
      ({ FlightDetail }) => FlightDetail?.AirlineCode === JETBLUE,
    ),
  };
}
export type SegmentView = ReturnType<typeof segmentView>;
