import groupBy from 'lodash/groupBy';
import uniqBy from 'lodash/uniqBy';
import { getFlights } from '../booking/tripFlights';
import type {
  BoardingPassAnswer,
  BoardingPassAvailability,
  BoardingPassLeg,
} from '../records/boardingPassAnswers';
import type { MaybeTrip, TripFlight } from '../records/confirmationTrip';
import { getBoardingPassDetails } from './availability';

type Passes = BoardingPassAnswer | null | undefined;

export const getBoardingPassSuccess = (passes: Passes): boolean | undefined => passes?.success;

export const getTransactionIdFromBoardingPass = (passes: Passes): string | undefined => passes?.transactionID;

export const getBoardingPassList = (passes: Passes): BoardingPassLeg[] => passes?.boardingPassDetails ?? [];

const firstLegs = (passes: Passes) => uniqBy(getBoardingPassList(passes), 'passengerId');

export const getPassengerIds = (passes: Passes): (string | undefined)[] =>
  firstLegs(passes).map(({ passengerId }) => passengerId);

export const getPassengersFromBoardingPass = (passes: Passes) =>
  firstLegs(passes).map(({ name, lastName, passengerId }) => ({ firstName: name, lastName, passengerId }));

/** Finds the flight of a boarding pass. If a booking contains the same route twice, the day of departure decides. */
function flightOf(flights: TripFlight[], leg: BoardingPassLeg): TripFlight | undefined {
  const sameRouteFlights = flights.filter(
    ({ sourceCity, destinationCity }) =>
      sourceCity === leg.departureAirport && destinationCity === leg.arrivalAirport,
  );
  const day = leg.departureDate?.slice(0, 10);
  return (
    sameRouteFlights.find(({ departureDateTime }) => day && departureDateTime?.startsWith(day)) ??
    sameRouteFlights[0]
  );
}

export type PassWithFlight = BoardingPassLeg & TripFlight;

/** Returns a passenger's passes, each merged with the booking's record of its flight, which takes precedence. */
export function getFlightAndBoardingPassMergedList(
  passengerId: string | undefined,
  trip: MaybeTrip,
  passes: Passes,
): PassWithFlight[] {
  const flights = getFlights(trip);
  const legs = groupBy(getBoardingPassList(passes), 'passengerId')[String(passengerId)] ?? [];
  return legs.map((leg) => ({ ...leg, ...flightOf(flights, leg) }));
}

export const getPassengerLeg = (
  passengerLegId: string | undefined,
  passengerId: string | undefined,
  trip: MaybeTrip,
  passes: Passes,
): PassWithFlight | undefined =>
  getFlightAndBoardingPassMergedList(passengerId, trip, passes).find(
    (leg) => leg.passengerLegId === passengerLegId,
  );

/**
 * Returns the legs of an offer with their flights, or undefined if the offer has no list of legs. Unlike in the passes,
 * the leg's own values take precedence.
 */
export function getModifiedBoardingPassDetails(
  availability: BoardingPassAvailability | null | undefined,
  trip?: MaybeTrip,
): PassWithFlight[] | undefined {
  const details: unknown = getBoardingPassDetails(availability);
  if (!Array.isArray(details)) return undefined;
  const flights = getFlights(trip);
  return (details as BoardingPassLeg[]).map((leg) => ({ ...flightOf(flights, leg), ...leg }));
}
