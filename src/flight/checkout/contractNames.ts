import { rememberRequest } from '../../common/async/rememberRequest';
import type { FlightState } from '../store';
import type { Payment } from '../store/payment/payment';
import { selectPayment } from '../store/payment/paymentSelectors';

// Two ways to identify a contract: its name, which is the same for all brands of a fare, and its key, which includes
// the brand, because each brand has its own bags, seats and prices.

type Named = { locatorkey?: unknown; cid?: unknown };

/** Ids can be numbers or strings. */
export const contractName = (locatorKey: unknown, id: unknown): string =>
  `${locatorKey}/${Number.parseInt(String(id), 10)}`;

export const currentContractName = (state: FlightState): string => {
  const { locatorkey, cid } = selectPayment(state);
  return contractName(locatorkey, cid);
};

/** Returns the ending of the session keys under which chosen bags and seats are stored. */
export const contractKey = ({
  cid,
  locatorkey,
  brandOrder,
}: Pick<Payment, 'cid' | 'locatorkey' | 'brandOrder'>): string =>
  `${Number.parseInt(String(cid), 10)}_${locatorkey}_${brandOrder}`;

/** Returns a function that tells whether the contract is still the current one. */
export const rememberContract = (getState: () => FlightState) =>
  rememberRequest(() => [currentContractName(getState())]);

/** Like `rememberContract`, for requests that also depend on the fare's brand. */
export const rememberBrand = (getState: () => FlightState) =>
  rememberRequest(() => [contractKey(selectPayment(getState()))]);

export const isOfContract = (choice: Named | null | undefined, { cid, locatorkey }: Named): boolean =>
  Boolean(choice && locatorkey) &&
  contractName(choice?.locatorkey, choice?.cid) === contractName(locatorkey, cid);
