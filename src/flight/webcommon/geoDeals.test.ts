import { toStamp } from '../../common/dates';
import { createSearchObject } from './geoDeals';

const deal = (OriginCountryCode: string, DestCountryCode: string) => ({
  OriginAirportCode: 'JFK',
  OriginCityName: 'New York',
  OriginCountryName: 'United States',
  OriginCountryCode,
  DestAirportCode: 'CDG',
  DestCityName: 'Paris',
  DestCountryName: 'France',
  DestCountryCode,
  LiveFromDate: '2024-03-15',
  LiveToDate: '2024-03-22',
});

test('a deal becomes a round trip', () => {
  const { segments, tripType } = createSearchObject(deal('US', 'FR'));
  expect(tripType).toBe('ROUNDTRIP');
  expect(segments).toEqual([
    {
      origin: 'JFK',
      originText: 'JFK - New York, United States',
      originCountoryCode: 'US',
      destination: 'CDG',
      destinationText: 'CDG - Paris, France',
      destinationCountoryCode: 'FR',
      date: toStamp(new Date(2024, 2, 15)),
      departureTime: '1100',
    },
    expect.objectContaining({
      origin: 'CDG',
      destinationText: segments[0]!.originText,
      originCountoryCode: 'FR',
    }),
  ]);
});

test('each deal is domestic or not by its own countries', () => {
  const pairs = [
    ['US', 'FR'],
    ['CA', 'FR'],
    ['CA', ''],
    ['US', 'US'],
  ] as const;
  expect(pairs.map(([from, to]) => createSearchObject(deal(from, to)).isDomesticSearch)).toEqual([
    true,
    false,
    true,
    true,
  ]);
});
