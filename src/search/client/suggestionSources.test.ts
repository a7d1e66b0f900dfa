import { getFlightSeachDetailsLS } from '../../flight/webcommon/flightSearch';
import {
  getDataFromNoteAPI,
  getRecentSearches,
  type RecentSearch,
} from '../../flight/webcommon/recentSearches';
import { getRecentSearch, getRecentSearchDestinations, popDestination } from './suggestionSources';
import { post } from './widgetClient';

jest.mock('./widgetClient', () => ({ post: jest.fn() }));
// Both modules read data that only a web page has.
jest.mock('../../flight/webcommon/flightSearch', () => ({ getFlightSeachDetailsLS: jest.fn() }));
jest.mock('../../flight/webcommon/recentSearches', () => ({
  getDataFromNoteAPI: jest.fn(),
  getRecentSearches: jest.fn(),
}));

const log = jest.fn();
const search = (destination: string, destinationText: string) =>
  ({ searchDetails: { segments: [{ destination, destinationText }] } }) as RecentSearch;

beforeEach(() => {
  jest.restoreAllMocks();
  log.mockClear();
  globalThis.AnalyticsServiceLogEvent = log;
});

test('popular destinations are listed for an origin, and a failed request gives none', async () => {
  const answer = (data: unknown, status = 200) =>
    jest.mocked(post).mockResolvedValueOnce({ status, data, headers: {} });
  answer([
    { FromCityCode: 'JFK', ToCityCode: 'LAS', ToCityName: 'Las Vegas', ToCityCountryCode: 'US' },
    { FromCityCode: 'JFK', ToCityCode: 'MIA', ToCityName: 'Miami', ToCityCountryCode: 'US' },
  ]);
  const rows = await popDestination('JFK', 'MULTICITY', 5);
  expect(post).toHaveBeenCalledWith(
    'popularDestination',
    expect.objectContaining({ from: 'JFK', max_records: 5, trip_type: 'onewaytrip' }),
  );
  expect(rows.map(({ Code, HeaderText }) => [Code, HeaderText])).toEqual([
    ['LAS', iLn.Widget.PopularDestination],
    ['MIA', undefined],
  ]);
  expect(rows[0]).toMatchObject({ Text: 'Las Vegas', CountoryCode: 'US', isPopularDestination: true });

  answer('busy', 202);
  expect(await popDestination('JFK', 'ROUNDTRIP', 5)).toEqual([]);
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ Action: 'populardestination_api_error' }));
  jest.mocked(post).mockResolvedValueOnce(undefined);
  expect(await popDestination('JFK', 'ROUNDTRIP', 5)).toEqual([]);
});

describe('destinations of recent searches', () => {
  const list = (...searches: [string, string][]) =>
    getRecentSearchDestinations(searches.map(([code, text]) => search(code, text))).map((row) => [
      row.Code,
      row.Text,
      row.HeaderText,
    ]);

  test('each code is listed once, with its latest name and without the current destination', () => {
    const form = { segments: [{ destination: 'BOS' }] };
    jest.mocked(getFlightSeachDetailsLS).mockReturnValueOnce(form as never);
    expect(
      list(['GSO', 'GSO - Greensboro, NC'], ['BOS', 'BOS - Boston, MA'], ['GSO', 'GSO - Winston-Salem, NC']),
    ).toEqual([['GSO', 'Winston-Salem', 'RECENT SEARCH']]);
    expect(list(['MIA', 'MIA - Miami, FL'], ['LAX', 'LAX - Los Angeles, CA'])).toEqual([
      ['MIA', 'Miami', 'RECENT SEARCHES'],
      ['LAX', 'Los Angeles', undefined],
    ]);
  });

  test('the list ends at a text that names no city', () => {
    expect(list(['MIA', 'MIA - Miami, FL'], ['LAX', 'LAX'], ['JFK', 'JFK - New York'])).toEqual([
      ['MIA', 'Miami', undefined],
    ]);
    expect(log).toHaveBeenCalledWith(expect.objectContaining({ Action: 'errorinparsing' }));
  });
});

test('recent searches are stored as a promise that never rejects', async () => {
  jest.mocked(getDataFromNoteAPI).mockRejectedValueOnce(new Error('no page'));
  getRecentSearch('FLIGHTS', 'www.zentaro.example');
  expect(await globalThis.recentSearchPromise!.FLIGHTS).toEqual([]);
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ Action: 'apicallfailed' }));

  const notes = [{ ArgsLabel: 'a' }];
  const answer = { status: 200, data: [{ NoteArgs: notes }] };
  jest.mocked(getDataFromNoteAPI).mockResolvedValueOnce(answer as never);
  const found = [search('MIA', 'MIA - Miami')];
  jest.mocked(getRecentSearches).mockReturnValueOnce(found);
  getRecentSearch('FLIGHTS');
  expect(await globalThis.recentSearchPromise!.FLIGHTS).toBe(found);
});
