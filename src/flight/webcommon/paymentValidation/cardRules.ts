/*
 * Checks the fields of a payment card one at a time. validateCardInfo chooses the check by the
 * field's name, and isSecond only selects the wording for a second card, where one exists.
 * validateDifferentCardNo compares the numbers of two cards. Nothing is kept between calls; the
 * texts come from the shared message table at the moment a check fails.
 */
import { cvvLength, holderFault } from '../../../common/cards/cardFaults';
import { type CardCheck, creditCardValidator } from '../../../common/cards/creditCardValidator';
import { toInteger } from '../../../common/text/wholeNumber';
import { addToDate, formatDate, readDate } from '../../../common/time/dates';
import type { PaymentMessages } from './createPaymentMessages';
import { fill, fillEscaped } from './messageText';

export type Card = {
  cardType?: string;
  cardNumber?: string;
  accountHolder?: string;
  cvvNumber?: string | null;
  expiryDate?: string | Date;
  expiryMonth?: string;
  expiryYear?: string;
  cardCode?: string;
  amount?: string | number;
};

export type AcceptedCardType = { Value: string; Name: string };

const trimmedNumber = (card: Card | undefined) => (card?.cardNumber ?? '').trim();
/**
 * Lets a caller pass a finished validator result in place of the number. Only "valid" is required,
 * so the card type may be missing.
 */
const isCardCheck = (value: unknown): value is Pick<CardCheck, 'valid'> & Partial<CardCheck> =>
  typeof value === 'object' && value !== null && 'valid' in value;

/**
 * Creates the card checks for the web site. Each check returns the message of the rule that failed, or an empty text.
 */
export function createCardRules(messages: PaymentMessages) {
  const texts = () => messages.globalPaymentMessage.cardValidation;

  function checkNumber(
    value: unknown,
    card: Card | undefined,
    isSecond: boolean,
    accepted: readonly AcceptedCardType[],
  ) {
    // Blankness is judged by the card's own number, because the value may be a validator result.
    // Without a card the number therefore counts as missing.
    if (!trimmedNumber(card)) return isSecond ? texts().valSecondCardNumber : texts().valCardNumber;
    const check = isCardCheck(value) ? value : creditCardValidator.validate(String(value ?? ''));
    if (!check.valid) return isSecond ? texts().valReqSecondCardNumber : texts().valReqCardNumber;
    // An empty list means no restriction. With a list, a result that lacks a card type matches
    // nothing and is refused.
    if (accepted.length === 0 || accepted.some(({ Value }) => Value === check.card_type?.code)) return '';
    return fillEscaped(texts().supportedCardType, '###', accepted.map(({ Name }) => Name).join(', '));
  }

  function checkCvv(value: unknown, card: Card | undefined, isSecond: boolean) {
    // An absent value passes, while an empty text counts as an input left blank: undefined gives
    // no message, but "" for a "VI" card does.
    if (value === null || value === undefined) return '';
    const { length } = String(value);
    if (length === 0) {
      // This type may leave the CVV blank, but one that is typed must still have the right length.
      if (card?.cardType === 'UP') return '';
      return isSecond ? texts().valReqSecondCVVNumber : texts().valReqCVVNumber;
    }
    if (length === cvvLength(card?.cardType)) return '';
    return isSecond ? texts().valSecondCVVNumber : texts().valCVVNumber;
  }

  function checkHolder(name: string, isSecond: boolean) {
    if (!name) return isSecond ? texts().valReqSecondCardHolderName : texts().valReqCardHolderName;
    // Spaces count towards the five characters. "A B" gets this message before holderFault is
    // asked.
    if (name.length < 5) return isSecond ? texts().valMinSecondCardHolderName : texts().valMinCardHolderName;
    if (!holderFault(name)) return '';
    return isSecond ? texts().valSecondCardHolderFirstLastName : texts().valCardHolderFirstLastName;
  }

  const expired = (isSecond: boolean) =>
    fill(
      isSecond ? texts().valSecondCardExpiry : texts().valCardExpiry,
      '#minexpirydate#',
      formatDate(new Date(), 'mmm, yyyy'),
    );

  function checkExpiryDate(value: string | Date, isSecond: boolean) {
    const expiry = readDate(value);
    const now = new Date();
    // The expiry must lie after this very moment and at most 20 years ahead. At noon on 15 January
    // 2024, a date read as midnight of that day has expired. An invalid date fails both
    // comparisons and gets the same message.
    return expiry > now && expiry <= addToDate(now, 20, 'year') ? '' : expired(isSecond);
  }

  function isPastMonth(month: unknown, year: unknown): boolean {
    const now = new Date();
    // getMonth counts from 0, hence the added 1. Earlier years are not handled here but by the
    // expiryYear case.
    return toInteger(year) === now.getFullYear() && toInteger(month) < now.getMonth() + 1;
  }

  /** Checks one field of a card. Returns undefined if the card lacks the field. */
  function validateCardInfo(
    field: string,
    value: unknown,
    card?: Card,
    _hasTwoCards?: boolean,
    isSecond = false,
    accepted: readonly AcceptedCardType[] = [],
  ): string | undefined {
    // Undefined means "not checked", unlike the empty text for a valid field. A field that is
    // present with the value undefined is still checked.
    if (card && !Object.hasOwn(card, field)) return undefined;
    const text = value ? String(value) : '';
    switch (field) {
      case 'cardNumber':
        return checkNumber(value, card, isSecond, accepted);
      case 'cvvNumber':
        return checkCvv(value, card, isSecond);
      case 'accountHolder':
        return checkHolder(text, isSecond);
      case 'expiryDate':
        return checkExpiryDate(value instanceof Date ? value : text, isSecond);
      case 'expiryMonth':
        if (value === '0') return texts().valExpiryMonth;
        return isPastMonth(value, card?.expiryYear) ? texts().invalidExpiryMonth : '';
      case 'expiryYear':
        if (value === '0') return texts().valExpiryYear;
        // A past year is reported as expired. For the current year the month decides, so a change
        // to either input checks the pair again.
        if (toInteger(value) < new Date().getFullYear()) return expired(isSecond);
        return isPastMonth(card?.expiryMonth, value) ? texts().invalidExpiryMonth : '';
      case 'cardCode':
        if (text) return '';
        return isSecond ? texts().valSecondCardType : texts().valCardType;
      case 'amount':
        // Only zero is reported. An empty amount parses to NaN and passes.
        return Number.parseFloat(String(value)) === 0 ? 'please enter amount' : '';
      default:
        return '';
    }
  }

  function validateDifferentCardNo(
    field: string,
    first: Card | undefined,
    second: Card | undefined,
    hasTwoCards: boolean,
    skip = false,
  ): string {
    if (!hasTwoCards || skip || field !== 'cardNumber') return '';
    // Two blank numbers also count as equal; skip lets a caller suppress that.
    return trimmedNumber(first) === trimmedNumber(second) ? texts().valDifferentCardNumber : '';
  }

  return { validateCardInfo, validateDifferentCardNo };
}
