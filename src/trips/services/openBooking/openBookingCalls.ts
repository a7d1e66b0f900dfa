import type { HttpResult } from '../../../common/apiRequest';
import { MIN_TIME_FOR_ANY_ACTION_OVER_CHAT } from '../../../kit/kitValues';
import { getPortalIdFromBooking } from '../../domain/booking/bookingPortal';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { TripListItem } from '../../domain/records/tripListItem';
import {
  getConfirmationSelector,
  getRoutingPayloadSelector,
  getRoutingScreenSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { setEmailItineraryModalVisible } from '../../shell/global/globalActions';
import { resetModal } from '../../shell/modals/modalActions';
import { type RoutePayload, updateRoute } from '../../shell/routing/routingActions';
import { setShowBookingDetailsCoachMarksIcon } from '../../shell/tours/coachMarksActions';
import {
  getConfirmationPrint,
  getConfirmationTrip,
  getCurrencyRatios,
  updatePrevConfirmationTrip,
} from '../confirmation/confirmationActions';
import { isSameGuid, noteBooking, notedBooking, whileInFront } from '../frame/bookingInFront';
import { getFrontBooking, resetFrontBooking } from '../lists/frontBookingActions';
import { updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { resetOptionalServices } from '../optionalServices/optionalServicesActions';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector, getSelectedSeatsSelector } from '../seatMap/seatMapSelectors';
import { confirmationRequest } from './confirmationRequest';
import { callOtherAPIsForLoadingAllBookingDetails } from './dependentRequests';
import { bringBackChoice } from './keptChoices';
import { resetBooking } from './resetBooking';

export { resetBooking } from './resetBooking';

export const resetFrontBookingDetails = (): void => dispatchTrips(resetFrontBooking());

/** Numbers the loads of records: the last one asked for, and the newest that came. */
const records = { asked: 0, taken: 0 };

/** Loads the record of a booking, and then all that belongs to it. */
export function callConfirmation(BookingGuid?: string, portalId?: number, keepCoachMarkIcon = false): void {
  if (!keepCoachMarkIcon) dispatchTrips(setShowBookingDetailsCoachMarksIcon(false));
  const turn = ++records.asked;
  dispatchTrips(
    getConfirmationTrip(
      confirmationRequest(BookingGuid, portalId),
      whileInFront(({ statusCode, response }) => {
        // An older record of the same booking may come last: it decides what is sold only where the newer one failed.
        if (turn < records.taken || statusCode !== 200 || !response?.data) return;
        records.taken = turn;
        callOtherAPIsForLoadingAllBookingDetails(BookingGuid, response.data, false);
      }),
    ),
  );
}

/** The list's entry of a booking has come, which knows the portal: now for the booking itself. */
export function bookingCallback(
  guid?: string,
  { statusCode, response }: Partial<HttpResult<TripListItem>> = {},
  keepCoachMarksIcon = false,
): void {
  if (!response || statusCode !== 200) return;
  // A link may spell the guid in another letter case than the records, which are searched by it.
  const own = getTransactionGuidFromTrip(response);
  callConfirmation(isSameGuid(own, guid) ? own : guid, getPortalIdFromBooking(response), keepCoachMarksIcon);
}

/**
 * A link can name a package, or another of its parts, than the flight by which the lists know it. From here on the
 * booking goes by that one; else the screens would look for it again and again.
 */
function takeOwnGuid(guid?: string, booking?: TripListItem | null): string | undefined {
  const own = getTransactionGuidFromTrip(booking);
  if (!own || isSameGuid(own, guid)) return guid;
  noteBooking(own);
  bringBackChoice(own);
  const screen = getRoutingScreenSelector(tripsState()) ?? undefined;
  const payload = getRoutingPayloadSelector(tripsState()) as RoutePayload | null;
  if (isSameGuid(payload?.guid, guid)) dispatchTrips(updateRoute(screen, { ...payload, guid: own }));
  return own;
}

/**
 * What was chosen for the open booking: all of it stays when the same one is loaded anew. Nothing takes the place of what
 * was kept when a session ended on its page.
 */
function choiceOf(state: TripsState) {
  const selectedSeats = getSelectedSeatsSelector(state);
  const inCart = getSeatsAddedIntoCartSelector(state);
  const selectedLoungeAccess = getSelectedLoungeAccessSelector(state);
  return [
    ...(selectedSeats?.length ? [setSelectedSeats({ selectedSeats })] : []),
    ...(inCart?.length ? [setSelectedSeatsForCart({ selectedSeats: inCart })] : []),
    ...(selectedLoungeAccess?.length ? [updateSelectedLoungeAccess({ selectedLoungeAccess })] : []),
  ];
}

/** Those of the booking before would sell for the next one. */
function closeSheets(): void {
  dispatchTrips(resetModal());
  dispatchTrips(setEmailItineraryModalVisible(false));
}

/** Opens a booking. `onLoaded` runs when its entry in the lists is there; the details follow. */
export function callBooking(
  guid?: string,
  onLoaded?: () => void,
  keepPreviousConfirmation = false,
  skipReset = false,
  keepCoachMarksIcon = false,
): void {
  const isOpen = isSameGuid(guid, notedBooking());
  const chosen = isOpen ? choiceOf(tripsState()) : [];
  if (!isOpen) {
    closeSheets();
    // Its travellers do not wait for what is saved for those of the booking before.
    dispatchTrips(resetOptionalServices());
  }
  if (!skipReset) resetBooking();
  noteBooking(guid);
  bringBackChoice(guid);
  for (const choice of chosen) dispatchTrips(choice);
  if (keepPreviousConfirmation)
    dispatchTrips(updatePrevConfirmationTrip(getConfirmationSelector(tripsState())));
  dispatchTrips(
    getFrontBooking(
      { guid },
      whileInFront((result) => {
        bookingCallback(takeOwnGuid(guid, result.response), result, keepCoachMarksIcon);
        onLoaded?.();
      }),
    ),
  );
}

export const callConfirmationPrint = (guid?: string): void => dispatchTrips(getConfirmationPrint({ guid }));

export const getCurrencyRatiosFromAirSettingAPI = (): void => dispatchTrips(getCurrencyRatios());

const changingFlows: readonly unknown[] = ['CANCELLATION', 'MODIFICATION', 'CCD'];

/** Whether a chat was long enough, and about the right thing, to have changed the booking. */
export const isReloadBookingDetailsRequired = (chatbotFlowType?: string, since?: number | Date): boolean =>
  changingFlows.includes(chatbotFlowType) &&
  Math.floor((Date.now() - Number(since)) / 1000) >= MIN_TIME_FOR_ANY_ACTION_OVER_CHAT;
