/*
 * Compares a purchase made after the booking with the trip, reports what does not fit, and adds
 * the payment to the activity of the trip. The sent card is decoded first, then its faults are
 * collected as texts and passed to `complain` one by one. None of the checks stops the flow, so
 * later steps must cope with values that an earlier one has already reported.
 */
import { rememberCards } from '../bookings/cardNumbers';
import type { Complain } from '../bookings/checkPayment';
import { chargedCurrencies } from '../data/currencies';
import { cents } from '../money';
import type { ServiceState } from '../router';
import { kindOf } from './bookings';
import { CARD, paymentLines } from './invoice';
import { stateOf } from './progress';
import { keptActivity, type Payment, type TripBooking } from './tripBooking';

/**
 * The fields come from parsed JSON, so the three string types are assumptions that nothing has
 * verified.
 */
type Card = Record<string, unknown> & { CardNumber?: string; CardType?: string; ExpirationDate?: string };

export type SentPurchase = { CCDetails?: string; DLocalCurrencyInfo?: unknown };

const cardFields = [
  'AccountCVV',
  'ExpirationDate',
  'CardNumber',
  'CardType',
  'AccountHolder',
  'Amount',
  'BillingPhone',
  'City',
  'Country',
  'State',
  'Street1',
  'Street2',
  'Zip',
  'Email',
  'PaymentID',
  'PaymentMethod',
  'SavePaymentDetails',
];

/** First digits of the card numbers of each type. */
const beginnings: Record<string, RegExp> = {
  VI: /^4/,
  CA: /^(5[1-5]|2[2-7])/,
  AX: /^3[47]/,
  DS: /^6/,
  DC: /^3[0689]/,
  CB: /^3[08]/,
  PLCC: /^\d/,
};

/** Reads a card in the format of the purchases: JSON in Base64. */
function readCard(text: string): Card | undefined {
  try {
    // Decoding Base64 skips invalid signs instead of throwing, so broken input usually fails in
    // JSON.parse. Latin-1 turns each byte into one character.
    const card = JSON.parse(Buffer.from(text, 'base64').toString('latin1'));
    // The first test is needed because `null` is valid JSON and has the type "object" too.
    return card && typeof card === 'object' ? card : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Each check yields a text or an empty string, and the filter at the end drops the empty ones.
 * That way one card can report several faults at once.
 */
function cardFaults(card: Card, trip: TripBooking, charged: number): string[] {
  const { CardNumber = '', CardType = '', ExpirationDate = '', Email, Amount } = card;
  // An empty string counts as sent; only absent fields and `null` are missing.
  const missing = cardFields.filter((field) => card[field] === undefined || card[field] === null);
  // Only midnight UTC on the first day of a month is accepted, such as "2030-05-01T00:00:00Z".
  const expiry = /^\d{4}-\d\d-01T00:00(:00(\.000)?)?Z$/.test(ExpirationDate)
    ? new Date(ExpirationDate)
    : null;
  const now = new Date();
  // A card is valid to the end of its month: one for May 2030 expires on 1 June 2030. For December
  // the month index 12 rolls over to January of the next year.
  const monthEnd = expiry && new Date(Date.UTC(expiry.getUTCFullYear(), expiry.getUTCMonth() + 1, 1));
  return [
    missing.length ? `the card lacks ${missing.join(', ')}` : '',
    /^\d{12,19}$/.test(CardNumber) ? '' : 'the card number holds other signs than digits',
    beginnings[CardType]?.test(CardNumber) ? '' : `the card number is none of the type "${CardType}"`,
    expiry ? '' : `a card cannot expire on "${ExpirationDate}"`,
    monthEnd && monthEnd <= now ? `the card expired on ${ExpirationDate}` : '',
    expiry && expiry.getUTCFullYear() - now.getUTCFullYear() >= 50
      ? `the card lasts until ${ExpirationDate}`
      : '',
    Email === trip.email ? '' : `the card's e-mail is ${Email}, that of the booking ${trip.email}`,
    cents(Number(Amount)) === cents(charged) ? '' : `${Amount} was authorised, ${cents(charged)} is charged`,
  ].filter(Boolean);
}

function checkLocalCurrency(trip: TripBooking, sent: unknown, isNeeded: boolean, complain: Complain): void {
  const currency = chargedCurrencies.find(({ code }) => code === trip.row.charged);
  if (!currency) {
    // Without a matching currency even an empty record is a fault, because only `undefined` means
    // that nothing was sent.
    if (sent !== undefined)
      complain('DLocalCurrencyInfo was sent for a booking that is charged in its own currency');
    return;
  }
  if (sent === undefined && !isNeeded) return;
  // A required but absent record is read as an empty one, so it ends in the same complaint as
  // wrong values. The ratio may arrive as text, hence the conversion.
  const { ChargeCurrency, CurrencyConversionRatio } = (sent ?? {}) as Record<string, unknown>;
  if (ChargeCurrency !== currency.code || Number(CurrencyConversionRatio) !== currency.ratio) {
    complain(`DLocalCurrencyInfo is not {${currency.code}, ${currency.ratio}}`);
  }
}

export type PurchaseRules = {
  /**
   * The amount that the card must have authorised. With 0 no payment is stored.
   */
  charged: number;
  /** Set for seats and bags, which are never sold in a local currency. */
  needsAirline?: boolean;
  /** Set for add-ons, whose requests must name the local currency. */
  namesCurrency?: boolean;
};

/**
 * Checks a purchase against the booking and its payment, and stores the payment. The purchase succeeds in any case:
 * complaints only report what a correct app would not send.
 */
export function payPurchase(
  trip: TripBooking,
  sent: SentPurchase,
  { charged, needsAirline = false, namesCurrency = false }: PurchaseRules,
  { state, complain }: { state: ServiceState; complain: Complain },
): void {
  const tripState = stateOf(trip);
  if (kindOf(trip) !== 'Upcoming') complain(`booking ${trip.number} is ${kindOf(trip).toLowerCase()}`);
  if (tripState === 'cardRefused' || tripState === 'cardVerification') {
    complain(`the card of booking ${trip.number} is refused or not verified yet`);
  }
  if (trip.row.charged && (sent.CCDetails || needsAirline)) {
    complain('a booking in a local currency takes no seats, no bags and no new card');
  }
  checkLocalCurrency(trip, sent.DLocalCurrencyInfo, namesCurrency, complain);

  // Stays the payment of the booking unless a readable new card replaces it below.
  let payment: Payment = trip.payment;
  const card = sent.CCDetails === undefined ? undefined : readCard(sent.CCDetails);
  if (sent.CCDetails !== undefined && !card) complain('CCDetails contains no card record in Base64');
  if (card) {
    for (const fault of cardFaults(card, trip, charged)) complain(fault);
    // The number may be a JSON number or hold spaces, so it is reduced to digits. `rememberCards`
    // receives all of them, the stored payment only the last four.
    const digits = String(card.CardNumber ?? '').replace(/\D/g, '');
    rememberCards({ cardInfo: { cardNumber: digits } }, state);
    const text = (field: string) => String(card[field] ?? '');
    payment = {
      method: 'NewCard',
      card: { cardType: text('CardType'), cardNumber: digits.slice(-4) },
      billing: {
        billingPhone: text('BillingPhone'),
        address1: text('Street1'),
        city: text('City'),
        state: text('State'),
        postalCode: text('Zip'),
        country: text('Country'),
      },
    };
  } else if (charged > 0) {
    const main = paymentLines(trip).find(({ paidFor }) => paidFor === 'MAINBOOKING');
    if (main?.paymentMethod !== CARD)
      complain('no card can be charged: the booking was not paid with a card');
  }
  // A new card is checked even if nothing is charged, but it leaves no payment then.
  if (charged > 0) keptActivity(trip, state).payments.push(payment);
}
