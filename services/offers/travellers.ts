import type { FlightSearch } from './search';
import { partyOf } from './search';

/** Types of travellers, in the order of every list. `maxAge` is exclusive. */
export const paxTypes = [
  { type: 'ADULT', word: 'Adult', minAge: 12, maxAge: 120 },
  { type: 'SENIOR', word: 'Senior', minAge: 65, maxAge: 120 },
  { type: 'KID', word: 'Kid', minAge: 12, maxAge: 16 },
  { type: 'CHILD', word: 'Child', minAge: 2, maxAge: 12 },
  { type: 'INFANTONSEAT', word: 'Seat Infant', minAge: 0, maxAge: 2 },
  { type: 'INFANTINLAP', word: 'Lap Infant', minAge: 0, maxAge: 2 },
] as const;
export type PaxType = (typeof paxTypes)[number]['type'];

export function paxCounts(search: FlightSearch) {
  const { adults, seniors, children, kids, seatInfants, lapInfants } = partyOf(search);
  const counts = [adults, seniors, kids, children - kids, seatInfants, lapInfants];
  return paxTypes.map((kind, index) => ({ ...kind, count: counts[index]! })).filter(({ count }) => count > 0);
}

/** `Order` is also the traveller's number in the seat map and their index in the bag list. */
export const travellersOf = (search: FlightSearch): { Type: PaxType; Order: number }[] =>
  paxCounts(search)
    .flatMap(({ type, count }) => Array.from({ length: count }, () => type))
    .map((Type, Order) => ({ Type, Order }));
