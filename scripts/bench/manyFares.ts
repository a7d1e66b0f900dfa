import { makeFares } from '../../services/offers/fares';
import { parseSearch } from '../../services/offers/search';
import type { Contract } from '../../src/flight/store/types';

export const search = parseSearch('segments=LAXJFK20300315-JFKLAX20300322')!;

/** 300 fares, as many as a busy route has. */
export const manyFares = () => [1, 2, 3].flatMap((sid) => makeFares(search, sid) as Contract[]).slice(0, 300);
