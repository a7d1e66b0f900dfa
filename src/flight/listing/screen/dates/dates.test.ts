import { addToDate, lastBookableDay } from '../../../../common/time/dates';
import type { Criteria } from '../../../store/types';
import { disableArrow } from './dateRules';
import { formWithDates, getTimestampByDate } from './reSearch';

const today = new Date();
const inDays = (days: number) => addToDate(today, days, 'day');

test('the date arrows stay within the bookable days and do not pass the other date', () => {
  const blocked = (departure: Date, back?: Date) => {
    const dates = { departure, back };
    const kinds = ['departure', 'back'] as const;
    return kinds.flatMap((kind) => [disableArrow(dates, kind, -1), disableArrow(dates, kind, 1)]);
  };
  expect(blocked(today, inDays(3))).toEqual([true, false, false, false]);
  expect(blocked(inDays(3), inDays(3))).toEqual([false, true, true, false]);
  expect(blocked(inDays(3), lastBookableDay())).toEqual([false, false, false, true]);
  expect(blocked(inDays(3))).toEqual([false, false, true, true]);
});

const flight = (origin: string, destination: string, day: Date) => ({
  originAirportCode: origin,
  originAirportName: `${origin} - City`,
  originCountoryCode: 'US',
  destinationAirportCode: destination,
  destinationAirportName: `${destination} - City`,
  destinationCountoryCode: 'US',
  flightDate: `${day.toISOString().slice(0, 10)}T00:00:00`,
});

test('a search on other dates is a round trip only if it has a return date', () => {
  const out = flight('JFK', 'LAX', inDays(10));
  const criteria = {
    tripType: 1,
    seatClass: 1,
    numTravelers: { adults: 1, seniors: 0, children: 0, lapInfants: 0, seatInfants: 0 },
    DirectFlight: false,
    PreferredAirlines: 'DL',
    flights: [out],
  } as Criteria;
  const roundTrip = { ...criteria, tripType: 2, flights: [out, flight('LAX', 'JFK', inDays(15))] };

  const returning = formWithDates(criteria, inDays(12), inDays(20));
  expect(returning).toMatchObject({ tripType: 'ROUNDTRIP', preferredAirline: { code: 'DL' } });
  expect(returning.segments.map(({ origin, destination, date }) => [origin, destination, date])).toEqual([
    ['JFK', 'LAX', getTimestampByDate(inDays(12))],
    ['LAX', 'JFK', getTimestampByDate(inDays(20))],
  ]);

  const oneWay = formWithDates(roundTrip, inDays(20));
  expect(oneWay.tripType).toBe('ONEWAYTRIP');
  expect(oneWay.segments.map(({ date }) => date)).toEqual([getTimestampByDate(inDays(20))]);
});
