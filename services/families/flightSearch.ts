import { portalRate } from '../data/currencies';
import { type Fare, makeFares } from '../fares';
import { Reply, route, type ServiceRequest, type ServiceState } from '../router';
import { type FlightSearch, parseSearch, readDate, toCriteria, writeSearch } from '../search';

type KeptSearch = { search: FlightSearch; asked: number };

const searches = (state: ServiceState) => state.map<KeptSearch>('searches');

export function startSearch(search: FlightSearch, state: ServiceState): number {
  const sid = state.nextNumber();
  searches(state).set(String(sid), { search, asked: 0 });
  return sid;
}

const yesterday = () => new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);

function parseDeepLink({ search: text, hasCase }: ServiceRequest, state: ServiceState) {
  const search = parseSearch(text);
  if (!search || hasCase('brokenLink'))
    return { Errors: ['The link names no flight.'], RedirectURL: '/', SID: 0 };
  if (search.segments.some(({ date }) => date < yesterday())) {
    return { Errors: ['The date has passed.'], RedirectURL: '/', SID: 0 };
  }
  const SID = startSearch(search, state);
  return {
    Errors: [],
    RedirectURL: `listing?sid=${SID}&${writeSearch(search)}`,
    SID,
    Criteria: toCriteria(search),
  };
}

type Criteria = {
  tripType: number;
  seatClass: number;
  flights: { originAirportCode: string; destinationAirportCode: string; flightDate: string }[];
  numTravelers: {
    adults: number;
    seniors: number;
    children: number;
    lapInfants: number;
    seatInfants: number;
  };
};

function searchOf({ tripType, seatClass, flights, numTravelers }: Criteria): FlightSearch | undefined {
  const segments = flights.map(
    ({ originAirportCode, destinationAirportCode, flightDate }) =>
      `${originAirportCode}${destinationAirportCode}${readDate(flightDate).replaceAll('-', '')}`,
  );
  const { adults, seniors, children, lapInfants, seatInfants } = numTravelers;
  return parseSearch(
    `triptype=${tripType}&class=${seatClass}&segments=${segments.join('-')}` +
      `&ad=${adults}&se=${seniors}&ch=${children}&infl=${lapInfants}&infs=${seatInfants}`,
  );
}

type ListingRequest = { sid?: number | string; pageIndex?: number; isImp?: boolean };

const pageSize = 20;
const untouched = {
  isDynamic: true,
  isTouched: {},
  NewStops: 'all',
  ShowFlexibleChange: false,
  ShowFlexibleCancellation: false,
  Airlines: 'all',
  Alliances: 'all',
  FlightNumber: '',
  DepartAirports: 'all',
  DepLandAirports: 'all',
  ReturnAirports: 'all',
  RetLandAirports: 'all',
  LayOverLocations: 'all',
  ReturnLayOverLocations: 'all',
  sameDepartAirport: false,
  sameReturnAirport: false,
  Supplier: 'all',
  Engine: 'all',
  selectedTab: 'recommender',
  AlternateDepartDate: '',
  AlternateReturnDate: '',
  Page: 1,
  Boundtype: 0,
  XmlID: -1,
};

/** Nonstop, one stop and more: the codes skip a number. Fares come cheapest first. */
const stopChoices = (fares: Fare[]) =>
  ['0', '2', '3'].flatMap((Code, stops) => {
    const cheapest = fares.find(
      ({ trips }) => Math.min(2, Math.max(...trips.map((trip) => trip.stops))) === stops,
    );
    return cheapest ? [{ Code, Price: cheapest.PriceDetails.DisplayPrice }] : [];
  });

/** The search is still running when it is first asked for, and has finished a second later. */
async function listing({ body, headers, hasCase }: ServiceRequest<ListingRequest>, state: ServiceState) {
  const kept = searches(state).get(String(body.sid));
  if (hasCase('expired')) return { IsSession: false };
  if (!kept) return { RedirectURL: '/?' };
  const isFirst = kept.asked++ === 0;
  if (!isFirst) await new Promise((done) => setTimeout(done, 1000));

  const { search } = kept;
  const found = hasCase('noFlights')
    ? []
    : makeFares(search, Number(body.sid), { rate: portalRate(headers.portal) });
  const fares = isFirst ? found.filter((_, index) => index % 3 === 0) : found;
  const prices = fares.map((fare) => fare.PriceDetails.DisplayPrice);
  const lowest = prices[0] ?? 0;
  const filter = { ...untouched, MinPrice: lowest, MaxPrice: prices.at(-1) ?? 0 };
  const nonStop = fares.find((fare) => fare.trips.every((trip) => trip.stops === 0));
  return {
    RedirectURL: `/?sid=${body.sid}&${writeSearch(search)}`,
    Data: {
      sid: Number(body.sid),
      IsSearchCompleted: !isFirst,
      IsMiniSearchCompleted: true,
      IsExactSearchCompleted: !isFirst,
      IsNonExactSearchCompleted: !isFirst,
      criteria: toCriteria(search),
      contracts: fares.slice(0, pageSize),
      airlines: Object.fromEntries(
        fares.flatMap((fare) => fare.trips[0]!.ListOfFlight).map((one) => [one.AirlineCode, one.AirlineName]),
      ),
      DefaultFlightFilter: { ...filter, NewStops: stopChoices(fares) },
      SelectedFlightFilter: filter,
      TotalResult: fares.length,
      ShowFilteredMsg: '',
      EnableFiltersOnEachway: false,
      TabList: [
        { Title: 'Recommended', Value: 'recommender', MinPrice: lowest || -1 },
        { Title: 'Cheapest', Value: 'cheapest', MinPrice: lowest || -1 },
        { Title: 'Nonstop', Value: 'nonstop', MinPrice: nonStop?.PriceDetails.DisplayPrice ?? -1 },
      ],
      SortList: [],
      flexiFares: [],
      SearchError: fares.length ? '' : 'SearchErrorNoFlightMessage',
      LowestFare: lowest,
      LowestFareForExactMatch: lowest,
      AvgPrice: prices.reduce((sum, price) => sum + price, 0) / (prices.length || 1),
      OmbrixTestList: {},
      DefaultValueOpaqueType: 2,
      saveSearchCompleteEvent: !isFirst,
      NoResultMessageType: 'NONE',
    },
  };
}

for (const family of ['/airsearchapi', '/flightsearchapi']) {
  route('GET', `${family}/deeplink/parsedeeplink`, parseDeepLink);
  // An empty link is sent without its "?".
  route('GET', `${family}/deeplink/parsedeeplink&*`, parseDeepLink);

  route<{ flightDetails?: Criteria }>('POST', `${family}/flightsearch/validatesearch`, ({ body }, state) => {
    const search = body.flightDetails && searchOf(body.flightDetails);
    return search ? { SID: startSearch(search, state) } : new Reply({ Message: 'No such search.' }, 400);
  });
  route<{ sid?: number }>('POST', `${family}/flightsearch/refreshresult`, ({ body }, state) => {
    const kept = searches(state).get(String(body.sid));
    return kept
      ? { Errors: [], SID: startSearch(kept.search, state) }
      : { Errors: ['Unknown search.'], SID: 0 };
  });
  route('POST', `${family}/flightsearch/farealertsignup`, () => ({ Message: 'OK' }));

  route<ListingRequest>('POST', `${family}/listing/listing`, listing);
  route('POST', `${family}/listing/getflightlistingstatus`, ({ hasCase }) => ({
    Data: hasCase('staleListing'),
    Status: -1,
    RedirectURL: '/?',
  }));
  route<ListingRequest>('POST', `${family}/listing/getmorecontracts`, ({ body, headers }, state) => {
    const kept = searches(state).get(String(body.sid));
    const start = (Number(body.pageIndex) - 1) * pageSize;
    const contracts = kept
      ? makeFares(kept.search, Number(body.sid), { rate: portalRate(headers.portal) }).slice(
          start,
          start + pageSize,
        )
      : [];
    return { Data: { contracts } };
  });
}

route('GET', '/airpaymentapi/api/deeplink/parsedeeplink', ({ search, hasCase }) => {
  if (hasCase('contractExpired')) return { Data: 'contract_expired' };
  const kind = parseSearch(search) ? 'listing' : 'review';
  return { Data: `${kind}?${search.replace(/&?timestamp=\d+/, '')}` };
});
