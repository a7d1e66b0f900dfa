import { perStore } from '../../store/perStore';
import type { BoughtExtras } from './boughtExtras';

/**
 * Extras lost with a fare or a brand, which the traveller is notified about. What was bought with a fare before that
 * fare was reopened is in `formerCheckout`.
 */
export type LostExtrasState = {
  /** Extras bought with a fare, or with an upgrade, that has since sold out. */
  soldOutExtras: BoughtExtras;
  /** Bags and seats lost when the current fare's brand changed. */
  lostWithBrand: BoughtExtras & { contract: string };
};

export const lostExtrasState = perStore<LostExtrasState>(() => ({
  soldOutExtras: { names: [], code: null },
  lostWithBrand: { contract: '', names: [], code: null },
}));
