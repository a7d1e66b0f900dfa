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
import { later, route, type ServiceRequest, type ServiceState } from '../router';

type ListingRequest = { sid?: number | string; isrecommended?: boolean };
type Request<Body> = ServiceRequest<{ sid?: number | string } & Body>;

const pageSize = 20;

const priceOf = (fare: Fare) => fare.PriceDetails.DisplayPrice;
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
      const rank = (fare: Fare) => (fare.IsRecommend ? 0 : fare.IsCheapest ? 1 : 2);
      return [...fares].sort((a, b) => rank(a) - rank(b));
    },
  },
  { Title: 'Cheapest', Value: 'all', arrange: (fares) => fares },
  {
    Title: 'Shortest',
    Value: 'shortest',
    arrange: (fares) => [...fares].sort((a, b) => flyingTime(a) - flyingTime(b)),
  },
  { Title: 'FlexiFare', Value: 'flexifare', arrange: (fares) => fares.filter(isElsewhere) },
];

const wayKey = (fare: Fare, boundtype: number) =>
  JSON.stringify(fare.trips[boundtype - 1]?.ListOfFlight.map((one) => [one.FlightNumber, one.departDate]));

/**
 * Returns the fares that can be shown, without sold-out ones. Once the traveller has selected one direction, only fares
 * with exactly that flight remain.
 */
function possibleFares(kept: KeptSearch, sid: number): Fare[] {
  const fares = faresOf(kept, sid).filter((fare) => !kept.soldOut.includes(fare.XmlId));
  const { anchor } = kept;
  const chosen = anchor && fares.find((fare) => fare.XmlId === anchor.xmlid);
  return chosen
    ? fares.filter((fare) => wayKey(fare, anchor.boundtype) === wayKey(chosen, anchor.boundtype))
    : fares;
}

/** Returns the fare with only one of its directions: 1 departing, 2 return. */
const oneWay = (fare: Fare, boundtype: number): Fare => ({
  ...fare,
  trips: fare.trips.slice(boundtype - 1, boundtype),
});

/** Returns the fare whose departing or return flight was selected, reduced to that direction. */
function selectedTrip({ anchor }: KeptSearch, fares: Fare[]) {
  const chosen = anchor && fares.find((fare) => fare.XmlId === anchor.xmlid);
  if (!chosen) return undefined;
  const one = oneWay(chosen, anchor.boundtype);
  return {
    ...one,
    trips: one.trips.map((trip) => ({ ...trip, NoOfReturnFlight: fares.length })),
    IsDepartTripSelected: anchor.boundtype === 1,
  };
}

/** Returns the data that every call changing the list responds with. */
function listPart(kept: KeptSearch, fares: Fare[], page = 1) {
  const selection = kept.selection ?? noSelection();
  const { anchor } = kept;
  const tab = tabs.find(({ Value }) => Value === selection.selectedTab) ?? tabs[0]!;
  const found = filterFares(tab.arrange(fares), selection);
  const shown = found.slice((page - 1) * pageSize, page * pageSize);
  const least = (list: Fare[]) => lowest(filterFares(list, selection));
  const elsewhere = least(fares.filter(isElsewhere));
  const isCheaperElsewhere = elsewhere >= 0 && elsewhere < least(fares.filter((fare) => !isElsewhere(fare)));
  return {
    DefaultFlightFilter: defaultFilter(fares, selection),
    SelectedFlightFilter: {
      ...selectedFilter(selection, fares),
      Boundtype: anchor?.boundtype ?? 0,
      XmlID: anchor?.xmlid ?? -1,
    },
    selectedTrip: selectedTrip(kept, fares),
    TotalResult: found.length,
    ShowFilteredMsg: '',
    EnableFiltersOnEachway: false,
    contracts: anchor ? shown.map((fare) => oneWay(fare, 3 - anchor.boundtype)) : shown,
    flexiFares: lowestFares(kept),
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

const airlineNames = (fares: Fare[]) =>
  Object.fromEntries(fares.map(({ airlineCode }) => [airlineCode, airlines[airlineCode]?.name ?? '']));

/** Returns the sold-out fare and its price, for a listing of alternatives to it. */
function soldOutPart(kept: KeptSearch, fares: Fare[], state: ServiceState) {
  const booking = lastSoldOut(kept.search, state);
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
  const kept = keptSearch(sid, request, state);
  if (!kept) return { RedirectURL: '/?' };
  const isFirst = kept.asked++ === 0;

  const all = hasCase('noFlights') ? [] : possibleFares(kept, sid);
  const fares = isFirst ? all.filter((fare, index) => index % 3 === 0 || fare.IsCheapest) : all;
  const exact = fares.filter((fare) => !isElsewhere(fare));
  const part = listPart(kept, fares);
  const answer = {
    RedirectURL: `/?${writeSearch(kept.search)}`,
    Data: {
      ...part,
      TabList: part.TabList.map((tab) => ({ ...tab, IsShowNudge: hasCase('eachWayNudge') })),
      sid,
      IsSearchCompleted: !isFirst,
      IsMiniSearchCompleted: true,
      showPartialListing: true,
      IsExactSearchCompleted: !isFirst,
      IsNonExactSearchCompleted: !isFirst,
      criteria: toCriteria(kept.search),
      airlines: airlineNames(fares),
      SearchError: fares.length ? '' : 'SearchErrorNoFlightMessage',
      LowestFare: Math.max(0, lowest(fares)),
      LowestFareForExactMatch: Math.max(0, lowest(exact)),
      LowestFareForAlternateDate: Math.max(0, lowest(fares.filter((fare) => fare.IsAlternateDate))),
      LowestNonExactFare: Math.max(0, lowest(fares.filter(isElsewhere))),
      IsNearByExist: fares.some((fare) => fare.IsNearByAirport),
      IsFlexiFaresExist: true,
      IsEachWayTripSelection: kept.search.tripType === 2,
      AvgPrice: fares.length ? cents(sumOf(fares, priceOf) / fares.length) : 0,
      OmbrixTestList: {},
      DefaultValueOpaqueType: OPEN_FARE,
      saveSearchCompleteEvent: !isFirst,
      NoResultMessageType: 'NONE',
      uniqueSearchKey: writeSearch(kept.search),
      ...(body.isrecommended ? soldOutPart(kept, all, state) : {}),
    },
  };
  return isFirst ? answer : later(answer);
}

/** Wraps calls that act on a running search. If the search is unknown, they report that the session has ended. */
const withSearch =
  <Body>(act: (kept: KeptSearch, sid: number, request: Request<Body>) => unknown) =>
  (request: Request<Body>, state: ServiceState) => {
    const kept = keptSearch(request.body.sid, request, state);
    if (!kept) return { IsSession: false };
    return act(kept, Number(request.body.sid), request);
  };

const applyFilter = withSearch<{ filterType?: string; Values?: unknown[] }>(
  (kept, sid, { body, complain }) => {
    const selection = changeSelection(
      kept.selection ?? noSelection(),
      body.filterType ?? '',
      body.Values ?? [],
    );
    if (selection) kept.selection = selection;
    else complain(`there is no filter type "${body.filterType}"`);
    return { Data: listPart(kept, possibleFares(kept, sid)) };
  },
);

const changeTab = withSearch<{ tabType?: string }>((kept, sid, { body, complain }) => {
  if (!tabs.some(({ Value }) => Value === body.tabType)) complain(`no tab is called "${body.tabType}"`);
  kept.selection = { ...(kept.selection ?? noSelection()), selectedTab: body.tabType ?? '' };
  const fares = possibleFares(kept, sid);
  return { Data: { ...listPart(kept, fares), airlines: airlineNames(fares) } };
});

const moreContracts = withSearch<{ pageIndex?: number }>((kept, sid, { body }) => ({
  Data: { contracts: listPart(kept, possibleFares(kept, sid), Number(body.pageIndex) || 1).contracts },
}));

function eachWayAnswer(kept: KeptSearch, sid: number) {
  const fares = possibleFares(kept, sid);
  const list = listPart(kept, fares);
  return {
    ...list,
    ContractLocatorKey: list.selectedTrip?.ContractLocatorKey,
    Airlines: airlineNames(fares),
  };
}

type EachWay = { xmlid?: number | string; contractLocatorKey?: string; boundtype?: number };
const selectEachWay = withSearch<EachWay>((kept, sid, { body, complain }) => {
  const xmlid = Number(body.xmlid);
  kept.anchor = undefined;
  const chosen = possibleFares(kept, sid).find((fare) => fare.XmlId === xmlid);
  if (chosen) kept.anchor = { xmlid, boundtype: Number(body.boundtype) || 1 };
  if (chosen && chosen.ContractLocatorKey !== body.contractLocatorKey) {
    complain(`the key ${body.contractLocatorKey} does not belong to the chosen fare ${xmlid}`);
  }
  return { Data: { ...eachWayAnswer(kept, sid), isAnchorSearchCompleted: false } };
});

const checkAnchor = withSearch((kept, sid) =>
  later({ Data: { ...eachWayAnswer(kept, sid), isAnchorSearchCompleted: true } }),
);

for (const family of ['/airsearchapi/listing', '/flightsearchapi/listing']) {
  route<ListingRequest>('POST', `${family}/listing`, listing);
  route<{ sid?: number }>('POST', `${family}/getflightlistingstatus`, (request, state) => {
    const kept = keptSearch(request.body.sid, request, state);
    return {
      Data: request.hasCase('staleListing') || !kept,
      Status: -1,
      RedirectURL: kept ? `/?${writeSearch(kept.search)}` : '/?',
    };
  });
  route('POST', `${family}/applyfilter`, applyFilter);
  route('POST', `${family}/changetab`, changeTab);
  route('POST', `${family}/getmorecontracts`, moreContracts);
  route('POST', `${family}/selecteachwaytrip`, selectEachWay);
  route('POST', `${family}/checkanchorsearch`, checkAnchor);
  route('POST', `${family}/setlmsphonenumber`, () => ({}));
}
