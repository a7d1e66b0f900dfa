import { noteQuestion } from '../../common/noteQuestion';
import type { FlightState } from '../store';
import type { Payment } from '../store/payment/payment';
import { selectPayment } from '../store/payment/paymentSelectors';

// Which contract is this? A booking goes by its name, whatever the fare's brand; what was chosen beside a fare, and what
// it costs, by its key, since each brand has choices of its own.

type Named = { locatorkey?: unknown; cid?: unknown };

/** Ids come as numbers and as text. */
export const contractName = (locatorKey: unknown, id: unknown): string =>
  `${locatorKey}/${Number.parseInt(String(id), 10)}`;

export const presentContract = (state: FlightState): string => {
  const { locatorkey, cid } = selectPayment(state);
  return contractName(locatorkey, cid);
};

/** What the session keys of chosen bags and seats end with. */
export const contractKey = ({
  cid,
  locatorkey,
  brandOrder,
}: Pick<Payment, 'cid' | 'locatorkey' | 'brandOrder'>): string =>
  `${Number.parseInt(String(cid), 10)}_${locatorkey}_${brandOrder}`;

/** Notes the present contract before a request; tells afterwards whether it is still the present one. */
export const noteContract = (getState: () => FlightState) =>
  noteQuestion(() => [presentContract(getState())]);

/** The same for what depends on the fare's brand too. */
export const noteBrand = (getState: () => FlightState) =>
  noteQuestion(() => [contractKey(selectPayment(getState()))]);

/** Whether a stored choice belongs to this contract. */
export const isOfContract = (choice: Named | null | undefined, { cid, locatorkey }: Named): boolean =>
  Boolean(choice && locatorkey) &&
  contractName(choice?.locatorkey, choice?.cid) === contractName(locatorkey, cid);
