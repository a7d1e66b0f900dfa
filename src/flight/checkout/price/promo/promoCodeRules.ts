import { EMAIL_REGEX } from '../../../../common/tables/patterns';
import { BRITISH_PORTAL, currentPortal } from '../../../../common/tables/portals';
import type { FlightPrice, PriceDetails } from '../../../store/payment/priceDetails';

/** Sent instead of a code to remove the applied code or gift card. Works only in capitals. */
export const REMOVE = 'REMOVE';
const LEAST_LENGTH = 3;

export type CodeKind = '' | 'promo' | 'gift';
type ErrorTexts = Partial<
  Record<
    | 'PromoErrorMessage1'
    | 'PromoErrorMessage2'
    | 'PromoErrorMessage3'
    | 'PromoErrorMessage4'
    | 'EmailAddress',
    string
  >
>;

export const acceptsPromoCodes = (): boolean => currentPortal() !== BRITISH_PORTAL;

const prefix = (code: string) => code.slice(0, 2).toUpperCase();
export const isGiftCard = (code: string): boolean => prefix(code) === 'GC';
/** True for a coupon made for the visitors of one affiliate. */
export const isCustomCoupon = (code: string): boolean => prefix(code) === 'PC';

export const isCodeShown = ({
  couponlocatorKey,
  giftCardAmount,
}: Pick<FlightPrice, 'couponlocatorKey' | 'giftCardAmount'>): boolean =>
  Boolean(couponlocatorKey) || Boolean(giftCardAmount);

// Codes and points for the flight exclude each other: one must be removed before the other can be used. With the switch
// `irwithoutpromo`, this also applies to points for add-ons.

/** True if points are refused for the flight because a code or gift card already lowers its price. */
export const doesCodeLowerPrice = ({
  promoDiscount,
  giftCardAmount,
}: Pick<FlightPrice, 'promoDiscount' | 'giftCardAmount'>): boolean => promoDiscount < 0 || giftCardAmount > 0;

const doAllPointsExcludeCodes = () =>
  globalThis.torvikSetting.VersionSettings?.Codes?.includes('irwithoutpromo') ?? false;

/** Returns why a code cannot be combined with points, or an empty string. */
export function pointsConflict(code: string, { irPrice }: Pick<PriceDetails, 'irPrice'>): string {
  const paysFlight = (irPrice.redeemAmount?.Air ?? 0) > 0;
  if (code === REMOVE || !(paysFlight || (doAllPointsExcludeCodes() && irPrice.totalIR < 0))) return '';
  const { PointsOrGiftCard, PointsOrPromoCode } = globalThis.iLn.PaymentResources;
  return isGiftCard(code) ? PointsOrGiftCard : PointsOrPromoCode;
}

function lengthError(code: string, kind: CodeKind, areGiftCardsAccepted: boolean, texts: ErrorTexts) {
  if (code.trim().length >= LEAST_LENGTH) return '';
  if (code) return texts.PromoErrorMessage4;
  if (kind === 'gift') return texts.PromoErrorMessage3;
  return kind === '' && areGiftCardsAccepted ? texts.PromoErrorMessage1 : texts.PromoErrorMessage2;
}

type Entry = { code: string; kind: CodeKind; email: string | null; isEmailNeeded: boolean };

/**
 * Returns the message for a code that is refused without asking the service, or an empty string if the code is worth
 * sending.
 */
export function promoCodeError(
  { code, kind, email, isEmailNeeded }: Entry,
  prices: Pick<PriceDetails, 'irPrice' | 'flightPrice'>,
  texts: ErrorTexts,
): string {
  const { EnableGiftCard } = prices.flightPrice;
  const early = lengthError(code, kind, EnableGiftCard === true, texts) || pointsConflict(code, prices);
  if (early) return early;
  const isGift = isGiftCard(code);
  if (kind === 'gift' && !isGift) return texts.PromoErrorMessage3 ?? '';
  if (isGift && (EnableGiftCard === false || kind === 'promo')) return texts.PromoErrorMessage4 ?? '';
  if (isEmailNeeded && !EMAIL_REGEX.test(email ?? '')) return texts.EmailAddress ?? '';
  return '';
}
