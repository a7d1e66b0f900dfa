import { maskCardNumber } from '../../../common/cards/CardNumberField';
import { cvvLength } from '../../../common/cards/cardFaults';
import {
  CARD_EXPIRY_ROOM,
  normalizeCardExpiry,
  normalizeCardNumber,
  normalizeNumeric,
  normalizeSpacedName,
} from '../../../common/form/normalisers';
import type { NewCardForm } from '../../services/payment/paymentActions';
import { Id } from '../../shell/elementIds';
import {
  validateCardHolderName,
  validateCardNumber,
  validateCVV,
  validateExpiryDate,
} from './cardFieldRules';
import type { CardTexts } from './cardTexts';
import type { SupportedCard } from './cardTypes';

export type CardProperty = 'cardNumber' | 'cardHolderName' | 'cardExpiry' | 'cardCvv';
export const cardProperties = ['cardNumber', 'cardHolderName', 'cardExpiry', 'cardCvv'] as const;

/** What the checks of the fields depend on. */
export type CardRules = { resources: CardTexts; supported: readonly SupportedCard[] };

type Field = {
  id: string;
  placeholder: 'EnterCardNumber' | 'NameOnNewCard' | 'EnterExpiry' | 'EnterCvv';
  keyboardType: 'number-pad' | 'default';
  /** `name` rather than `cc-name`, which Android does not fill in. */
  autoComplete: 'cc-number' | 'name' | 'cc-exp' | 'cc-csc';
  maxLength?: number;
  /** `isShorter` is true if characters were deleted. They must not be added again automatically. */
  clean: (text: string, isShorter: boolean) => string;
};

const BACKSPACE = 8;
const withoutLetters = (text: string) => text.replace(/[a-z]/gi, '');

export const cardFields: Readonly<Record<CardProperty, Field>> = {
  cardNumber: {
    id: Id.NEW_CARD_NUMBER,
    placeholder: 'EnterCardNumber',
    keyboardType: 'number-pad',
    autoComplete: 'cc-number',
    maxLength: 23,
    clean: (text) => normalizeCardNumber(withoutLetters(text)),
  },
  cardHolderName: {
    id: Id.NEW_CARD_HOLDER_NAME,
    placeholder: 'NameOnNewCard',
    keyboardType: 'default',
    autoComplete: 'name',
    clean: (text) => normalizeSpacedName(text.replace(/\d/g, '')),
  },
  cardExpiry: {
    id: Id.NEW_CARD_EXPIRY,
    placeholder: 'EnterExpiry',
    keyboardType: 'number-pad',
    autoComplete: 'cc-exp',
    maxLength: CARD_EXPIRY_ROOM,
    clean: (text, isShorter) => normalizeCardExpiry(withoutLetters(text), isShorter ? BACKSPACE : undefined),
  },
  cardCvv: {
    id: Id.NEW_CARD_CVV,
    placeholder: 'EnterCvv',
    keyboardType: 'number-pad',
    autoComplete: 'cc-csc',
    clean: (text) => normalizeNumeric(withoutLetters(text)),
  },
};

export type CardState = {
  values: Record<CardProperty, string>;
  errors: Partial<Record<CardProperty, string>>;
  cardType?: string;
};

/** The number determines the card type, which in turn determines whether the CVV is valid. */
export function withValue(
  state: CardState,
  property: CardProperty,
  value: string,
  rules: CardRules,
): CardState {
  const { resources, supported } = rules;
  const values = { ...state.values, [property]: value };
  let { cardType } = state;
  const check = {
    cardNumber: () =>
      validateCardNumber(value, supported, resources, (code) => {
        cardType = code;
      }),
    cardHolderName: () => validateCardHolderName(value, resources),
    cardExpiry: () => validateExpiryDate(value, resources),
    cardCvv: () => validateCVV(value, cardType, resources),
  }[property];
  const errors = { ...state.errors, [property]: check() };
  if (cardType !== state.cardType && values.cardCvv)
    errors.cardCvv = validateCVV(values.cardCvv, cardType, resources);
  return { values, errors, cardType };
}

/** Returns the record that purchases read and that enables the pay button. */
export function recordOf({ values, errors, cardType }: CardState): NewCardForm {
  const isErrorPresent = cardProperties.some((property) => errors[property]);
  return {
    ...values,
    cardType,
    isErrorPresent,
    allDetailsFilled: !isErrorPresent && cardProperties.every((property) => values[property]),
  };
}

/**
 * Returns the maximum length of the CVV. Without a number, this is the longest possible one, because a browser or phone
 * may fill in the CVV before the number is checked.
 */
export const cvvRoom = ({ values, cardType }: CardState): number =>
  values.cardNumber ? cvvLength(cardType) : cvvLength('AX');

export { maskCardNumber };
