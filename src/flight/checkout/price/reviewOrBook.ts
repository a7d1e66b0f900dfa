import { airHistory } from '../../config/airHistory';

/** Name of the page in analytics. All later pages, including that of recommended fares, are "book". */
export const pageWord = (): 'review' | 'book' =>
  /\/(review|payment)/.test(airHistory.location.pathname) ? 'review' : 'book';

/** Page on which points are offered, for analytics. All pages before the payment page are "review". */
export const offerPlace = (): 'review' | 'book' =>
  airHistory.location.pathname.includes('/book') ? 'book' : 'review';

export const isOnListing = (): boolean => airHistory.location.pathname.includes('/listing');
