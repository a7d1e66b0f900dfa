import type { GroupTexts } from '../texts';
import { bookingWaitTexts } from './BookingWait';
import { checkoutFrameTexts } from './CheckoutFrame';
import { checkoutNoticeTexts } from './CheckoutNotices';
import { checkoutPriceTexts } from './CheckoutPrice';
import { checkoutReviewTexts } from './CheckoutReview';
import { checkoutTileTexts } from './CheckoutTiles';
import { checkoutUpgradeTexts } from './CheckoutUpgrades';
import { baggageAllowanceTexts } from './ListingCards';
import { filterResetTexts } from './ListingFilters';
import { fareTermTexts } from './ListingScreen';
import { paymentPageTexts } from './PaymentPage';
import { promoCodeTexts } from './PromoCodes';
import { seatMapTexts } from './SeatMapStep';

export const PaymentResources: GroupTexts<'PaymentResources'> = {
  ...paymentPageTexts,
  ...bookingWaitTexts,
  ...checkoutFrameTexts,
  ...checkoutReviewTexts,
  ...checkoutNoticeTexts,
  ...checkoutPriceTexts,
  ...checkoutTileTexts,
  ...checkoutUpgradeTexts,
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...fareTermTexts,
  ...filterResetTexts,
  ...seatMapTexts,
};
