import { perStore } from '../store/perStore';
import type { KeptPurchase } from './payment/keptBookings';
import type { Purchase } from './payment/purchase';
import type { SentBooking } from './payment/sentBookings';

/** What was sent to be booked, and by whom. */
export type SentContracts = {
  /** By contract, what was sent to be booked. What was refused is taken out. */
  readonly sent: Map<string, SentBooking>;
  /**
   * By contract, who sent it last, by which way to pay, and what was bought. On another try the service would charge
   * that traveller again. After a new start of the app `checkout` and `points` are missing.
   */
  readonly buyers: Map<
    string,
    Omit<KeptPurchase, 'sentAt'> & Partial<Pick<Purchase, 'checkout' | 'points'>> & { isHere: () => boolean }
  >;
};

export const sentContracts = perStore<SentContracts>(() => ({
  sent: new Map(),
  buyers: new Map(),
}));
