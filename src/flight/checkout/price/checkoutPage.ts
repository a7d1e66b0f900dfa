import { airHistory } from '../../config/airHistory';

/** What the reports call the page: "book" is every later one, the page of recommended fares included. */
export const pageWord = (): 'review' | 'book' =>
  /\/(review|payment)/.test(airHistory.location.pathname) ? 'review' : 'book';

export const isOnListing = (): boolean => airHistory.location.pathname.includes('/listing');
