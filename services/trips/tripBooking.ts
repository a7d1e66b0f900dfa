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
  /** The card was declined for it. */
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
  /** In the words of the checkout. */
  method: string;
  card: { cardType: string; cardNumber: string };
  billing: Billing;
};

/** What was bought for a booking, or changed about it. */
export type Deeds = {
  cancelledOn?: string;
  /** The guid of the booking that took its place. */
  exchangedBy?: string;
  cardMended?: boolean;
  scheduleDone?: boolean;
  /** Add-ons, by their codes. */
  services: { code: number; amount: number }[];
  /** Extras, by their categories. */
  products: { category: string; amount: number }[];
  seats: BoughtSeat[];
  bags: BoughtBags[];
  lounges: BoughtLounge[];
  /** What the agency took for all purchases of a kind. */
  fees: { seats: number; bags: number; lounges: number };
  /** How often the booking was loaded since the check-in. */
  checkedIn?: { loads: number };
  /** By the travellers' order. */
  people: Record<number, Services>;
  payments: Payment[];
  /** Taxis, hotels and cars that were booked for the trip. */
  added: TripBooking[];
};

export const noDeeds = (): Deeds => ({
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

/** A booked trip, wherever it was booked: one product, or the three of a package. */
export type TripBooking = {
  guid: string;
  number: number;
  portal: number;
  email: string;
  bookedOn: string;
  state: BookingState;
  /** Who travels, stays or drives. */
  people: Pax[];
  flight?: Contract;
  hotel?: Stay;
  car?: Rental;
  taxi?: Ride;
  /** The guids of a package's parts. */
  parts?: { flight: string; hotel: string; car: string };
  payment: Payment;
  /** The tax of a province on its insurance, and what points paid. */
  provincialTax: number;
  points: number;
  row: Sample;
  deeds: Deeds;
};

/** By guid and owner: the samples belong to everybody, and nobody finds them as somebody else left them. */
export const tripDeeds = (state: ServiceState) => state.map<Deeds>('tripDeeds');
const keyOf = ({ guid, email }: TripBooking) => `${guid} ${email.toLowerCase()}`;

export const deedsOf = (trip: TripBooking, state: ServiceState): Deeds =>
  tripDeeds(state).get(keyOf(trip)) ?? trip.deeds;

/** The kept deeds of a booking, to be changed: from the first change on they stand for those that it came with. */
export function keptDeeds(trip: TripBooking, state: ServiceState): Deeds {
  const kept = deedsOf(trip, state);
  tripDeeds(state).set(keyOf(trip), kept);
  return kept;
}

/** What was e-mailed, each with the booking it is about. */
export const mails = (state: ServiceState) => state.map<{ guid: string; addresses: string[] }>('mails');
