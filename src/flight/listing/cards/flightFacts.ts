import { oncePerRecord } from '../../../common/oncePerRecord';
import type { ContractFlight, ContractTrip } from '../../store/types';
import { momentsOf } from './cardMoments';

/** "5h 0m" is "5h", and "0h 45m" is "45m". */
export function getTravelTime(text: string | undefined): string {
  const [hours = '', minutes] = (text ?? '').split(' ');
  if (minutes === undefined) return text ?? '';
  if (hours === '0h') return minutes;
  return minutes === '0m' ? hours : (text ?? '');
}

/** The carriers that fly for the airline that sells the flights, each once. */
const operatorsOf = (flights: ContractFlight[]): string[] => [
  ...new Set(flights.flatMap(({ OperatedByText, OperatedBy }) => (OperatedByText && OperatedBy) || [])),
];

/** What a row says of its trip, worked out once for each record of an answer. */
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
