/*
 * Collects the bookings that a person sees and finds single ones by guid or number. They come from
 * three sources: samples built anew for each request, bookings made in the checkout, and bookings
 * that replaced another after an exchange. Purchases and changes are stored apart from the
 * bookings and are joined to them on each read. The last functions work out when a booking takes
 * place and under which heading it is listed.
 */
import { bookings, isBooked } from '../bookings/bookings';
import { signedInPerson } from '../bookings/member';
import { finish } from '../bookings/outcome';
import type { ServiceRequest, ServiceState } from '../router';
import { checkoutTrip } from './checkoutTrip';
import { nowAt } from './localTimes';
import type { Sample } from './samples';
import { rowCount, sampleOfGuid, sampleOfNumber, sampleTrip } from './sampleTrip';
import { activityOf, type TripBooking, tripActivity } from './tripBooking';

export type Asking = Pick<ServiceRequest, 'headers' | 'cookies' | 'hasCase' | 'cases'>;

/** Returns the value of a case that applies for as long as it is requested. */
export const caseValue = ({ cases }: Pick<Asking, 'cases'>, name: string): string | undefined =>
  cases.find((one) => one.name === name)?.value;

/** Bookings that replaced another one, by guid. */
export const rebookedTrips = (state: ServiceState) => state.map<TripBooking>('rebookedTrips');

/**
 * Makes a copy, so the booking passed in keeps its old activity.
 */
const withActivity = (trip: TripBooking, state: ServiceState): TripBooking => ({
  ...trip,
  activity: activityOf(trip, state),
});

/**
 * Returns a booking, then the taxis, hotels and cars that were booked for it, each with its stored purchases and
 * changes.
 */
export const withAdded = (trip: TripBooking, state: ServiceState): [TripBooking, ...TripBooking[]] => {
  // The added products must come from the refreshed activity, as `trip` itself may carry an
  // outdated one.
  const booking = withActivity(trip, state);
  return [booking, ...booking.activity.added.map((one) => withActivity(one, state))];
};

/**
 * Cases in the request change single samples by their row: `scenario=7` gives row 10 the schedule
 * change 7, and `otherPortal` moves row 13 to another portal. `days=3` becomes a day offset of -3.
 */
function sample(number: number, request: Asking, state: ServiceState): TripBooking {
  const scenario = caseValue(request, 'scenario');
  const portal = caseValue(request, 'otherPortal');
  const changes: Record<number, Partial<Sample>> = {};
  if (scenario) changes[10] = { scheduleChange: Number(scenario) };
  if (portal) changes[13] = { portal: Number(portal) };
  const email = signedInPerson(request, state)?.Email ?? 'sam.rivera@mail.example';
  return sampleTrip(number, { email, dayOffset: -Number(caseValue(request, 'days') ?? 0), changes });
}

function checkoutTrips(state: ServiceState): TripBooking[] {
  // Reading has a side effect: bookings still in progress are finished first. The filter below
  // needs that order, since it looks at their outcome.
  for (const booking of bookings(state).values()) if (booking.status === 'INPROGRESS') finish(booking);
  return [...bookings(state).values()].filter(isBooked).map(checkoutTrip);
}

const ownTrips = (state: ServiceState) =>
  [...checkoutTrips(state), ...rebookedTrips(state).values()].flatMap((trip) => withAdded(trip, state));

function samplesOf(email: string, request: Asking, state: ServiceState): TripBooking[] {
  // An email that starts with "new", in any letter case, stands for a person without sample trips.
  if (/^new/i.test(email)) return [];
  const only = caseValue(request, 'only');
  // The samples contain ten upcoming trips, not counting the Canadian one, and are repeated as often as needed.
  const wanted = Number(caseValue(request, 'trips') ?? 10);
  // Samples are repeated in whole rounds: 25 trips need 3 rounds, so the numbers run from 1 to 3
  // times `rowCount`. With `trips=0` the length below is 0 and the list is empty.
  const rounds = Math.max(1, Math.ceil(wanted / 10));
  const numbers = only
    ? [Number(only)]
    : Array.from({ length: wanted && rounds * rowCount }, (_, index) => index + 1);
  return numbers.flatMap((number) => withAdded(sample(number, request, state), state));
}

export function tripsOf(email: string, request: Asking, state: ServiceState): TripBooking[] {
  // The cases `only` and `trips=0` ask for an exact list, so stored bookings are left out.
  // Otherwise those are matched by email, while samples are returned for whatever email was asked.
  const own = caseValue(request, 'only') || caseValue(request, 'trips') === '0' ? [] : ownTrips(state);
  return [
    ...samplesOf(email, request, state),
    ...own.filter((trip) => trip.email.toLowerCase() === email.toLowerCase()),
  ];
}

/** Finds any booking by its guid or by that of one of its parts. Case is ignored. */
export function tripOfGuid(guid: unknown, request: Asking, state: ServiceState): TripBooking | undefined {
  const wanted = String(guid ?? '').toLowerCase();
  const number = sampleOfGuid(wanted);
  // Samples are recognised by their guid alone and built on the spot, without a search through the
  // stored bookings.
  if (number) return withActivity(sample(number, request, state), state);
  // `ownTrips` does not include what was added to a sample, so the stored activities are searched
  // as well.
  const addedToSamples = [...tripActivity(state).values()].flatMap(({ added }) => added);
  const found = [...ownTrips(state), ...addedToSamples].find((trip) => trip.guid.toLowerCase() === wanted);
  return found && withActivity(found, state);
}

export function tripOfNumber(text: unknown, request: Asking, state: ServiceState): TripBooking | undefined {
  // Works in the same order as `tripOfGuid`. Numbers are compared as text, so a caller may send
  // either a number or a string.
  const number = sampleOfNumber(String(text ?? ''));
  if (number) return withActivity(sample(number, request, state), state);
  const addedToSamples = [...tripActivity(state).values()].flatMap(({ added }) => added);
  const found = [...ownTrips(state), ...addedToSamples].find((trip) => String(trip.number) === String(text));
  return found && withActivity(found, state);
}

/** Returns when a booking begins and ends, in local time. */
export function spanOf({ flight, hotel, car, taxi }: TripBooking) {
  if (flight) {
    // Flights of all trips are joined, so the span runs from the first departure to the very last
    // arrival. `place` is where the booking ends, which decides whose local time applies.
    const flights = flight.fare.trips.flatMap(({ ListOfFlight }) => ListOfFlight);
    const [first, last] = [flights[0]!, flights.at(-1)!];
    return { from: first.departDate, to: last.arrivalDate, place: last.ArrivalAirport };
  }
  if (hotel) return { from: hotel.checkIn, to: hotel.checkOut, place: hotel.airport };
  if (car) return { from: car.pickUp, to: car.dropOff, place: car.to };
  // A booking without a flight, hotel or car must have a taxi. It begins and ends at the same
  // moment.
  return { from: taxi!.at, to: taxi!.at, place: taxi!.airport };
}

export type ListKind = 'Upcoming' | 'Completed' | 'Cancelled';

export function kindOf(trip: TripBooking): ListKind {
  // Cancellation comes first, so a cancelled trip stays under that heading after its dates have
  // passed.
  if (trip.activity.cancelledOn) return 'Cancelled';
  const { to, place } = spanOf(trip);
  // Both times are text in the local time of the place where the booking ends, so they must have
  // the same format. A booking that ends right now still counts as upcoming.
  return to < nowAt(place) ? 'Completed' : 'Upcoming';
}
