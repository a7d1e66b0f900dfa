import { portalRate } from '../data/currencies';
import type { ServiceRequest, ServiceState } from '../router';
import { type Fare, makeFares } from './fares';
import type { FlightSelection } from './filters';
import type { FlightSearch } from './search';

export type KeptSearch = {
  search: FlightSearch;
  /** How often the listing was asked for. */
  asked: number;
  portal: string;
  selection?: FlightSelection;
  /** The way that the traveller has chosen by itself: 1 the way out, 2 the way back. */
  anchor?: { xmlid: number; boundtype: number };
  /** Fares that turned out to be gone, by XmlId. */
  soldOut: number[];
};

const searches = (state: ServiceState) => state.map<KeptSearch>('searches');

export function startSearch(search: FlightSearch, state: ServiceState, soldOut: number[] = []): number {
  const sid = state.nextNumber();
  searches(state).set(String(sid), { search, asked: 0, portal: '', soldOut });
  return sid;
}

/** The search with the id. Not every client says which portal it serves, so the last one that did is kept. */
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
