import type { TripAddBundle } from '../../../domain/records/tripAddProducts';

const cents = (amount = 0) => Math.round(amount * 100);

/** How much less all extras cost together, in per cent; a half is rounded up. Reckoned in cents, which have no errors. */
export function bundleSaving({ TotalPrice, TotalBundlePrice }: TripAddBundle = {}): number {
  const single = cents(TotalPrice);
  if (single <= 0 || TotalBundlePrice === undefined || TotalBundlePrice === null) return 0;
  return Math.floor((200 * (single - cents(TotalBundlePrice)) + single) / (2 * single));
}
