import type { RefObject } from 'react';
import type { View } from 'react-native';
import type {
  AirlineNames,
  Criteria,
  CriteriaFlight,
  DefaultFlightFilter,
  SelectedFlightFilter,
} from '../store/types';

/** What every tab of the filter screen is given. */
export type FilterWidgetProps = {
  defaultFlightFilter: DefaultFlightFilter;
  selectedFlightFilter: SelectedFlightFilter;
  criteria: Criteria;
  flights: CriteriaFlight[];
  airlineInfo: AirlineNames | null;
  sid: number | null;
  isEachWaySelected: boolean;
  /** Brings a part of the tab to its top. */
  scrollTo: (view: RefObject<View | null>) => void;
};

/** Which flights are listed while the ways of a trip are chosen one by one. */
const BOUND_TYPE = { OUTBOUND: 2, INBOUND: 1 } as const;
const ROUND_TRIPS = [2, 3];

export const headingTo = (way: 'Going' | 'Returning', place: string): string => {
  const texts = globalThis.iLn.ListingResources;
  return `${texts[way]} ${texts.to} ${place}`;
};

/** The ways that flights are listed for: while one is being chosen, that one alone. */
export function listedWays({ isEachWaySelected, selectedFlightFilter }: FilterWidgetProps) {
  const bound = isEachWaySelected ? selectedFlightFilter.Boundtype : undefined;
  return { outbound: bound !== BOUND_TYPE.INBOUND, inbound: bound !== BOUND_TYPE.OUTBOUND };
}

export const isRoundTrip = ({ flights, criteria }: FilterWidgetProps): boolean =>
  flights.length > 1 && ROUND_TRIPS.includes(criteria.tripType);

export type Way = { isReturn: boolean; flight: CriteriaFlight; heading: string };

/** The ways whose times can be filtered. Of a trip to several cities that is the first flight. */
export function timedWays(props: FilterWidgetProps): Way[] {
  const [first, second] = props.flights;
  const listed = listedWays(props);
  const ways: Way[] = [];
  if (first && listed.outbound) {
    ways.push({ isReturn: false, flight: first, heading: headingTo('Going', first.destinationAirportName) });
  }
  if (second && listed.inbound && isRoundTrip(props)) {
    const heading = headingTo('Returning', second.destinationAirportName);
    ways.push({ isReturn: true, flight: second, heading });
  }
  return ways;
}
