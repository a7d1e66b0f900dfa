/** @jest-environment ./test/zoneEnvironment.js */
import { cleanup } from '@testing-library/react-native';
import axios, { AxiosHeaders } from 'axios';
import { day, flight, party } from '../../../test/searchForm';
import { createCookie } from '../../common/storage/deviceCookies';
import { deviceStore } from '../../platform/deviceStore';
import { requestNearestAirport } from '../../search/client/airportLookups';
import type { Criteria, FlightSearchDetails, Travelers } from '../store/types';
import type { FlightWidgetProps } from './flightWidgetTypes';
import { openWidget } from './openWidget.fixture';

/**
 * This declares only the type. The global itself must exist before the module body runs, because
 * the call below is made while the file loads.
 */
declare const setTimeZone: (zone: string) => void;

// The dates of the forms below are timestamps in this time zone.
setTimeZone('America/New_York');

type Form = Partial<FlightSearchDetails>;

/**
 * The tests read and write this storage entry directly, so the key has to match the one used by
 * the code under test.
 */
const LAST_SEARCH = 'search_criteria_en_0';
/**
 * Looked up on each call. The test tables are built while the file loads, so they hold functions
 * that fetch their messages only when a test runs.
 */
const texts = () => globalThis.iLn.WidgetResources;

const oneWay: Form = { tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', '2025-10-30')] };
const roundTrip: Form = {
  tripType: 'ROUNDTRIP',
  segments: [flight('JFK', 'LAX', '2025-10-30'), flight('LAX', 'JFK', '2025-11-06')],
};
/**
 * The traveller lands at LAX but returns from SFO. The trip type remains ROUNDTRIP, and only
 * isOpenJaw sets it apart.
 */
const openJaw: Form = {
  tripType: 'ROUNDTRIP',
  isOpenJaw: true,
  segments: [flight('JFK', 'LAX', '2025-10-30'), flight('SFO', 'JFK', '2025-11-06')],
};
const multiCity: Form = {
  tripType: 'MULTICITY',
  segments: [flight('JFK', 'LAX', '2025-10-30'), flight('SFO', 'BOS', '2025-11-06')],
};

/**
 * Opens a form, merges extra widget state and searches. The state gets its own step so that it is
 * applied before search reads it, and the 20 ms afterwards leave time for storage and cookie reads
 * to finish before the assertions.
 */
async function search(form: Form, props: Partial<FlightWidgetProps> = {}, state = {}) {
  const opened = openWidget(form, props);
  await opened.run(() => opened.widget.update(state));
  await opened.run(() => opened.widget.search(), 20);
  return opened;
}

/**
 * These mocks take the place of the host app's global functions. They are shared by the tests, so
 * their calls are cleared before each one.
 */
const host = {
  pushAirHistory: jest.fn(),
  openLink: jest.fn(),
  saveForRecentSearch: jest.fn(),
};
/**
 * Keeps the flags as they were at load. Each test receives a fresh copy, so a flag switched on in
 * one does not carry over to the next.
 */
const { FEATURES } = globalThis;

beforeEach(async () => {
  setTimeZone('America/New_York');
  // Noon UTC is 08:00 in New York, so "today" is 1 October 2025 in the tests. The past and too
  // distant dates below are chosen around that day.
  jest.useFakeTimers({ now: new Date('2025-10-01T12:00:00Z') });
  jest.clearAllMocks();
  // Assigning the host functions again also brings back pushAirHistory after the test that removes
  // it.
  Object.assign(globalThis, host, { FEATURES: { ...FEATURES }, stopFlightSearch: undefined });
  globalThis.torvikSetting.ApplicationSettings.EnableSearchWidgetUMNR = true;
  await deviceStore.clear();
  requestNearestAirport.clear();
});

test.each(['America/New_York', 'Europe/Berlin'])(
  'a search made in time zone %s opens the listing with the chosen dates',
  async (zone) => {
    setTimeZone(zone);
    // Clocks go back on 26 October in Berlin and on 2 November in New York, so each zone meets one
    // 25-hour day here. The segments are built after the zone is set, because those in roundTrip
    // were made for New York when the file loaded.
    const segments = [flight('JFK', 'LAX', '2025-10-26'), flight('LAX', 'JFK', '2025-11-02')];
    const travelers = party({ adults: 2, child: 2, childAge: [5, 7] });
    const { store } = await search({ ...roundTrip, segments, travelers });
    // Each flight is written as origin, destination and date, with a hyphen between flights. Child
    // ages carry the child's index, so the ages 5 and 7 become c0-5 and c1-7.
    const query =
      'tripType=2&ad=2&se=0&ch=2&infs=0&infl=0&class=1&airpref=&curr=' +
      '&segments=JFKLAX20251026-LAXJFK20251102&childAge=c0-5c1-7';
    expect(host.pushAirHistory.mock.calls).toEqual([[{ pathname: '/air/listing', search: query }]]);
    expect(store.getState().homeActivityReducer.FlightSearchClick).toBe(1);
    // isEditSearch is false because the widget was opened without isModifySearch.
    expect(JSON.parse((await deviceStore.getItem(LAST_SEARCH))!)).toMatchObject({
      segments,
      isEditSearch: false,
    });
    expect(await deviceStore.getItem('lastSearch')).toBe('"FLIGHTS"');
  },
);

// Each row holds a form, the expected record and the expected first flight. The record numbers
// trips differently from the query: a round trip is 0 here and 2 there, while one-way is 1 in
// both. Class 5 becomes 3 and class 3 becomes 2. An empty object leaves the first flight
// unchecked.
test.each<[string, Form, object, object]>([
  [
    'a round trip in premium economy',
    { ...roundTrip, serviceClass: 5 },
    { travelClass: 3, flightType: 'ROUND_TRIP', tripType: 0, adultPax: 1 },
    { originAirportCode: 'JFK', flightDate: '2025-10-30T00:00:00' },
  ],
  [
    'a one-way trip in first class',
    { ...oneWay, serviceClass: 3 },
    { travelClass: 2, flightType: 'ONE_WAY', tripType: 1 },
    {},
  ],
  ['an open-jaw trip', openJaw, { travelClass: 0, flightType: 'ROUND_TRIP', tripType: 0 }, {}],
  ['a multi-city trip', multiCity, { travelClass: 0, flightType: 'MULTI_CITY', tripType: 2 }, {}],
])(
  'the host receives %s as a recent search with its own type codes',
  async (_, form, record, firstFlight) => {
    await search(form);
    expect(host.saveForRecentSearch.mock.calls[0][0]).toMatchObject(record);
    expect(host.saveForRecentSearch.mock.calls[0][0].flights[0]).toMatchObject(firstFlight);
  },
);

// Midnight on 30 October in New York is still 21:00 on 29 October in Los Angeles, so restoring the
// bare instant would move the departure back a day. Berlin covers the move eastwards.
test.each([
  ['America/Los_Angeles', '2025-10-30'],
  ['Europe/Berlin', '2025-10-30'],
])('the last search keeps its dates when the traveller moves to time zone %s', async (zone, departure) => {
  await search(oneWay);
  setTimeZone(zone);
  // A second widget with its own store stands for a new start of the app. Only device storage
  // links it to the search made before.
  const { widget, run, dates } = openWidget();
  await run(() => void widget.checkLocalStorage(), 20);
  expect(dates()).toEqual([day(departure)]);
});

test('the search opens on the web site when the host cannot show the listing', async () => {
  // Removing the host's function leaves openLink as the way out. The link carries the same search
  // parameters as the listing, plus the language.
  globalThis.pushAirHistory = undefined;
  globalThis.appSettings.pixelCulture = 'es-US';
  await search(oneWay);
  expect(host.openLink.mock.calls).toEqual([
    [
      `${globalThis.URL_PREFIX}/remotesearch?t=f&tripType=1&ad=1&se=0&ch=0&infs=0&infl=0&class=1&airpref=&curr=` +
        '&segments=JFKLAX20251030&lang=es-US',
    ],
  ]);
});

// The last two rows test the limits around 1 October 2025: 30 September is one day too early, and
// 2 September 2026 is one day past eleven months. Flight numbers in messages count from one, so
// the second segment is reported as "Flight #2".
test.each<[string, Form, () => string[]]>([
  [
    'an empty form',
    { tripType: 'ONEWAYTRIP', segments: [flight('', '')] },
    () => [texts().emptyOrigin, texts().emptyDestination, texts().emptyDepartureDate],
  ],
  [
    'a flight to its own origin',
    { ...oneWay, segments: [flight('JFK', 'JFK', '2025-10-30')] },
    () => [texts().sameOriginAndDestination],
  ],
  [
    'a round trip without a return date',
    { ...roundTrip, segments: [flight('JFK', 'LAX', '2025-10-30'), flight('LAX', 'JFK')] },
    () => [texts().emptyReturnDate],
  ],
  [
    'flights in the wrong date order',
    { ...multiCity, segments: [flight('JFK', 'LAX', '2025-10-30'), flight('LAX', 'BOS', '2025-10-29')] },
    () => [`Flight #2: ${texts().invalidDepartureDateOrder}`],
  ],
  [
    'a date in the past',
    { ...oneWay, segments: [flight('JFK', 'LAX', '2025-09-30')] },
    () => ['Please select a valid depart date'],
  ],
  [
    'a day too far ahead',
    { ...oneWay, segments: [flight('JFK', 'LAX', '2026-09-02')] },
    () => [`Depart ${texts().validationFor11months}`],
  ],
])('the form shows an error and does not start the search for %s', async (_, form, messages) => {
  const { widget, run } = await search(form);
  expect(widget.state).toMatchObject({ widgetErrors: messages(), showTraveler: false });
  expect(host.pushAirHistory).not.toHaveBeenCalled();
  // A refused search must leave storage untouched, or the next start would restore a form that
  // could not be searched.
  expect(await deviceStore.getItem(LAST_SEARCH)).toBeNull();
  await run(() => widget.clearSegmentErrors());
  expect(widget.state.widgetErrors).toEqual([]);
});

const abroad: Form = {
  ...oneWay,
  segments: [flight('JFK', 'LHR', '2025-10-30', { destinationCountoryCode: 'GB' })],
};

// Each row gives only the traveller fields that matter to it, and party supplies the rest. Seven
// adults and three children make ten, one more than allowed.
test.each<[string, Form, Partial<Travelers>, (() => string)[]]>([
  ['more than nine travellers', oneWay, { adults: 7, child: 3 }, [() => texts().maximumNumberTraveler]],
  [
    'a child without an age on an international flight',
    abroad,
    { child: 1, childAge: [''] },
    [() => texts().emptyChildrenAge],
  ],
  [
    'a young child alone',
    oneWay,
    { adults: 0, child: 1, childAge: [4] },
    [() => texts().minorsLessThan5YearsOfAge],
  ],
  [
    'two lap infants with one adult',
    oneWay,
    { infantsOnLap: 2 },
    [() => texts().invalidNumberOfInfantsWithSenior],
  ],
])(
  'searching with %s opens the traveller selection with an error until it is corrected',
  async (_, form, travelers, messages) => {
    const { widget, run } = await search({ ...form, travelers: party(travelers) });
    const travelerErrors = messages.map((message) => message());
    expect(widget.state).toMatchObject({ showTraveler: true, travelerErrors, widgetErrors: [] });
    // The same closing call is made twice. While the travellers are invalid it leaves the
    // selection open, and after resetTravel it closes the selection and empties the errors.
    await run(() => widget.toggleTraveler(false, true));
    expect(widget.state.showTraveler).toBe(true);
    await run(() => widget.resetTravel());
    await run(() => widget.toggleTraveler(false, true));
    expect(widget.state).toMatchObject({ showTraveler: false, travelerErrors: [] });
  },
);

test('children without an adult are refused when unaccompanied minors are not allowed', async () => {
  globalThis.torvikSetting.ApplicationSettings.EnableSearchWidgetUMNR = false;
  const { widget, run } = await search({
    ...oneWay,
    travelers: party({ adults: 0, child: 1, childAge: [9] }),
  });
  expect(widget.state.travelerErrors).toEqual([texts().thereMustBeAdultorSenior]);
  // Adding one adult must remove the error at once, without another search.
  await run(() => widget.validateAndupdateTravelers('ADULTS', 1), 20);
  expect(widget.state.travelerErrors).toEqual([]);
});

test('a round trip without a return date is searched as one-way when the host allows it', async () => {
  globalThis.FEATURES.allowEmptyReturnDate = true;
  const toggleWidget = jest.fn();
  const segments = [flight('JFK', 'LAX', '2025-10-30'), flight('LAX', 'JFK')];
  const { form } = await search({ ...roundTrip, segments }, { isModifySearch: true, toggleWidget });
  // The pattern ends right after the first flight, which proves that the undated return was
  // dropped from the query along with the change to trip type 1.
  expect(host.pushAirHistory.mock.calls[0][0].search).toMatch(/^tripType=1&.*&segments=JFKLAX20251030$/);
  expect(toggleWidget).toHaveBeenCalledTimes(1);
  // The one-way version exists only for the search. The traveller's form in the store stays a
  // round trip.
  expect(form().tripType).toBe('ROUNDTRIP');
});

test('with stopFlightSearch set, a search is only stored and the form over the listing closes', async () => {
  globalThis.stopFlightSearch = true;
  const toggleWidget = jest.fn();
  await search(oneWay, { isModifySearch: true, toggleWidget });
  expect(host.pushAirHistory).not.toHaveBeenCalled();
  // Saving comes before the stop flag is looked at, so the stored search is there although no page
  // opened. isEditSearch is true because the form was opened with isModifySearch.
  expect(JSON.parse((await deviceStore.getItem(LAST_SEARCH))!).isEditSearch).toBe(true);
  expect(toggleWidget).toHaveBeenCalledTimes(1);
});

test('a search to "Anywhere" opens the explore page, even without dates', async () => {
  globalThis.FEATURES.isAnyWhereText = true;
  // The destination is recognised by its text, not by the code "Any". With no date the validation
  // fails, so this covers the explore branch that startSearch takes for a refused search.
  const segments = [flight('JFK', 'Any', null, { destinationText: 'Anywhere' })];
  await search({ tripType: 'ONEWAYTRIP', segments });
  expect(host.openLink.mock.calls).toEqual([[`${globalThis.URL_PREFIX}/explore?fr=JFK`]]);
});

test("one-way searches open the partner's site with the affiliate, complex trips open the listing", async () => {
  globalThis.FEATURES.otherRemoteSearchURLMobile = 'https://partner.example/search';
  // The ampersand checks the encoding. Left as it is, it would end the affiliate's value and begin
  // another parameter, so the address must contain mail%26more.
  await createCookie('CurrAff', 'mail&more');
  await search(oneWay, {}, { isSearchAffiliate: true });
  expect(host.openLink.mock.calls).toEqual([
    [
      'https://partner.example/search?t=f&tripType=1&ad=1&se=0&ch=0&infs=0&infl=0&class=1&airpref=&curr=' +
        '&segments=JFKLAX20251030&mktportal=92&vqaffiliate=mail%26more&_cd_gl=1',
    ],
  ]);
  expect(host.pushAirHistory).not.toHaveBeenCalled();
  // The affiliate state is the same as above, so only the shape of the trip keeps these two
  // searches in the app. They account for the first two listing calls, and the search without a
  // partner address makes the third.
  for (const form of [openJaw, multiCity]) await search(form, {}, { isSearchAffiliate: true });
  expect(host.pushAirHistory).toHaveBeenCalledTimes(2);
  // Without a partner, so does every search.
  globalThis.FEATURES.otherRemoteSearchURLMobile = undefined;
  await search(oneWay, {}, { isSearchAffiliate: true });
  expect(host.pushAirHistory).toHaveBeenCalledTimes(3);
});

test('a search validated by the server opens its results or shows the errors returned', async () => {
  const history = { push: jest.fn() };
  const { widget, form, run } = openWidget(oneWay, { history });
  // The server's answer is passed in directly. Errors end up in the widget's state, while a SID
  // leads to the listing through the history prop, not through the host's global function.
  await run(() => widget.postValidationWidgetSetup({ data: { Errors: ['No flights on that day'] } }, form()));
  expect(widget.state.widgetErrors).toEqual(['No flights on that day']);
  expect(history.push).not.toHaveBeenCalled();
  await run(() => widget.postValidationWidgetSetup({ data: { SID: 7 } }, form()));
  expect(history.push.mock.calls).toEqual([[{ pathname: '/air/listing', search: 'sid=7' }]]);
});

describe('initial form values', () => {
  // Two blank flights count as a form not yet filled in, which is the condition for taking over a
  // stored search.
  const empty: Form = { segments: [flight('', ''), flight('', '')] };

  // Stores a last search, opens the form and starts loading. Strings are written unchanged so that
  // a test can store broken JSON, and null stores nothing, which leads to the nearest airport
  // lookup.
  const fill = async (stored: unknown, form: Form = empty) => {
    if (stored)
      await deviceStore.setItem(LAST_SEARCH, typeof stored === 'string' ? stored : JSON.stringify(stored));
    const opened = openWidget(form);
    await opened.run(() => void opened.widget.checkLocalStorage());
    return opened;
  };

  // The listing's format differs in names and codes: trip type 1 means one-way, seatClass holds
  // the service class, the travellers sit in numTravelers and dates are local ISO strings.
  const criteria: Partial<Criteria> = {
    numTravelers: { adults: 2, seniors: 0, children: 0, lapInfants: 0, seatInfants: 0 },
    tripType: 1,
    seatClass: 2,
    DirectFlight: true,
    flights: [
      {
        originAirportCode: 'JFK',
        originAirportName: 'New York',
        originCountoryCode: 'US',
        destinationAirportCode: 'LHR',
        destinationAirportName: 'London',
        destinationCountoryCode: 'GB',
        flightDate: '2025-10-30T00:00:00',
      },
    ],
  };

  test('the form restores the last search without its past dates', async () => {
    // With today at 1 October, the first date is one day old and becomes null. The second is today
    // and is kept, so the limit includes the current day.
    const segments = [flight('JFK', 'LAX', '2025-09-30'), flight('LAX', 'JFK', '2025-10-01')];
    const { form, dates } = await fill({ ...roundTrip, segments, serviceClass: 2 });
    expect(form()).toMatchObject({ serviceClass: 2, segments: [{ origin: 'JFK' }, { origin: 'LAX' }] });
    expect(dates()).toEqual([null, day('2025-10-01')]);
  });

  test('the form keeps its default flights and travellers when an old stored search has none', async () => {
    // An empty list and a null must both give way to the initial values, since the form needs
    // flights and travellers to show.
    const { form } = await fill({ ...roundTrip, segments: [], travelers: null } as never);
    expect(form()).toMatchObject({ travelers: { adults: 1 }, segments: [{ origin: '' }, { origin: '' }] });
  });

  test('the form keeps values entered while the last search is still loading', async () => {
    await deviceStore.setItem(LAST_SEARCH, JSON.stringify(roundTrip));
    const { widget, form, run } = openWidget(empty);
    const place = { Code: 'BOS', Text: 'BOS - Boston, US', CountoryCode: 'US', Timezone: '' };
    // Both calls share one step, so the edit lands before the asynchronous storage read returns.
    // The empty destination in the result shows that the stored search is dropped whole and not
    // merged with the edit.
    await run(() => {
      void widget.checkLocalStorage();
      widget.props.updateSegments(0, 'FROM', place);
    }, 100);
    expect(form().segments[0]).toMatchObject({ origin: 'BOS', destination: '' });
  });

  test('the form reads a last search that the listing stored in its own format', async () => {
    const { form } = await fill(criteria);
    expect(form()).toMatchObject({
      tripType: 'ONEWAYTRIP',
      serviceClass: 2,
      isDirectFlight: true,
      isOpenJaw: false,
      travelers: { adults: 2 },
      segments: [{ origin: 'JFK', originText: 'New York', destination: 'LHR', date: day('2025-10-30') }],
    });
  });

  test('a stored search is ignored when the form is already filled in or the search is unreadable', async () => {
    // The stored round trip loses to the multi-city form already present.
    expect((await fill(roundTrip, multiCity)).form().tripType).toBe('MULTICITY');
    // A lone brace is invalid JSON. Loading has to get past the parse error and leave the form
    // empty.
    expect((await fill('{')).form().segments[0]!.origin).toBe('');
  });

  const airport = { cityCode: 'NYC', cityName: 'New York', countryName: 'United States', airportCode: 'JFK' };
  // Replaces the axios adapter, so no request reaches the network. Given a promise, the adapter
  // waits for it, which lets a test decide when the answer arrives.
  const answerWith = (answer: object | Promise<object>) => {
    axios.defaults.adapter = async (config) => {
      const data = await answer;
      return { data, status: 200, statusText: '', headers: new AxiosHeaders(), config };
    };
  };

  // A city code wins over the airport code, and the text takes its name from the same source: NYC
  // goes with New York, JFK with Kennedy. Without either code the origin stays blank, even though
  // a city name is known.
  test.each([
    ['the city', { airport }, { origin: 'NYC', originText: 'NYC - New York, United States' }],
    [
      'the airport if the city has no code',
      { airport: { ...airport, cityCode: '', airportName: 'Kennedy' } },
      { origin: 'JFK', originText: 'JFK - Kennedy, United States' },
    ],
    [
      'none if there is no code at all',
      { airport: { cityName: 'New York' } },
      { origin: '', originText: '' },
    ],
  ])("the default origin is based on the traveller's location: %s", async (_, data, first) => {
    answerWith(data);
    const { form } = await fill(null);
    expect(form().segments[0]).toMatchObject({ ...first, destination: '' });
  });

  test('a flight from the nearest airport to another country is not marked as domestic', async () => {
    answerWith({ airport });
    const { widget, form, run } = await fill(null);
    // The lookup's answer names its country in words, while this place has a country code. The
    // form must still see two different countries.
    const place = { Code: 'LHR', Text: 'LHR - London', CountoryCode: 'GB', Timezone: '' };
    await run(() => widget.props.updateSegments(0, 'TO', place));
    expect(form().isDomesticSearch).toBe(false);
  });

  test('an origin chosen while the nearest airport is loading is not overwritten', async () => {
    // A promise runs its executor at once, so answer already holds the real resolver when the form
    // opens. The lookup then stays pending until the test calls it.
    let answer = (_: object) => {};
    answerWith(new Promise<object>((resolve) => (answer = resolve)));
    const { widget, form, run } = await fill(null);
    const place = { Code: 'BOS', Text: 'BOS - Boston, US', CountoryCode: 'US', Timezone: '' };
    await run(() => widget.props.updateSegments(0, 'FROM', place));
    await run(() => answer({ airport }));
    expect(form().segments[0]).toMatchObject({ origin: 'BOS', originText: 'BOS - Boston, US' });
  });

  test('a search opened from a link is not overwritten by a late nearest airport', async () => {
    let answer = (_: object) => {};
    answerWith(new Promise<object>((resolve) => (answer = resolve)));
    const { widget, form, run } = await fill(null);
    // The bound action is taken before the widget unmounts and still writes to the same store
    // afterwards.
    const { updateFlightSearchDetails } = widget.props;
    // The order matters: the widget goes away, the linked search fills the form, and only then
    // does the lookup answer. The late answer must not touch the store.
    await cleanup();
    await run(() => updateFlightSearchDetails({ ...form(), ...roundTrip } as FlightSearchDetails));
    await run(() => answer({ airport }));
    expect(form().segments).toEqual(roundTrip.segments);
  });
});
