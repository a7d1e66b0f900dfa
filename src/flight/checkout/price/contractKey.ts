import type { Payment } from '../../store/payment/payment';

type Priced = Pick<Payment, 'cid' | 'locatorkey' | 'brandOrder'>;

/** What the session keys of chosen bags and seats end with: each fare brand has choices of its own. */
export const contractKey = ({ cid, locatorkey, brandOrder }: Priced): string =>
  `${Number.parseInt(String(cid), 10)}_${locatorkey}_${brandOrder}`;

/** Whether a stored choice belongs to this contract. Ids come as numbers and as text. */
export const isOfContract = (
  choice: { locatorkey?: unknown; cid?: unknown } | null | undefined,
  { cid, locatorkey }: Pick<Payment, 'cid' | 'locatorkey'>,
): boolean =>
  Boolean(choice && locatorkey) &&
  String(choice?.locatorkey) === String(locatorkey) &&
  String(choice?.cid) === String(cid);
