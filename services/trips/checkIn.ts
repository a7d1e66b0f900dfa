/*
 * Works out how far the online check-in of a booking has come, what it costs, which passport
 * fields it needs and what its boarding passes contain. All of it is computed from the trip that
 * is passed in, and nothing here changes that trip. The availability answer rests on the check-in
 * state, whereas the passes are listed without a look at it.
 */
import { findAirport } from '../data/airports';
import { cents } from '../money';
import { utcText } from '../offers/ways';
import { addOnKind, CHECK_IN } from './addOns';
import { type Asking, kindOf } from './bookings';
import { waysOf } from './flights';
import { isDomestic } from './item';
import { addMinutes } from './localTimes';
import { addOnsOf } from './offers';
import { isSeated } from './people';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

export type CheckInState = 'none' | 'onOffer' | 'bought' | 'ready';

/** How often a booking must be loaded after the check-in before its boarding passes are available. */
const LOADS = 2;

/**
 * With LOADS at 2, a check-in with 0 or 1 loads is "bought" and one with 2 is "ready". The case
 * checkInLags subtracts 2 first, so 0 and 1 loads still look "onOffer", 2 and 3 "bought", and 4
 * "ready". With noPasses the state never gets past "bought".
 */
export function checkInState(trip: TripBooking, { hasCase }: Pick<Asking, 'hasCase'>): CheckInState {
  const { checkedIn } = trip.activity;
  if (!checkedIn) {
    const isOffered = addOnsOf(trip).some(({ ServiceTypeCode }) => ServiceTypeCode === CHECK_IN);
    return isOffered && kindOf(trip) === 'Upcoming' ? 'onOffer' : 'none';
  }
  const loads = checkedIn.loads - (hasCase('checkInLags') ? LOADS : 0);
  if (loads < 0) return 'onOffer';
  return loads < LOADS || hasCase('noPasses') ? 'bought' : 'ready';
}

/**
 * Each entry has a single property: the key tells the kind of value, the value is the name of the
 * field.
 */
const passport = [
  { string: 'passport_number' },
  { string: 'passport_issuingCountry' },
  { Date: 'passport_issued' },
  { Date: 'passport_expires' },
  { string: 'pax_citizen_country' },
];
/** Returns the data that the airline requires to check a traveller in. */
export const requiredOf = (trip: TripBooking, pax: TripBooking['people'][number]) =>
  isDomestic(trip) || !isSeated(pax) ? [] : passport;

/**
 * Two flags carry the state: "onOffer" sets only IsAvailable, "bought" only IsBoardingpassApplied,
 * "ready" both and "none" neither.
 */
export function availabilityAnswer(trip: TripBooking, request: Asking) {
  const state = checkInState(trip, request);
  const seated = trip.people.filter(isSeated).length;
  const price = addOnsOf(trip).find(({ ServiceTypeCode }) => ServiceTypeCode === CHECK_IN)?.TotalAmount;
  return {
    success: true,
    boardingPassAvailability: [
      {
        transactionID: String(trip.number),
        success: true,
        errorMessage: '',
        isFree: request.hasCase('freeCheckIn'),
        boardingPassDetails: {
          IsAvailable: state === 'onOffer' || state === 'ready',
          IsBoardingpassApplied: state === 'bought' || state === 'ready',
          IsValidated: false,
          PriceDetails: { TotalServicePrice: price ?? cents((addOnKind(CHECK_IN)?.price ?? 0) * seated) },
          PaxDetails: trip.people.map((pax) => ({
            PaxOrder: pax.Order,
            FirstName: pax.FirstName,
            LastName: pax.LastName,
            Required: requiredOf(trip, pax),
          })),
        },
      },
    ],
  };
}

/**
 * Both cut by position and convert no time zone: "2099-05-02T10:05" gives "2099-05-02" and
 * "10:05".
 */
const [date, clock] = [(time: string) => time.slice(0, 10), (time: string) => time.slice(11, 16)];

/**
 * Lists a pass per seated traveller and flight, sorted by traveller. The order numbers keep the
 * leg ids apart: traveller 0 on flight 1 of booking 4102801 gets "4102801-0-1".
 */
export function passesOf(trip: TripBooking, texts: Texts) {
  const flights = waysOf(trip, texts).flatMap((way) => way.flights);
  return trip.people.filter(isSeated).flatMap((pax) =>
    flights.map((flight) => {
      // Without a bought seat the number is derived from the flight and the traveller, so it stays
      // the same on each call: flight 1 and traveller 2 give "21C".
      const seat = trip.activity.seats.find((one) => one.segment === flight.orderID && one.pax === pax.Order);
      const { departureDateTime: leaving, arrivalDateTime: landing } = flight;
      const leavingUTC = utcText(leaving, findAirport(flight.sourceCity)!);
      const landingUTC = utcText(landing, findAirport(flight.destinationCity)!);
      const times = {
        departureDate: date(leaving),
        departureTime: clock(leaving),
        arrivalDate: date(landing),
        arrivalTime: clock(landing),
      };
      return {
        passengerId: `${trip.number}-${pax.Order}`,
        passengerLegId: `${trip.number}-${pax.Order}-${flight.orderID}`,
        name: pax.FirstName,
        middleName: pax.MiddleName ?? '',
        lastName: pax.LastName,
        departureAirport: flight.sourceCity,
        arrivalAirport: flight.destinationCity,
        ...times,
        departureDateUTC: date(leavingUTC),
        departureTimeUTC: clock(leavingUTC),
        arrivalDateUTC: date(landingUTC),
        arrivalTimeUTC: clock(landingUTC),
        flightNumber: flight.flightNumber,
        seatNumber: seat?.number ?? `${20 + flight.orderID}${'ABCDEF'[pax.Order % 6]}`,
        carrierId: flight.airlineCode,
        carrierName: flight.airlineName,
        boardingTime: clock(addMinutes(leaving, -40)),
        fetchedAt: new Date().toISOString(),
      };
    }),
  );
}
