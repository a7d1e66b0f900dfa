import { lostUpgradeTexts } from './BookingWait';
import { fareAlertTexts } from './FareAlerts';
import { listingCardTexts } from './ListingCards';
import { listingFilterTexts } from './ListingFilters';
import { listingNoticeTexts } from './ListingNotices';
import { listingScreenTexts } from './ListingScreen';
import { listingTourTexts } from './ListingTour';
import { minorTexts } from './TravellerForm';

export const ListingResources = {
  ...listingCardTexts,
  ...listingScreenTexts,
  ...listingTourTexts,
  ...listingFilterTexts,
  ...listingNoticeTexts,
  ...fareAlertTexts,
  ...lostUpgradeTexts,
  ...minorTexts,
  BrandName: 'Zentaro',
};
