import type { FlightState } from '../../store';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { PaymentMethod } from '../../store/payment/records';
import { contractName } from '../contractNames';
import { sentContracts } from '../sentContracts';
import type { MethodCode } from './bookRequest';

/**
 * Payment methods with a card of the traveller's own. A lender's card has a number too, but is valid for one booking
 * only.
 */
const ownCards: readonly unknown[] = ['NewCard', 'cardpay', 'savecard', 'applybuy'] satisfies (
  | MethodCode
  | PaymentMethod
)[];

export const isOwnCard = (method: string | null | undefined): boolean => ownCards.includes(method);

/**
 * True if the card used for the sold-out fare can pay for another one. It must be the current traveller's own card,
 * since a wallet or a lender approved the payment for that fare only.
 */
export function canReuseCard(getState: () => FlightState): boolean {
  const { soldoutContract: soldOutFare } = getState().airListing.recommendedlisting;
  const purchase =
    soldOutFare &&
    sentContracts(getState).purchases.get(contractName(soldOutFare.ContractLocatorKey, soldOutFare.XmlId));
  return Boolean(purchase?.isSameTraveller() && isOwnCard(purchase.method));
}

/**
 * True if a recommended fare has to go through the regular checkout steps. Its own page cannot ask for missing details,
 * and always charges the card used for the sold-out fare.
 */
export function needsOrdinarySteps(getState: () => FlightState): boolean {
  const { engine, CardNumber } = selectPayment(getState());
  const { isPassportRequired } = selectTravelerData(getState());
  return isPassportRequired || String(engine) === '19' || !CardNumber || !canReuseCard(getState);
}
