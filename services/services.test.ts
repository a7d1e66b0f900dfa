/*
 * Calls the services by method and path and checks the data, status and complaints in their
 * answers. Several tests go through `search`, which opens a search link, takes the session id from
 * the answer and lists fares under it; later filter, tab and page calls build on that same
 * session. Calls that have to see each other's effects share one `ServiceState`. Dates in 2099
 * keep most searches far in the future, while two tests start from the current date on purpose.
 */
import { callService, ServiceState } from '.';

/**
 * A round trip from LAX to JFK, out on 15 November 2099 and back on the 22nd. Tests make other
 * searches by replacing parts of this text, so `ad=2` and both dates must stay findable, and
 * `segments` must stay the last parameter because one test replaces everything from there to the
 * end.
 */
const link =
  '/airsearchapi/deeplink/parsedeeplink?tripType=2&ad=2&class=1&segments=LAXJFK20991115-JFKLAX20991122';
type Option = { Code: string; Price: number; Count: number };
type Fare = {
  XmlId: number;
  ContractLocatorKey: string;
  PriceDetails: { DisplayPrice: number };
  trips: {
    ListOfFlight: {
      DepartureAirport: string;
      FlightNumber: string;
      departDate: string;
      arrivalDate: string;
    }[];
  }[];
};
type Listing = {
  Data: {
    contracts: Fare[];
    TotalResult: number;
    flexiFares: object[];
    flexiBannerIndex: number;
    TabList: { Value: string; MinPrice: number }[];
    IsSearchCompleted: boolean;
    DefaultFlightFilter: { NewStops: Option[]; MinPrice: number; MaxPrice: number; AirlineCodes: Option[] };
    SelectedFlightFilter: { MaxPrice: number; isTouched: { price: boolean }; selectedTab: string };
  };
};

/**
 * Each call gets a state of its own, so two searches share nothing unless the services derive it
 * from the link. The returned `ask` keeps that state and session id for follow-up calls. `cases`
 * goes only to the listing calls, not to the request that reads the link.
 */
async function search(cases?: string, text = link) {
  const state = new ServiceState();
  const { data } = await callService<{ SID: number }>('GET', text, { state });
  const ask = (call: string, body: object = {}) =>
    callService<Listing>('POST', `/airsearchapi/listing/${call}`, {
      state,
      body: { sid: data.SID, ...body },
      cases,
    });
  // The answer to this first call is dropped. `found` comes from the second one, in which the
  // first test expects `IsSearchCompleted` to be true.
  await ask('listing');
  return { ask, found: (await ask('listing')).data.Data };
}
const prices = (fares: Fare[]) => fares.map((fare) => fare.PriceDetails.DisplayPrice);

it('the same search finds the same fares at the same prices, regardless of the travellers', async () => {
  // The third search has the same route and dates but other traveller counts. Only its prices are
  // compared, since other parts of the answer may depend on the travellers.
  const searches = [search(), search(), search('', link.replace('ad=2', 'ad=1&ch=2'))];
  const [first, again, family] = await Promise.all(searches);
  expect(first!.found).toEqual(again!.found);
  expect(prices(family!.found.contracts)).toEqual(prices(first!.found.contracts));
  expect(first!.found).toMatchObject({ TotalResult: 144, IsSearchCompleted: true });
  // The first flight of each trip shows the direction: out from LAX, back from JFK.
  const ways = first!.found.contracts[0]?.trips.map((trip) => trip.ListOfFlight[0]?.DepartureAirport);
  expect(ways).toEqual(['LAX', 'JFK']);
});

// With day 15 the return is on the date of the outbound flight. Day 16 covers outbound flights
// that land after midnight and could still overlap with an early return.
it.each(['15', '16'])(
  'no return flight on day %s departs before the outbound flight has landed on day 15',
  async (day) => {
    const { ask } = await search('', link.replace('20991122', `209911${day}`));
    const pages = await Promise.all([1, 2, 3].map((pageIndex) => ask('getmorecontracts', { pageIndex })));
    const fares = pages.flatMap(({ data }) => data.Data.contracts);
    // Without this check, the loop below would pass on an empty list.
    expect(fares.length).toBeGreaterThan(20);
    for (const { trips } of fares) {
      const [out, back] = trips.map(({ ListOfFlight }) => ListOfFlight);
      // The outbound flight lands where the return departs, so both are local times of one place
      // and can be compared as text. `at(-1)` takes the last flight, which matters when the trip
      // has a stop.
      expect(back![0]!.departDate > out!.at(-1)!.arrivalDate).toBe(true);
    }
  },
);

it('no fare for a trip that leaves and returns today departs earlier', async () => {
  const today = new Date().toISOString().slice(0, 10);
  // The pattern matches both dates of the link, so the trip leaves and returns on the same day.
  // `today` is the UTC date.
  const { ask } = await search('', link.replace(/2099\d{4}/g, today.replaceAll('-', '')));
  const pages = await Promise.all([1, 2, 3].map((pageIndex) => ask('getmorecontracts', { pageIndex })));
  const days = pages.flatMap(({ data }) =>
    data.Data.contracts.map(({ trips }) => trips[0]!.ListOfFlight[0]!.departDate.slice(0, 10)),
  );
  expect(days.length).toBeGreaterThan(20);
  // Comparing the offending days with an empty list makes a failure show which days were too
  // early.
  expect(days.filter((day) => day < today)).toEqual([]);
});

type Deal = { totalFare: number; departureDate: string; returnDate: string };

it('a trip has the same price on the home screen, in the calendar and in the results', async () => {
  // Returns the fares from LAX to LAS that the map service offers for departures in a range of
  // dates. The calls share no explicit state, so equal prices must come from the route and the
  // dates.
  const deals = async (fromDate: string, toDate: string) => {
    const body = { sourceCode: 'LAX', destinationCode: 'Airport:LAS', fromDate, toDate };
    const path = '/fapiv2/dmsqservice/v1/Air/GetExploreMapResultAsync';
    return (await callService<{ rows: Deal[] }>('POST', path, { body })).data.rows;
  };
  const popular = await callService<{ ToCityCode: string; CheapestPrice: number }[]>(
    'POST',
    '/populardestination',
    { body: { from: 'LAX' } },
  );
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  // The range ends on the same day one year later: 2030-05-04 becomes 2031-05-04.
  const year = await deals(tomorrow, `${Number(tomorrow.slice(0, 4)) + 1}${tomorrow.slice(4)}`);
  // The cast promises at least one row. If the service returned none, the next line would throw.
  const [cheapest] = year.sort((a, b) => a.totalFare - b.totalFare) as [Deal];
  const { totalFare, departureDate, returnDate } = cheapest;
  // The home screen shows whole amounts, so a fare of 120.6 is expected there as 121.
  expect(popular.data).toContainEqual(
    expect.objectContaining({ ToCityCode: 'LAS', CheapestPrice: Math.round(totalFare) }),
  );
  // Asking for a single day must give the same deal as asking for the whole year, so a price may
  // not depend on the range.
  expect(await deals(departureDate, departureDate)).toContainEqual(
    expect.objectContaining({ departureDate, returnDate, totalFare }),
  );

  const [out, back] = [departureDate, returnDate].map((date) => date.replaceAll('-', ''));
  // Turns the deal into a search link, with 2030-05-04 written as 20300504.
  const { found } = await search('', link.replace(/segments.*/, `segments=LAXLAS${out}-LASLAX${back}`));
  expect(prices(found.contracts)).toContain(totalFare);
  // The list of nearby dates must also contain the searched dates themselves, at the same price as
  // the result.
  expect(found.flexiFares).toContainEqual({
    departureDate: `${departureDate}T00:00:00`,
    returnDate: `${returnDate}T00:00:00`,
    price: totalFare,
  });
});

// The calls in this test depend on their order, because each one adds to the selection that the
// session already holds.
it('filters, tabs and further pages of the results share one selection', async () => {
  const { ask, found } = await search();
  const { NewStops, MinPrice, MaxPrice } = found.DefaultFlightFilter;
  expect(NewStops.map(({ Code }) => Code)).toEqual(['0', '2', '3']);

  const nonStop = (await ask('applyfilter', { filterType: 'stop', Values: ['0'] })).data.Data;
  // The count and price announced beside the non-stop option must be what the list shows once that
  // option is chosen.
  expect(nonStop.TotalResult).toBe(NewStops[0]!.Count);
  expect(nonStop.TabList.find(({ Value }) => Value === 'all')?.MinPrice).toBe(NewStops[0]!.Price);
  const airlines = nonStop.DefaultFlightFilter.AirlineCodes;
  expect(Math.min(...airlines.map(({ Price }) => Price))).toBe(NewStops[0]!.Price);
  // The middle of the full price range: 200 and 501 give 351.
  const half = Math.round((MinPrice + MaxPrice) / 2);
  const cheap = (await ask('applyfilter', { filterType: 'price', Values: [MinPrice, half] })).data.Data;
  // The stop filter is not sent again, so a smaller total than before means that the price filter
  // was added to it.
  expect(cheap.TotalResult).toBeLessThan(nonStop.TotalResult);
  expect(cheap.SelectedFlightFilter).toMatchObject({ MaxPrice: half, isTouched: { price: true } });

  // Neither this call nor the next one repeats the filters. The price limit checked below must
  // therefore come from the session.
  const { contracts, SelectedFlightFilter } = (await ask('changetab', { tabType: 'all' })).data.Data;
  expect(SelectedFlightFilter.selectedTab).toBe('all');
  const more = (await ask('getmorecontracts', { pageIndex: 2 })).data.Data.contracts;
  const all = prices([...contracts, ...more]);
  // Page 2 has to continue where the first contracts end, so the joined prices must already be in
  // ascending order.
  expect(all).toEqual([...all].sort((a, b) => a - b));
  expect(Math.max(...all)).toBeLessThanOrEqual(half);
  expect((await ask('applyfilter', { filterType: 'reset', Values: [] })).data.Data.TotalResult).toBe(144);
});

// Each row has the day out, the day back, and the expected `flexiBannerIndex` before and after the
// non-stop filter. An index of -1 means that no other dates are offered.
it.each([
  ['16', '23', 5, 5],
  ['17', '24', -1, -1],
  // The cheapest fares on these dates have a stop.
  ['20', '27', -1, 5],
])('a search for %s to %s offers other dates only if those cost less', async (out, back, all, nonStop) => {
  const days = link.replace('20991115', `209911${out}`).replace('20991122', `209911${back}`);
  const { ask, found } = await search('', days);
  expect(found.flexiBannerIndex).toBe(all);
  // The index must be worked out again for the filtered fares. For the 20th to the 27th it goes
  // from -1 to 5.
  const filtered = await ask('applyfilter', { filterType: 'stop', Values: ['0'] });
  expect(filtered.data.Data.flexiBannerIndex).toBe(nonStop);
});

it('choosing a departure flight leaves the three return flights that match it', async () => {
  const { ask, found } = await search();
  // The service gets both identifiers back exactly as it listed them.
  const { XmlId: xmlid, ContractLocatorKey: contractLocatorKey } = found.contracts[0]!;
  const { data, complaints } = await ask('selecteachwaytrip', { xmlid, contractLocatorKey, boundtype: 1 });
  expect(complaints).toEqual([]);
  expect(data.Data).toMatchObject({
    TotalResult: 3,
    SelectedFlightFilter: { XmlID: xmlid, Boundtype: 1 },
    selectedTrip: { IsDepartTripSelected: true, trips: [{ NoOfReturnFlight: 3 }] },
  });
  // After the choice, each remaining contract holds a single trip, the one back from JFK.
  const leaving = data.Data.contracts.map(({ trips }) =>
    trips.map((trip) => trip.ListOfFlight[0]!.DepartureAirport),
  );
  expect(leaving).toEqual([['JFK'], ['JFK'], ['JFK']]);
  // An `xmlid` of -1 with `boundtype` 0 undoes the choice, which brings back all 144 fares.
  const all = await ask('selecteachwaytrip', { xmlid: -1, contractLocatorKey: '', boundtype: 0 });
  expect(all.data.Data.TotalResult).toBe(144);
});

it('every form of search link is read as the same search', async () => {
  // The forms differ in parameter names, letter case, the way the date is written (even a
  // two-digit year) and the name of the trip type.
  const texts = [
    'd1=lax&r1=jfk&dt1=11/15/2099&triptype=oneway&cl=economy&ad=1',
    'from=LAX&to=JFK&fromDt=11/15/2099&rt=false&class=1&ad=1',
    'tripType=1&ad=1&class=1&segments=LAXJFK20991115',
    'D1=LAX&R1=JFK&DT1=11/15/99&AD=1&CL=ECONOMY&TRIPTYPE=ONEWAYTRIP&ISNS=FALSE',
  ];
  const answers = await Promise.all(
    texts.map((text) =>
      callService<{ RedirectURL: string }>('GET', `/au/airsearchapi/deeplink/parsedeeplink?${text}`),
    ),
  );
  // Each answer has its own session id, which must go before the links can be compared.
  const found = answers.map(({ data }) => data.RedirectURL.replace(/sid=\d+&/, ''));
  // A set drops duplicates, so one expected entry means that all the links are identical.
  expect(new Set(found)).toEqual(
    new Set([
      'listing?d1=LAX&r1=JFK&dt1=11/15/2099&ad=1&se=0&ch=0&infs=0&infl=0&cl=ECONOMY&triptype=ONEWAYTRIP',
    ]),
  );
});

it('a search link with an impossible date gets an error', async () => {
  // The text has the right form, but February has no 31st day.
  const link = 'tripType=1&ad=1&class=1&segments=LAXJFK20990231';
  const { data } = await callService<{ Errors: string[] }>(
    'GET',
    `/airsearchapi/deeplink/parsedeeplink?${link}`,
  );
  expect(data.Errors).toHaveLength(1);
});

// The part after `@` limits a case to matching paths. This link is under `airsearchapi`, so a case
// for `profiles` leaves it alone.
it.each([
  ['status503', 503],
  ['status503@airsearchapi', 503],
  ['status503@profiles', 200],
])('a request with case "%s" gets status %i', async (cases, status) => {
  expect(await callService('GET', link, { cases })).toMatchObject({ status });
});

it("a currency's ratio is relative to the currency of the portal", async () => {
  const headers = { portal: '93' };
  const body = { CurrencyCode: 'CAD' };
  const answer = await callService('POST', '/airsettingapi/currency/set', { headers, body });
  // A ratio of exactly 1 shows that CAD is measured against the portal's own currency.
  expect(answer.data).toEqual({ Data: { ratio: 1, symbol: 'C$' } });
});

it('an unknown path gets status 404 and a message that names the path', async () => {
  const answer = await callService('GET', '/airsearchapi/nothing');
  expect(answer).toMatchObject({
    status: 404,
    data: { Message: 'No service answers GET /airsearchapi/nothing.' },
  });
});

// Covers accents, a misspelling, a name in another language and postal codes, one of them in lower
// case with a space.
it.each([
  ['Montréal', 'Montreal'],
  ['Québec', 'Quebec City'],
  ['Tornto', 'Toronto'],
  ['Londres', 'London'],
  ['90405', 'Los Angeles'],
  ['g1r 4s9', 'Quebec City'],
])('every place search finds the city for "%s"', async (text, city) => {
  const paths = ['AutoSuggest/en-us', 'HotelSuggest/HOTEL/ALL', 'Vacation/DYNAMIC_PACKAGE/ALL'];
  const urls = paths.map((path) => `/airautosuggestapi/${path}/${encodeURIComponent(text)}`);
  // The last service takes the text as a parameter instead of a path segment. Either way it must
  // be encoded, because of the accents and spaces.
  for (const url of [...urls, `/api/Quorvel/2/AutoSuggest?searchText_=${encodeURIComponent(text)}`]) {
    const { data } = await callService<{ Location: { Text: string }[] }>('GET', url);
    expect(data.Location[0]?.Text).toContain(city);
  }
});

it('notes are returned only to the visitor or member they belong to', async () => {
  const state = new ServiceState();
  const path = '/profiles/PublicApi/V2/PersonNote';
  const EMPTY_GUID = '00000000-0000-0000-0000-000000000000';
  const NoteCategory = 'recentsearchairv2';
  // Two notes belong to visitor `u1` but differ in category, one belongs to member `sam`, and the
  // last has no owner.
  for (const note of [
    { PersonGuid: EMPTY_GUID, Id: 'u1', NoteCategory },
    { PersonGuid: EMPTY_GUID, Id: 'u1', NoteCategory: 'airlistingpageabandon' },
    { PersonGuid: 'sam', Id: '', NoteCategory },
    { PersonGuid: EMPTY_GUID, Id: '', NoteCategory },
  ]) {
    await callService('POST', path, { state, body: note });
  }
  // Reading uses another version and letter case of the path than writing, yet must reach the same
  // notes.
  const query = `/profiles/publicapi/v1/personnote/?&category_=${NoteCategory}&take_=10`;
  const notesOf = async (headers: Record<string, string>) =>
    (await callService('GET', query, { state, headers })).data;
  expect(await notesOf({ 'x-aid': 'u1' })).toEqual([{ PersonGuid: EMPTY_GUID, Id: 'u1', NoteCategory }]);
  expect(await notesOf({ 'x-personguid': 'sam' })).toEqual([{ PersonGuid: 'sam', Id: '', NoteCategory }]);
  // A request without an identity must not even get the note that has no owner.
  expect(await notesOf({})).toEqual([]);
});
