import { bookingWaitTexts } from './BookingWait';
import { checkoutFrameTexts } from './CheckoutFrame';
import { checkoutNoticeTexts } from './CheckoutNotices';
import { checkoutPriceTexts } from './CheckoutPrice';
import { checkoutReviewTexts } from './CheckoutReview';
import { baggageAllowanceTexts } from './ListingCards';
import { fareTermTexts } from './ListingScreen';
import { paymentPageTexts } from './PaymentPage';
import { promoCodeTexts } from './PromoCodes';
import { passengerStepTexts } from './TravellerForm';

export const PaymentResources = {
  ...passengerStepTexts,
  ...checkoutFrameTexts,
  ...checkoutReviewTexts,
  ...checkoutNoticeTexts,
  ...checkoutPriceTexts,
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...fareTermTexts,
  ...paymentPageTexts,
  ...bookingWaitTexts,
};
