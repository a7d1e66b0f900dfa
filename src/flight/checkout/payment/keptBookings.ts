import { keptByContract } from '../keptByContract';
import type { MethodCode } from './bookRequest';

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

/** Kept longer than the booking: one that asks for something runs no more, and what it asks is paid in the same way. */
export const keptMethods = keptByContract<{ method: MethodCode; sentAt: number }>('bookingMethods');
