import cardLibrary from 'card-validator';
import { CARD_TYPES, type CardTypeCode } from '../tables/cardTypes';

export type CardCheck = { valid: boolean; card_type: { code: CardTypeCode } | null };

/**
 * Checks a card number and names its type. While the number is still being typed (not complete), one that can become
 * valid counts as valid. Types that no payment service takes are neither named nor valid.
 */
function validate(cardNumber: string, complete = true): CardCheck {
  const { card, isValid, isPotentiallyValid } = cardLibrary.number(cardNumber);
  const known = CARD_TYPES.find(({ type }) => type === card?.type);
  if (card && !known) return { valid: false, card_type: null };
  return {
    valid: complete ? isValid : isPotentiallyValid,
    card_type: known ? { code: known.code } : null,
  };
}

export const creditCardValidator = { validate };

export default creditCardValidator;
