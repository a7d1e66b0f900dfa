import type { DefaultFlightFilter, SelectedFlightFilter, TripType } from '../store/types';
import { filterCountUtils as counts } from './shownFilterCounts';

export const FILTER_TAB_TYPE = {
  Stops: 'stop',
  Airlines: 'airline',
  Time: 'time',
  Duration: 'duration',
  Airports: 'airport',
  Price: 'price',
} as const;

export type FilterTabType = (typeof FILTER_TAB_TYPE)[keyof typeof FILTER_TAB_TYPE];

type Chosen = SelectedFlightFilter | null;
type All = DefaultFlightFilter | null;

const tabs = {
  stop: { title: 'Stops', count: counts.getActiveStopFilterCount },
  airline: { title: 'Airline', count: counts.getActiveAirlinesFilterCount },
  time: { title: 'Time', count: counts.getTimeFilterCount },
  duration: { title: 'Duration', count: counts.getDurationFilterCount },
  airport: { title: 'Airport', count: counts.getTotalActiveAirportFilter },
  price: { title: 'Price', count: counts.getPriceFilterCount },
} as const satisfies Record<FilterTabType, { title: string; count: (chosen: Chosen, all: All) => number }>;

function tabOrder(tripType: TripType, isDomestic: boolean): FilterTabType[] {
  if (tripType === 'MULTICITY') return ['stop', 'airline', 'duration', 'airport', 'time', 'price'];
  return isDomestic
    ? ['stop', 'airline', 'time', 'duration', 'price', 'airport']
    : ['stop', 'airline', 'price', 'duration', 'time', 'airport'];
}

export type FilterTab = { type: FilterTabType; title: string; count: number };

export const filterTabs = (tripType: TripType, isDomestic: boolean, chosen: Chosen, all: All): FilterTab[] =>
  tabOrder(tripType, isDomestic).map((type) => ({
    type,
    title: globalThis.iLn.ListingResources[tabs[type].title],
    count: tabs[type].count(chosen, all),
  }));
