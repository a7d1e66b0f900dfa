import type { OptionalService } from '../../../store/payment/records';
import type { ZtrPlusData } from '../../../store/ztrPlus';

type Benefit = NonNullable<ZtrPlusData>['benefits'][number];
export type OfferSource = 'Home' | 'Listing' | (string & {});

const subscription = () => globalThis.torvikSetting.SubscriptionSettings;

/** Returns the figures of the offer: for a sample route on the home screen, otherwise for the searched route. */
export function getContractData(
  source: OfferSource,
  criteria?: { origin?: string; destination?: string },
  startingFare?: number,
  minimumFare?: number,
  points?: { pointConsumed: number; savingAmount: number },
) {
  const settings = subscription();
  const { ZtrPluseMinFare = 0, ZtrPluseDiscount = 0 } = settings;
  const [origin, destination] = (settings.ZtrPluseOnD ?? '').split('-', 2);
  const sample = {
    origin,
    destination,
    discount: settings.ZtrPluseDiscount,
    minFare: settings.ZtrPluseMinFare,
    addOnFee: settings.AddOnFee,
    bonusRewardPoints: settings.BonusRewardPoints,
    maxRedeemableAmount: settings.MaxRedeemableAmount,
    totalSaving: settings.ZtrPluseTotalSaving,
    firstYearDiscount: settings.FirstYearDiscount,
    subscriptionFee: settings.SubscriptionFee,
    subscriptionFeeOriginal: settings.SubscriptionFeeOriginal,
    bannerStartingFare: ZtrPluseMinFare - ZtrPluseDiscount,
    discountedPoints: settings.DiscountedPoint,
    bonusRewardPrice: settings.BonusRewardPrice,
    customerSupportFee: settings.KestrovaCustomerSupportFee,
  };
  if (source === 'Home') return sample;
  return {
    ...sample,
    origin: criteria?.origin,
    destination: criteria?.destination,
    bannerStartingFare: startingFare,
    minFare: minimumFare,
    discountedPoints: points?.pointConsumed,
    discount: points?.savingAmount,
  };
}

/**
 * Returns the lowest fare, and the same fare after the discount as `bannerStartingFare`. On the listing, the lowest
 * fare is the lower one of `fareA` and `fareB`, where -1 means no fare. Elsewhere it is `givenFare`.
 */
export function getBannerPriceData(
  source: OfferSource,
  fareA: number,
  fareB: number,
  discount: number,
  givenFare: number,
  divisor: number,
): { lowestFare: number; bannerStartingFare: number } {
  const fares = [fareA, fareB].filter((fare) => fare >= 0);
  const lowestFare = source === 'Listing' ? Math.min(...(fares.length ? fares : [0])) : givenFare;
  const saving = divisor ? (discount || 0) / divisor : 0;
  return { lowestFare, bannerStartingFare: lowestFare > 0 ? lowestFare - saving : 0 };
}

type DefaultBenefitPrice = { serviceName?: string; price?: number };

function defaultBenefitPrices(): DefaultBenefitPrice[] {
  try {
    const list = JSON.parse(subscription().BenefitsDefaultValues ?? '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** Returns the price of a benefit for travellers without the membership. */
export function getZTRPlusAncillaryPrice(
  benefit: Benefit | null | undefined,
  services: readonly OptionalService[] | null | undefined,
): number | undefined {
  if (!benefit || !services) return 0;
  const sold = services.find(
    ({ ServiceTypeCode }) => String(ServiceTypeCode) === benefit.additionalServiceType,
  );
  if (sold) return sold.DisplayAmount;
  const name = benefit.name.toLowerCase();
  return defaultBenefitPrices().find(({ serviceName }) => serviceName?.toLowerCase() === name)?.price;
}
