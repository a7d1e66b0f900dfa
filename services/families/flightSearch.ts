/*
 * Turns links and posted forms into searches, and answers the smaller questions that the app asks
 * about a search or one of its fares. Links and forms both end as text for parseSearch, and
 * startSearch gives the resulting search an id, the sid. Later calls find it again with
 * keptSearch, or go through a contract to the search it came from. The fares come from faresOf,
 * which takes both the saved search and its sid. Most routes are registered twice, under two path
 * prefixes with the same handlers.
 */
import { bookings } from '../bookings/bookings';
import { cents } from '../money';
import { type Contract, contractOf, findContract } from '../offers/contract';
import { type FlightSearch, parseSearch, readDate, toCriteria, writeSearch } from '../offers/search';
import { faresOf, keptSearch, startSearch } from '../offers/searches';
import { Reply, route, type ServiceRequest, type ServiceState } from '../router';

/**
 * Gives the UTC date one day back as text, so that it compares directly with the dates of a
 * search. The spare day keeps a date valid where it is still today west of UTC: at 02:00 UTC on
 * the 10th this gives the 9th, which still passes.
 */
const yesterday = () => new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);

/** Returns the id of the search that a link refers to, either directly or through one of its contracts. */
function runningSearch(request: ServiceRequest, state: ServiceState): number | undefined {
  // Lower-cases the names, so that "SID" and "sid" both work. If two names differ only in case,
  // the last one wins.
  const query = Object.fromEntries(
    Object.entries(request.query).map(([name, value]) => [name.toLowerCase(), value]),
  );
  const { locatorkey, sid } = query;
  // A locator key decides alone. If it is unknown, the sid is not tried.
  if (locatorkey) return findContract(locatorkey, request, state)?.sid;
  return sid && keptSearch(sid, request, state) ? Number(sid) : undefined;
}

/** The flights of a payment link are numbered: "carr1" and "fnum1", "carr2" and "fnum2" … */
function linkedFlights(query: Record<string, string>): string[] {
  const flights: string[] = [];
  // Counting ends at the first number that is missing or empty: "fnum1" and "fnum3" without
  // "fnum2" give one flight.
  for (let n = 1; query[`fnum${n}`]; n++) flights.push(`${query[`carr${n}`]}${query[`fnum${n}`]}`);
  return flights;
}

/** Returns the checkout page for exactly the flights in a link, if a new search still finds them. */
function linkedFare(request: ServiceRequest, state: ServiceState, search: FlightSearch) {
  // Both sides are joined with commas, so "AA10,AA20" matches only a fare with exactly these two
  // flights, in this order, over all its trips. A link without flights returns before a search is
  // started.
  const flights = linkedFlights(request.query).join();
  if (!flights) return undefined;
  const sid = startSearch(search, state);
  const savedSearch = keptSearch(sid, request, state);
  const fares = savedSearch ? faresOf(savedSearch, sid) : [];
  const fare = fares.find(
    ({ trips }) =>
      trips
        .flatMap((trip) => trip.ListOfFlight.map((one) => `${one.AirlineCode}${one.FlightNumber}`))
        .join() === flights,
  );
  // The sid goes out with the page because the locator key belongs to the search started here, not
  // to one that was already running.
  return fare && { sid, page: `review?locatorkey=${fare.ContractLocatorKey}&cid=${fare.XmlId}` };
}

function parseDeepLink(request: ServiceRequest, state: ServiceState) {
  const { search: text, hasCase } = request;
  const named = parseSearch(text);
  // A running search is looked up only if the link does not spell out a search itself.
  const running = named ? undefined : runningSearch(request, state);
  const search = named ?? keptSearch(running, request, state)?.search;
  if (!search || hasCase('brokenLink'))
    return { Errors: ['The link names no flight.'], RedirectURL: '/', SID: 0 };
  if (search.segments.some(({ date }) => date < yesterday())) {
    return { Errors: ['The date has passed.'], RedirectURL: '/', SID: 0 };
  }
  const fare = linkedFare(request, state, search);
  // The id has to belong to the page that the app opens: first the search that found the linked
  // fare, then the running one. A new search starts only if there is neither.
  const SID = fare?.sid ?? running ?? startSearch(search, state);
  return {
    Errors: [],
    RedirectURL: fare?.page ?? `listing?sid=${SID}&${writeSearch(search)}`,
    SID,
    Criteria: toCriteria(search),
  };
}

type Criteria = {
  tripType: number;
  seatClass: number;
  flights: { originAirportCode: string; destinationAirportCode: string; flightDate: string }[];
  PreferredAirlines?: string | null;
  DirectFlight?: boolean;
  numTravelers: {
    adults: number;
    seniors: number;
    children: number;
    lapInfants: number;
    seatInfants: number;
    childAge?: (number | string)[] | null;
  };
};

/**
 * Writes the posted criteria in the form of a link, so that parseSearch judges both alike. A
 * flight from LAX to JFK whose date reads 2030-05-01 becomes "LAXJFK20300501", and several flights
 * are joined with "-".
 */
function searchOf(criteria: Criteria): FlightSearch | undefined {
  const segments = criteria.flights.map(
    ({ originAirportCode, destinationAirportCode, flightDate }) =>
      `${originAirportCode}${destinationAirportCode}${readDate(flightDate).replaceAll('-', '')}`,
  );
  const { adults, seniors, children, lapInfants, seatInfants, childAge } = criteria.numTravelers;
  // Ages beyond the number of children are dropped. Two children aged 4 and 9 give "c0-4c1-9".
  const ages = (childAge ?? []).slice(0, children).map((age, index) => `c${index}-${age}`);
  return parseSearch(
    `triptype=${criteria.tripType}&class=${criteria.seatClass}&segments=${segments.join('-')}` +
      `&ad=${adults}&se=${seniors}&ch=${children}&infl=${lapInfants}&infs=${seatInfants}` +
      `&childage=${ages.join('')}&airpref=${criteria.PreferredAirlines ?? ''}&isns=${criteria.DirectFlight ?? false}`,
  );
}

/** Returns the comparison of brands that the results show before they open the selected fare. */
function familyPopup({ brands, key, XmlId }: Contract, ContractIndex: number) {
  // The first brand is the selected fare itself and the rest are its upgrades, so a contract needs
  // at least one brand. The upgrades share the contract's key and differ in contractId: XmlId 12
  // with order 2 gives 122.
  const [first, ...upgrades] = brands;
  return {
    DisplayPrice: first!.price,
    DefaultCabin: first!.name,
    DefaultCabinAttribute: first!.attributes,
    ContractIndex,
    FareFamilies: upgrades.map(({ name, price, order, attributes }) => ({
      fareFamily: name,
      DisplayPrice: price,
      BrandOrder: order,
      contractId: XmlId * 10 + order,
      ContractLocatorKey: key,
      Attributes: attributes,
    })),
  };
}

type FlightNumbers = { sid?: number; flightNumber?: string | number };

for (const family of ['/airsearchapi', '/flightsearchapi']) {
  route('GET', `${family}/deeplink/parsedeeplink`, parseDeepLink);
  // A link without a query arrives with "&" instead of "?".
  route('GET', `${family}/deeplink/parsedeeplink&*`, parseDeepLink);

  route<{ flightDetails?: Criteria }>('POST', `${family}/flightsearch/validatesearch`, ({ body }, state) => {
    const search = body.flightDetails && searchOf(body.flightDetails);
    return search ? { SID: startSearch(search, state) } : new Reply({ Message: 'No such search.' }, 400);
  });
  route<{ sid?: number }>('POST', `${family}/flightsearch/refreshresult`, (request, state) => {
    const savedSearch = keptSearch(request.body.sid, request, state);
    // The refreshed search gets a new sid but takes over the list of sold-out fares, so that these
    // do not reappear.
    return savedSearch
      ? { Errors: [], SID: startSearch(savedSearch.search, state, savedSearch.soldOut) }
      : { Errors: ['Unknown search.'], SID: 0 };
  });
  route('POST', `${family}/flightsearch/farealertsignup`, () => ({ Message: 'OK' }));

  route<{ cntIndex?: number }>('POST', `${family}/flightsearch/getfarefamilypopupdata`, (request, state) => {
    const contract = contractOf(request, state);
    return contract
      ? { IsSucceed: true, Data: familyPopup(contract, Number(request.body.cntIndex) || 0) }
      : { IsSucceed: false };
  });
  route<FlightNumbers>('POST', `${family}/flightsearch/getflightsnumber`, (request, state) => {
    const { sid, flightNumber = '' } = request.body;
    const savedSearch = keptSearch(sid, request, state);
    const flights = savedSearch ? faresOf(savedSearch, Number(sid)).flatMap((fare) => fare.trips) : [];
    const numbers = flights.flatMap((trip) => trip.ListOfFlight.map((flight) => flight.FlightNumber));
    // Duplicates go before the cut to ten, so that a number flown by several fares takes only one
    // place. Without a typed number, every flight number matches.
    return { Data: [...new Set(numbers)].filter((one) => one.startsWith(String(flightNumber))).slice(0, 10) };
  });
  route('POST', `${family}/flightsearch/getpaymentadditionalinfo`, (request, state) => ({
    Data: {
      exitcontractDetail: null,
      socialAveragePrice: cents((contractOf(request, state)?.brand.price ?? 0) * 1.2),
    },
  }));
  route('POST', `${family}/flightsearch/GetXmlMetaRecommendedContracts`, (request, state) => {
    const contract = contractOf(request, state);
    const fares = contract ? faresOf(contract.keptSearch, contract.sid) : [];
    // Offers up to three other fares of the same search. The contract's own fare is left out by
    // its XmlId.
    return { Data: { contractList: fares.filter(({ XmlId }) => XmlId !== contract?.XmlId).slice(0, 3) } };
  });
  route('POST', `${family}/verification/getrecommendedlisting`, (request, state) => ({
    Message: bookings(state).get(contractOf(request, state)?.key ?? '')?.hasNoAlternative
      ? 'NoRecommendation'
      : 'RecommendationAvailable',
  }));
}

/** A payment link contains its search. If the link was made for a fare, it also contains every flight of that fare. */
route('GET', '/airpaymentapi/api/deeplink/parsedeeplink', (request, state) => {
  const { search: text, hasCase } = request;
  if (hasCase('contractExpired')) return { Data: 'contract_expired' };
  const search = parseSearch(text);
  // Text that is no search goes on to the review page as it came, minus its timestamp:
  // "a=1&timestamp=99" becomes "a=1".
  if (!search) return { Data: `review?${text.replace(/&?timestamp=\d+/, '')}` };
  return { Data: linkedFare(request, state, search)?.page ?? `listing?${writeSearch(search)}` };
});
