/*
 * Checks the links that lead from a search or a deal to other pages, and the way back from a
 * page's address to a search form. Expected links are mostly written out in full, so the order of
 * the parameters is tested along with their values. The tests share the form builders below and
 * the global settings, which are reset before each test. Airport lookups go to a mocked client, so
 * no request leaves the test.
 */
import { toStamp } from '../../common/time/dates';
import type { FlightSearchDetails, Segment } from '../../flight/store/types';
import { get } from '../client/widgetClient';
import {
  createFlightHotelDeeplink,
  createVacationDeeplink,
  getFsdFromQueryParams,
  getFullAirportNames,
} from './deepLinks';
import { createFlightDealDeeplink, createRSDealDeepLink } from './siteSearchLinks';

// Jest moves this call above the imports, so `deepLinks` already receives the mocked `get` when it
// loads.
jest.mock('../client/widgetClient', () => ({ get: jest.fn() }));

/**
 * Takes months from 1 to 12, while `Date` counts them from 0: `day(10, 31)` is 31 October in local
 * time.
 */
const day = (month: number, date: number) => toStamp(new Date(2025, month - 1, date));

const flight = (origin: string, destination: string, more: Partial<Segment> = {}) =>
  ({ origin, destination, date: day(10, 31), departureTime: '1100', ...more }) as Segment;

/**
 * A round trip with two children aged 5 and 8 and one infant on a seat. The return flight has no
 * departure time, so links must fill one in.
 */
const form = (more: Partial<FlightSearchDetails> = {}) =>
  ({
    segments: [
      flight('JFK', 'LAX', { floctype: 'City' }),
      flight('LAX', 'JFK', { date: day(11, 9), departureTime: '' }),
    ],
    travelers: { adults: 1, seniors: 0, child: 2, infantsOnLap: 0, infantsOnSeat: 1, childAge: [5, 8] },
    serviceClass: 2,
    tripType: 'ROUNDTRIP',
    isDirectFlight: true,
    ...more,
  }) as FlightSearchDetails;

/**
 * Has a single flight, so code that expects a return flight must cope without one.
 */
const oneWay = form({ tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', { tloctype: 'Airport' })] });

beforeEach(() => {
  Object.assign(globalThis.torvikSetting.ApplicationSettings, {
    PortalId: '92',
    CultureName: '',
    VacationRemoteSearch: 'https://main.example?',
    VacationFlightHotelRemoteSearch: 'https://other.example?',
  });
  // The test of deals sets this global, and its extra parameter would otherwise end up in links of
  // later tests.
  globalThis.gcms_PageConfig = undefined;
});

// The return flight's empty time is written as 1100, and `to` is the place where that flight
// starts.
test('a package deep link contains the trip and all travellers in one room', () => {
  expect(createVacationDeeplink(form())).toBe(
    'https://main.example?&fromDt=10/31/2025&toDt=11/09/2025&fromTm=1100&toTm=1100&pkgtype=2&hotelName=&rating=0&rt=1' +
      '&crosssellv2=true&IsNS=true&type=dp&ctyp=default&R1=A1S0Ch2c0-5c1-8IL0IS1&from=JFK&class=2&airpref=&preftyp=1' +
      '&to=LAX&floctype=City&tloctype=&source=AIRPKGSEARCH&t=pkg',
  );
});

// Another portal number selects the second base address, and the second argument changes `source`.
// With no return flight, 10/31 gives 11/02 as the end.
test('a one-way package ends two calendar days later, even when the clocks change', () => {
  globalThis.torvikSetting.ApplicationSettings.PortalId = '93';
  const link = createVacationDeeplink(oneWay, true);
  expect(link).toMatch(
    /^https:\/\/other\.example\?&fromDt=10\/31\/2025&toDt=11\/02\/2025&fromTm=1100&toTm=1100&/,
  );
  expect(link).toMatch(/&to=LAX&floctype=&tloctype=Airport&source=MVPAIRsearch&t=pkg&tt=1$/);
});

test('a flight + hotel deep link contains the trip, the travellers and the source', () => {
  expect(createFlightHotelDeeplink(form())).toBe(
    'https://other.example?&fromDt=10/31/2025&toDt=11/09/2025&to=LAX&floctype=City&tloctype=&pkgtype=2&IsNS=true' +
      '&ad=1&se=0&ch=2&childAge=c0-5c1-8&infl=0&infs=1&from=JFK&class=2&airpref=&preftyp=1&source=flightwidgettest&t=pkg',
  );
  // The given source replaces the default 'flightwidgettest'.
  expect(createFlightHotelDeeplink(oneWay, 'home')).toMatch(
    /\?&fromDt=10\/31\/2025&to=LAX&tt=1&todt=11\/02\/2025&floctype=&tloctype=Airport&pkgtype=2&.*&source=home&t=pkg$/,
  );
});

test('deals are converted to flight search links', () => {
  const geo = { origin: 'JFK', destination: 'LAX', departure_date: '2025-03-07', return_date: '2025-03-14' };
  expect(createFlightDealDeeplink(geo)).toBe(
    '&from=JFK&to=LAX&fromDt=03/07/2025&toDt=03/14/2025&fromTm=1100&toTm=1100&rt=true&ad=1&se=0&ch=0&infl=0&infs=0' +
      '&class=1&airpref=&preftyp=1&daan=&raan=&dst=&rst=&IsNS=false&lang=en-US',
  );
  // This text is expected at the very end of the link, after the deal's reference.
  globalThis.gcms_PageConfig = { widgetOtherParam: 'fpaff=7' };
  const fallback = {
    originCityCode: 'NYC',
    destCityCode: 'LAX',
    fromDate: '2025-03-07T00:00:00',
    toDate: '2025-03-14T00:00:00',
    tripType: 'ONEWAY',
    pricingReferenceId: 'ref',
  };
  // The second argument replaces the deal's `fromDate`, while `toDate` stays as it is.
  expect(createRSDealDeepLink(fallback, '2025-04-01')).toMatch(
    /^&from=NYC&to=LAX&fromDt=04\/01\/2025&toDt=03\/14\/2025&.*&rt=false&.*&IsNS=false&dealreference=ref&fpaff=7$/,
  );
});

describe("a search in a web page's URL", () => {
  const page = globalThis.location;
  // The property must stay configurable, or neither the next `open` nor `afterAll` could redefine
  // it.
  const open = (query: string) =>
    Object.defineProperty(globalThis, 'location', {
      value: { search: `?${query}` },
      configurable: true,
    });
  afterAll(() => Object.defineProperty(globalThis, 'location', { value: page, configurable: true }));

  test('is converted to a search form', () => {
    // Codes, trip type and class are in lower case and the date is percent-encoded, so the form
    // shows that each is converted. 'business' becomes class 2.
    open('d1=jfk&r1=lax&dt1=06%2F15%2F2025&triptype=onewaytrip&cl=business');
    expect(getFsdFromQueryParams()).toMatchObject({
      segments: [{ origin: 'JFK', destination: 'LAX', date: day(6, 15) }],
      travelers: { adults: 1, child: 0 },
      tripType: 'ONEWAYTRIP',
      serviceClass: 2,
    });
  });

  test('gives at most six flights, and none when the first one is missing', () => {
    const flights = [1, 2, 3, 4, 5, 6, 7].map((n) => `d${n}=jfk&r${n}=lax&dt${n}=06/15/2025`);
    open(flights.join('&'));
    expect(getFsdFromQueryParams()?.segments).toHaveLength(6);
    // Without `d1` the other five complete flights that are within the limit are not used either.
    open(flights.slice(1).join('&'));
    expect(getFsdFromQueryParams()?.segments).toEqual([]);
  });
});

test('airport names come from the service: an unknown code loses its name, a failed one keeps it', async () => {
  const known = { Code: 'JFK', Text: 'JFK - New York', CountoryCode: 'US', Timezone: 'E' };
  // Covers three outcomes: JFK is found, XXX is answered without a location, and LAX has no entry,
  // so its answer is undefined like that of a failed request.
  const answers: Record<string, unknown> = { JFK: { data: { Location: [known] } }, XXX: { data: {} } };
  jest.mocked(get).mockImplementation(async (request) => answers[(request as { url: string }).url] as never);
  const names = { originText: 'old', destinationText: 'old' };
  // XXX occurs twice among the four places, which leaves three different codes to request.
  const given = form({ segments: [flight('JFK', 'XXX', names), flight('XXX', 'LAX', names)] });
  const named = await getFullAirportNames(given);
  // `toBe` compares identity: callers get back the same form object that they passed in.
  expect(named).toBe(given);
  expect(named.segments).toMatchObject([
    { originText: 'JFK - New York', originCountoryCode: 'US', originTimeZone: 'E', destinationText: '' },
    { originText: '', destinationText: 'old' },
  ]);
  expect(get).toHaveBeenCalledTimes(3);
});
