import { airHistory } from '../../config/airHistory';

const isAt = (page: string) => airHistory.location.pathname.toLowerCase().includes(page);

/** Right after the booking, seats can still be bought on this page … */
export const isAtBookingNext = (): boolean => isAt('bookingnext');
/** … and later on this one. */
export const isAtConfirmationSeatMap = (): boolean => isAt('confirmationseatmap');

const sources: Readonly<Record<string, number>> = { email: 4, homepage: 7, mytrips: 10, chatbot: 16 };

/** Tells the seat service where a traveller came from; `source` is in lower case. */
export function getSourceName(source?: string): number {
  const code = Object.hasOwn(sources, source ?? '') ? sources[source!] : undefined;
  return code ?? (isAtConfirmationSeatMap() ? 2 : isAtBookingNext() ? 3 : 0);
}
