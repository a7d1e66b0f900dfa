import { hasForeignLetters } from '../form/plainLetters';
import { convert2DigitTo4DigitYear } from './cardYear';
import { type CardCheck, creditCardValidator } from './creditCardValidator';

/**
 * Possible errors of a typed card, named after their texts. The flight app and the Trips app display and report them in
 * their own ways.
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

/** Accepted card types by code and name. An empty list accepts all. */
export type AcceptedCards = readonly { Value: string; Name?: unknown }[];

type Typed = string | null | undefined;

/** Numbers of an unknown type count as accepted. */
export function checkCardNumber(
  cardNumber: string,
  accepted: AcceptedCards,
): { valid: boolean; type: CardCheck['card_type']; isAccepted: boolean } {
  const { card_type: type, valid } = creditCardValidator.validate(cardNumber, true);
  const isAccepted = !type || accepted.length === 0 || accepted.some(({ Value }) => Value === type.code);
  return { valid, type, isAccepted };
}

export const withAcceptedNames = (text: string, accepted: AcceptedCards): string =>
  text.replace('###', () => accepted.map(({ Name }) => Name).join(', '));

const LONGEST_YEARS = 20;

/** A card counts as expired on the last day of its month, since the charge may be posted a day later. */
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

/** Like `holderFault`, for the app's own forms, which also report names in an alphabet that cards do not use. */
export const typedHolderFault = (name: Typed): CardFault | undefined =>
  hasForeignLetters(name) ? 'InvalidaccountHolderLetters' : holderFault(name);

export const cvvLength = (cardType: Typed): number => (cardType === 'AX' ? 4 : 3);

export function cvvFault(cvv: Typed, cardType: Typed): CardFault | undefined {
  if (!cvv) return 'requiredcvvNumber';
  return cvv.length === cvvLength(cardType) ? undefined : 'InvalidcvvNumber';
}
