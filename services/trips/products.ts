/*
 * Turns planned stays, rentals and rides into booked ones, with dates, amounts and taxes worked
 * out. Plans count days from a starting day, and dayAt turns them into dates at the airport
 * concerned. The ratio converts stays and rentals to the portal's currency. A car bought with a
 * flight comes through rentalOfOffer instead, which takes over the amounts of the offer.
 */
import { findAirport } from '../data/airports';
import { cents } from '../money';
import type { carOffers } from '../offers/cars';
import { dayAt } from './localTimes';
import type { RentalPlan, RidePlan, StayPlan } from './samples';

// Booked hotels, cars and taxis. Times are local, without an offset. Amounts are in the portal's currency, except for
// taxis.

export type Stay = Omit<StayPlan, 'day' | 'price'> & {
  checkIn: string;
  checkOut: string;
  amount: number;
  tax: number;
  resortFee: number;
};

/**
 * At a ratio of 1, three nights at 100 in two rooms give an amount of 600 and a tax of 72. The
 * resort fee is 28 for the whole stay and is kept apart from both. Check-out falls `nights` days
 * after check-in.
 */
export function stayOf({ day, price, ...plan }: StayPlan, ratio = 1): Stay {
  const amount = cents(price * plan.nights * plan.rooms * ratio);
  return {
    ...plan,
    checkIn: `${dayAt(plan.airport, day)}T15:00:00`,
    checkOut: `${dayAt(plan.airport, day + plan.nights)}T11:00:00`,
    amount,
    tax: cents(amount * 0.12),
    resortFee: cents(28 * ratio),
  };
}

export type Rental = {
  from: string;
  to: string;
  pickUp: string;
  dropOff: string;
  days: number;
  type: string;
  model: string;
  company: string;
  seats: number;
  amount: number;
  tax: number;
  /** Amount to pay at the rental desk. */
  held: number;
};

/**
 * Three days at 40 and a ratio of 1 give an amount of 120, a tax of 21.6 and 120 + 21.6 - 50 =
 * 91.6 to pay at the desk. `until` is the day of return and is not charged itself.
 */
export function rentalOf({ from, to, day, until, daily }: RentalPlan, ratio = 1): Rental {
  const amount = cents(daily * (until - day) * ratio);
  const tax = cents(amount * 0.18);
  return {
    from,
    to,
    pickUp: `${dayAt(from, day)}T12:30:00`,
    dropOff: `${dayAt(to, until)}T11:00:00`,
    days: until - day,
    type: 'Compact',
    model: 'Nissan Versa or similar',
    company: 'Fernway',
    seats: 5,
    amount,
    tax,
    held: cents(amount + tax - 50 * ratio),
  };
}

/** Returns the booked rental for a car that was bought with a flight. */
export function rentalOfOffer(
  { CarType, CompanyDetails, days, price }: ReturnType<typeof carOffers>[number],
  when: Pick<Rental, 'from' | 'to' | 'pickUp' | 'dropOff'>,
): Rental {
  // The company is the file name of its image, since carData builds an image path from it again. A
  // name that does not match gives an empty text.
  return {
    ...when,
    days,
    type: CarType.TypeName,
    model: CarType.Name,
    company: /(\w+)\.png$/.exec(CompanyDetails.Image)?.[1] ?? '',
    seats: CarType.AllowedPassengerCapacity,
    amount: price.RentalSubTotal,
    tax: cents(price.TotalTaxesAndFees + price.BookingFee.Amount),
    held: price.AmountPayableAtRentalDesk,
  };
}

export type Ride = {
  airport: string;
  from: string;
  to: string;
  at: string;
  passengers: number;
  vehicle: string;
  /** In US dollars for every portal. */
  price: number;
};

export const rideOf = ({ airport, day, hour, price }: RidePlan): Ride => {
  const { name, city } = findAirport(airport)!;
  return {
    airport,
    from: `${name} (${airport})`,
    to: `Via dei Condotti 8, ${city}`,
    at: `${dayAt(airport, day)}T${String(hour).padStart(2, '0')}:00:00`,
    passengers: 2,
    vehicle: 'Standard car',
    price,
  };
};
