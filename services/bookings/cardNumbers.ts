import { createHash } from 'node:crypto';
import type { ServiceState } from '../router';
import type { PaymentDetails } from './purchase';

/** Hashes of the card numbers that were used to pay. The numbers themselves are not stored. */
const prints = (state: ServiceState) => state.map<true>('cardPrints');
const print = (number: string) => createHash('sha256').update(number).digest('hex');

export function rememberCards(details: PaymentDetails | undefined, state: ServiceState): void {
  for (const card of [details?.cardInfo, details?.secondCardInfo]) {
    const number = card?.cardNumber?.replace(/\D/g, '') ?? '';
    if (number.length >= 12) prints(state).set(print(number), true);
  }
}

const payments = /\/(book\/book|cardupdate\/updateCardDetails)$/i;

/**
 * True if a call other than the checkout's two payment calls sends a card number that was used to pay. Purchases for
 * booked trips send theirs in Base64, which is not recognised.
 */
export function leaksCard(path: string, body: unknown, state: ServiceState): boolean {
  if (!prints(state).size || payments.test(path)) return false;
  const text = typeof body === 'string' ? body : JSON.stringify(body ?? '');
  const numbers = text.match(/\d(?:[ -]?\d){11,18}/g) ?? [];
  return numbers.some((number) => prints(state).has(print(number.replace(/\D/g, ''))));
}
