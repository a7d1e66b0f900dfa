import type { FlightState } from '../../store';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { PaymentMethod } from '../../store/payment/records';
import { contractName } from '../contractNames';
import { sentContracts } from '../sentContracts';
import type { MethodCode } from './bookRequest';

/** A lender's card is good for one booking, though it has a number too. */
const ownCards: readonly unknown[] = ['NewCard', 'cardpay', 'savecard', 'applybuy'] satisfies (
  | MethodCode
  | PaymentMethod
)[];

/** Whether the traveller knows the card by its number. Lenders pay with cards of their own, and so do some wallets. */
export const isOwnCard = (method: string | null | undefined): boolean => ownCards.includes(method);

/**
 * Whether the card of the fare that sold out can pay for another one. It must be the present traveller's own card: a
 * wallet or a lender has paid for that fare alone.
 */
export function isCardThere(getState: () => FlightState): boolean {
  const { soldoutContract: lost } = getState().airListing.recommendedlisting;
  const purchase =
    lost && sentContracts(getState).purchases.get(contractName(lost.ContractLocatorKey, lost.XmlId));
  return Boolean(purchase?.isHere() && isOwnCard(purchase.method));
}

/** The page of a recommended fare can ask for nothing more, and it charges the card of the fare that sold out. */
export function needsSteps(getState: () => FlightState): boolean {
  const { engine, CardNumber } = selectPayment(getState());
  const { isPassportRequired } = selectTravelerData(getState());
  return isPassportRequired || String(engine) === '19' || !CardNumber || !isCardThere(getState);
}
