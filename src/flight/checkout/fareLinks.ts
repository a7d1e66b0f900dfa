import { getBaggageFeeUrl } from '../config/helpers/portalRules';
import type { Payment } from '../store/payment/payment';
import type { Contract } from '../store/types';

type Fare = Contract & { IsShowCancelPolicy?: boolean; IsFareFamilyFare?: boolean };

/** Unknown values are sent as the words "null" or "undefined", which the site's page expects. */
export function fareRulesUrl(
  payment: Payment,
  contract: Contract | null,
  isGoldOrPlatinumUser: boolean | null = null,
): string {
  const fare = contract as Fare | null;
  const query = [
    ['cid', payment.cid],
    ['locatorkey', payment.locatorkey],
    ['iskayakaffiliate', payment.isKayakAffiliate],
    ['isshowcancelpolicy', fare?.IsShowCancelPolicy],
    ['airlinecode', payment.airlines?.join(',')],
    ['isfarefamilyfare', fare?.IsFareFamilyFare],
    ['isGoldOrPlatinumUser', isGoldOrPlatinumUser],
    ['isHideFreeCancellation', payment.isHideFreeCancellation],
  ].map(([key, value]) => `${key}=${String(value)}`);
  return `${globalThis.DOMAIN}/air/farerules?&${query.join('&')}`;
}

/** Returns the URL of the baggage fees page, for the airlines of the fare unless the fare hides them. */
export function baggageFeesUrl(
  payment: Payment,
  contract: Contract | null,
  /** False omits whether the trip is domestic or international, as on the payment page. */
  withKind = true,
): string | undefined {
  const url = getBaggageFeeUrl();
  const { airlines, criteria, DefaultValueOpaqueType } = payment;
  const isOpen = !contract || contract.OpaqueType === DefaultValueOpaqueType;
  if (!url || !airlines || !isOpen) return url;
  // Replaces only the first comma, because the page splits the codes only once.
  const codes = airlines.join(',').replace(',', '*');
  if (!withKind) return codes ? `${url}?airlinecode=${codes}` : url;
  const kind = criteria?.isInternationalSearch ? 'international' : 'domestic';
  return `${url}?btype=${kind}${codes === 'GEN' ? '' : `&airlinecode=${codes}`}`;
}
