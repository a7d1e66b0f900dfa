import {
  type CardFault,
  checkCardNumber,
  cvvFault,
  expiryFault,
  typedHolderFault,
  withAcceptedNames,
} from '../../../../../common/cards/cardFaults';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../../analytics/logEvent';
import type { FlightPrice } from '../../../../store/payment/priceDetails';
import type { PaymentTexts } from '../../../paymentTexts';

/** Card types that a fare accepts. An empty list accepts all. */
export type CardFeeList = FlightPrice['CardFeeList'];

/** Reports which field has an error, but never what was typed. */
function reportFieldError(field: string, Label: string, Value = `${field}_error`): void {
  addAttribute(`${field}_error`, field);
  logEvent({ ...analyticsEvents.paymentmethodfill, Label, Value });
}

export function validateCardNumber(
  cardNumber: string | null | undefined,
  accepted: CardFeeList,
  texts: PaymentTexts,
  onValidity?: (isValid: boolean) => void,
): string | undefined {
  onValidity?.(false);
  if (!cardNumber) {
    reportFieldError('cardnumber', 'required_error');
    return texts.requiredcardNumber;
  }
  const { type, valid, isAccepted } = checkCardNumber(cardNumber, accepted);
  if (!isAccepted) {
    addAttribute('cardnotsupportedtype', type);
    logEvent(analyticsEvents.paymentCardNotSupport);
    return withAcceptedNames(texts.InvalidsupportedCardType, accepted);
  }
  if (!valid) return texts.InvalidcardNumber;
  onValidity?.(true);
  return undefined;
}

export function validateExpiryDate(
  expiryDate: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  const fault = expiryFault(expiryDate);
  if (!fault) return undefined;
  reportFieldError('expirydate', expiryDate ? 'Error' : 'require_error');
  return texts[fault];
}

const holderReports: Partial<Record<CardFault, [label: string, value: string]>> = {
  requiredaccountHolder: ['require_error', 'cardholdername'],
  InvalidaccountHolder: ['error', 'invalid_cardholdername'],
  InvalidaccountHolderFirstLastName: ['error', 'cardholdername'],
  InvalidaccountHolderLetters: ['error', 'cardholdername'],
};

export function validateCardHolderName(
  name: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  const fault = typedHolderFault(name);
  if (!fault) return undefined;
  reportFieldError('cardholdername', ...holderReports[fault]!);
  return texts[fault];
}

export function validateCVV(
  cvv: string | null | undefined,
  cardType: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  const fault = cvvFault(cvv, cardType);
  if (!fault) return undefined;
  if (!cvv) reportFieldError('cvv', 'require_error');
  else if (cardType === 'AX') reportFieldError('cvv', 'error');
  return texts[fault];
}
