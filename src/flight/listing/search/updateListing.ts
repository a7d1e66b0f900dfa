/*
 * Turns a search response into one UPDATE_LISTING action, so that the fares, filters, tabs and
 * matrix change in the store together. updateListing first remembers the running search, then
 * reads stored flags, loads further pages if a card in view needs them and marks the contracts.
 * All of this takes time, so it checks afterwards that the search is still the same and otherwise
 * drops the response. The other functions here build parts of the payload.
 */
import { airStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { ListingUpdate } from '../../store/listing';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import type { ListingRecord } from '../../store/listing/record';
import type { Matrix } from '../../store/listing/results';
import { getAlternateMatrixData } from '../list/alternateMatrix';
import { getEachWayData, markContracts } from '../list/listUpdates';
import { getFilterCount } from '../list/storedFilterCount';
import type { ListingData, StoredListingData } from '../listingData';
import { keepCardInView } from '../pageScroll';
import { rememberSearch } from './listingRun';
import { withCardInView } from './withCardInView';

declare global {
  /** "v1" hides a matrix with only one row. */
  var listingUIEnhancement: string | undefined;
}

/** Contract status of a fare that sold out after the number of travellers had changed. */
const SOLD_OUT_FOR_PARTY = 10;
/**
 * Session storage entry that contractStatus reads and then empties, so one sold-out ending affects
 * one completed response.
 */
const PARTY_SOLD_OUT_KEY = 'show_update_travelers_soldout';

/** Converts a response to the record in the store, where its fields have other names. */
function listingRecord(answer: StoredListingData, isRecommended: boolean): ListingRecord {
  // Fields that the response leaves out get a fixed default here, such as null, 0, -1 or an empty
  // text. Several display flags start as false with each response; updateListing replaces
  // showCheapestBanner afterwards. showCallPulse is the opposite of IsSearchCompleted, so it is on
  // while results are still coming. Without a filter, flagEachWay is false.
  const { SelectedFlightFilter: filter } = answer;
  return {
    sid: answer.sid,
    search: answer.search,
    searchKey: answer.searchKey,
    deeplink: answer.deeplink ?? '',
    isMiniSearchCompleted: answer.IsMiniSearchCompleted,
    isSearchCompleted: answer.IsSearchCompleted,
    criteria: answer.criteria ?? null,
    flexiFares: answer.flexiFares ?? null,
    isNearByExist: answer.IsNearByExist,
    isFlexiFaresExist: answer.IsFlexiFaresExist,
    flagEachWayDepartSelect: false,
    flagEachWay: filter?.Boundtype === 1,
    selectedTrip: answer.selectedTrip ?? null,
    IsSRI: answer.IsSRI,
    showCallPulse: !answer.IsSearchCompleted,
    searchError: String(answer.SearchError || ''),
    isShowModifySearchBanner: answer.IsShowModifySearchBanner,
    isNewsletterSignUp: answer.IsNewsletterSignUp,
    isRecommenderScoreExist: answer.IsRecommenderScoreExist,
    showPartialListing: answer.showPartialListing,
    airlines: answer.airlines ?? null,
    LowestFare: answer.LowestFare,
    ExactAvgPrice: answer.AvgPrice || 0,
    additionalCarrierSearchCount: answer.AdditionCarrierSearchCount || '-1_-1_-1',
    LowestFareForAlternateDate: answer.LowestFareForAlternateDate,
    LowestExactFare: answer.LowestFareForExactMatch,
    InvalidAirPortList: answer.InvalidAirPortList,
    showedInActvityPopup: false,
    ShoWBellIcon: answer.ShoWBellIcon,
    ShowAlternateMsg: answer.ShowAlternateMsg,
    NoResultMessageType: answer.NoResultMessageType ?? 'NONE',
    IsExpressCheckout: answer.isExpressCheckout,
    isRecommended,
    ContractStatus: answer.ContractStatus ?? 0,
    OmbrixTestList: answer.OmbrixTestList ?? {},
    DefaultValueOpaqueType: answer.DefaultValueOpaqueType ?? -1,
    showListing: false,
    IsEachWayTripSelection: answer.IsEachWayTripSelection,
    IsShowAppDownLoadBanner: answer.IsShowAppDownLoadBanner,
    DisplayIndexOfAppBanner: answer.DisplayIndexOfAppBanner,
    IsGetPromoCodeCopyChange: answer.IsGetPromoCodeCopyChange,
    IsSimiliarFlightsGroupingEnabled: answer.IsSimiliarFlightsGroupingEnabled,
    enableFiltersOnEachway: answer.EnableFiltersOnEachway,
    ShowAlternateMatrixBanner: answer.ShowAlternateMatrixBanner,
    IsAlternateCabin: answer.IsAlternateCabin,
    MaxAllowedRedeemAmount: answer.MaxAllowedRedeemAmount,
    LowestFareMaxAllowedRedeemAmount: answer.LowestFareMaxAllowedRedeemAmount,
    LowestNonExactFare: answer.LowestNonExactFare,
    MaxAllowedPriceLoyaltyRR: answer.MaxAllowedPriceLoyaltyRR,
    LmsPopUpDelayToShow: answer.LmsPopUpDelayToShow,
    EnabledBaggageAllowanceV2: answer.EnabledBaggageAllowanceV2,
    EnableGraphSliderFilters: answer.EnableGraphSliderFilters,
    ChannelName: answer.ChannelName,
    uniqueSearchKey: answer.uniqueSearchKey,
    flexiBannerIndex: answer.flexiBannerIndex ?? 0,
    IsExactSearchCompleted: answer.IsExactSearchCompleted,
    IsNonExactSearchCompleted: answer.IsNonExactSearchCompleted,
    showCheapestBanner: false,
    bannerIndexInfo: answer.BannerIndexInfo ?? [],
  };
}

function matrixOf({ matrix, SelectedFlightFilter: filter }: ListingData): Matrix | null {
  const data = matrix?.data ?? [];
  // Without a matrix or a filter there is nothing to show. Under "v1", one row gives null and two
  // rows give a matrix; otherwise even an empty matrix is passed on.
  if (!matrix || !filter || (globalThis.listingUIEnhancement === 'v1' && data.length < 2)) return null;
  const { isFirstRowFlights, isSecondRowFlights, isThirdRowFlights, stops } = matrix;
  return {
    data,
    isFirstRowFlights,
    isSecondRowFlights,
    isThirdRowFlights,
    stops,
    selectedAirlines: filter.Airlines ?? 'all',
    selectedStops: filter.NewStops ?? 'all',
  };
}

/**
 * Accepts a response as well as a stored record, since both have OmbrixTestList. A missing list or
 * test turns into the text "undefined", which matches neither variant, so the result is false.
 */
export const isCheapestSortOn = ({ OmbrixTestList }: Pick<ListingRecord, 'OmbrixTestList'>): boolean =>
  ['v1', 'v2'].includes(String(OmbrixTestList?.showListingSortbyCheapest));

async function contractStatus(answer: StoredListingData): Promise<number | undefined> {
  const ending = await airStorage.getDataFromSessionStorage(PARTY_SOLD_OUT_KEY);
  // While the search is unfinished the entry stays in storage, so that the completed response can
  // still find it. Until then the status of the response itself is returned.
  if (!answer.IsSearchCompleted || ending !== 'UpdateTravelerSoldOut') return answer.ContractStatus;
  // Emptied before the status is returned. A first completed response gives 10, and the next one
  // gives its own status again.
  await airStorage.saveInSessionStorage(PARTY_SOLD_OUT_KEY, '');
  return SOLD_OUT_FOR_PARTY;
}

export const updateListing =
  (answer: StoredListingData, isRecommended: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Has to run before the first await, because the check it returns must cover everything that
    // happens during the waits below.
    const isSameSearch = rememberSearch(getState);
    const { SelectedFlightFilter: filter, DefaultFlightFilter: all } = answer;
    const ContractStatus = await contractStatus(answer);
    await airStorage.saveInSessionStorage('paxchangestatus', '');
    // Storage is read only if the cheapest sort is on and the "all" tab is selected. In all other
    // cases the banner stays off.
    const showsCheapest =
      isCheapestSortOn(answer) && filter?.selectedTab === 'all'
        ? await airStorage.getDataFromSessionStorage('updateCheapestbanner')
        : false;
    // The list can be longer than the one in the response, and the page higher than the one in the
    // filter, if more pages were loaded. The payload must use these two values together, or the
    // list and its page number would not match.
    const { contracts, page } = await dispatch(withCardInView(answer));
    const marked = await dispatch(markContracts(contracts));
    // Stands after the last wait. An earlier check would let a slow response overwrite the results
    // of a newer search.
    if (!isSameSearch()) return;

    // The order of the spreads matters: ContractStatus replaces the value from the response, and
    // showCheapestBanner replaces the false from listingRecord. Without a filter the selected tab
    // is "recommender"; a filter that names no tab gives an empty text. cfarContractAvailable
    // looks at all loaded pages and needs one price above 0.
    const payload: ListingUpdate = {
      listingData: {
        ...listingRecord({ ...answer, ContractStatus }, isRecommended),
        showCheapestBanner: Boolean(showsCheapest),
      },
      recommendedlistingData: {
        listingAvgPrice: answer.listingAvgPrice ?? 0,
        totalPriceWithDisount: answer.totalPriceWithDisount ?? 0,
        totalRedeemAmount: answer.totalRedeemAmount,
        soldoutContract: answer.soldoutContract ?? null,
      },
      eachWayData: getEachWayData(filter, answer.selectedTrip),
      AlternateFareData: getAlternateMatrixData(
        answer.flexiFares,
        answer.LowestFareForExactMatch,
        answer.criteria,
        filter?.AlternateDepartDate,
        filter?.AlternateReturnDate,
      ),
      tabsData: {
        tabList: answer.TabList ?? null,
        sortList: answer.SortList ?? null,
        selectedTab: filter ? (filter.selectedTab ?? '') : 'recommender',
        cfarContractAvailable: contracts.some(
          ({ CFARLisitingResponse }) => (CFARLisitingResponse?.DisplayPrice ?? 0) > 0,
        ),
      },
      contractData: { contracts: marked, page },
      filterData: {
        selectedFlightFilter: filter,
        defaultFlightFilter: all,
        totalResult: answer.TotalResult,
        showFilteredMsg: answer.ShowFilteredMsg,
        filterCount: getFilterCount(filter, all),
        enableFiltersOnEachway: answer.EnableFiltersOnEachway,
      },
      matrixv2: answer.matrixV2,
      matrixData: matrixOf(answer),
    };
    // The dispatch is passed as a function, so that keepCardInView can act around the change of
    // the list.
    keepCardInView(() => dispatch({ type: types.UPDATE_LISTING, payload }));
  };
