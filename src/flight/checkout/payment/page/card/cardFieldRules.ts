import { analyticsEvents } from '../../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../../analytics/logEvent';
import type { FlightPrice } from '../../../../store/payment/priceDetails';
import { creditCardValidator } from '../../../../webcommon/creditCardValidator';
import type { PaymentTexts } from '../paymentTexts';

/** The card types that a fare accepts; an empty list accepts all. */
export type CardFeeList = FlightPrice['CardFeeList'];

/** English texts for callers without a text table of their own. */
export const cardValidation = {
  required: { cardNumber: 'Please provide valid card number.', cvvNumber: 'Invalid CVV.' },
  invalid: {
    cardNumber: 'Please provide valid card number.',
    supportedCardType: 'We accept only ### card types for this fare.',
    cvvNumber: 'Invalid CVV.',
    sixteenDigitsError: "We don't accept card numbers longer than 16 digits.",
    cardAmount: 'Please enter amount between $0.00 or $#totalamount#.',
  },
};

/** Tells which field stops a traveller, never what he typed. */
function report(field: string, Label: string, Value = `${field}_error`): void {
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
    report('cardnumber', 'required_error');
    return texts.requiredcardNumber;
  }
  const { card_type: type, valid } = creditCardValidator.validate(cardNumber, true);
  if (type && accepted.length > 0 && !accepted.some(({ Value }) => Value === type.code)) {
    addAttribute('cardnotsupportedtype', type);
    logEvent(analyticsEvents.paymentCardNotSupport);
    const names = accepted.map(({ Name }) => Name).join(', ');
    return texts.InvalidsupportedCardType.replace('###', () => names);
  }
  if (!valid) return texts.InvalidcardNumber;
  onValidity?.(true);
  return undefined;
}

const LONGEST_YEARS = 20;

/** The date counts as passed on the last day of its month: the charge may be posted a day later. */
function isExpiry(text: string): boolean {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d{2})$/.exec(text) ?? [];
  if (!month || !year) return false;
  const end = new Date(2000 + Number(year), Number(month), 0);
  const now = new Date();
  const latest = new Date(now);
  latest.setFullYear(now.getFullYear() + LONGEST_YEARS);
  return end > now && end <= latest;
}

export function validateExpiryDate(
  expiryDate: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  if (expiryDate && isExpiry(expiryDate)) return undefined;
  report('expirydate', expiryDate ? 'Error' : 'require_error');
  return texts.InvalidexpiryDate;
}

const SHORTEST_NAME = 3;

export function validateCardHolderName(
  name: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  if (!name) {
    report('cardholdername', 'require_error', 'cardholdername');
    return texts.requiredaccountHolder;
  }
  if (name.length < SHORTEST_NAME) {
    report('cardholdername', 'error', 'invalid_cardholdername');
    return texts.InvalidaccountHolder;
  }
  if (name.split(/[\s+]/).filter(Boolean).length < 2) {
    report('cardholdername', 'error', 'cardholdername');
    return texts.InvalidaccountHolderFirstLastName;
  }
  return undefined;
}

export const cvvLength = (cardType: string | null | undefined): number => (cardType === 'AX' ? 4 : 3);

export function validateCVV(
  cvv: string | null | undefined,
  cardType: string | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  if (!cvv) {
    report('cvv', 'require_error');
    return texts.requiredcvvNumber;
  }
  if (cvv.length === cvvLength(cardType)) return undefined;
  if (cardType === 'AX') report('cvv', 'error');
  return texts.InvalidcvvNumber;
}

export function validateAmount(
  amount: string | number | null | undefined,
  total: string | number,
  texts: PaymentTexts,
): string | undefined {
  const isRight = Boolean(amount) && Number(amount) <= Number(total);
  return isRight ? undefined : texts.InvalidcardAmount.replace('#totalamount#', () => String(total));
}

/** Whether there is more in a text than letters, digits and blanks, or nothing at all. */
export const validateSpeicalCharacter = (text: string): boolean => !/^[a-zA-Z0-9 ]+$/.test(text);
