import {
  type CardFault,
  checkCardNumber,
  cvvFault,
  expiryFault,
  typedHolderFault,
  withAcceptedNames,
} from '../../../common/cards/cardFaults';
import { isSynchronyCard } from '../../../common/cards/isSynchronyCard';
import type { CardTexts } from './cardTexts';
import { cardName, type SupportedCard } from './cardTypes';
import { reportOnce, trackingEvent } from './paymentEvents';

const PRIVATE_LABEL = 'PLCC';

function checkNumber(cardNumber: string, supported: readonly SupportedCard[]) {
  if (!isSynchronyCard(cardNumber)) {
    const { valid, type, isAccepted } = checkCardNumber(cardNumber, supported);
    return { valid, code: type?.code as string | undefined, isAccepted };
  }
  const isAccepted = !supported.length || supported.some(({ Value }) => Value === PRIVATE_LABEL);
  return { valid: true, code: PRIVATE_LABEL, isAccepted };
}

/** Like all checks in this file, returns an error message, or undefined if the value is valid. */
export function validateCardNumber(
  cardNumber: string,
  supportedTypes: readonly SupportedCard[] | undefined,
  resources: CardTexts,
  setCardType?: (code?: string) => void,
): string | undefined {
  if (!cardNumber) {
    setCardType?.();
    reportOnce('isCardnumRequired', 'cardnumber', 'required_error');
    return resources.requiredcardNumber;
  }
  const supported = supportedTypes ?? [];
  const { valid, code, isAccepted } = checkNumber(cardNumber, supported);
  if (!valid) {
    setCardType?.();
    reportOnce('isCardnum', 'cardnumber', 'error');
    return resources.InvalidcardNumber;
  }
  setCardType?.(code);
  if (!code) trackingEvent('unknown');
  if (isAccepted) return undefined;
  trackingEvent(cardName(code));
  return withAcceptedNames(resources.InvalidsupportedCardType, supported);
}

export function validateExpiryDate(expiry: string, resources: CardTexts): string | undefined {
  const fault = expiryFault(expiry);
  if (!fault) return undefined;
  if (expiry) reportOnce('isExpiry', 'expirydate', 'Error');
  else reportOnce('isExpiryRequire', 'expirydate', 'require_error');
  return resources[fault];
}

export function validateCardHolderName(name: string, resources: CardTexts): string | undefined {
  const fault = typedHolderFault(name);
  if (!fault) return undefined;
  if (name) reportOnce('IsCardName', 'cardholdername', 'error');
  else reportOnce('IsCardNameRequired', 'cardholdername', 'require_error');
  return resources[fault];
}

export function validateCVV(
  cvv: string,
  cardType: string | undefined,
  resources: CardTexts,
): string | undefined {
  const fault: CardFault | undefined = /\d/.test(cvv) ? cvvFault(cvv, cardType) : 'requiredcvvNumber';
  if (!fault) return undefined;
  if (fault === 'InvalidcvvNumber') reportOnce('IsCvv', 'cvv', 'error');
  else reportOnce('IsCvvRequired', 'cvv', cvv ? 'error' : 'require_error');
  return resources[fault];
}
