/** @jest-environment ./test/zoneEnvironment.js */
import { addDays, todayStamp, toStamp } from '../../common/time/dates';
import type { FlightSearchDetails, Segment } from '../store/types';
import {
  getFlightSeachDetailsLS,
  getFsdFromSearchCriteria,
  getSearchCriteria,
  getSearchDeeplink,
} from './flightSearch';
import * as browserStorage from './helpers/browserStorage';
import { getFsdFromPaymentData } from './siteFlightSearch';

declare const setTimeZone: (zone: string) => void;
const homeZone = process.env.TZ!;

const day = (year: number, month: number, date: number) => toStamp(new Date(year, month - 1, date));

const leg = (origin: string, destination: string, date: Segment['date']): Segment => ({
  origin,
  originText: `${origin} - city`,
  originCountoryCode: 'US',
  destination,
  destinationText: `${destination} - city`,
  destinationCountoryCode: 'US',
  date,
  departureTime: '0900',
});

const roundTrip: FlightSearchDetails = {
  segments: [leg('LAS', 'LAX', day(2024, 3, 15)), leg('LAX', 'LAS', day(2024, 3, 22))],
  travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: null },
  serviceClass: 1,
  preferredAirline: { code: 'DL', value: 'Delta' },
  tripType: 'ROUNDTRIP',
  isDirectFlight: true,
  isOpenJaw: false,
  isDomesticSearch: true,
  isFlexibleDate: false,
  travelerClass: false,
  email: '',
};

const PLAIN =
  'tripType=2&ad=1&se=0&ch=0&infs=0&infl=0&class=1&airpref=&curr=&segments=LASLAX20240315-LAXLAS20240322';

test.each([
  ['no list of ages', null, PLAIN],
  ['an empty list of ages', [], PLAIN],
  ['a missing age between two others', [5, '', 7], `${PLAIN}&childAge=c0-5c2-7`],
  ['only missing ages', ['', ''], `${PLAIN}&childAge=`],
])("the search deep link encodes the children's ages: %s", (_, childAge, expected) => {
  const travelers = { ...roundTrip.travelers, childAge };
  expect(getSearchDeeplink({ ...roundTrip, travelers, isOpenJaw: true } as FlightSearchDetails)).toBe(
    expected,
  );
});

test('the deep link omits a missing date and escapes special characters in a place code', () => {
  const form = { ...roundTrip, segments: [leg('L&S=1', '', null)] };
  expect(getSearchDeeplink(form)).toMatch(/&segments=L%26S%3D1$/);
});

test('search criteria are built from the form and can be converted back to a form', () => {
  const criteria = getSearchCriteria(roundTrip);
  expect(criteria).toMatchObject({
    numTravelers: { adults: 1, childAge: [], total: 1 },
    tripType: 2,
    PreferredAirlines: 'DL',
    flights: [{ originAirportCode: 'LAS', flightDate: '2024-03-15T00:00:00', departureTime: '1100' }, {}],
  });
  criteria.flights[0]!.originAirportName = '';
  const form = getFsdFromSearchCriteria(criteria);
  expect(form).toMatchObject({ tripType: 'ROUNDTRIP', isDomesticSearch: true, prefferedAirline: 'DL' });
  expect(form.segments[0]).toMatchObject({ originText: 'LAS', date: roundTrip.segments[0]!.date });
  expect(form).not.toHaveProperty('isOpenJaw');
});

test('a form built from search criteria gives the same criteria, including all travellers and ages', () => {
  const travelers = {
    adults: 1,
    seniors: 2,
    child: 3,
    infantsOnLap: 1,
    infantsOnSeat: 0,
    childAge: ['4', '11', '11'],
  };
  const criteria = getSearchCriteria({ ...roundTrip, travelers, preferredAirline: null });
  const form = { ...roundTrip, preferredAirline: null, ...getFsdFromSearchCriteria(criteria) };
  expect(getSearchCriteria(form)).toEqual(criteria);
});

test('a flight date is sent correctly when daylight saving skips its midnight', () => {
  setTimeZone('America/Havana');
  const flight = { ...roundTrip.segments[0]!, date: day(2027, 3, 14) };
  expect(getSearchCriteria({ ...roundTrip, segments: [flight] }).flights[0]!.flightDate).toBe(
    '2027-03-14T00:00:00',
  );
  setTimeZone(homeZone);
});

test('an open-jaw trip has type 3 in the criteria and is converted back to a multi-city search', () => {
  const criteria = getSearchCriteria({ ...roundTrip, isOpenJaw: true });
  expect(criteria.tripType).toBe(3);
  expect(getFsdFromSearchCriteria(criteria).tripType).toBe('MULTICITY');
});

test('a date without a time in the payment response is read as a local date', () => {
  const { segments } = getFsdFromPaymentData({
    SegmentDetails: [
      { O: 'LAS', D: 'LAX', HdntextFromCity: '', HdntextToCity: '', DD: '2024-03-15', DT: '1100' },
    ],
  } as Parameters<typeof getFsdFromPaymentData>[0]);
  expect(segments[0]!.date).toBe(day(2024, 3, 15));
});

describe('stored searches', () => {
  const tomorrow = addDays(todayStamp(), 1);
  const place = (code: string) => ({ code, value: `${code} city`, CountoryCode: 'US', Timezone: 'PST' });
  const webSearch = {
    flights: [
      {
        origin: place('LAS'),
        destination: place('LAX'),
        departureDate: '2024-03-15',
        departureTime: '0800',
        returnDate: new Date(tomorrow * 1000).toISOString(),
      },
    ],
    openJaw: { returnFrom: place('SFO'), returnTo: place('LAS') },
    travelers: {
      adults: 1,
      seniors: 0,
      children: 1,
      kids: 1,
      lapInfants: 1,
      seatInfants: 1,
      childAge: 'c0-7c1-1Lc2-1S',
    },
    serviceClass: 2,
    tripType: 'ROUNDTRIP',
    isDirectFlight: false,
    isOpenJaw: false,
    preferredAirline: { code: 'DL', value: '' },
  };
  const read = (stored: unknown) => {
    jest.spyOn(browserStorage, 'getDataFromLocalStorage').mockReturnValue(stored);
    return getFlightSeachDetailsLS('search');
  };

  test('restoring a stored form clears only the dates in the past', () => {
    const segments = [
      leg('LAS', 'LAX', addDays(todayStamp(), -1)),
      leg('LAX', 'LAS', todayStamp()),
      leg('LAS', 'SFO', tomorrow),
    ];
    expect(read({ ...roundTrip, segments })).toEqual({
      ...roundTrip,
      segments: [{ ...segments[0], date: null }, segments[1], segments[2]],
    });
  });

  test("a search stored in the web site's format is converted to a form", () => {
    expect(read(webSearch)).toMatchObject({
      segments: [
        { origin: 'LAS', destination: 'LAX', date: null, departureTime: '0800' },
        { origin: 'LAX', destination: 'LAS', date: tomorrow, departureTime: '1100' },
      ],
      travelers: { child: 2, childAge: ['7'] },
      preferredAirline: null,
      isOpenJaw: false,
    });
    expect(read({ ...webSearch, isOpenJaw: true })!.segments[1]).toMatchObject({
      origin: 'SFO',
      destination: 'LAS',
    });
  });

  test.each([
    [{ ...webSearch, flights: [] }, []],
    [{ other: 1 }, undefined],
    [null, undefined],
  ])('an unreadable stored search gives no flights', (stored, segments) => {
    expect(read(stored)?.segments).toEqual(segments);
  });
});
