import type { TripAddBundle } from '../../../domain/records/tripAddProducts';

const cents = (amount = 0) => Math.round(amount * 100);

/**
 * Returns how much cheaper all extras are together, in per cent, halves rounded up. Uses cents to avoid rounding
 * errors.
 */
export function bundleSaving({ TotalPrice, TotalBundlePrice }: TripAddBundle = {}): number {
  const single = cents(TotalPrice);
  if (single <= 0 || TotalBundlePrice === undefined || TotalBundlePrice === null) return 0;
  return Math.floor((200 * (single - cents(TotalBundlePrice)) + single) / (2 * single));
}
