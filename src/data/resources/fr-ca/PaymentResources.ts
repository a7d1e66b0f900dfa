import type { GroupTexts } from '../texts';
import { baggageAllowanceTexts } from './ListingCards';
import { fareTermTexts } from './ListingScreen';
import { promoCodeTexts } from './PromoCodes';

export const PaymentResources: GroupTexts<'PaymentResources'> = {
  ...baggageAllowanceTexts,
  ...promoCodeTexts,
  ...fareTermTexts,
};
