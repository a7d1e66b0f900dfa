import type { UnknownAction } from 'redux';
import type { Contract } from '../types';
import { airListingReducer, type ListingUpdate } from './index';

const initial = airListingReducer(undefined, { type: '@@init' });
const run = (...actions: [type: string, payload?: unknown][]) =>
  actions.reduce(
    (state, [type, payload]) => airListingReducer(state, { type, payload } as UnknownAction),
    initial,
  );

const fare = (XmlId: number) => ({ XmlId }) as Contract;

const { isDestroyed, isLoaderBar, disableSearchErrorPopup, ...answered } = initial.listing;
const update: ListingUpdate = {
  listingData: { ...answered, sid: 7 },
  recommendedlistingData: initial.recommendedlisting,
  eachWayData: { isEachWaySelected: true, selectedTrip: null },
  matrixData: null,
  matrixv2: { rows: 2 },
  contractData: { contracts: [fare(1)], page: 2 },
  AlternateFareData: { alternateRawFares: null, alternateFares: null, arrivals: null, departs: null },
  tabsData: { tabList: [], sortList: [], selectedTab: 'recommender', cfarContractAvailable: true },
  filterData: {
    selectedFlightFilter: { NewStops: '0' },
    totalResult: 40,
    filterCount: 1,
    showFilteredMsg: '',
  },
};

describe('a new response of the listing service', () => {
  const state = run(
    ['SHOW_LOADER_BAR', true],
    ['DISPLAY_FILTER', true],
    ['UPDATE_FILTER_TAB', 'price'],
    ['UPDATE_CONVERSATIONAL_FILTER', true],
    ['UPDATE_MATRIX_SLIDE', { selectedMatrixSlide: 4 }],
    ['PROMOCODE_API_RESPONSE', { promoCodeDetails: { code: 'FLY10' } }],
    ['UPDATE_POSITION', { eachWaySelectScrollPosition: 10, selectContractScrollPosition: 20 }],
    ['UPDATE_LISTING', update],
  );

  test('replaces the stored records completely', () => {
    expect(state.listing).toEqual(update.listingData);
    expect(state.listing).not.toHaveProperty('isLoaderBar');
    expect(state.matrix).toEqual(initial.matrix);
    expect(state.tabs).toEqual(update.tabsData);
    expect(state.filter).toEqual({
      ...initial.filter,
      ...update.filterData,
      defaultFlightFilter: undefined,
      enableFiltersOnEachway: undefined,
    });
    expect(state.filter).not.toHaveProperty('convFilterSelected');
  });

  test('keeps data that is not part of a response, until the listing is reset', () => {
    expect(state.promoCode.promoCodeDetails?.code).toBe('FLY10');
    expect(state.selectContractScrollPosition).toBe(20);
    expect(airListingReducer(state, { type: 'RESET_LISTING' })).toEqual(initial);
  });
});

describe('filters', () => {
  test.each<[string, unknown[], object]>([
    ['stop', ['0,2'], { NewStops: '0,2' }],
    ['alliancesfilter', ['SA$OW', 'SA,OW'], { Alliances: 'SA$OW' }],
    ['returnttimefilter', ['06:00', '12:00'], { MinReturnTime: '06:00', MaxReturnTime: '12:00' }],
    ['departdurationfilter', [0, 720], { TotalDepartDuration: 720, TotalDepartDurationApplied: true }],
    ['sameairports', [true], { sameDepartAirport: true, sameReturnAirport: true }],
    ['price', [100, 300], {}],
  ])('using the filter %s gives the right selection at once', (type, values, change) => {
    const filtered = run(
      ['UPDATE_SELECTED_FILTER', { selectedFilter: { Engine: 'all' }, filterCount: 0 }],
      [type, values],
    );
    expect(filtered.filter.selectedFlightFilter).toEqual({ Engine: 'all', ...change });
  });

  test('an airline filter used before any response creates a selection, a price filter does not', () => {
    expect(run(['airline', ['DL']]).filter.selectedFlightFilter).toEqual({ Airlines: 'DL' });
    expect(run(['price', [1, 2]]).filter.selectedFlightFilter).toBeNull();
  });
});

test('the first page of fares resets the page number, and further pages are added to it', () => {
  const firstPage: [string, unknown] = ['UPDATE_CONTRACTS', { contracts: [fare(1)] }];
  expect(run(['UPDATE_PAGE', { page: 5 }], firstPage).contractList.page).toBe(1);
  const { contracts, page } = run(firstPage, [
    'APPEND_CONTRACTS',
    { contracts: [fare(2)], page: 2 },
  ]).contractList;
  expect([contracts.map(({ XmlId }) => XmlId), page]).toEqual([[1, 2], 2]);
});

test('a search on other dates stores its status and dates beside its fares, until they are reset', () => {
  const found = { alternateRawFares: [], alternateFares: {}, arrivals: [], departs: [] };
  const searching = { alternateStatus: 'inprogress', DepartDate: '03/05/2025', ReturnDate: '03/12/2025' };
  const { alternateMatrix } = run(
    ['UPDATE_ALTERNATE_MATRIX', found],
    ['UPDATE_ALTERNATE_SEARCH_STATUS', searching],
  );
  expect(alternateMatrix).toEqual({
    ...found,
    alternateNewSearchStatus: 'inprogress',
    selectedAlternateDepartDate: '03/05/2025',
    selectedAlternateReturnDate: '03/12/2025',
  });
  expect(run(['UPDATE_ALTERNATE_MATRIX', found], ['RESET_ALTERNATE_MATRIX', {}]).alternateMatrix).toEqual(
    initial.alternateMatrix,
  );
});

test('a response for alternate dates replaces the criteria and the recommender flag', () => {
  const { listing } = run(['UPDATE_ALTERNATE_LISTING', { IsRecommenderScoreExist: true, flexiFares: [] }]);
  expect(listing).toMatchObject({ isRecommenderScoreExist: true, flexiFares: [], criteria: undefined });
});

test('a new sign-up replaces the flags of the earlier one', () => {
  const { promoCode } = run(
    ['UPDATE_NEWSLETTERSIGNUP', { isNewsletterSignUp: true, isDealsSignUp: true, isFareAlertSignUp: true }],
    ['UPDATE_NEWSLETTERSIGNUP', { isNewsletterSignUp: true }],
  );
  expect([promoCode.isNewsletterSignUp, promoCode.isDealsSignUp, promoCode.isFareAlertSignUp]).toEqual([
    true,
    undefined,
    undefined,
  ]);
});
