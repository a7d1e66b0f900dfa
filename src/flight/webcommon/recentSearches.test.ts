import axios from 'axios';
import { addToDate, formatDate, startOfDay, toStamp } from '../../common/time/dates';
import { cookieManager } from './cookieManager';
import { getDataFromNoteAPI, getRecentSearches, type RecentSearchNote } from './recentSearches';

const isoDay = (days: number) => formatDate(addToDate(new Date(), days, 'day'), 'yyyy-mm-dd');
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

type Changes = { category?: string; data?: object; search?: object };

const note = (
  label: string,
  { category = 'LST', data, search }: Changes,
  defaults: object,
): RecentSearchNote =>
  ({
    ArgsLabel: label,
    ArgsCategory: category,
    Data: {
      DeepLinkUrl: 'tripType=1',
      PriceExDateTime: inMinutes(30),
      RefreshDateTime: '"2024-03-15T13:05:00"',
      SearchDetail: { ...defaults, ...search },
      ...data,
    },
  }) as unknown as RecentSearchNote;

const flight = (label: string, changes: Changes = {}) =>
  note(label, changes, {
    Segments: [
      { Origin: 'LAS', OriginName: '', Destination: 'LAX', DestinationName: 'Los Angeles', Date: isoDay(1) },
    ],
    Travelers: { Adults: 1, Seniors: 0, Child: 2, InfantsOnLap: 0, SeatInfants: 0 },
    ServiceClass: 'PREMIUMECONOMY',
    TripType: 'OPENJAW',
    IsDirectFlight: false,
  });

const hotel = (label: string, changes: Changes = {}) =>
  note(label, changes, {
    CheckinDate: isoDay(0),
    CheckoutDate: isoDay(2),
    LocationDisplayName: 'Las Vegas',
    LocationID: '17',
    Room: [{ adults: 2, childAges: [4] }],
  });

const keys = (notes: RecentSearchNote[]) => getRecentSearches(notes).map(({ key }) => key);

test('at most three recent searches are shown, without duplicates, booked or unreadable ones', () => {
  const unreadable = flight('d', { data: { SearchDetail: {} } });
  const withoutFare = flight('f', { category: 'PYT' });
  const FareDetails = { BaseFare: 1, Tax: 1, DisplayCurrencyInfo: { Symbol: '$' } };
  const withoutRatio = flight('g', { category: 'PYT', data: { FareDetails } });
  const notes = [
    flight('a', { category: 'BKD' }),
    flight('a'),
    flight('a'),
    unreadable,
    withoutFare,
    withoutRatio,
    flight('b'),
    flight('c'),
    flight('e'),
  ];
  expect(keys(notes)).toEqual(['a', 'b', 'c']);
});

test("a flight search is listed until the end of its date in the traveller's time zone", () => {
  const on = (label: string, days: number) =>
    flight(label, { search: { Segments: [{ Origin: 'LAS', Destination: 'LAX', Date: isoDay(days) }] } });
  expect(keys([on('yesterday', -1), on('today', 0), on('tomorrow', 1)])).toEqual(['today', 'tomorrow']);
});

test('a recent flight search is converted to a search form', () => {
  expect(getRecentSearches([flight('a')])[0]!.searchDetails).toMatchObject({
    segments: [
      {
        originText: 'LAS',
        destinationText: 'Los Angeles',
        date: toStamp(startOfDay(addToDate(new Date(), 1, 'day'))),
        departureTime: '1100',
      },
    ],
    travelers: { child: 2, childAge: ['7', '7'] },
    serviceClass: 5,
    tripType: 'ROUNDTRIP',
    isOpenJaw: true,
  });
});

test('a recent search shows its price in the stored currency until the price expires', () => {
  const fare = () => ({ BaseFare: '100.456', Tax: 23, DisplayCurrencyInfo: { Ratio: '1,5', Symbol: 'Rs.' } });
  const [priced, expired] = getRecentSearches([
    flight('a', { category: 'PYT', data: { FareDetails: fare() } }),
    flight('b', { category: 'PYT', data: { FareDetails: fare(), PriceExDateTime: inMinutes(-1) } }),
  ]);
  expect(priced).toMatchObject({
    type: 'PYT',
    fareDetails: { wholePrice: '185', decimalPrice: '18', symbol: 'Rs', refreshDate: 'Fri, Mar 15, 1:05PM' },
  });
  expect(expired).toMatchObject({ type: 'LST', fareDetails: { price: 123.456 } });
  expect(expired!.fareDetails).not.toHaveProperty('wholePrice');
});

test('a recent hotel search shows a shortened hotel name', () => {
  const ContractDetail = { HotelName: 'The Grand Old Palace by the Sea', AverageNightlyRateHotel: '80.5' };
  const [entry] = getRecentSearches(
    [
      hotel('a', {
        category: 'DTL',
        data: { ContractDetail, FareDetails: {} },
        search: { CheckinDate: `"${isoDay(0)}T00:00:00"` },
      }),
    ],
    'HOTELS',
  );
  expect(entry).toMatchObject({
    fareDetails: { price: 80.5, wholePrice: '80', decimalPrice: '50', symbol: '$' },
    searchDetails: {
      location: 'The Grand Old Palace...',
      segments: [{ origin: '17', date: toStamp(startOfDay(new Date())) }, {}],
      rooms: [{ adults: 2, child: 1, childAge: [4] }],
    },
  });
});

test('recent searches are requested with the person id from the visitor cookie', async () => {
  const adapter = jest.fn(async (config) => ({ config, data: [], status: 200, statusText: '', headers: {} }));
  axios.defaults.adapter = adapter;
  const page = { domain: 'm.zentaro.example', cookie: 'a=1' };
  Object.defineProperty(globalThis, 'document', { value: page, configurable: true });
  cookieManager.createCookie('ZUVedoravad', 'VQUserId=4&ProfileUserId=g1', 1);
  await getDataFromNoteAPI('HOTELS', 'www.zentaro.example');
  Reflect.deleteProperty(globalThis, 'document');
  const [{ url, headers }] = adapter.mock.calls[0]!;
  expect(url).toMatch(/personnote\/\?&category_=recentsearchhotel&take_=10$/);
  expect(headers.toJSON()).toMatchObject({
    'X-DomainId': 'm.zentaro.example',
    'X-Debug': 'false',
    'X-PersonGuid': 'g1',
  });
});

test('requesting recent searches throws when there is no web page', () => {
  const adapter = jest.fn();
  axios.defaults.adapter = adapter;
  expect(() => getDataFromNoteAPI('FLIGHTS', 'www.zentaro.example')).toThrow();
  expect(adapter).not.toHaveBeenCalled();
});
