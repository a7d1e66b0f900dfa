/*
 * Carries out the changes that `changeTrip` is asked for and records them in the state.
 * Cancelling, accepting a new schedule and replacing a card only mark the existing booking. An
 * exchange cancels it and stores a copy with later dates, and a taxi, hotel or car is added to its
 * activity as a small booking of its own. Times and places for those products come from
 * `awayPeriod`, so they fit the flights.
 */
import { randomUUID } from 'node:crypto';
import { bookings } from '../bookings/bookings';
import { findAirport } from '../data/airports';
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { carOffers } from '../offers/cars';
import type { Contract } from '../offers/contract';
import type { ServiceState } from '../router';
import { rebookedTrips } from './bookings';
import { leadsHome } from './flights';
import { addDays, addMinutes, nowAt } from './localTimes';
import { type Rental, type Ride, rentalOfOffer, type Stay } from './products';
import { keptActivity, noActivity, type TripBooking } from './tripBooking';

// Changes that a traveller makes to a booking, in a chat or on a page of the site.

function movedFlight(contract: Contract, days: number): Contract {
  // The dates of the search and of each flight move by the same number of days, so the two keep
  // agreeing. Each changed level is copied, because the cancelled booking still shows the old
  // contract.
  const { search, fare } = contract;
  const segments = search.segments.map((one) => ({ ...one, date: addDays(one.date, days) }));
  const trips = fare.trips.map((trip) => ({
    ...trip,
    ListOfFlight: trip.ListOfFlight.map((flight) => ({
      ...flight,
      departDate: addDays(flight.departDate, days),
      arrivalDate: addDays(flight.arrivalDate, days),
    })),
  }));
  return { ...contract, search: { ...search, segments }, fare: { ...fare, trips } };
}

/**
 * Returns where and when the traveller stays: from landing until the next departure. On a trip to several cities, this
 * is the last stay before the flight home.
 */
export function awayPeriod({ flight }: TripBooking) {
  const { fare, search } = flight!;
  // If the search leads home, the last two trips count: for A to B, B to C and C to A, the stay is
  // in C. Otherwise the first two are used, and a one-way flight has no `inbound`.
  const [outbound, inbound] = leadsHome(search) ? fare.trips.slice(-2) : fare.trips;
  const landing = outbound!.ListOfFlight.at(-1)!;
  const leaving = inbound?.ListOfFlight[0];
  // Without a further flight, the stay is taken to last four days at the airport of arrival.
  // `from` and `to` differ when the traveller leaves from another airport.
  return {
    from: landing.ArrivalAirport,
    to: leaving?.DepartureAirport ?? landing.ArrivalAirport,
    since: landing.arrivalDate,
    until: leaving?.departDate ?? addDays(landing.arrivalDate, 4),
  };
}

function hotelFor(trip: TripBooking): Stay {
  const { from, since, until } = awayPeriod(trip);
  const { city } = findAirport(from)!;
  // Landing on the 15th at 18:00 and leaving on the 22nd at 09:00 is 6.625 days, which is rounded
  // to 7 nights. A stay of a few hours still counts as one night.
  const nights = Math.max(1, Math.round((Date.parse(until) - Date.parse(since)) / 86_400_000));
  // At a ratio of 1, 7 nights cost 672, and the tax below is 94.08.
  const amount = cents(96 * nights * currencyOf(trip.portal).ratio);
  return {
    name: `Old Town Inn ${city}`,
    address: `31 Market Street, ${city}`,
    airport: from,
    nights,
    rooms: 1,
    checkIn: `${since.slice(0, 10)}T15:00:00`,
    checkOut: `${addDays(since.slice(0, 10), nights)}T11:00:00`,
    amount,
    tax: cents(amount * 0.14),
    resortFee: 0,
  };
}

function carFor(trip: TripBooking, id?: string): Rental {
  const { from, to, since, until } = awayPeriod(trip);
  const offers = carOffers(trip.flight!);
  // An unknown or missing id selects the first offer, so there must be at least one.
  const offer = offers.find(({ CarID }) => CarID === id) ?? offers[0]!;
  // Leaves half an hour after landing and before departure: a landing at 18:00 gives a pick-up at
  // 18:30.
  return rentalOfOffer(offer, { from, to, pickUp: addMinutes(since, 30), dropOff: addMinutes(until, -30) });
}

export type RideAsked = { from?: string; to?: string; at?: string; passengers?: number };
/**
 * Details that the traveller left out are filled in from the flight. The `||` also replaces empty
 * text and a passenger count of 0, which `??` would keep.
 */
function taxiFor(trip: TripBooking, { from, to, at, passengers }: RideAsked = {}): Ride {
  const away = awayPeriod(trip);
  const airport = findAirport(away.from)!;
  return {
    airport: airport.code,
    from: from || `${airport.name} (${airport.code})`,
    to: to || `1 Main Street, ${airport.city}`,
    at: at || addMinutes(away.since, 45),
    passengers: passengers || trip.people.length,
    vehicle: 'Standard car',
    price: 54.5,
  };
}

/**
 * The keys are also the values of `what` that add a product. Each function returns an object with
 * one property, which is spread into the new booking.
 */
const products = {
  taxi: (trip: TripBooking, { ride }: Change) => ({ taxi: taxiFor(trip, ride) }),
  hotel: (trip: TripBooking) => ({ hotel: hotelFor(trip) }),
  car: (trip: TripBooking, { car }: Change) => ({ car: carFor(trip, car) }),
};

export type Change = {
  what?: 'cancel' | 'exchange' | 'acceptChange' | 'card' | keyof typeof products;
  ride?: RideAsked;
  /** Id of the selected car. */
  car?: string;
};

/**
 * Makes the change and returns the guid of the booking that is valid from then on. Only an exchange creates a new one.
 */
export function changeTrip(trip: TripBooking, change: Change, state: ServiceState): string {
  // The lines below write to this object and nothing stores it again, so it has to be the one that
  // is kept in the state.
  const activity = keptActivity(trip, state);
  const { what } = change;
  const { guid, flight, payment, portal, email, people } = trip;
  const now = nowAt('JFK');
  if (what === 'acceptChange') activity.isScheduleAccepted = true;
  // Keeps the time of the first cancellation if the request is repeated.
  if (what === 'cancel') activity.cancelledOn ??= now;
  if (what === 'card') {
    activity.isCardReplaced = true;
    // Only bookings from the checkout are found here. For others, the mark on the activity is all
    // that changes.
    const booking = [...bookings(state).values()].find(({ BookingGUID }) => BookingGUID === guid);
    if (booking) booking.isCcd = false;
  }
  // This runs for each kind of change, so a booking number is used up even if no booking is
  // created.
  const fresh = { guid: randomUUID(), number: state.nextNumber(), bookedOn: now, activity: noActivity() };
  if (what === 'exchange' && flight) {
    activity.cancelledOn ??= now;
    activity.exchangedBy = fresh.guid;
    // The new flight must not inherit the schedule change of the old one.
    const row = { ...trip.row, scheduleChange: undefined };
    // The other parts of a combined booking stay as they are, and only the flight part points to
    // the new guid.
    const parts = trip.parts && { ...trip.parts, flight: fresh.guid };
    // `fresh` has to come after `trip`, so that its guid, number, booking date and empty activity
    // replace the old ones.
    const moved: TripBooking = {
      ...trip,
      ...fresh,
      state: 'ticketed',
      flight: movedFlight(flight, 7),
      parts,
      row,
    };
    // From here on the lists and searches in `bookings.ts` find the new booking.
    rebookedTrips(state).set(fresh.guid, moved);
    return fresh.guid;
  }
  // The products are planned around the flight, so a booking without one is returned unchanged.
  if (flight && what && what in products) {
    const make = products[what as keyof typeof products];
    const base = { ...fresh, portal, email, people, payment, state: 'ticketed' as const };
    // The product has its own guid and number but belongs to this booking, whose guid is returned.
    activity.added.push({ ...base, provincialTax: 0, points: 0, row: {}, ...make(trip, change) });
  }
  return guid;
}
