import { getBaggageFeeUrl } from '../config/helpers/portalRules';
import type { Payment } from '../store/payment/payment';
import type { Contract } from '../store/types';

type Fare = Contract & { IsShowCancelPolicy?: boolean; IsFareFamilyFare?: boolean };

/** The site's page with the rules of a fare. What is not known is written as such: the page reads these words. */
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

/** The page with the baggage fees, opened at the airlines of the fare unless the fare hides them. */
export function baggageFeesUrl(
  payment: Payment,
  contract: Contract | null,
  /** The payment page leaves out whether the flight stays in the country. */
  withKind = true,
): string | undefined {
  const url = getBaggageFeeUrl();
  const { airlines, criteria, DefaultValueOpaqueType } = payment;
  const isOpen = !contract || contract.OpaqueType === DefaultValueOpaqueType;
  if (!url || !airlines || !isOpen) return url;
  // The page splits at the first mark only.
  const codes = airlines.join(',').replace(',', '*');
  if (!withKind) return codes ? `${url}?airlinecode=${codes}` : url;
  const kind = criteria?.isInternationalSearch ? 'international' : 'domestic';
  return `${url}?btype=${kind}${codes === 'GEN' ? '' : `&airlinecode=${codes}`}`;
}
