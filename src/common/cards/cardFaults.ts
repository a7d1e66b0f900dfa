import { hasForeignLetters } from '../form/plainLetters';
import { convert2DigitTo4DigitYear } from './cardYear';
import { type CardCheck, creditCardValidator } from './creditCardValidator';

/**
 * What can be wrong with a card that is typed in, by the names of the texts that tell it. Each side tells and reports
 * it in its own way.
 */
export type CardFault =
  | 'requiredcardNumber'
  | 'InvalidcardNumber'
  | 'InvalidsupportedCardType'
  | 'InvalidexpiryDate'
  | 'ExpiredCard'
  | 'requiredaccountHolder'
  | 'InvalidaccountHolder'
  | 'InvalidaccountHolderFirstLastName'
  | 'InvalidaccountHolderLetters'
  | 'requiredcvvNumber'
  | 'InvalidcvvNumber';

/** Card types that are taken, by code and name; an empty list takes all. */
export type AcceptedCards = readonly { Value: string; Name?: unknown }[];

type Typed = string | null | undefined;

/** A number whose type is not known is accepted. */
export function checkCardNumber(
  cardNumber: string,
  accepted: AcceptedCards,
): { valid: boolean; type: CardCheck['card_type']; isAccepted: boolean } {
  const { card_type: type, valid } = creditCardValidator.validate(cardNumber, true);
  const isAccepted = !type || accepted.length === 0 || accepted.some(({ Value }) => Value === type.code);
  return { valid, type, isAccepted };
}

/** Tells in a text which cards are taken. */
export const withAcceptedNames = (text: string, accepted: AcceptedCards): string =>
  text.replace('###', () => accepted.map(({ Name }) => Name).join(', '));

const LONGEST_YEARS = 20;

/** The date counts as passed on the last day of its month: the charge may be posted a day later. */
export function expiryFault(text: Typed): CardFault | undefined {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d{2})$/.exec(text ?? '') ?? [];
  if (!month || !year) return 'InvalidexpiryDate';
  const end = new Date(convert2DigitTo4DigitYear(Number(year)), Number(month), 0);
  const now = new Date();
  const latest = new Date(now);
  latest.setFullYear(now.getFullYear() + LONGEST_YEARS);
  if (end <= now) return 'ExpiredCard';
  return end <= latest ? undefined : 'InvalidexpiryDate';
}

const SHORTEST_NAME = 3;

export function holderFault(name: Typed): CardFault | undefined {
  if (!name) return 'requiredaccountHolder';
  if (name.length < SHORTEST_NAME) return 'InvalidaccountHolder';
  return name.split(/[\s+]/).filter(Boolean).length < 2 ? 'InvalidaccountHolderFirstLastName' : undefined;
}

/** The same in the app's own forms, which tell whoever types a name in another alphabet than the card's. */
export const typedHolderFault = (name: Typed): CardFault | undefined =>
  hasForeignLetters(name) ? 'InvalidaccountHolderLetters' : holderFault(name);

export const cvvLength = (cardType: Typed): number => (cardType === 'AX' ? 4 : 3);

export function cvvFault(cvv: Typed, cardType: Typed): CardFault | undefined {
  if (!cvv) return 'requiredcvvNumber';
  return cvv.length === cvvLength(cardType) ? undefined : 'InvalidcvvNumber';
}
