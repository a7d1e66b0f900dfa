import type { PaymentMethod } from '../../../store/payment/records';

/**
 * Returns why a payment method is not available at a billing address, as the middle of a sentence, or an empty string
 * if it is available. Affirm and Venmo have the same rules.
 */
export function submitValidation(
  country: string,
  state: string,
  method: PaymentMethod = 'affirmpay',
): string {
  const texts = globalThis.iLn.PaymentResources;
  if (method === 'paybright') return country === 'CA' ? '' : `${texts.LenderOnlyInCanada} `;
  if (country !== 'US') return `${texts.LenderOnlyInUS} `;
  if (state === 'WV') return `${texts.LenderNotInWV} `;
  return state === 'IA' ? `${texts.LenderNotInIA} ` : '';
}
