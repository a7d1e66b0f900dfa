import { airHistory } from '../../config/airHistory';

/** What the reports call the page: "book" is every later one, the page of recommended fares included. */
export const pageWord = (): 'review' | 'book' =>
  /\/(review|payment)/.test(airHistory.location.pathname) ? 'review' : 'book';

/** Where points are offered: every page before the payment counts as the review. */
export const offerPlace = (): 'review' | 'book' =>
  airHistory.location.pathname.includes('/book') ? 'book' : 'review';

export const isOnListing = (): boolean => airHistory.location.pathname.includes('/listing');
