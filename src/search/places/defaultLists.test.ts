import axios, { AxiosHeaders } from 'axios';
import { callService } from '../../../services';
import { requestNearestAirport } from '../client/airportLookups';
import { initApiClient } from '../client/widgetClient';
import {
  geoLocationList,
  getdestinationList,
  getRecentData,
  type HostRecentSearch,
  type Lookups,
  type PickerContext,
  startLookups,
} from './defaultLists';
import type { SuggestionRow } from './placeTypes';

const texts = () => globalThis.iLn.WidgetResources;
const picker: PickerContext = { field: 'TO', kind: 'air', resentTopVal: true, tripType: 'ROUNDTRIP' };
const nothing: Lookups = { savedSearches: [], topPlaces: [], hasNearestPlace: true };
const flightTo = (code: string, name?: string) => ({
  segmentDetails: [{ originAirportCode: 'JFK', destinationAirportCode: code, destinationAirportName: name }],
});
const short = (rows: SuggestionRow[]) => rows.map(({ Code, HeaderText }) => `${HeaderText ?? ''}|${Code}`);

let cases = '';
let asked: string[] = [];
beforeEach(() => {
  cases = '';
  asked = [];
  requestNearestAirport.clear();
  globalThis.FEATURES = { isGeoLocAutoSuggest: true, isPopularDestination: true, isAnyWhereText: true };
  axios.defaults.adapter = async (config) => {
    const url = axios.getUri(config).replace(/^https?:\/\/[^/]+/, '');
    asked.push(url);
    const body = config.data && JSON.parse(config.data);
    const method = config.method === 'post' ? 'POST' : 'GET';
    const { status, data } = await callService<unknown>(method, url, { body, cases });
    if (status !== 200) throw new Error(`status ${status}`);
    return { status, data, statusText: '', headers: new AxiosHeaders(), config };
  };
  initApiClient();
});

test('the default destination lists appear in their order, each with one header', async () => {
  const lists = { ...picker, recentFlights: [flightTo('MIA', 'Miami'), flightTo('MIA'), flightTo('BOS')] };
  const rows = short(await getdestinationList('JFK', lists, startLookups(lists)));
  const marks = [
    `${texts().RecentDestinationSearch}|MIA`,
    '|BOS',
    `${texts().TopDestinationSearch}|LAX`,
    `${iLn.Widget.PopularDestination}|LAS`,
  ];
  expect(rows.slice(0, 4)).toEqual(marks);
  expect(rows.filter((row) => !row.startsWith('|'))).toHaveLength(3);
  expect(rows.at(-1)).toBe('|Any');
  expect(rows.length).toBeGreaterThan(12);
  expect(asked.filter((url) => url.includes('GetGeoAirportDetail'))).toHaveLength(1);
});

test('the origin is not offered as a destination', async () => {
  const lists = { ...picker, leavesFrom: 'LAX' };
  const rows = short(await getdestinationList('X', lists, startLookups(lists)));
  expect(rows[0]).toBe(`${texts().TopDestinationSearch}|LAS`);
});

test('a source that fails adds no places and does not hide those of other sources', async () => {
  cases = 'status500@GetGeoAirportDetail';
  const lists = { ...picker, recentFlights: [{} as HostRecentSearch] };
  const rows = short(await getdestinationList('X', lists, startLookups(lists)));
  expect(rows[0]).toBe(`${texts().TopDestinationSearch}|LAS`);
  cases = 'status500';
  const nearest = geoLocationList(picker);
  expect(short(await getdestinationList('JFK', picker, startLookups(picker)))).toEqual(['|Any']);
  expect(await nearest).toEqual([]);
});

test.each<[string, Partial<PickerContext>, string[]]>([
  ['hotels', { kind: 'hotel', tab: 'hotels', field: 'FROM' }, ['RecentDestinationSearch|1', '|2']],
  ["a car's pick-up", { kind: 'car', tab: 'cars', field: 'FROM' }, ['RecentPickupSearch|1', '|2']],
  ["a car's drop-off", { kind: 'car', tab: 'cars' }, ['|undefined', '|4']],
  ['packages with a flight', { kind: 'vacation', tab: 'vacations' }, ['RecentDestinationSearch|3']],
  ['a list that is switched off', { kind: 'hotel', tab: 'hotels', resentTopVal: false }, []],
])('the places of saved searches are listed correctly for %s', (_name, more, expected) => {
  const saved = (from: string, to: string, fields: object) => ({
    segments: [
      { origin: from, originText: from },
      { origin: to, originText: to },
    ],
    ...fields,
  });
  const savedSearches = [
    saved('1', '3', { isSameDropoffLocation: true }),
    saved('2', '4', { tripType: 'HC' }),
  ];
  const rows = short(getRecentData({ ...picker, ...nothing, ...more, savedSearches }));
  const withTexts = expected.map((row) => row.replace(/^\w+/, (key) => texts()[key as 'RecentPickupSearch']));
  expect(rows).toEqual(withTexts);
});
