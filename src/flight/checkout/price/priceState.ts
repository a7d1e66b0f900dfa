import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';

type GetState = () => FlightState;

/** Changes of the price that services make, and whether the price is known. */
export type PriceState = {
  /** Ends when all changes that the traveller has asked for are in the price. */
  repriced: Promise<unknown> | null;
  /** The last of the changes that wait for each other. */
  priceChange: Promise<unknown> | null;
  /**
   * A change of the price got no answer: only the service knows which brand, code and price count now ("unknown"). What it
   * told later made another total, which the traveller may not have seen ("unseen").
   */
  priceDoubt: 'unknown' | 'unseen' | null;
  /** How many times a fare was loaded. Its brand may be another one each time. */
  fareLoads: number;
  /** The contracts whose price was changed since their last load was asked for: what that brings may be older. */
  changed: Set<string>;
  /** The service has not told what add-ons cost at the present price and address. */
  areOffersOld: boolean;
  /** What points paid of the fare when they were last used, before an upgrade raised it. */
  pointsGiven: { amount: number; isHere: () => boolean } | null;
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

/** Notes a change of the price that a service makes, such as a promo code: a press on the book button waits for it. */
export function noteRepricing<Answer>(getState: GetState, change: Promise<Answer>): Promise<Answer> {
  const pricing = priceState(getState);
  pricing.repriced = Promise.allSettled([pricing.repriced, change]);
  return change;
}

/** One change of the price may bring another, as a code does whose price has other add-ons. */
export async function waitForPrices(pricing: PriceState): Promise<void> {
  for (let change = pricing.repriced; change; change = pricing.repriced === change ? null : pricing.repriced)
    await change;
}
