import { guidInAddress } from '../../services/frame/addressValues';
import { Source } from '../../services/frame/requestSources';

/** The booking to which something is added. */
export type AddedProduct = { guid?: string; flowType?: unknown };

/** The site's list knows its affiliates by other spellings than its checkout. */
export const listingQuery = (product: 'car' | 'hotel', guid?: string): string =>
  `flow=${product}&page=list&guid=${guidInAddress(guid)}&VqAffiliate=&VqSub=&Source=${Source}`;
