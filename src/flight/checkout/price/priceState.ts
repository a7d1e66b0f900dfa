import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';

type GetState = () => FlightState;

export type PriceState = {
  /** Settles once all price changes registered with `trackRepricing` have ended. */
  repricing: Promise<unknown> | null;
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
  /** Amount that points paid of the fare before the traveller changed its brand. */
  pointsBeforeBrandChange: { amount: number; isSameFare: () => boolean } | null;
};

export const priceState = perStore<PriceState>(() => ({
  repricing: null,
  priceChange: null,
  priceDoubt: null,
  fareLoads: 0,
  changed: new Set(),
  areOffersOld: false,
  pointsBeforeBrandChange: null,
}));

/** Registers a running price change, such as a promo code being checked, so that the book button waits for it. */
export function trackRepricing<Answer>(getState: GetState, change: Promise<Answer>): Promise<Answer> {
  const pricing = priceState(getState);
  pricing.repricing = Promise.allSettled([pricing.repricing, change]);
  return change;
}

/**
 * Waits for all price changes, including those that start meanwhile. A promo code, for example, also reloads the add-on
 * prices.
 */
export async function waitForPrices(pricing: PriceState): Promise<void> {
  for (
    let change = pricing.repricing;
    change;
    change = pricing.repricing === change ? null : pricing.repricing
  )
    await change;
}
