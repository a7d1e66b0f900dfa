import { CANADIAN_PORTAL, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import type { PaymentMethodSettings } from '../../store/payment/records';

/**
 * Payment methods that lend the amount of a single booking. Whatever the lender issues, even a card, cannot pay for
 * anything else.
 */
const lenders: readonly string[] = ['affirmpay', 'paybright'];

export const isLender = (method: string | null | undefined): boolean => lenders.includes(method ?? '');

/** Returns the lender whose offer is shown below the total of the review page, or false. */
export function lenderBelowTotal(settings: PaymentMethodSettings | null): 'affirm' | 'paybright' | false {
  const portal = globalThis.PORTAL_ID;
  const hasAffirm = portal === MAIN_PORTAL || portal === SECOND_BRAND_PORTAL;
  if (hasAffirm && settings?.AffirmSettings?.IsEnabled) return 'affirm';
  return portal === CANADIAN_PORTAL && Boolean(settings?.PayBrightSetting?.IsPayBrightEnable) && 'paybright';
}
