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

/** The people in the passes, named as on their first leg. */
export const getPassengersFromBoardingPass = (passes: Passes) =>
  firstLegs(passes).map(({ name, lastName, passengerId }) => ({ firstName: name, lastName, passengerId }));

/** A booking may fly the same way twice: then the day tells which flight it is. */
function flightOf(flights: TripFlight[], leg: BoardingPassLeg): TripFlight | undefined {
  const sameWay = flights.filter(
    ({ sourceCity, destinationCity }) =>
      sourceCity === leg.departureAirport && destinationCity === leg.arrivalAirport,
  );
  const day = leg.departureDate?.slice(0, 10);
  return sameWay.find(({ departureDateTime }) => day && departureDateTime?.startsWith(day)) ?? sameWay[0];
}

export type PassWithFlight = BoardingPassLeg & TripFlight;

/** A passenger's passes, each with what the booking knows of its flight. */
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

/** For offers that list their legs: here the leg's own values win. Other offers have no such list. */
export function getModifiedBoardingPassDetails(
  availability: BoardingPassAvailability | null | undefined,
  trip?: MaybeTrip,
): PassWithFlight[] | undefined {
  const details: unknown = getBoardingPassDetails(availability);
  if (!Array.isArray(details)) return undefined;
  const flights = getFlights(trip);
  return (details as BoardingPassLeg[]).map((leg) => ({ ...flightOf(flights, leg), ...leg }));
}
