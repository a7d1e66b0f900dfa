import type { DefaultFlightFilter, SelectedFlightFilter } from '../store/types';
import { filterCountUtils as counts } from './shownFilterCounts';

const all = {
  MinPrice: 100,
  MaxPrice: 900,
  MinDepartTime: '0',
  MaxRetLandTime: '1439',
  TotalDepartDuration: 900,
};
const nothing = {
  ...all,
  NewStops: 'all',
  Airlines: 'all',
  Alliances: 'all',
  FlightNumber: '',
  DepartAirports: 'all',
  LayOverLocations: 'all',
};

test.each<[string, Partial<SelectedFlightFilter>, number[]]>([
  // stops, airlines, airports, price, time, duration, categories
  ['no filters', {}, [0, 0, 0, 0, 0, 0, 0]],
  ['two numbers of stops', { NewStops: '0,2' }, [2, 0, 0, 0, 0, 0, 1]],
  [
    'airlines, an alliance and a flight number',
    { Airlines: 'AA,DL', Alliances: 'X', FlightNumber: '7' },
    [0, 3, 0, 0, 0, 0, 1],
  ],
  [
    'departure and layover airports',
    { DepartAirports: 'JFK,EWR', LayOverLocations: 'ORD' },
    [0, 0, 3, 0, 0, 0, 1],
  ],
  [
    'a lower price and two times of day',
    { MaxPrice: 500, MinDepartTime: '60', MaxRetLandTime: '900' },
    [0, 0, 0, 1, 2, 0, 2],
  ],
])('the active filters are counted correctly for %s', (_, change, expected) => {
  const chosen = { ...nothing, ...change } as SelectedFlightFilter;
  const given = all as DefaultFlightFilter;
  expect([
    counts.getActiveStopFilterCount(chosen),
    counts.getActiveAirlinesFilterCount(chosen),
    counts.getTotalActiveAirportFilter(chosen),
    counts.getPriceFilterCount(chosen, given),
    counts.getTimeFilterCount(chosen, given),
    counts.getDurationFilterCount(chosen, given),
    counts.getActiveFilterCount(chosen, given),
  ]).toEqual(expected);
});
