/*
 * Answers requests about the trips of a member: lists by kind, single bookings, terminals and
 * invoices. Apart from the user details, the handlers are wrapped in forMember, which resolves the
 * session before they run. Lists start in listOf, which selects and sorts one kind, and end in
 * items or upcomingItems, which shape the entries. Filters by site or portal, the limit and the
 * paging come in between and in that order, since a page has to be cut from a list that is already
 * filtered and sorted.
 */
import { type Person, signedInPerson } from '../bookings/member';
import { Reply, route, type ServiceRequest, type ServiceState } from '../router';
import { caseValue, kindOf, type ListKind, spanOf, tripsOf } from '../trips/bookings';
import { pdf } from '../trips/files';
import { type FlightRecord, waysOf } from '../trips/flights';
import { itemOf, type JourneyForm, scenarioOf, terminalOf } from '../trips/item';
import { itineraryLines } from '../trips/itinerary';
import { namedTrip } from '../trips/namedTrip';
import { stateOf } from '../trips/progress';
import { textsFor } from '../trips/texts';
import type { TripBooking } from '../trips/tripBooking';

const trips = '/kestrova/api';

const sessionExpired = () => new Reply({ Message: 'Session Expired.' }, 401);

/**
 * Wraps a handler so that it runs only with a signed-in person and otherwise answers with the 401.
 * Handlers that look up a single booking leave out the third parameter.
 */
const forMember =
  (answer: (request: ServiceRequest, state: ServiceState, person: Person) => unknown) =>
  (request: ServiceRequest, state: ServiceState) => {
    const person = signedInPerson(request, state);
    return person ? answer(request, state, person) : sessionExpired();
  };

const CANADA = 93;

/** The Canadian site lists only the trips that were booked on it. Every other site lists all the rest. */
const isOfSite = ({ portal }: TripBooking, { cookies }: ServiceRequest) =>
  (portal === CANADA) === (cookies.site === 'CA');

/**
 * Start dates are compared as text, which is chronological only while they are written with the
 * year first. Upcoming and cancelled trips begin with the earliest, completed ones with the
 * latest. Both sort and reverse change the array in place, but it is the new one made by filter,
 * so the result of tripsOf keeps its order.
 */
function listOf(kind: ListKind, person: Person, request: ServiceRequest, state: ServiceState): TripBooking[] {
  const found = tripsOf(person.Email, request, state).filter((trip) => kindOf(trip) === kind);
  const sorted = found.sort((a, b) => spanOf(a).from.localeCompare(spanOf(b).from));
  return kind === 'Completed' ? sorted.reverse() : sorted;
}

const items = (list: TripBooking[], request: ServiceRequest, form?: JourneyForm) =>
  list.map((trip) => itemOf(trip, textsFor(request), form));

/**
 * Lists of upcoming trips spell the guid field differently from all others. Only the newest version names the kind of
 * schedule change.
 */
const upcomingItems = (list: TripBooking[], request: ServiceRequest) =>
  list.map((trip) => {
    // The guid is removed from the item before the rest is spread, so the answer contains only one
    // of the two spellings.
    const { TransactionGuid, ...item } = itemOf(trip, textsFor(request));
    // The version is read from the path because v1 and v4 share their handlers. The v7 list passes
    // through here too and keeps the status of the item, since only "/v4/" counts as the newest.
    const isNewest = request.path.toLowerCase().includes('/v4/');
    const ScheduleChangeStatusType = isNewest ? scenarioOf(trip) : item.ScheduleChangeStatusType;
    return { TransactionGUID: TransactionGuid, ...item, ScheduleChangeStatusType };
  });

/** One of the calls spells the page number with a lower-case letter. */
function pageOf(list: TripBooking[], { query }: ServiceRequest): TripBooking[] {
  // With the default size of 5, page 2 covers the indexes 5 to 9. A missing, zero or non-numeric
  // value falls back to its default, and a page past the end is empty.
  const size = Number(query.PageSize) || 5;
  const page = Number(query.PageNumber ?? query.pageNumber) || 1;
  return list.slice((page - 1) * size, page * size);
}

/**
 * Runs before pageOf, so it limits the whole list and not one page: with a limit of 7 and pages of
 * 5, a long list leaves 2 trips for page 2.
 */
const limitTrips = (list: TripBooking[], request: ServiceRequest) =>
  list.slice(0, Number(caseValue(request, 'trips') ?? list.length));

const isOfOtherRegion = ({ row }: TripBooking) => row.portal !== undefined;

for (const version of ['v1', 'v4']) {
  route(
    'POST',
    `${trips}/${version}/trips/upcoming`,
    forMember((request, state, person) => {
      const list = listOf('Upcoming', person, request, state).filter((trip) => isOfSite(trip, request));
      return { Trips: upcomingItems(pageOf(limitTrips(list, request), request), request) };
    }),
  );
  route(
    'POST',
    `${trips}/${version}/Trips/GetAllUpcomingBookingsPaginated`,
    forMember((request, state, person) => {
      const { search, query, complain } = request;
      const portals = (query.PortalList ?? '').split(',');
      // Looks at the raw query string, because the comma has to arrive encoded. Once decoded,
      // "92,93" looks the same either way. Splitting at "&" lets the parameter stand at any
      // position.
      if (!search.split('&').includes('PortalList=92%2C93')) {
        complain('PortalList is not "92%2C93", the ids of both portals');
      }
      // In this case, trips whose row names a portal are listed even if the app did not ask for
      // that portal.
      const isForced = caseValue(request, 'otherPortal') !== undefined;
      const list = listOf('Upcoming', person, request, state).filter(
        (trip) => portals.includes(String(trip.portal)) || (isForced && isOfOtherRegion(trip)),
      );
      return { Trips: upcomingItems(pageOf(limitTrips(list, request), request), request) };
    }),
  );
}

route(
  'POST',
  `${trips}/v1/trips/canceled`,
  forMember((request, state, person) => {
    // Count is taken before paging, so it may exceed the number of details: 7 cancelled trips give
    // a Count of 7 and 5 entries on the first page.
    const list = listOf('Cancelled', person, request, state).filter((trip) => isOfSite(trip, request));
    return { Count: list.length, CanceledTripDetails: items(pageOf(list, request), request) };
  }),
);
route(
  'GET',
  `${trips}/v1/Trips/CompletedTrips`,
  forMember((request, state, person) =>
    items(
      listOf('Completed', person, request, state).filter((trip) => isOfSite(trip, request)),
      request,
      'bounds',
    ),
  ),
);

route(
  'GET',
  `${trips}/v1/Trips/GetBookingFromGuid`,
  forMember((request, state) => {
    const trip = namedTrip(request, state, ['guid']);
    if (!trip) return { errors: ['No such booking.'] };
    return { ...itemOf(trip, textsFor(request), 'flights'), BookingType: kindOf(trip) };
  }),
);

route('GET', `${trips}/v1/traveler/userdetails`, (request, state) => {
  const person = signedInPerson(request, state);
  // The same message goes out in both cases, but the status 401 accompanies it only in the case
  // "expired". Otherwise just the body is returned.
  if (!person) return request.hasCase('expired') ? sessionExpired() : sessionExpired().body;
  const { FirstName, LastName, Email, PersonGuid } = person;
  return { FirstName, LastName, Email, PersonId: PersonGuid };
});

// Lists of the older screens, which request bookings by their kind.
route(
  'GET',
  `${trips}/v7/Trips`,
  forMember((request, state, person) => ({
    AllBookingDetails: upcomingItems(listOf('Upcoming', person, request, state), request),
  })),
);
/**
 * A missing type, or one that is not listed here, is answered with the completed trips.
 */
const olderKinds: Record<string, ListKind> = { 1: 'Completed', 3: 'Cancelled' };
route(
  'GET',
  `${trips}/v2/Trips`,
  forMember((request, state, person) =>
    items(listOf(olderKinds[request.query.type ?? ''] ?? 'Completed', person, request, state), request),
  ),
);

/** Returns terminals and gates of the flights between two cities. Some data of the first flight is not known yet. */
route(
  'POST',
  `${trips}/v1/trips/terminal`,
  forMember((request, state) => {
    const { query, complain, hasCase } = request;
    const trip = namedTrip(request, state, ['guid']);
    const ways = trip?.flight ? waysOf(trip, textsFor(request)) : [];
    const { FromCity, ToCity } = query;
    const reaches = (flights: FlightRecord[]) =>
      flights[0]?.sourceCity === FromCity && flights.at(-1)?.destinationCity === ToCity;
    // Wraps each flight in a list of its own, so that reaches can also test one leg of a way with
    // stops.
    const single = ways.flatMap(({ flights }) => flights.map((flight) => [flight]));
    // Whole ways come before single flights, and find takes the first match. For a way from A
    // through B to C, a request from A to C returns both flights, while B to C returns only the
    // second.
    const found = [...ways.map(({ flights }) => flights), ...single].find(reaches);
    if (!found) complain(`no flight of the booking goes from ${FromCity} to ${ToCity}`);
    // An orderID of 0 counts as false, so that flight gets "TBD" as departure gate and arrival
    // terminal. An orderID of 1 gives the gates A11 and B3.
    return (hasCase('noTerminals') ? [] : (found ?? [])).map(({ orderID, sourceCity, destinationCity }) => ({
      AdvancedFlightInfoDetails: [
        {
          DepartureAirport: sourceCity,
          ArrivalAirport: destinationCity,
          DepartureTerminal: terminalOf(sourceCity),
          DepartureGate: orderID ? `A${orderID + 10}` : 'TBD',
          ArrivalTerminal: orderID ? terminalOf(destinationCity) : 'TBD',
          ArrivalGate: `B${orderID + 2}`,
        },
      ],
    }));
  }),
);

route(
  'POST',
  `${trips}/v1/Trips/DownloadInvoice`,
  forMember((request, state) => {
    const trip = namedTrip(request, state, ['number']);
    // A booking whose card was refused or still needs verification is answered like an unknown
    // number: the invoice is reported as not available, without an error.
    if (!trip || ['cardRefused', 'cardVerification'].includes(stateOf(trip))) {
      return { isAvailable: false, fileName: '', fileContent: '' };
    }
    const lines = itineraryLines(trip, textsFor(request));
    return {
      isAvailable: true,
      fileName: `invoice-${trip.number}.pdf`,
      fileContent: pdf(lines).toString('base64'),
    };
  }),
);
