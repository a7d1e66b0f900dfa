import type { Criteria, DefaultFlightFilter, SelectedFlightFilter } from '../../store/types';
import { getAlternateMatrixData } from './alternateMatrix';
import { getReturnContractRange } from './eachWay';
import { getEachWayData } from './listUpdates';
import { getFilterCount } from './storedFilterCount';

const all: DefaultFlightFilter = { MinPrice: 100, MaxPrice: 900, MinDepartTime: '06:00:00' };
const open: SelectedFlightFilter = {
  ...(all as SelectedFlightFilter),
  NewStops: 'all',
  Airlines: 'all',
  Alliances: 'all',
  FlightNumber: '',
  DepartAirports: 'all',
  DepLandAirports: 'all',
  ReturnAirports: 'all',
  RetLandAirports: 'all',
  LayOverLocations: 'all',
  ReturnLayOverLocations: 'all',
  sameDepartAirport: false,
  sameReturnAirport: false,
  Supplier: 'all',
  Engine: 'all',
};
const followingFares = { isDynamic: true, isTouched: {}, NewStops: '0,2', Airlines: 'AA', MaxPrice: 500 };

test.each<[string, Partial<SelectedFlightFilter>, number]>([
  ['no filters', {}, 0],
  ['a price and a time are two categories', { MaxPrice: 500, MinDepartTime: '08:00:00' }, 2],
  ['a price limit that follows the fares is not counted', followingFares, 2],
  ['a price limit that the traveller moved is counted', { ...followingFares, isTouched: { price: true } }, 3],
  [
    'airline, alliance and flight number are one category',
    { Airlines: 'AA', Alliances: 'SA', FlightNumber: '7' },
    1,
  ],
  ['an undefined supplier is counted', { Supplier: undefined }, 1],
])('the active filters are counted by category: %s', (_name, changes, count) => {
  expect(getFilterCount({ ...open, ...changes }, all)).toBe(count);
});

const criteria = (tripType: number) =>
  ({
    tripType,
    flights: [{ flightDate: '2025-03-15T00:00:00' }, { flightDate: '2025-03-22T00:00:00' }],
  }) as Criteria;
const fare = (departureDate: string, returnDate: string, price: number) => ({
  departureDate: `${departureDate}T00:00:00`,
  returnDate: `${returnDate}T00:00:00`,
  price,
});

test('prices of other dates are sorted and compared with the lowest price of the searched dates', () => {
  const fares = [
    fare('2025-03-16', '2025-03-22', 900),
    fare('2025-03-15', '2025-03-22', 1300),
    fare('2025-03-15', '2025-03-22', 1234.5),
    { departureDate: 'soon', price: 1 },
  ];
  const { alternateFares, arrivals, departs } = getAlternateMatrixData(fares, 1234.5, criteria(2));
  expect(Object.keys(alternateFares!)).toEqual(['03/16/2025-03/22/2025', '03/15/2025-03/22/2025']);
  expect(alternateFares!['03/15/2025-03/22/2025']).toMatchObject([
    { isSelected: true, isCheaper: false, price: 1234, priceFloat: '50', displayPrice: 1234.5 },
    { displayPrice: 1300 },
  ]);
  expect(alternateFares!['03/16/2025-03/22/2025']).toMatchObject([{ isSelected: false, isCheaper: true }]);
  expect([departs!.map((date) => date.getDate()), arrivals!.length]).toEqual([[15, 16], 1]);
});

test.each<[string | undefined, string]>([
  ['', '03/15/2025'],
  [undefined, '03/16/2025'],
])('with the alternate return date %p the selected departure is %s', (homecoming, selected) => {
  const fares = [fare('2025-03-15', '', 1), fare('2025-03-16', '', 2)];
  const { alternateFares, arrivals } = getAlternateMatrixData(
    fares,
    5,
    criteria(1),
    '03/16/2025',
    homecoming,
  );
  const chosen = Object.entries(alternateFares!).filter(([, [cell]]) => cell!.isSelected);
  expect([chosen.map(([key]) => key), arrivals]).toEqual([[selected], null]);
});

test('a response says whether directions are chosen separately, except in the compact layout', () => {
  const trip = { XmlId: 7 } as never;
  expect(getEachWayData({ Boundtype: 1, XmlID: 7 }, trip)).toEqual({
    isEachWaySelected: true,
    selectedTrip: trip,
  });
  expect(getEachWayData({ Boundtype: 1, XmlID: -1 }, trip).selectedTrip).toBeNull();
  globalThis.CompactUI = 'v5';
  expect(getEachWayData({ Boundtype: 1, XmlID: 7 }, trip).isEachWaySelected).toBe(false);
  globalThis.CompactUI = undefined;
});

test.each([
  [undefined, '0'],
  [5, '1-5'],
  [50, '21-50'],
  [100, '51-100'],
  [101, '100+'],
])('%p return flights are reported as %s', (count, band) => {
  expect(getReturnContractRange(count)).toBe(band);
});
