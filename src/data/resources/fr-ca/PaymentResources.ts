import type { GroupTexts } from '../texts';
import { checkoutFrameTexts } from './CheckoutFrame';
import { checkoutNoticeTexts } from './CheckoutNotices';
import { checkoutPriceTexts } from './CheckoutPrice';
import { checkoutReviewTexts } from './CheckoutReview';
import { baggageAllowanceTexts } from './ListingCards';
import { fareTermTexts } from './ListingScreen';
import { promoCodeTexts } from './PromoCodes';

export const PaymentResources: GroupTexts<'PaymentResources'> = {
  ...checkoutFrameTexts,
  ...checkoutReviewTexts,
  ...checkoutNoticeTexts,
  ...checkoutPriceTexts,
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...fareTermTexts,
};
