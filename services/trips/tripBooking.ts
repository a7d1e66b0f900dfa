import type { Contract } from '../offers/contract';
import type { ServiceState } from '../router';
import type { Pax } from './people';
import type { Rental, Ride, Stay } from './products';
import type { BookingState, Sample } from './samples';

export type BoughtSeat = {
  segment: number;
  pax: number;
  number: string;
  amount: number;
  status: 'Confirmed' | 'Pending';
  /** The card was declined when this seat was bought. */
  isDeclined?: boolean;
};
export type BoughtBags = {
  segment: number;
  pax: number;
  type: 'Checked' | 'CarryOn';
  count: number;
  amount: number;
};
export type BoughtLounge = { segment: number; pax: number; text: string; amount: number };
export type Services = { mealPreference: string; specialRequest: string; freqFlightNo: string };

export type Billing = {
  billingPhone: string;
  address1: string;
  city: string;
  state: string;
  postalCode: string;
  country: string;
};
export type Payment = {
  /** Payment method, named as in the checkout. */
  method: string;
  card: { cardType: string; cardNumber: string };
  billing: Billing;
};

/** Everything that was bought for a booking or changed about it. */
export type Activity = {
  cancelledOn?: string;
  /** Guid of the booking that replaced this one. */
  exchangedBy?: string;
  isCardReplaced?: boolean;
  isScheduleAccepted?: boolean;
  /** Add-ons, by their codes. */
  services: { code: number; amount: number }[];
  /** Extras, by their categories. */
  products: { category: string; amount: number }[];
  seats: BoughtSeat[];
  bags: BoughtBags[];
  lounges: BoughtLounge[];
  /** The agency's fees for all purchases of each kind. */
  fees: { seats: number; bags: number; lounges: number };
  /** How often the booking was loaded since the check-in. */
  checkedIn?: { loads: number };
  /** By the `Order` of the traveller. */
  people: Record<number, Services>;
  payments: Payment[];
  /** Taxis, hotels and cars that were booked for the trip. */
  added: TripBooking[];
};

export const noActivity = (): Activity => ({
  services: [],
  products: [],
  seats: [],
  bags: [],
  lounges: [],
  fees: { seats: 0, bags: 0, lounges: 0 },
  people: {},
  payments: [],
  added: [],
});

/** A booked trip, wherever it was booked: either a single product or a package of three. */
export type TripBooking = {
  guid: string;
  number: number;
  portal: number;
  email: string;
  bookedOn: string;
  state: BookingState;
  /** The travellers, hotel guests or drivers. */
  people: Pax[];
  flight?: Contract;
  hotel?: Stay;
  car?: Rental;
  taxi?: Ride;
  /** Guid of each part of a package. */
  parts?: { flight: string; hotel: string; car: string };
  payment: Payment;
  /** `provincialTax` is charged on the insurance. `points` is the amount paid with points. */
  provincialTax: number;
  points: number;
  row: Sample;
  activity: Activity;
};

/**
 * Purchases and changes by guid and owner. Every member has the same sample trips but must not see the changes of
 * others.
 */
export const tripActivity = (state: ServiceState) => state.map<Activity>('tripActivity');
const keyOf = ({ guid, email }: TripBooking) => `${guid} ${email.toLowerCase()}`;

export const activityOf = (trip: TripBooking, state: ServiceState): Activity =>
  tripActivity(state).get(keyOf(trip)) ?? trip.activity;

/** Returns the purchases and changes of a booking for modification. From then on they replace the original ones. */
export function keptActivity(trip: TripBooking, state: ServiceState): Activity {
  const kept = activityOf(trip, state);
  tripActivity(state).set(keyOf(trip), kept);
  return kept;
}

export const mails = (state: ServiceState) => state.map<{ guid: string; addresses: string[] }>('mails');
