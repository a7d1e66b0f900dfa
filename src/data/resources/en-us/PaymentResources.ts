import { baggageAllowanceTexts } from './ListingCards';
import { fareTermTexts } from './ListingScreen';
import { promoCodeTexts } from './PromoCodes';

export const PaymentResources = {
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...fareTermTexts,
};
