import type { TripDetailsModalTabListType } from '../../../../kit/redirection/vocabulary';
import { flownFlights } from '../../../domain/offers/flownFlights';
import { DpFlowTypes } from '../../../domain/vocabulary/bookingKinds';
import type { BookingPage } from '../page/useBookingPage';

/** Hotels, cars and transfers have none of these. */
const sheetsOfFlights: readonly (TripDetailsModalTabListType | undefined)[] = [
  'SEAT_MAP',
  'BAGS',
  'BOARDING_PASS',
  'BLUE_RIBBON_BAG',
  'TRAVEL_ASSIST_CLASSIC',
];

const hasNoFlight = ({ flowType }: BookingPage) => DpFlowTypes.includes(flowType ?? 0);

/** For a trip that takes no more offers. */
function wordInsteadOfOffer({
  tripType,
  hasFailed,
  purchasesAndRecommendationsAllowed,
}: BookingPage): string | undefined {
  const { NothingToAddAnyMore, NothingToAddNow } = globalThis.iLn.SelfServeResources;
  if (tripType !== 'UPCOMING') return NothingToAddAnyMore;
  return purchasesAndRecommendationsAllowed || hasFailed ? undefined : NothingToAddNow;
}

/** What a traveller is told in place of the search for a taxi, which leads to or from the airport of a flight. */
export const wordInsteadOfTaxi = (page: BookingPage): string | undefined =>
  hasNoFlight(page) ? globalThis.iLn.SelfServeResources.LinkNeedsFlight : wordInsteadOfOffer(page);

/**
 * What a traveller is told in place of the sheet that a link names, where it has nothing for his booking. The other
 * sheets say by themselves what they do not sell, and that a booking couldn't be loaded; the seat map would let him choose.
 */
export function wordInsteadOfSheet(
  page: BookingPage,
  list?: TripDetailsModalTabListType,
): string | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  if (sheetsOfFlights.includes(list) && hasNoFlight(page)) return texts.LinkNeedsFlight;
  if (list !== 'SEAT_MAP') return undefined;
  return flownFlights(page.confirmationTrip).isOver ? texts.NothingToAddAnyMore : wordInsteadOfOffer(page);
}
