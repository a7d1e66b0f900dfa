/*
 * Serves the list of found fares and the calls that filter, sort, page and narrow it. Fares take
 * one path: possibleFares drops the sold-out ones and applies a selected direction, then listPart
 * arranges them for the tab, filters them and cuts out a page. The state between calls lives on
 * the saved search: the filter selection, the selected flight and the number of listing requests.
 * The handlers change that state first and then build the answer from it, so that the answer shows
 * the change.
 */
import { lastSoldOut } from '../bookings/bookings';
import { paidByPoints } from '../bookings/purchase';
import { airlines } from '../data/airlines';
import { cents, sumOf } from '../money';
import { contractRecord } from '../offers/contract';
import { type Fare, OPEN_FARE } from '../offers/fares';
import { changeSelection, defaultFilter, filterFares, noSelection, selectedFilter } from '../offers/filters';
import { lowestFares } from '../offers/lowestFares';
import { toCriteria, writeSearch } from '../offers/search';
import { faresOf, type KeptSearch, keptSearch } from '../offers/searches';
import { minutesOf } from '../offers/ways';
import { delayedReply, route, type ServiceRequest, type ServiceState } from '../router';

type ListingRequest = { sid?: number | string; isrecommended?: boolean };
type Request<Body> = ServiceRequest<{ sid?: number | string } & Body>;

const pageSize = 20;

const priceOf = (fare: Fare) => fare.PriceDetails.DisplayPrice;
/**
 * -1 means that there is no fare, which a price of 0 could not express. The listing turns it into
 * 0 for its own price fields.
 */
const lowest = (fares: Fare[]) => (fares.length ? Math.min(...fares.map(priceOf)) : -1);
/** Price that a tab displays: that of its first fare. */
const firstPrice = ([first]: Fare[]) => (first ? priceOf(first) : -1);
const flyingTime = ({ trips }: Fare) => trips.reduce((total, trip) => total + minutesOf(trip.travelTime), 0);
const isElsewhere = (fare: Fare) => fare.IsAlternateDate || fare.IsNearByAirport;

/** How each tab sorts or filters the fares. They arrive cheapest first. */
const tabs: { Title: string; Value: string; arrange: (fares: Fare[]) => Fare[] }[] = [
  {
    Title: 'Recommended',
    Value: 'recommender',
    arrange: (fares) => {
      // Recommended fares come first, then those marked cheapest, then the rest. The sort is
      // stable, so fares of equal rank stay cheapest first. It works on a copy because the other
      // tabs arrange the same array.
      const rank = (fare: Fare) => (fare.IsRecommend ? 0 : fare.IsCheapest ? 1 : 2);
      return [...fares].sort((a, b) => rank(a) - rank(b));
    },
  },
  { Title: 'Cheapest', Value: 'all', arrange: (fares) => fares },
  {
    Title: 'Shortest',
    Value: 'shortest',
    // Also sorts a copy. Of two fares with the same flying time, the cheaper one stays ahead.
    arrange: (fares) => [...fares].sort((a, b) => flyingTime(a) - flyingTime(b)),
  },
  { Title: 'FlexiFare', Value: 'flexifare', arrange: (fares) => fares.filter(isElsewhere) },
];

/**
 * Compares a direction by its content, since different fares can contain the same flights. It
 * counts from 1, so boundtype 1 reads trips[0]. Flight numbers and departure dates must all agree,
 * in order.
 */
const wayKey = (fare: Fare, boundtype: number) =>
  JSON.stringify(fare.trips[boundtype - 1]?.ListOfFlight.map((one) => [one.FlightNumber, one.departDate]));

/**
 * Returns the fares that can be shown, without sold-out ones. Once the traveller has selected one direction, only fares
 * with exactly that flight remain.
 */
function possibleFares(savedSearch: KeptSearch, sid: number): Fare[] {
  // Sold-out fares go before the selected one is looked up. If that one has sold out itself, the
  // selection has no effect and all remaining fares are shown.
  const fares = faresOf(savedSearch, sid).filter((fare) => !savedSearch.soldOut.includes(fare.XmlId));
  const { selectedFlight } = savedSearch;
  const chosen = selectedFlight && fares.find((fare) => fare.XmlId === selectedFlight.xmlid);
  return chosen
    ? fares.filter(
        (fare) => wayKey(fare, selectedFlight.boundtype) === wayKey(chosen, selectedFlight.boundtype),
      )
    : fares;
}

/** Returns the fare with only one of its directions: 1 departing, 2 return. */
const oneWay = (fare: Fare, boundtype: number): Fare => ({
  ...fare,
  trips: fare.trips.slice(boundtype - 1, boundtype),
});

/** Returns the fare whose departing or return flight was selected, reduced to that direction. */
function selectedTrip({ selectedFlight }: KeptSearch, fares: Fare[]) {
  const chosen = selectedFlight && fares.find((fare) => fare.XmlId === selectedFlight.xmlid);
  if (!chosen) return undefined;
  const one = oneWay(chosen, selectedFlight.boundtype);
  // The count is that of the fares passed in. possibleFares has already reduced these to the ones
  // sharing the selected flight, so it tells how many combinations are left.
  return {
    ...one,
    trips: one.trips.map((trip) => ({ ...trip, NoOfReturnFlight: fares.length })),
    IsDepartTripSelected: selectedFlight.boundtype === 1,
  };
}

/** Returns the data that every call changing the list responds with. */
function listPart(savedSearch: KeptSearch, fares: Fare[], page = 1) {
  const selection = savedSearch.selection ?? noSelection();
  const { selectedFlight } = savedSearch;
  // An unknown tab falls back to the first one.
  const tab = tabs.find(({ Value }) => Value === selection.selectedTab) ?? tabs[0]!;
  const found = filterFares(tab.arrange(fares), selection);
  // Pages count from 1: page 2 takes the fares at index 20 to 39. A page past the end is empty.
  const pageFares = found.slice((page - 1) * pageSize, page * pageSize);
  const least = (list: Fare[]) => lowest(filterFares(list, selection));
  // The two prices are compared after filtering, so the banner refers only to fares that the
  // traveller would see. With 90 elsewhere and 100 for the exact search it appears. If either side
  // has no fare, its -1 keeps the banner away.
  const elsewhere = least(fares.filter(isElsewhere));
  const isCheaperElsewhere = elsewhere >= 0 && elsewhere < least(fares.filter((fare) => !isElsewhere(fare)));
  // Once one direction is selected, the list offers the other: 3 - 1 gives 2, the return, and 3 -
  // 2 gives 1. TotalResult counts the filtered fares before paging, and each tab's MinPrice is
  // computed with the same filters as the list.
  return {
    DefaultFlightFilter: defaultFilter(fares, selection),
    SelectedFlightFilter: {
      ...selectedFilter(selection, fares),
      Boundtype: selectedFlight?.boundtype ?? 0,
      XmlID: selectedFlight?.xmlid ?? -1,
    },
    selectedTrip: selectedTrip(savedSearch, fares),
    TotalResult: found.length,
    ShowFilteredMsg: '',
    EnableFiltersOnEachway: false,
    contracts: selectedFlight
      ? pageFares.map((fare) => oneWay(fare, 3 - selectedFlight.boundtype))
      : pageFares,
    flexiFares: lowestFares(savedSearch),
    TabList: tabs.map(({ Title, Value, arrange }) => ({
      Title,
      Value,
      MinPrice: firstPrice(filterFares(arrange(fares), selection)),
    })),
    SortList: [],
    flexiBannerIndex: isCheaperElsewhere ? 5 : -1,
    BannerIndexInfo: [],
  };
}

/**
 * Fares of the same airline collapse into one entry. A code without a known airline gets an empty
 * name.
 */
const airlineNames = (fares: Fare[]) =>
  Object.fromEntries(fares.map(({ airlineCode }) => [airlineCode, airlines[airlineCode]?.name ?? '']));

/** Returns the sold-out fare and its price, for a listing of alternatives to it. */
function soldOutPart(savedSearch: KeptSearch, fares: Fare[], state: ServiceState) {
  const booking = lastSoldOut(savedSearch.search, state);
  // The empty object adds no fields when the listing spreads it into its data.
  if (!booking) return {};
  return {
    soldoutContract: contractRecord(booking.contract),
    listingAvgPrice: fares.length ? cents(sumOf(fares, priceOf) / fares.length) : 0,
    totalPriceWithDisount: booking.contract.price.totalPriceWithDisount,
    totalRedeemAmount: paidByPoints(booking.request),
  };
}

/** The first request finds the search still running. The next one takes a second and completes it. */
function listing(request: ServiceRequest<ListingRequest>, state: ServiceState) {
  const { body, hasCase } = request;
  const sid = Number(body.sid);
  const savedSearch = keptSearch(sid, request, state);
  if (!savedSearch) return { RedirectURL: '/?' };
  // Compares the old value and then adds one, so exactly one request per saved search counts as
  // the first, even if it shows no fares.
  const isFirst = savedSearch.listingRequests++ === 0;

  const all = hasCase('noFlights') ? [] : possibleFares(savedSearch, sid);
  // The partial list takes index 0, 3, 6 and so on. Fares marked cheapest are always kept, so that
  // they do not appear only with the second answer.
  const fares = isFirst ? all.filter((fare, index) => index % 3 === 0 || fare.IsCheapest) : all;
  const exact = fares.filter((fare) => !isElsewhere(fare));
  const part = listPart(savedSearch, fares);
  // Math.max turns the -1 of an empty group into 0. The sold-out part gets all possible fares, not
  // the partial list, so its average price does not depend on how far the search has come.
  const answer = {
    RedirectURL: `/?${writeSearch(savedSearch.search)}`,
    Data: {
      ...part,
      TabList: part.TabList.map((tab) => ({ ...tab, IsShowNudge: hasCase('eachWayNudge') })),
      sid,
      IsSearchCompleted: !isFirst,
      IsMiniSearchCompleted: true,
      showPartialListing: true,
      IsExactSearchCompleted: !isFirst,
      IsNonExactSearchCompleted: !isFirst,
      criteria: toCriteria(savedSearch.search),
      airlines: airlineNames(fares),
      SearchError: fares.length ? '' : 'SearchErrorNoFlightMessage',
      LowestFare: Math.max(0, lowest(fares)),
      LowestFareForExactMatch: Math.max(0, lowest(exact)),
      LowestFareForAlternateDate: Math.max(0, lowest(fares.filter((fare) => fare.IsAlternateDate))),
      LowestNonExactFare: Math.max(0, lowest(fares.filter(isElsewhere))),
      IsNearByExist: fares.some((fare) => fare.IsNearByAirport),
      IsFlexiFaresExist: true,
      IsEachWayTripSelection: savedSearch.search.tripType === 2,
      AvgPrice: fares.length ? cents(sumOf(fares, priceOf) / fares.length) : 0,
      OmbrixTestList: {},
      DefaultValueOpaqueType: OPEN_FARE,
      saveSearchCompleteEvent: !isFirst,
      NoResultMessageType: 'NONE',
      uniqueSearchKey: writeSearch(savedSearch.search),
      ...(body.isrecommended ? soldOutPart(savedSearch, all, state) : {}),
    },
  };
  return isFirst ? answer : delayedReply(answer);
}

/** Wraps calls that act on a running search. If the search is unknown, they report that the session has ended. */
const withSearch =
  <Body>(act: (savedSearch: KeptSearch, sid: number, request: Request<Body>) => unknown) =>
  (request: Request<Body>, state: ServiceState) => {
    const savedSearch = keptSearch(request.body.sid, request, state);
    if (!savedSearch) return { IsSession: false };
    // The sid may arrive as text, hence the conversion. The callbacks write their changes onto the
    // saved search itself, which is how later calls see them.
    return act(savedSearch, Number(request.body.sid), request);
  };

const applyFilter = withSearch<{ filterType?: string; Values?: unknown[] }>(
  (savedSearch, sid, { body, complain }) => {
    // Starts from an empty selection if none was made yet. For an unknown filter type the previous
    // selection stays in force, and the answer shows the unchanged list.
    const selection = changeSelection(
      savedSearch.selection ?? noSelection(),
      body.filterType ?? '',
      body.Values ?? [],
    );
    if (selection) savedSearch.selection = selection;
    else complain(`there is no filter type "${body.filterType}"`);
    return { Data: listPart(savedSearch, possibleFares(savedSearch, sid)) };
  },
);

const changeTab = withSearch<{ tabType?: string }>((savedSearch, sid, { body, complain }) => {
  if (!tabs.some(({ Value }) => Value === body.tabType)) complain(`no tab is called "${body.tabType}"`);
  // Replaces only the tab, so the filters survive the change. An unknown tab is reported but still
  // stored, and listPart then shows the first one.
  savedSearch.selection = { ...(savedSearch.selection ?? noSelection()), selectedTab: body.tabType ?? '' };
  const fares = possibleFares(savedSearch, sid);
  return { Data: { ...listPart(savedSearch, fares), airlines: airlineNames(fares) } };
});

/**
 * Goes through listPart so that the page is cut from the same filtered and sorted list as the
 * first one. A missing page or 0 counts as page 1.
 */
const moreContracts = withSearch<{ pageIndex?: number }>((savedSearch, sid, { body }) => ({
  Data: {
    contracts: listPart(savedSearch, possibleFares(savedSearch, sid), Number(body.pageIndex) || 1).contracts,
  },
}));

function eachWayAnswer(savedSearch: KeptSearch, sid: number) {
  // The selection has to be stored before this call, because both the remaining fares and the
  // selected trip are read from it.
  const fares = possibleFares(savedSearch, sid);
  const list = listPart(savedSearch, fares);
  return {
    ...list,
    ContractLocatorKey: list.selectedTrip?.ContractLocatorKey,
    Airlines: airlineNames(fares),
  };
}

type EachWay = { xmlid?: number | string; contractLocatorKey?: string; boundtype?: number };
const selectEachWay = withSearch<EachWay>((savedSearch, sid, { body, complain }) => {
  const xmlid = Number(body.xmlid);
  // Cleared before the lookup, because possibleFares would otherwise return only fares with the
  // previously selected flight, and a different one could not be found. An unknown id therefore
  // leaves nothing selected.
  savedSearch.selectedFlight = undefined;
  const chosen = possibleFares(savedSearch, sid).find((fare) => fare.XmlId === xmlid);
  if (chosen) savedSearch.selectedFlight = { xmlid, boundtype: Number(body.boundtype) || 1 };
  // A wrong key is only reported. The fare found by its id stays selected.
  if (chosen && chosen.ContractLocatorKey !== body.contractLocatorKey) {
    complain(`the key ${body.contractLocatorKey} does not belong to the chosen fare ${xmlid}`);
  }
  return { Data: { ...eachWayAnswer(savedSearch, sid), isAnchorSearchCompleted: false } };
});

/**
 * Gives the same data as the selection itself, but later and marked as completed. It changes
 * nothing on the saved search.
 */
const checkAnchor = withSearch((savedSearch, sid) =>
  delayedReply({ Data: { ...eachWayAnswer(savedSearch, sid), isAnchorSearchCompleted: true } }),
);

for (const family of ['/airsearchapi/listing', '/flightsearchapi/listing']) {
  route<ListingRequest>('POST', `${family}/listing`, listing);
  route<{ sid?: number }>('POST', `${family}/getflightlistingstatus`, (request, state) => {
    const savedSearch = keptSearch(request.body.sid, request, state);
    // Data is true if the listing is out of date, which includes a search that is no longer known.
    // The app is then sent to the start page without criteria.
    return {
      Data: request.hasCase('staleListing') || !savedSearch,
      Status: -1,
      RedirectURL: savedSearch ? `/?${writeSearch(savedSearch.search)}` : '/?',
    };
  });
  route('POST', `${family}/applyfilter`, applyFilter);
  route('POST', `${family}/changetab`, changeTab);
  route('POST', `${family}/getmorecontracts`, moreContracts);
  route('POST', `${family}/selecteachwaytrip`, selectEachWay);
  route('POST', `${family}/checkanchorsearch`, checkAnchor);
  route('POST', `${family}/setlmsphonenumber`, () => ({}));
}
