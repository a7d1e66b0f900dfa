import { oncePerRecord } from '../../../common/records/oncePerRecord';
import type { ContractFlight, ContractTrip } from '../../store/types';
import { momentsOf } from './cardMoments';

/** Shortens a duration: "5h 0m" becomes "5h", and "0h 45m" becomes "45m". */
export function getTravelTime(text: string | undefined): string {
  const [hours = '', minutes] = (text ?? '').split(' ');
  if (minutes === undefined) return text ?? '';
  if (hours === '0h') return minutes;
  return minutes === '0m' ? hours : (text ?? '');
}

/** Returns the carriers that operate the flights for the airline that sells them, without duplicates. */
const operatorsOf = (flights: ContractFlight[]): string[] => [
  ...new Set(flights.flatMap(({ OperatedByText, OperatedBy }) => (OperatedByText && OperatedBy) || [])),
];

export const tripFacts = oncePerRecord((trip: ContractTrip) => {
  const flights = trip.ListOfFlight;
  const first = flights[0]!;
  const last = flights.at(-1)!;
  return {
    first,
    last,
    departure: momentsOf(first).departure,
    arrival: momentsOf(last).arrival,
    travelTime: getTravelTime(trip.travelTime),
    operators: operatorsOf(flights),
    hasOtherAirlines: flights.some(({ AirlineCode }) => AirlineCode && AirlineCode !== trip.airlineCode),
  };
});
