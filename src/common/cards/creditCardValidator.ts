import cardLibrary from 'card-validator';
import { CARD_TYPES, type CardTypeCode } from '../tables/cardTypes';

export type CardCheck = { valid: boolean; card_type: { code: CardTypeCode } | null };

/**
 * Checks a card number and returns its type. With `complete` false, a number that can still become valid counts as
 * valid. Card types that no payment service accepts are invalid and have no type.
 */
function validate(cardNumber: string, complete = true): CardCheck {
  const { card, isValid, isPotentiallyValid } = cardLibrary.number(cardNumber);
  const cardType = CARD_TYPES.find(({ type }) => type === card?.type);
  if (card && !cardType) return { valid: false, card_type: null };
  return {
    valid: complete ? isValid : isPotentiallyValid,
    card_type: cardType ? { code: cardType.code } : null,
  };
}

export const creditCardValidator = { validate };

export default creditCardValidator;
