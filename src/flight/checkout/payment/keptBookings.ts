import { keptByContract } from '../keptByContract';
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
  isYes?: boolean;
};

/** Flights, and neither a person nor a card. They wait for whoever sent them: without them he would book twice. */
export const keptBookings = keptByContract<KeptBooking>('sentBookings');

export type KeptPurchase = {
  method: MethodCode;
  sentAt: number;
  /** Older versions kept neither of these. */
  site?: number;
  sent?: SentCheckout;
  /** Another card was sent for it, and nobody has heard whether that was taken. */
  isCardInDoubt?: boolean;
};

/** No airline holds a seat for longer that nobody has paid for. */
const HELD_MS = 7 * 24 * 60 * 60_000;

/**
 * Kept longer than the booking: one that asks for something runs no more, and what it asks is paid in the same way. One whose
 * card was declined waits for another card, which pays what was sent.
 */
export const keptMethods = keptByContract<KeptPurchase>(
  'bookingMethods',
  (sentAt) => Math.abs(Date.now() - sentAt) < HELD_MS,
);
