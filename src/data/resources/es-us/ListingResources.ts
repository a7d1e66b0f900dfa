import type { GroupTexts } from '../texts';
import { lostUpgradeTexts } from './BookingWait';
import { fareAlertTexts } from './FareAlerts';
import { listingCardTexts } from './ListingCards';
import { listingFilterTexts } from './ListingFilters';
import { listingNoticeTexts } from './ListingNotices';
import { listingScreenTexts } from './ListingScreen';
import { listingTourTexts } from './ListingTour';
import { minorTexts } from './TravellerForm';

export const ListingResources: GroupTexts<'ListingResources'> = {
  ...minorTexts,
  ...lostUpgradeTexts,
  ...listingCardTexts,
  ...listingScreenTexts,
  ...listingTourTexts,
  ...listingFilterTexts,
  ...listingNoticeTexts,
  ...fareAlertTexts,
};
