import { perStore } from '../../store/perStore';
import type { Bought } from './boughtExtras';

/**
 * Extras that went with a fare or a brand: the traveller is told. Where the same fare is opened anew they come back:
 * `formerCheckout` knows of those.
 */
export type GoneExtras = {
  /** What was bought beside a fare that has sold out since, or beside an upgrade that has. */
  extrasBefore: Bought;
  /** The bags and seats that went with a brand of the present fare. */
  lostWithBrand: Bought & { contract: string };
};

export const goneExtras = perStore<GoneExtras>(() => ({
  extrasBefore: { names: [], code: null },
  lostWithBrand: { contract: '', names: [], code: null },
}));
