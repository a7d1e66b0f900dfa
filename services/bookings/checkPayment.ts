/*
 * Compares the payment part of a booking request with what its payment method needs and with the
 * price of the booking. Findings go to the `complain` callback as text; `checkMethod` also returns
 * a refusal code for those that stop the payment, while `checkAuthorised` compares amounts and
 * returns nothing. Both choose their checks by `paymentMethod`, but a method they don't list is
 * refused by the first and passed over by the second. Neither changes the request or the contract.
 */
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import type { Contract } from '../offers/contract';
import { cardsOf, type Person } from './member';
import type { BookRequest, Card } from './purchase';

export type Complain = (text: string) => void;
/** Refusals of "/book" that the app handles. */
export type Refusal =
  'CARD_DETAILS_MISSING' | 'CARD_CVV_MISSING' | 'PAX_DETAILS_MISSING' | 'INSUFFICIENT_POINTS';

/**
 * Returns only the first fault, in a fixed order: number or holder, security code, form of the
 * expiry date, then its age. A null card counts as one without a number, and a card that passes
 * gives undefined.
 */
export function cardFault(card: Card | null | undefined): { text: string; refusal: Refusal } | undefined {
  const refusal = 'CARD_DETAILS_MISSING';
  if (!card?.cardNumber || !card.accountHolder)
    return { text: 'the card has no number or no holder', refusal };
  if (!card.cvvNumber) return { text: 'the card has no code', refusal: 'CARD_CVV_MISSING' };
  // A text that does not match yields an empty array, which leaves `month` undefined for the check
  // below. "09/2031" gives "09" and "2031", while "9/2031" and "13/2031" both fail.
  const [, month, year] = /^(0[1-9]|1[0-2])\/(20\d\d)$/.exec(card.expiryDate ?? '') ?? [];
  if (!month) return { text: `a card cannot expire in "${card.expiryDate}"`, refusal };
  // `Date` counts months from 0, so the written month names the one after it: "09/2031" becomes 1
  // October 2031 and the card holds through September. "12/2031" rolls over to 1 January 2032.
  const isPast = new Date(Number(year), Number(month), 1) <= new Date();
  return isPast ? { text: `the card expired in ${card.expiryDate}`, refusal } : undefined;
}

const isFilled = (record: object | null | undefined, field: string) =>
  Boolean((record as Record<string, unknown> | null | undefined)?.[field]);

/**
 * Checks that a booking contains the billing address and what its payment method requires. With PayPal and Venmo it
 * must not contain a card.
 */
export function checkMethod(
  request: BookRequest,
  person: Person | undefined,
  complain: Complain,
): Refusal | undefined {
  const details = request.paymentDetails ?? {};
  const { cardInfo, secondCardInfo } = details;
  // The refusal is the same for wallets and lenders as for cards; only the complaint tells what
  // was missing.
  const needs = (has: boolean, text: string): Refusal | undefined => {
    if (has) return undefined;
    complain(`${request.paymentMethod}: ${text}`);
    return 'CARD_DETAILS_MISSING';
  };
  const typed = (card: Card | null | undefined) => {
    const fault = cardFault(card);
    if (fault) complain(`${request.paymentMethod}: ${fault.text}`);
    return fault?.refusal;
  };
  // This only complains. Whether the payment is refused depends on the approval that the caller
  // checks next.
  const hasNoCard = () => {
    if (cardInfo || secondCardInfo) complain(`${request.paymentMethod}: the request must not contain a card`);
  };
  // A missing billing address is reported without a refusal, so the checks of the payment method
  // still run.
  if (!isFilled(details.billingInfo, 'country')) {
    complain(`${request.paymentMethod}: the billing address is missing`);
  }
  const { address1 = '' } = (details.billingInfo ?? {}) as { address1?: string };
  // Letters, digits, white space, hyphens, backslashes and apostrophes pass, and so does an empty
  // address. "12 Main St." is reported because of its full stop.
  if (/[^a-z\d\s\-\\']/i.test(address1))
    complain(`the address "${address1}" has characters that no bank takes`);
  switch (request.paymentMethod) {
    case 'NewCard':
      // The second card is optional and is looked at only when the first has no fault.
      return typed(cardInfo) ?? (secondCardInfo ? typed(secondCardInfo) : undefined);
    case 'savecard':
    case 'applybuy': {
      // Both ids must match the same saved card. A visitor who is not signed in has no list, so
      // nothing is found and the payment is refused.
      const card = cardsOf(person)?.find(
        ({ CardId, FinanceServiceCardId }) =>
          CardId === details.cardID && FinanceServiceCardId === details.financeServiceCardId,
      );
      const missing = needs(Boolean(card), `the traveller has no saved card ${details.cardID}`);
      // `missing` is undefined here unless the card was not found. Card 702 has a stored code and
      // passes at once, but card 701 needs a code typed into `cardInfo`.
      if (missing || card?.IsCvvAvailable1 || cardInfo?.cvvNumber) return missing;
      complain(`${request.paymentMethod}: the card has no security code`);
      return 'CARD_CVV_MISSING';
    }
    case 'affirmpay':
      return needs(
        isFilled(cardInfo, 'cardNumber') && Boolean(request.affirmCheckoutToken),
        'card or token missing',
      );
    case 'paybright':
      return needs(
        isFilled(details.payBrightInfo, 'orderNo') && Boolean(request.IsPayBrightSelected),
        "the lender's order is missing",
      );
    case 'paypal':
      hasNoCard();
      return needs(isFilled(details.paypalInfo, 'Nonce'), 'the approval is missing');
    case 'venmo':
      hasNoCard();
      return needs(isFilled(details.venmoInfo, 'Nonce'), 'the approval is missing');
    case 'applepay':
      return needs(
        Boolean(cardInfo && request.applePayTokenId && request.applePayPaymentNetwork),
        'card, network or token missing',
      );
    case 'paze':
      return needs(
        Boolean(cardInfo && request.pazePayTokenId && request.pazePayPaymentNetwork),
        'card, network or token missing',
      );
    default:
      return needs(false, 'no such way to pay');
  }
}

/** Returns the amount at the end of a token. The pages of the stand-in lenders and wallets write it there in cents. */
const centsOf = (token: string | undefined, prefix: string) => {
  // With the prefix "af", the token "af-65400" gives 654. A token of another form gives undefined,
  // which `compare` skips instead of reporting.
  const digits = new RegExp(`^${prefix}-(\\d+)$`).exec(token ?? '')?.[1];
  return digits ? Number(digits) / 100 : undefined;
};

/** Complains when the traveller has authorised another amount than the booking names. */
export function checkAuthorised(
  request: BookRequest,
  { price, keptSearch }: Contract,
  complain: Complain,
): void {
  const { cardInfo, secondCardInfo, paypalInfo, payBrightInfo } = request.paymentDetails ?? {};
  const total = cents(request.oldSelectedPrice ?? 0);
  const compare = (amount: number | undefined, expected = total) => {
    if (amount !== undefined && cents(amount) !== cents(expected)) {
      complain(`${request.paymentMethod}: ${amount} was authorised, but the booking costs ${expected}`);
    }
  };
  // The lender's amounts are compared after conversion: a total of 500 at a ratio of 1.3 must have
  // been authorised as 650, or "pb-65000".
  const inProvider = total * price.conversionRatio;
  const amounts: Record<string, () => void> = {
    // A payment split over two cards must add up to the total, such as 400 and 254 for 654. A card
    // that is absent counts as 0.
    NewCard: () => compare(Number(cardInfo?.amount ?? 0) + Number(secondCardInfo?.amount ?? 0)),
    applepay: () => compare(Number(cardInfo?.amount ?? 0) + Number(secondCardInfo?.amount ?? 0)),
    affirmpay: () => compare(centsOf(request.affirmCheckoutToken, 'af')),
    paypal: () => {
      const { code } = currencyOf(keptSearch.portal);
      // The first three capitals in a row are taken as the currency, so "pp-USD-65400" gives
      // "USD". They then become part of the prefix with which the amount is read.
      const [named = ''] = /[A-Z]{3}/.exec(paypalInfo?.Nonce ?? '') ?? [];
      if (named !== code)
        complain(`paypal: the payment was authorised in "${named}", but the price is in ${code}`);
      compare(centsOf(paypalInfo?.Nonce, `pp-${named}`));
    },
    paybright: () => {
      compare(Number(payBrightInfo?.ammount), inProvider);
      compare(centsOf(payBrightInfo?.orderNo, 'pb'), inProvider);
    },
  };
  // Methods without an entry, such as `venmo` and `savecard`, are not compared.
  amounts[request.paymentMethod ?? '']?.();
}
