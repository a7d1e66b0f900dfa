import { forAWeek, keptByContract } from '../keptByContract';
import type { MethodCode } from './bookRequest';
import type { SentCheckout } from './sentCheckout';

export type KeptBooking = {
  locatorkey?: string | null;
  cid?: number | string | null;
  flights: string;
  /** Older versions did not keep it. */
  site?: number;
  sentAt: number;
  lostAt?: number;
  /** The traveller had accepted a new price, or a similar booking. */
  isYes?: boolean;
};

/**
 * Flights, and neither a person nor a card. Without them a traveller who starts the app again could book the same
 * flights twice.
 */
export const keptBookings = keptByContract<KeptBooking>('sentBookings');

export type KeptPurchase = {
  /** Missing where it was booked on another phone. */
  method?: MethodCode;
  sentAt: number;
  /** Older versions kept neither of these. */
  site?: number;
  sent?: SentCheckout;
  /** Another card was sent for it, and nobody has heard whether that was taken. */
  isCardInDoubt?: boolean;
  /** For how much protection was added while it was being booked. It is there until that is sold, or told as not bought. */
  protectionPrice?: number;
};

/**
 * How a booking was paid, and what was sent. It is needed longer than the booking itself: a new price is paid in the
 * same way, and another card for a declined one pays what was sent. No airline holds an unpaid seat for more than a week.
 */
export const keptPurchases = keptByContract<KeptPurchase>('bookingMethods', forAWeek);
