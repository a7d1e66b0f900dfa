import type { PaymentMethod } from '../../../store/payment/records';

/**
 * In which countries and states somebody must be billed who pays with a lender, or with Venmo, which has the rule of the
 * first lender. Tells why a method is not to be had there: the middle of a sentence, or nothing.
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
