import type { RefObject } from 'react';
import type { View } from 'react-native';
import type {
  AirlineNames,
  Criteria,
  CriteriaFlight,
  DefaultFlightFilter,
  SelectedFlightFilter,
} from '../store/types';

/** Props of every tab of the filter screen. */
export type FilterWidgetProps = {
  defaultFlightFilter: DefaultFlightFilter;
  selectedFlightFilter: SelectedFlightFilter;
  criteria: Criteria;
  flights: CriteriaFlight[];
  airlineInfo: AirlineNames | null;
  sid: number | null;
  isEachWaySelected: boolean;
  /** Scrolls the tab until this part is at the top. */
  scrollTo: (view: RefObject<View | null>) => void;
};

/** Values of `Boundtype`: which flights are listed while outbound and return flights are chosen separately. */
const BOUND_TYPE = { OUTBOUND: 2, INBOUND: 1 } as const;
const ROUND_TRIPS = [2, 3];

export const headingTo = (way: 'Going' | 'Returning', place: string): string => {
  const texts = globalThis.iLn.ListingResources;
  return `${texts[way]} ${texts.to} ${place}`;
};

/** Returns the directions that flights are listed for: only the current one while they are chosen separately. */
export function listedWays({ isEachWaySelected, selectedFlightFilter }: FilterWidgetProps) {
  const bound = isEachWaySelected ? selectedFlightFilter.Boundtype : undefined;
  return { outbound: bound !== BOUND_TYPE.INBOUND, inbound: bound !== BOUND_TYPE.OUTBOUND };
}

export const isRoundTrip = ({ flights, criteria }: FilterWidgetProps): boolean =>
  flights.length > 1 && ROUND_TRIPS.includes(criteria.tripType);

export type Way = { isReturn: boolean; flight: CriteriaFlight; heading: string };

/** Returns the directions whose times can be filtered. On a multi-city trip, only the first flight. */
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
