import { airHistory } from '../../config/airHistory';

/**
 * Name of the page in analytics: "review" for the review page, "book" for all later ones, including that of recommended
 * fares.
 */
export const analyticsPage = (): 'review' | 'book' =>
  /\/(review|payment)/.test(airHistory.location.pathname) ? 'review' : 'book';

/** Page on which points are offered, for analytics. All pages before the payment page are "review". */
export const pointsOfferPage = (): 'review' | 'book' =>
  airHistory.location.pathname.includes('/book') ? 'book' : 'review';

export const isOnListing = (): boolean => airHistory.location.pathname.includes('/listing');
