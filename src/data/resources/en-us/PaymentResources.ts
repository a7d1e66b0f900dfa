import { bookingWaitTexts } from './BookingWait';
import { checkoutFrameTexts } from './CheckoutFrame';
import { checkoutNoticeTexts } from './CheckoutNotices';
import { checkoutPriceTexts } from './CheckoutPrice';
import { checkoutReviewTexts } from './CheckoutReview';
import { checkoutTileTexts } from './CheckoutTiles';
import { checkoutUpgradeTexts } from './CheckoutUpgrades';
import { kestrovaPointTexts } from './KestrovaPoints';
import { baggageAllowanceTexts } from './ListingCards';
import { filterResetTexts } from './ListingFilters';
import { fareTermTexts } from './ListingScreen';
import { paymentMethodTexts } from './PaymentMethods';
import { paymentPageTexts } from './PaymentPage';
import { promoCodeTexts } from './PromoCodes';
import { seatMapTexts } from './SeatMapStep';
import { cardNoticeTexts } from './SelfServePayment';
import { passengerStepTexts } from './TravellerForm';

export const PaymentResources = {
  ...passengerStepTexts,
  ...checkoutFrameTexts,
  ...checkoutReviewTexts,
  ...checkoutNoticeTexts,
  ...checkoutPriceTexts,
  ...checkoutTileTexts,
  ...checkoutUpgradeTexts,
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...kestrovaPointTexts,
  ...fareTermTexts,
  ...filterResetTexts,
  ...paymentPageTexts,
  ...paymentMethodTexts,
  ...cardNoticeTexts,
  ...bookingWaitTexts,
  ...seatMapTexts,
};
