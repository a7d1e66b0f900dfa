import { guidInAddress } from '../../services/frame/addressValues';
import { Source } from '../../services/frame/requestSources';

/** Booking to which a product is added. */
export type BookingParams = { guid?: string; flowType?: unknown };

/** The site's list spells the affiliate keys differently from the checkout. */
export const listingQuery = (product: 'car' | 'hotel', guid?: string): string =>
  `flow=${product}&page=list&guid=${guidInAddress(guid)}&VqAffiliate=&VqSub=&Source=${Source}`;
