import { portalRate } from '../data/currencies';
import type { ServiceRequest, ServiceState } from '../router';
import { type Fare, makeFares } from './fares';
import type { FlightSelection } from './filters';
import type { FlightSearch } from './search';

export type KeptSearch = {
  search: FlightSearch;
  /** Number of listing requests. */
  listingRequests: number;
  portal: string;
  selection?: FlightSelection;
  /** The departing (1) or return (2) flight that the traveller selected separately. */
  selectedFlight?: { xmlid: number; boundtype: number };
  /** `XmlId` of each fare that turned out to be sold out. */
  soldOut: number[];
};

const searches = (state: ServiceState) => state.map<KeptSearch>('searches');

export function startSearch(search: FlightSearch, state: ServiceState, soldOut: number[] = []): number {
  const sid = state.nextNumber();
  searches(state).set(String(sid), { search, listingRequests: 0, portal: '', soldOut });
  return sid;
}

/** Not every request names its portal, so the last one named is stored. */
export function keptSearch(
  sid: unknown,
  { headers }: Pick<ServiceRequest, 'headers'>,
  state: ServiceState,
): KeptSearch | undefined {
  const kept = searches(state).get(String(sid));
  if (kept && headers.portal) kept.portal = headers.portal;
  return kept;
}

export const allSearches = (state: ServiceState) => [...searches(state).entries()];

export const faresOf = ({ search, portal }: KeptSearch, sid: number): Fare[] =>
  makeFares(search, sid, { rate: portalRate(portal) });
