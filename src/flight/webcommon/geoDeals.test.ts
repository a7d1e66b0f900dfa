/*
 * Checks how a deal becomes a search form: two mirrored legs with their dates, and the domestic
 * flag for several country pairs.
 */
import { toStamp } from '../../common/time/dates';
import { createSearchObject } from './geoDeals';

/**
 * Only the country codes vary, so the pair CA and FR still flies from JFK to CDG.
 */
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

test('a deal is converted to a round-trip search', () => {
  const { segments, tripType } = createSearchObject(deal('US', 'FR'));
  expect(tripType).toBe('ROUNDTRIP');
  // The outbound leg is compared in full, with month 2 meaning March. The return leg is checked
  // only in the fields that prove the swap.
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

test('a deal counts as domestic unless both its countries are known and neither is the US', () => {
  const pairs = [
    ['US', 'FR'],
    ['CA', 'FR'],
    ['CA', ''],
    ['US', 'US'],
  ] as const;
  // The true results also need an initial form that is domestic, because the conversion can only
  // switch the flag off.
  expect(pairs.map(([from, to]) => createSearchObject(deal(from, to)).isDomesticSearch)).toEqual([
    true,
    false,
    true,
    true,
  ]);
});
