import { CANADIAN_PORTAL, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import type { PaymentMethodSettings } from '../../store/payment/records';

/** They lend the sum of one booking. What they give, be it a card, pays for nothing else. */
const lenders: readonly string[] = ['affirmpay', 'paybright'];

export const isLender = (method: string | null | undefined): boolean => lenders.includes(method ?? '');

/** Whose offer stands below the total of the review page. */
export function lenderBelowTotal(settings: PaymentMethodSettings | null): 'affirm' | 'paybright' | false {
  const portal = globalThis.PORTAL_ID;
  const hasAffirm = portal === MAIN_PORTAL || portal === SECOND_BRAND_PORTAL;
  if (hasAffirm && settings?.AffirmSettings?.IsEnabled) return 'affirm';
  return portal === CANADIAN_PORTAL && Boolean(settings?.PayBrightSetting?.IsPayBrightEnable) && 'paybright';
}
