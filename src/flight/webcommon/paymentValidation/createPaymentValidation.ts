import { isSynchronyCard } from '../../../common/cards/isSynchronyCard';
import { isPostalCode } from '../../../common/tables/postalCodes';
import { parseSvrDate } from '../helpers/serverDates';
import { type AcceptedCardType, type Card, createCardRules } from './cardRules';
import type { PaymentMessages } from './createPaymentMessages';
import { createTravelerRules, passportFields, travelerFields } from './travelerRules';

const billingFields = [
  'country',
  'city',
  'state',
  'postalCode',
  'address1',
  'phoneCountryCode',
  'email',
  'billingPhone',
  'confirmEmail',
  'countryCode',
] as const;

const cardFields = [
  'cardType',
  'cardNumber',
  'accountHolder',
  'cvvNumber',
  'expiryDate',
  'expiryMonth',
  'expiryYear',
] as const;

export type Billing = { [Field in (typeof billingFields)[number]]?: string };
export type SavedCard = { bInfo?: Billing | null };

type Options = { messages: PaymentMessages; emailRegex: RegExp };

/**
 * Creates the checks of the web site's booking forms, with the texts of one message table. The app's own forms are
 * checked by `checkout/travellers` and by `checkout/payment/page/card`. A check of one field returns a text, which is
 * empty if the value is valid. A check of a whole form returns the list of its messages.
 */
export function createPaymentValidation({ messages, emailRegex }: Options) {
  const { validateCardInfo, validateDifferentCardNo } = createCardRules(messages);

  /** Checks one field of the billing record. Returns undefined if the record lacks the field. */
  function validateBillingInfo(field: string, value?: string | null, billing?: Billing): string | undefined {
    if (billing && !Object.hasOwn(billing, field)) return undefined;
    const texts = messages.globalPaymentMessage.billingValidation;
    const text = value ?? '';
    switch (field) {
      case 'email':
        return emailRegex.test(text) ? '' : texts.valReqEmail;
      case 'confirmEmail':
        if (text !== (billing?.email ?? '')) return texts.valConfirmEmail;
        return emailRegex.test(text) ? '' : texts.valReqConfirmEmail;
      case 'state':
        return !text || text === '0' ? texts.valReqState : '';
      case 'city':
        if (!text) return texts.valReqCity;
        return text.length < 3 ? texts.valRangeCity : '';
      case 'postalCode':
        return isPostalCode(text, billing?.country) ? '' : texts.valReqZipCode;
      case 'billingPhone':
        return /^\d{8,15}$/.test(text) ? '' : texts.valBillingPhone;
      case 'address1':
        if (!text) return texts.valReqAddress1;
        return text.length < 5 ? texts.valRangeAddress1 : '';
      case 'countryCode':
        return text ? '' : texts.valCountryCode;
      default:
        return '';
    }
  }

  /**
   * Checks the card and the billing record. For a saved card, only the CVV and the card's own billing record are
   * checked.
   */
  function validatePayment(
    billing: Billing,
    card: Card,
    savedCard?: SavedCard | null,
    hasTwoCards = false,
    secondCard?: Card | null,
    accepted: readonly AcceptedCardType[] = [],
  ): string[] {
    const savedBilling = savedCard?.bInfo;
    const checkCard = (fields: readonly (keyof Card)[], checked: Card, isSecond = false) =>
      fields.map((field) =>
        validateCardInfo(field, checked[field], checked, hasTwoCards, isSecond, accepted),
      );

    const found = savedBilling ? checkCard(['cvvNumber'], card) : checkCard(cardFields, card);
    if (!savedBilling && hasTwoCards && secondCard) found.push(...checkCard(cardFields, secondCard, true));
    const checkedBilling = savedBilling ?? billing;
    for (const field of billingFields) {
      found.push(validateBillingInfo(field, checkedBilling[field], checkedBilling));
    }
    return found.filter((text): text is string => Boolean(text));
  }

  return {
    parseSvrDate,
    isSynchronyCard,
    travelerFields,
    passportFields,
    ...createTravelerRules(messages, emailRegex),
    validateCardInfo,
    validateDifferentCardNo,
    validateBillingInfo,
    validatePayment,
  };
}
