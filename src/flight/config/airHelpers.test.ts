import { replaceServices } from '../../../test/services';
import { pause } from '../../../test/waiting';
import { airHelpers } from './airHelpers';
import * as deviceStorage from './deviceStorage';

jest.mock('../../platform/cookieStore', () => ({
  cookieStore: { get: async () => ({ imp_uk: { value: '35' }, imp_ld_imp_car100: { value: '12' } }) },
}));

Object.assign(globalThis, deviceStorage);

describe('stored helpers', () => {
  test('the last 20 viewed contracts are remembered and marked in a list', async () => {
    for (const id of [...Array.from({ length: 21 }, (_, at) => `c${at}`), '1A', '2B', '1A']) {
      await airHelpers.saveRecentlyViewedContract(id);
    }
    const viewed = deviceStorage.getDataFromSessionStorage<string[]>('RecentlyViewContract');
    expect(viewed).toHaveLength(20);
    expect(viewed?.slice(0, 3)).toEqual(['1A', '2B', 'c20']);

    deviceStorage.saveInSessionStorage('selectedcontractdetails', { cid: 2, locatorkey: 'B' });
    const contracts = [1, 2, 3].map((XmlId) => ({ XmlId, ContractLocatorKey: 'ABC'[XmlId - 1]! }));
    const marked = await airHelpers.selectRecentlyViewedContract(contracts);
    expect(marked.map((contract) => [contract.isRecentViewContract, contract.isLastViewContract])).toEqual([
      ['1A', false],
      ['2B', true],
      [undefined, false],
    ]);
    expect(await airHelpers.selectRecentlyViewedContract()).toEqual([]);
  });

  test('an expiring value can be read until it expires', async () => {
    airHelpers.saveInLocalStorage('short', 'a');
    airHelpers.saveInLocalStorage('over', 'b', -1);
    airHelpers.saveInLocalStorage('empty', 0, 5);
    const read = airHelpers.getDataFromLocalStorageAsync;
    expect((await read('short'))?.value).toBe('a');
    expect([await read('over'), await read('empty'), await read('')]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
  });
});

describe('analytics helpers', () => {
  const attributes: [string, unknown][] = [];
  const properties: [string, string][] = [];
  const logEvent = jest.fn();
  replaceServices({
    addAttribute: (...attribute) => attributes.push(attribute),
    addEventScopeProp: (...property) => properties.push(property),
    logEvent,
  });
  beforeEach(() => {
    attributes.length = 0;
  });

  test.each([
    [
      'getRangeOfTen',
      [0, 10, 10.5, 20, 21, 100, 101, -1, '35', '', undefined, 'x', Number.NaN],
      [
        '0-10',
        '0-10',
        '11-20',
        '11-20',
        '20-30',
        '90-100',
        'More-Than-100',
        'More-Than-100',
        '30-40',
        '0-10',
        '',
        'More-Than-100',
        '',
      ],
    ],
    ['getRangeInHundred', [100, 100.01, 2000, 2000.5], ['0-100', '101-200', '1901-2000', 'More than 2000']],
    ['getRangeInFiveHundred', [500, 501, 2000, 2001], ['0-500', '501-1000', '1501-2000', 'More than 2000']],
  ] as const)('%s returns the right range for each amount', (name, amounts, labels) => {
    expect(amounts.map((amount) => airHelpers[name](amount))).toEqual(labels);
  });

  test('each propensity score is reported, and a missing one as 0', async () => {
    airHelpers.propensityScoreSegmentsForGA4();
    airHelpers.propensityScoreSegments();
    await pause();
    expect(properties).toHaveLength(17);
    expect(Object.fromEntries(properties)).toMatchObject({ imp_uk: '35', imp_ld_imp_exi: '0' });
    expect(attributes).toHaveLength(14);
    expect(Object.fromEntries(attributes)).toMatchObject({ imp_uk: '35', imp_ld_imp_car100: '11-20' });
  });

  test('a timer that was never started logs only its action', () => {
    airHelpers.setTimer('a');
    airHelpers.sendTimeEvent('a', 'a_time', 'a_loaded');
    airHelpers.setTimer();
    airHelpers.sendTimeEvent('a', 'a_time', 'again');
    expect(attributes).toEqual([['a_time', expect.any(Number)]]);
    expect(logEvent.mock.calls).toEqual([[{ Action: 'a_loaded' }], [{ Action: 'again' }]]);
  });

  test('the difference to alternate dates is reported in whole days', () => {
    const criteria = {
      flights: [{ flightDate: '2024-03-05T00:00:00' }, { flightDate: '2024-03-20T00:00:00' }],
    };
    airHelpers.trackDaysAndPrice(300, '2024-03-12', '03/18/2024', 280, criteria);
    expect(Object.fromEntries(attributes)).toEqual({
      altdate_search_depart: '03/05/2024',
      altdate_search_return: '03/20/2024',
      altdate_departdays: 7,
      altdate_returndays: -2,
      altdate_pricediff: -20,
      altdate_daysid: '7,-2',
    });
  });
});

describe('links', () => {
  test.each([
    ['/air/review?CID=12&locatorkey=AB', { cid: '12', locatorkey: 'AB' }],
    ['?seg[0]=A&seg[1]=B&seg=C', { seg: ['A', 'B', 'C'] }],
    ['?a=1=2&flag&b=&b=5', { a: '1', flag: true, b: '5' }],
    ['/air/review?', {}],
    [undefined, {}],
  ])('the query of %s is parsed into its values', (path, query) => {
    expect(airHelpers.getExactKeyValQueryString(path)).toEqual(query);
  });

  test.each([
    ['?sid=1&tabid=ab-3&x=2', '?sid=1&x=2'],
    ['?sid=1&TABID=7', '?sid=1&'],
    ['?tabid=1&tabid=2&mytabid=3', '?mytabid=3'],
    ['?tabid=&x=1', '?tabid=&x=1'],
  ])('tabid is removed from %s', (url, rest) => {
    expect(airHelpers.removeParameterFromUrl(url, 'tabid')).toBe(rest);
  });

  test('the travel-requirements link names the transit places', () => {
    const leg = (from: string, to: string, country: string) => ({
      DepartureAirport: from,
      ArrivalAirport: to,
      ArrivalCountryCode: country,
      departDate: '2024-03-05T23:30:00Z',
      cibtvisasLink: 'https://visas.example/?a=1',
    });
    const flights = [leg('JFK', 'LHR', 'GB'), leg('LHR', 'DEL', 'IN')];
    expect(airHelpers.sherpaUrlDeepLink(flights, 1)).toBe(
      'https://visas.example/?a=1&tripType=oneWay&originAirport=JFK&destinationAirport=DEL' +
        '&transitCountries=GB&transitAirports=LHR&departureDate=2024-03-05',
    );
    expect(airHelpers.sherpaUrlDeepLink(flights, 0)).toContain('&transitCountries=&transitAirports=&');
  });
});

describe('itineraries', () => {
  const flight = (from: string, to: string, countries: string, Layover?: string) => ({
    DepartureAirport: from,
    ArrivalAirport: to,
    DepartureCountryCode: countries.slice(0, 2),
    ArrivalCountryCode: countries.slice(2),
    Layover,
  });
  const contract = (...ListOfFlight: ReturnType<typeof flight>[]) => ({ trips: [{ ListOfFlight }] });
  const viaLosAngeles = contract(flight('JFK', 'LAX', 'USUS', '2h'), flight('HKG', 'XMN', 'HKCN'));

  test.each([
    [contract(flight('PEK', 'TPE', 'CNTW', '1h')), false, true, false],
    [contract(flight('PEK', 'TPE', 'CNTW')), false, false, false],
    [viaLosAngeles, false, false, true],
    [viaLosAngeles, true, false, false],
    [contract(flight('JFK', 'HKG', 'USHK', '2h'), flight('HKG', 'XMN', 'HKCN')), true, false, true],
    [undefined, false, false, false],
  ])(
    'travel advisories are shown for the right itineraries (case %#)',
    (detail, multiLeg, taiwan, hongKong) => {
      expect(airHelpers.showTravelAdvisory(detail)).toBe(taiwan);
      expect(airHelpers.showTravelAdvisoryHKandM(detail, multiLeg)).toBe(hongKong);
    },
  );

  test('groupObject groups items by the text of a field, in order of appearance', () => {
    const items = [{ g: '2' }, { g: '1' }, {}, { g: null }, { g: '2', last: true }] as {
      g?: string | null;
    }[];
    expect(airHelpers.groupObject(items, 'g', 'name', 'members')).toEqual([
      { name: '2', members: [{ g: '2' }, { g: '2', last: true }] },
      { name: '1', members: [{ g: '1' }] },
      { name: 'undefined', members: [{}] },
      { name: 'null', members: [{ g: null }] },
    ]);
  });

  test('the helpers for operating airlines, filters and sorting titles return the right results', () => {
    const operated = ['X', 'Y', '', 'X'].map((OperatedByText) => ({ OperatedByText }));
    expect(airHelpers.combineOperatedBy(operated)).toBe('X, Y');
    expect(airHelpers.ShowAllFiltersSelected([1, 2], 'x,y')).toBe(true);
    expect(airHelpers.ShowAllFiltersSelected([1, 2], 'x$y$z', true)).toBe(false);
    expect(airHelpers.ShowAllFiltersSelected()).toBe(true);
    expect(airHelpers.GetSortingTitle('EarliestArrival', {})).toBe('Earliest Arrival');
    expect(airHelpers.GetSortingTitle('Other', {})).toBe('other');
    expect(airHelpers.isTFRyanairBooking('19', ['FR'])).toBe(true);
    expect([airHelpers.getUpsellAttrLength([1], 1), airHelpers.getUpsellAttrLength([1], 1, true)]).toEqual([
      true,
      false,
    ]);
  });
});
