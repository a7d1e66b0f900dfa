/*
 * Opens recent searches of each product and checks the address that results, then checks the keys
 * that tell stored searches apart. An address ends up either in the openLink mock or in the home
 * screen's history, depending on host globals that are reset before every test. Storage and
 * history are the real modules and are not cleared here, so a test that inspects a list saves its
 * starting content first. Dates are counted from today, and expected links are built from the same
 * offsets.
 */
import { addDays, formatDate, todayStamp } from '../../common/time/dates';
import { getHistory } from '../client/history';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import {
  carDeeplink,
  flightDeeplink,
  hotelDeeplink,
  vacationFHDeeplink,
  vacationHCDeeplink,
} from './recentSearchLinks';
import { getKey, type StoredSearch } from './storedSearches';

const inDays = (days: number) => addDays(todayStamp(), days);
/**
 * Gives a day in the format that writeDay uses in links, so expectations can be written with the
 * same offsets as the searches.
 */
const written = (days: number) => formatDate(inDays(days), 'mm/dd/yyyy');

/**
 * The stay lasts two nights. Only the check-in has an origin, because the hotel link takes its
 * destination from there.
 */
const stay = (
  from: number,
  origin = 'LAS',
  rooms = [{ adults: 2, child: 1, childAge: [5] }],
): StoredSearch => ({
  searchType: 'hotels',
  selectedDates: [inDays(from), inDays(from + 2)],
  segments: [{ date: inDays(from), origin }, { date: inDays(from + 2) }],
  rooms,
});

const place = (Text: string, LocationID: number) => ({ Text, LocationID, Type: 'Airport', Source: 'CITY' });
/**
 * Leaving out the argument differs from passing false. The car link adds the drop-off place only
 * for an explicit false, whereas the car part of a package link writes it unless the flag is true.
 * The "&" in the pick-up name shows whether free text is encoded.
 */
const ride = (isSameDropoffLocation?: boolean): StoredSearch => ({
  searchType: 'cars',
  isSameDropoffLocation,
  segments: [
    {
      date: inDays(1),
      time: '1000A',
      origin: 'LAX',
      originText: 'Los Angeles & Bay',
      item: place('LAX - Los Angeles', 7),
    },
    {
      date: inDays(3),
      time: '0200P',
      origin: 'SFO',
      originText: 'San Francisco',
      item: place('SFO - San Francisco', 8),
    },
  ],
});

const openLink = jest.fn();
const opened = () => openLink.mock.lastCall?.[0];

// These globals decide where a search opens, and tests below switch them on. Without the reset, a
// later test would find no call to openLink.
beforeEach(() => {
  openLink.mockClear();
  Object.assign(globalThis, {
    openLink,
    RSHUrl: undefined,
    isHomeReactNative: false,
    pushAirHistory: undefined,
  });
  globalThis.URL_PREFIX = 'https://m.example';
  globalThis.appSettings.pixelCulture = 'en-US';
});

test('opening a recent search moves it to the front of its list without a duplicate', async () => {
  const car = ride(false);
  // The first entry differs from the opened search only in its drop-off flag. The link text that
  // identifies a car search omits that flag, so this entry counts as the same search and is
  // replaced. The entry without segments is a different search and must stay.
  await saveInLocalStorage('search_criteria_car_en', [ride(true), { ...ride(), segments: [] }]);
  await carDeeplink(car);
  const link =
    `fromDt=${written(1)}&toDt=${written(3)}&fromTm=1000A&toTm=0200P&cr=Default&ctyp=Default&isApt=Airport` +
    '&to=7|Airport|CITY&toname=Los%20Angeles%20%26%20Bay';
  expect(opened()).toBe(
    `https://m.example/remotesearch?t=c&${link}&rc=8|Airport|CITY&rcname=San%20Francisco&lang=en-US&Source=Home_Widget`,
  );
  const list = await getDataFromLocalStorage<StoredSearch[]>('search_criteria_car_en');
  expect(list).toEqual([
    { ...car, searchDate: expect.any(String) },
    expect.objectContaining({ segments: [] }),
  ]);
});

test("inside the home screen, a hotel search opens in the app's own web view", async () => {
  globalThis.isHomeReactNative = true;
  globalThis.RSHUrl = 'https://search.example';
  // Hotel links number children from 1, hence c1-5. The second room has no children and so no
  // ages, and the totals cover both rooms: 2 + 1 adults and 1 child.
  await hotelDeeplink(
    stay(1, 'LAS', [
      { adults: 2, child: 1, childAge: [5] },
      { adults: 1, child: 0, childAge: [] },
    ]),
  );
  expect(openLink).not.toHaveBeenCalled();
  expect(getHistory().location).toMatchObject({
    pathname: '/webview/hotel',
    search: `https://search.example?t=h&fromDt=${written(1)}&toDt=${written(3)}&dest=LAS&R1=A2Ch1c1-5&R2=A1Ch0&ad=3&childs=1&rooms=2&Source=Home_Widget`,
  });
});

// The area type must consist entirely of known types, in upper or lower case. "CTC" is "ct"
// followed by a leftover "C", so the area is left out.
test.each([
  ['ct', '&hto=Las%20Vegas&areaType=ct'],
  ['CTC', ''],
])('the package link is correct for a destination area of type %s', async (areaType, end) => {
  await vacationFHDeeplink({
    searchType: 'vacationsfh',
    serviceClass: '2',
    segments: [
      { date: inDays(1), origin: 'JFK' },
      { date: inDays(4), origin: 'LAS', subText: 'Las Vegas', areaType },
    ],
    rooms: [{ adults: 2, senior: 0, childAge: ['5', 'on lap', 8] }],
  });
  expect(opened()).toMatch(/^https:\/\/m\.example\/vacationpackages\/\?&fromDt=/);
  expect(opened()).toContain(`&class=2&R1=A2S0Ch2c0-5c1-8IL1IS0&from=JFK&to=LAS${end}`);
  // With an empty ending, toContain would also accept extra parameters after the destination, so
  // the end of the address is checked as well.
  expect(opened().endsWith(`&to=LAS${end}`)).toBe(true);
});

test("a hotel + car link contains the stay and the car's places and times", async () => {
  await vacationHCDeeplink({
    searchType: 'vacationshc',
    segments: [{ date: inDays(1), floctype: 'City' }, { date: inDays(3) }],
    item: { Code: 'LAS', Type: 'City', Source: 'CITY' },
    rooms: [{ adults: 2, child: 2, childAge: [5, null] }],
    showCars: true,
    carData: ride(),
  });
  expect(opened()).toContain(
    `/remotesearch/?&fromDt=${written(1)}&toDt=${written(3)}&to=LAS|City|CITY&tloctype=City&R1=A2S0Ch2c0-5&fromTm=1100`,
  );
  // Places are cut at " - ", so "LAX - Los Angeles" becomes LAX. The stored times 1000A and 0200P
  // become 10:00AM and 02:00PM.
  expect(opened()).toContain(
    `&source=Vac_widget&t=pkg&PickUpLocation=LAX&DropOffLocation=SFO&PickUpDateTime=${written(1)}10:00AM&DropOffDateTime=${written(3)}02:00PM`,
  );
});

test('a hotel + car link uses the pick-up place that the form shows', async () => {
  const [pickUp, dropOff] = ride().segments!;
  // This suggestion has no Text, so the city has to come from originText. The drop-off keeps its
  // Text and still yields SFO.
  const item = { LocationID: 7, Type: 'Airport', Source: 'HOTEL_LOCATIONS' };
  const segments = [{ ...pickUp, originText: 'Miami', item }, dropOff!];
  await vacationHCDeeplink({ searchType: 'vacationshc', showCars: true, carData: { segments } });
  expect(opened()).toContain('&PickUpLocation=Miami&DropOffLocation=SFO&');
});

test("a flight search opens on the web site, in the home screen or in the host's listing", () => {
  const form = {
    segments: [{ origin: 'JFK', destination: 'LAX', date: inDays(1) }],
    travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: null },
    serviceClass: 1,
    tripType: 'ONEWAYTRIP',
  } as unknown as Parameters<typeof flightDeeplink>[0];
  flightDeeplink(form);
  expect(opened()).toMatch(
    /^https:\/\/m\.example\/remotesearch\?t=f&tripType=1&.*&segments=JFKLAX\d{8}&lang=en-US$/,
  );
  globalThis.isHomeReactNative = true;
  flightDeeplink(form);
  expect(getHistory().location.pathname).toBe('/air/listing');
  // The home screen flag is still on here, which shows that the host's own listing takes
  // precedence over it.
  globalThis.pushAirHistory = jest.fn();
  flightDeeplink(form);
  expect(globalThis.pushAirHistory).toHaveBeenCalledWith({
    pathname: '/air/listing',
    search: expect.stringMatching(/^tripType=1/),
  });
  // Only the first of the three openings may reach openLink.
  expect(openLink).toHaveBeenCalledTimes(1);
});

test('the key of a recent search depends on its place and rooms, not on the drop-off time', () => {
  const pkg = (Code: string): StoredSearch => ({ searchType: 'vacationshc', tripType: 'HC', item: { Code } });
  const later = ride();
  // Changing the time is harmless to other tests, because ride builds new segments on every call.
  later.segments![1]!.time = '0500P';
  expect(getKey(pkg('LAS'))).not.toBe(getKey(pkg('MIA')));
  expect(getKey(stay(1))).not.toBe(getKey(stay(1, 'LAS', [])));
  expect(getKey(later)).toBe(getKey(ride()));
  expect(getKey({ uniqueSearchValue: 'a' })).toBe('a');
});

test.each(['https://host.example', 'https://host.example/remotesearch'])(
  'package links use the vacation packages page when the search site is %s',
  async (site) => {
    // Both sites must give the same address, since a trailing /remotesearch is removed before the
    // package path is added.
    globalThis.RSHUrl = site;
    // Older versions of the app saved counts as text, and left out seniors.
    const rooms = [{ adults: '2', childAge: [] }] as unknown as StoredSearch['rooms'];
    await vacationFHDeeplink({ searchType: 'vacationsfh', segments: [], rooms });
    expect(opened()).toMatch(/^https:\/\/host\.example\/vacationpackages\/\?.*&R1=A2S0Ch0IL0IS0&/);
  },
);
