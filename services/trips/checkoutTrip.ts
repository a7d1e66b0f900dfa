/*
 * Turns a booking from the checkout into the trip record that the trip services use. What was sold
 * with the flight is worked out once per booking and remembered, while the rest of the record is
 * rebuilt on each call. A rental car becomes a trip of its own, listed in the activity of the
 * flight.
 */
import type { Booking } from '../bookings/bookings';
import { chosenAddOns, offeredBag, offeredSeat, purchaseParts } from '../bookings/purchase';
import { CHECKED } from '../offers/bags';
import { carOf } from '../offers/cars';
import { mergeTechnicalStops, seatSegments } from '../offers/seatMap';
import { seededGuid } from '../seeded';
import { addDays, addMinutes } from './localTimes';
import type { Pax } from './people';
import { rentalOfOffer } from './products';
import { type Activity, type BoughtBags, type BoughtSeat, noActivity, type TripBooking } from './tripBooking';

/** Code of the connection protection, which is sold under an id of its own. */
const PROTECTION = 97;

function seatsOf({ contract, request }: Booking): BoughtSeat[] {
  const sent = request.preBookingSeats ?? [];
  // Returns early so that the seat map is not built for a booking without seats.
  if (!sent.some(({ SeatList }) => SeatList?.length)) return [];
  const segments = seatSegments(contract, new Set());
  // The segment is the position in the sent list, so entries without seats must keep their place.
  // The price comes from the offered seat and not from the request; randomly assigned or unknown
  // seats cost 0.
  return sent.flatMap(({ SeatList, RandomSeatAssignment }, segment) =>
    (SeatList ?? []).map((seat) => ({
      segment,
      pax: seat.PaxId ?? 0,
      number: seat.SeatNumber ?? '',
      amount: RandomSeatAssignment ? 0 : (offeredSeat(segments, seat)?.entry.SeatPriceDetail.TotalPrice ?? 0),
      status: 'Confirmed' as const,
    })),
  );
}

/** Bags are bought per direction. They count for each flight of the direction but are paid only once. */
function bagsOf({ contract, request }: Booking): BoughtBags[] {
  const ways = contract.fare.trips.map(mergeTechnicalStops);
  return (request.bookBaggageSelections ?? []).flatMap((bag) => {
    const wayIndex = Number(bag.SegmentID);
    // Counts the flights of the earlier directions: if the outbound has two flights, bags for
    // direction 1 belong to segments 2 and 3. An unknown direction yields no bags.
    const first = ways.slice(0, wayIndex).flat().length;
    return (ways[wayIndex] ?? []).map((_, index) => ({
      segment: first + index,
      pax: Number(bag.PaxOrderId),
      type: bag.BaggageType === CHECKED ? ('Checked' as const) : ('CarryOn' as const),
      count: offeredBag(contract, bag)?.BaggageCount ?? 1,
      amount: index ? 0 : (bag.TotalPrice ?? 0),
    }));
  });
}

/**
 * Members get the premium support package for 0. The protection is not among the chosen add-ons,
 * so it is appended from the parts of the price.
 */
function soldWith(booking: Booking) {
  const { contract, request } = booking;
  const parts = purchaseParts(contract, request);
  const isMember = request.isPurchaseSubscription || request.isSubscribedUser;
  const services = chosenAddOns(contract, request).map(({ ServiceType, ServiceTypeCode, TotalAmount }) => ({
    code: ServiceTypeCode,
    amount: isMember && ServiceType === 'SupportPackagePremium' ? 0 : TotalAmount,
  }));
  if (parts.protection) services.push({ code: PROTECTION, amount: parts.protection });
  const car = request.SelectedCarDetails ? carOf(contract, contract.kept.car) : undefined;
  return {
    car,
    provincialTax: parts['provincial taxes'],
    points: -parts.points,
    services,
    fees: { seats: parts['seat assignment fee'], bags: parts['bag fee'], lounges: 0 },
    seats: seatsOf(booking),
    bags: bagsOf(booking),
  };
}

/**
 * The key is the booking object itself, so an entry can vanish together with its booking. Trips
 * made from the same booking share these arrays of seats, bags and services, and later changes to
 * the request do not reach them.
 */
const remembered = new WeakMap<Booking, ReturnType<typeof soldWith>>();

export function checkoutTrip(booking: Booking): TripBooking {
  const { contract, request, BookingGUID, BookingNumber, billing } = booking;
  const sold = remembered.get(booking) ?? soldWith(booking);
  remembered.set(booking, sold);
  const { car, provincialTax, points, ...bought } = sold;
  const people = (contract.kept.paxinfo ?? []) as Pax[];
  const trip: Omit<TripBooking, 'guid' | 'number' | 'activity'> = {
    portal: Number(booking.portal || contract.keptSearch.portal) || 92,
    email: booking.person || people[0]?.Email || '',
    bookedOn: booking.bookedOn,
    state: booking.isCcd ? 'cardRefused' : 'fromCheckout',
    people,
    payment: {
      method: request.paymentMethod || 'NewCard',
      card: booking.card,
      billing: {
        billingPhone: '',
        address1: '',
        city: '',
        state: '',
        postalCode: '',
        country: '',
        ...billing,
      },
    },
    provincialTax,
    points,
    row: { isBrevassa: contract.fare.IsBrevassa },
  };
  const added: Activity['added'] = [];
  if (car) {
    // With a single direction both names refer to the same object, which the comparisons below use
    // to recognise a one-way trip.
    const [outbound, inbound] = [contract.fare.trips[0]!, contract.fare.trips.at(-1)!];
    const [landing, leaving] = [outbound.ListOfFlight.at(-1)!, inbound.ListOfFlight[0]!];
    // The same times as in the search for cars: half an hour after landing and half an hour before departure.
    const pickUp = addMinutes(landing.arrivalDate, 30);
    // On a one-way trip the car goes back to the arrival airport after the offered number of days.
    // Otherwise it is returned where the last direction departs.
    const dropOff = outbound === inbound ? addDays(pickUp, car.days) : addMinutes(leaving.departDate, -30);
    const to = outbound === inbound ? landing.ArrivalAirport : leaving.DepartureAirport;
    // The id is seeded with that of the booking, so repeated calls name the same car. The fields
    // after the spread must follow it: they replace the values of the flight, and tax and points
    // are zeroed so that they count only once.
    added.push({
      ...trip,
      guid: seededGuid(`${BookingGUID} car`),
      number: BookingNumber + 500_000,
      state: 'ticketed',
      people: people.slice(0, 1),
      car: rentalOfOffer(car, { from: landing.ArrivalAirport, to, pickUp, dropOff }),
      provincialTax: 0,
      points: 0,
      row: {},
      activity: noActivity(),
    });
  }
  return {
    ...trip,
    guid: BookingGUID,
    number: BookingNumber,
    flight: contract,
    activity: { ...noActivity(), ...bought, added },
  };
}
