import { perStore } from '../../store/perStore';
import type { Bought } from './boughtExtras';

/**
 * Extras lost with a fare or a brand. The traveller is notified about them. `formerCheckout` holds the extras that are
 * restored when the same fare is reopened.
 */
export type GoneExtras = {
  /** Extras bought with a fare, or with an upgrade, that has since sold out. */
  extrasBefore: Bought;
  /** Bags and seats lost when the current fare's brand changed. */
  lostWithBrand: Bought & { contract: string };
};

export const goneExtras = perStore<GoneExtras>(() => ({
  extrasBefore: { names: [], code: null },
  lostWithBrand: { contract: '', names: [], code: null },
}));
