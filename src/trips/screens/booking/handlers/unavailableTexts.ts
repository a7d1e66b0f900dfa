import type { TripDetailsModalTabListType } from '../../../../kit/redirection/vocabulary';
import { flownFlights } from '../../../domain/offers/flownFlights';
import { DpFlowTypes } from '../../../domain/vocabulary/bookingKinds';
import type { BookingPage } from '../page/useBookingPage';

/** Sheets that only exist for flights. */
const flightSheets: readonly (TripDetailsModalTabListType | undefined)[] = [
  'SEAT_MAP',
  'BAGS',
  'BOARDING_PASS',
  'BLUE_RIBBON_BAG',
  'TRAVEL_ASSIST_CLASSIC',
];

const hasNoFlight = ({ flowType }: BookingPage) => DpFlowTypes.includes(flowType ?? 0);

/** Returns the message for a trip that nothing can be added to, or undefined for other trips. */
function offersUnavailableText({
  tripType,
  hasFailed,
  purchasesAndRecommendationsAllowed,
}: BookingPage): string | undefined {
  const { NothingToAddAnyMore, NothingToAddNow } = globalThis.iLn.SelfServeResources;
  if (tripType !== 'UPCOMING') return NothingToAddAnyMore;
  return purchasesAndRecommendationsAllowed || hasFailed ? undefined : NothingToAddNow;
}

/**
 * Returns the message to show instead of the taxi search, if any. Taxis only run to or from the airport of a flight.
 */
export const taxiUnavailableText = (page: BookingPage): string | undefined =>
  hasNoFlight(page) ? globalThis.iLn.SelfServeResources.LinkNeedsFlight : offersUnavailableText(page);

/**
 * Returns the message to show instead of the sheet that a link names, if that sheet has nothing for the booking. Most
 * sheets say themselves what is not on sale, or that the booking could not be loaded. The seat map does not, and would
 * let the traveller choose seats.
 */
export function sheetUnavailableText(
  page: BookingPage,
  list?: TripDetailsModalTabListType,
): string | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  if (flightSheets.includes(list) && hasNoFlight(page)) return texts.LinkNeedsFlight;
  if (list !== 'SEAT_MAP') return undefined;
  return flownFlights(page.confirmationTrip).areAllFlown
    ? texts.NothingToAddAnyMore
    : offersUnavailableText(page);
}
