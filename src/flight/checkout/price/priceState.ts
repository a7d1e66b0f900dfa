import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';

type GetState = () => FlightState;

export type PriceState = {
  /** Settles once all changes that the traveller requested are in the price. */
  repriced: Promise<unknown> | null;
  /** Last in the queue of price changes that run one at a time. */
  priceChange: Promise<unknown> | null;
  /**
   * Set after a price change without a response. "unknown": only the service knows the current brand, code and price.
   * "unseen": a later response brought another total, which the traveller may not have seen yet.
   */
  priceDoubt: 'unknown' | 'unseen' | null;
  /** Number of times a fare was loaded. Each load may bring another brand. */
  fareLoads: number;
  /** Contracts whose price changed after their latest load was requested. The response to that load may be outdated. */
  changed: Set<string>;
  /** True while the service has not returned add-on prices for the current fare price and address. */
  areOffersOld: boolean;
  /** Amount of the fare that the traveller paid with points before an upgrade raised it. */
  pointsGiven: { amount: number; isSameFare: () => boolean } | null;
};

export const priceState = perStore<PriceState>(() => ({
  repriced: null,
  priceChange: null,
  priceDoubt: null,
  fareLoads: 0,
  changed: new Set(),
  areOffersOld: false,
  pointsGiven: null,
}));

/** Registers a price change made by a service, such as a promo code, so that the book button waits for it. */
export function trackRepricing<Answer>(getState: GetState, change: Promise<Answer>): Promise<Answer> {
  const pricing = priceState(getState);
  pricing.repriced = Promise.allSettled([pricing.repriced, change]);
  return change;
}

/**
 * Waits for all price changes, including those that start meanwhile. A promo code, for example, also reloads the add-on
 * prices.
 */
export async function waitForPrices(pricing: PriceState): Promise<void> {
  for (let change = pricing.repriced; change; change = pricing.repriced === change ? null : pricing.repriced)
    await change;
}
