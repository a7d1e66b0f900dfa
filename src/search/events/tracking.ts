/*
 * Turns flight, vacation, hotel and car searches into flat records of analytics attributes, and
 * logs page loads and link clicks. `formatTrackingAttribute` picks the builder for a product and
 * adds the user's state and the currency to its result. The builders for flights, vacations and
 * hotels add up their travelers in one common shape, from which the guest count and the type of
 * group follow; the car builder has only a total to work with. Absent search fields become empty
 * strings, zeros or false, so a builder's keys do not depend on what was filled in.
 */
import { CABINS } from '../../common/tables/cabins';
import { type DateStamp, daysBetween, formatStamp, fromStamp } from '../../common/time/dates';
import type { FlightSearchDetails } from '../../flight/store/types';
import { getCurrentAffiliate } from '../utils/affiliate';
import { logToHost } from '../utils/hostLog';
import { getSelectedCurrency } from '../utils/prices';
import { logGA4Event } from './adapter';

/**
 * An empty string, null and undefined all stand for a day that has not been chosen.
 */
type Day = DateStamp | '' | null | undefined;
/**
 * The common shape for travelers. Vacation and hotel searches spell these fields differently, so
 * their builders rename them before adding up.
 */
type Counts = {
  adults?: number;
  seniors?: number;
  child?: number;
  infantsOnLap?: number;
  infantsOnSeat?: number;
};
type Attributes = Record<string, unknown>;
type PlaceSegment = { origin?: string; originText?: string };

type FlightSearch = Partial<FlightSearchDetails>;
type VacationSearch = {
  tripType?: string;
  class?: number | string;
  from?: string;
  to?: string;
  checkInDate?: Day;
  checkOutDate?: Day;
  travelers?: Record<'adult' | 'senior' | 'children' | 'infantsonlap' | 'infantsonseat', number>[];
  rooms?: unknown;
  hotelName?: string;
  hotelRating?: unknown;
  carType?: string;
  items?: { CountoryCode?: string; CountoryName?: string } | null;
};
type HotelSearch = {
  segments?: PlaceSegment[];
  selectedDates?: Day[];
  rooms?: Partial<Record<'adults' | 'senior' | 'child' | 'infantsonlap' | 'infantsonseat', number>>[];
  hotelName?: string;
  hotelRating?: unknown;
};
type CarSearch = {
  segments?: PlaceSegment[];
  selectedDates?: Day[];
  traveller?: number;
  carCompany?: string;
};

/**
 * `Number` lets the code 5 match whether it arrives as a number or as text. An undefined class
 * becomes NaN, which equals no code, and gives an empty string.
 */
function classText(serviceClass: unknown): string {
  const cabin = CABINS.find(({ code }) => code === Number(serviceClass));
  return cabin ? globalThis.iLn.Widget[cabin.textKey] : '';
}

const writeDay = (day: Day) => formatStamp(day, 'mm/dd/yyyy');
/**
 * Leaves out the separator without a second place: "JFK" and "LHR" give "JFK - LHR", but "JFK"
 * alone stays "JFK".
 */
const pairOf = (from = '', to = '') => (to ? `${from} - ${to}` : from);

/**
 * Adds up each kind of traveler over all groups. Missing counts add zero, and an empty list gives
 * zeros throughout, so the result is always complete.
 */
function sumUp(groups: Counts[]): Required<Counts> {
  const sum = (field: keyof Counts) => groups.reduce((all, group) => all + (group[field] || 0), 0);
  return {
    adults: sum('adults'),
    seniors: sum('seniors'),
    child: sum('child'),
    infantsOnLap: sum('infantsOnLap'),
    infantsOnSeat: sum('infantsOnSeat'),
  };
}

/**
 * Adds every field of the object, so a field added to `Counts` and `sumUp` also raises the guest
 * count.
 */
const totalOf = (counts: Required<Counts>) => Object.values(counts).reduce((sum, count) => sum + count, 0);

/**
 * Returns the type of travel group, such as "Couple". A missing count becomes NaN, which fails every rule that needs
 * it.
 */
export function getFamiltyType(total?: number, travelers: Counts & { Total?: number } = {}): string {
  const missing = Number.NaN;
  const {
    adults = missing,
    seniors = missing,
    child = missing,
    infantsOnLap = missing,
    infantsOnSeat = missing,
  } = travelers;
  const all = total ?? missing;
  // Seniors count as other travelers here. A single missing count makes the whole sum NaN, which
  // switches off the rules that compare it.
  const otherTravelers = seniors + child + infantsOnLap + infantsOnSeat;
  const hasMinors = child > 0 || infantsOnLap > 0 || infantsOnSeat > 0;
  // The first rule that holds decides, so the order matters. One adult and one senior give a total
  // of 2 with one other traveler, which is "Family"; two seniors have already matched "Senior".
  // Three adults with complete counts are a "Small Group", because that rule stands before "Large
  // Adult Group". Moving a rule can therefore change the type reported for parties that match
  // several.
  const rules: [holds: boolean, type: string][] = [
    [all >= 1 && all === seniors, 'Senior'],
    [all === 1 && seniors === 0, 'Solo'],
    [all >= 2 && otherTravelers > 0, 'Family'],
    [(all === 3 || all === 4) && otherTravelers === 0, 'Small Group'],
    [all > 4 && otherTravelers === 0, 'Large Group'],
    [all === 1 && all === adults, 'Solo Adult'],
    [all === 2 && all === adults, 'Couple'],
    [all > 2 && all === adults, 'Large Adult Group'],
    [adults > 0 && seniors > 0 && adults + seniors === travelers.Total, 'Family With Seniors'],
    [adults > 0 && seniors > 0 && hasMinors, '3 Generation Family'],
    [adults === 0 && seniors > 0 && hasMinors, 'Senior With child'],
    [adults > 0 && seniors === 0 && hasMinors, 'Family With child Only'],
  ];
  return rules.find(([holds]) => holds)?.[1] ?? '';
}

/**
 * Counts from now to the given day. The weeks are rounded and returned as text, so 11 days give
 * "2", but without a day both values are the number 0.
 */
export function getleadDaysAndWeeks(day?: Day): { lead_days: number; lead_weeks: string | 0 } {
  if (!day) return { lead_days: 0, lead_weeks: 0 };
  const days = daysBetween(new Date(), fromStamp(day));
  return { lead_days: days, lead_weeks: String(Math.round(days / 7)) };
}

/**
 * Stands in for the counts that a car search lacks. With it, a total of 1 gives "Solo", 3 gives
 * "Small Group" and 5 gives "Large Group", while 2 matches no rule.
 */
const noTravelers: Required<Counts> = { adults: 0, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0 };

export function flightTrackEvents(search: FlightSearch = {}): Attributes {
  // A one-way trip has no second segment, which leaves the end date empty.
  const [outbound, inbound] = search.segments ?? [];
  const travelers = search.travelers;
  // Missing counts are zero in this total, but the type of group below is worked out from the
  // original counts, where they remain unknown.
  const total = totalOf(sumUp(travelers ? [travelers] : []));
  return {
    trip_type: search.tripType ?? '',
    flight_class: classText(search.serviceClass),
    origin: outbound?.origin ?? '',
    destination: outbound?.destination ?? '',
    travel_start_date: writeDay(outbound?.date),
    travel_end_date: writeDay(inbound?.date),
    guest_count: total,
    prefered_airline: search.preferredAirline?.value ?? '',
    direct_flights: search.isDirectFlight ?? false,
    ond: pairOf(outbound?.origin, outbound?.destination),
    origin_city: outbound?.origin ?? '',
    destination_city: outbound?.destination ?? '',
    origin_country: outbound?.originCountoryCode ?? '',
    destination_country: outbound?.destinationCountoryCode ?? '',
    ond_country: pairOf(outbound?.originCountoryCode, outbound?.destinationCountoryCode),
    ...getleadDaysAndWeeks(outbound?.date),
    family_type: getFamiltyType(total, travelers),
  };
}

/**
 * Travelers come as a list of groups, which are added up first: one group of two adults and one
 * child gives 3 guests and "Family". The room count is passed on as the search holds it.
 */
export function vacationTrackEvents(search: VacationSearch = {}): Attributes {
  const counts = sumUp(
    (search.travelers ?? []).map((group) => ({
      adults: group.adult,
      seniors: group.senior,
      child: group.children,
      infantsOnLap: group.infantsonlap,
      infantsOnSeat: group.infantsonseat,
    })),
  );
  const total = totalOf(counts);
  return {
    trip_type: search.tripType ?? '',
    flight_class: classText(search.class),
    origin: search.from ?? '',
    destination: search.to ?? '',
    travel_start_date: writeDay(search.checkInDate),
    travel_end_date: writeDay(search.checkOutDate),
    guest_count: total,
    room_count: search.rooms ?? '',
    hotel_name: search.hotelName ?? '',
    hotel_ratings: search.hotelRating ?? '',
    car_search_category: search.carType ?? '',
    ond: pairOf(search.from, search.to),
    origin_city: search.from ?? '',
    destination_city: search.to ?? '',
    destination_country: search.items?.CountoryCode ?? '',
    ond_country: pairOf(' ', search.items?.CountoryName),
    ...getleadDaysAndWeeks(search.checkInDate),
    family_type: getFamiltyType(total, counts),
  };
}

/**
 * The place to stay is in the `origin` of the first segment, yet it is reported as the
 * destination. Guests are added up over the rooms, so two rooms with two adults each give 4 guests
 * and "Small Group".
 */
export function hotelTrackEvents(search: HotelSearch = {}): Attributes {
  const rooms = search.rooms ?? [];
  const [place] = search.segments ?? [];
  const [checkIn, checkOut] = search.selectedDates ?? [];
  const counts = sumUp(
    rooms.map((room) => ({
      adults: room.adults,
      seniors: room.senior,
      child: room.child,
      infantsOnLap: room.infantsonlap,
      infantsOnSeat: room.infantsonseat,
    })),
  );
  const total = totalOf(counts);
  return {
    destination: place?.origin ?? '',
    travel_start_date: writeDay(checkIn),
    travel_end_date: writeDay(checkOut),
    guest_count: total,
    room_count: rooms.length,
    hotel_name: search.hotelName ?? '',
    hotel_ratings: search.hotelRating ?? '',
    ond: ` - ${place?.origin ?? ''}`,
    origin_city: place?.originText ?? '',
    ...getleadDaysAndWeeks(checkIn),
    family_type: getFamiltyType(total, counts),
  };
}

export function carTrackEvents(search: CarSearch = {}): Attributes {
  const [place] = search.segments ?? [];
  const [pickUp, dropOff] = search.selectedDates ?? [];
  return {
    destination: place?.origin ?? '',
    travel_start_date: writeDay(pickUp),
    travel_end_date: writeDay(dropOff),
    guest_count: search.traveller ?? 0,
    car_search_category: search.carCompany ?? '',
    ond: `- ${place?.origin ?? ''}`,
    destination_city: place?.originText ?? '',
    ...getleadDaysAndWeeks(pickUp),
    family_type: getFamiltyType(search.traveller, noTravelers),
  };
}

type SearchOf = { flight: FlightSearch; vacation: VacationSearch; hotel: HotelSearch; car: CarSearch };
type User = { loyaltyData?: { CurrentTierStatus?: string } | null };

/**
 * The mapped type makes the compiler demand a builder for each product in `SearchOf`.
 */
const builders: { [Product in keyof SearchOf]: (search: SearchOf[Product]) => Attributes } = {
  flight: flightTrackEvents,
  vacation: vacationTrackEvents,
  hotel: hotelTrackEvents,
  car: carTrackEvents,
};

/**
 * Returns a search as a flat record of analytics attributes, together with the user's login state, tier and currency.
 */
export function formatTrackingAttribute<Product extends keyof SearchOf | ''>(
  product: Product = '' as Product,
  search?: Product extends keyof SearchOf ? SearchOf[Product] : object,
  user?: User | null,
): Attributes {
  // The cast is needed because the compiler cannot match a generic product to its own search type.
  // An empty product finds no builder, which leaves only the user's fields and the currency.
  const build = builders[product as keyof SearchOf] as ((search: object) => Attributes) | undefined;
  // An empty user object counts as not signed in; one field of whatever kind is enough to count as
  // signed in.
  const isSignedIn = Boolean(user && Object.keys(user).length > 0);
  const trackingAttributes = build?.(search ?? {});
  return {
    ...trackingAttributes,
    user_login: isSignedIn ? 'LoggedIn' : 'NotloggedIn',
    user_tier: user?.loyaltyData?.CurrentTierStatus ?? '',
    currency: getSelectedCurrency().code,
  };
}

export function trackPageLoad(pageType: string): void {
  const { affiliateId, vqSubAffiliate } = getCurrentAffiliate();
  // The session attributes are set before the page event is logged, so they are already in place
  // when it goes out.
  const note = globalThis.AnalyticsServiceSetSessionAttribute;
  if (affiliateId) note?.('vqaffiliate', affiliateId);
  if (vqSubAffiliate) note?.('vqsub', vqSubAffiliate);
  note?.('pagetype', pageType);
  logToHost('page', 'loaded');
}

type LinkClick = { target?: { title?: string; href?: string; type?: string } | null };

/**
 * Ignores links without a title, since the title supplies the event's name. For the title "Deals"
 * the host log gets "deals_clicked" under the given category, whereas the GA4 category is "deals",
 * or "dealsnav" for a link of type "navLinks".
 */
export function trackLinkClicked({ target }: LinkClick, category: string): void {
  if (!target?.title) return;
  const { title, href, type } = target;
  // Removes spaces and all characters from "&" to "/" in ASCII order.
  const key = title.replace(/[ &-/]/g, '').toLowerCase();
  logToHost(category, `${key}_clicked`, { title, href });
  logGA4Event({ Category: type === 'navLinks' ? `${key}nav` : key, Action: 'clicked' });
}
