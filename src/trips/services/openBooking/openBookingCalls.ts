import type { HttpResult } from '../../../common/http/apiRequest';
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
import { isSameGuid, openedBookingGuid, setOpenedBooking, whileInFront } from '../frame/bookingInFront';
import { getFrontBooking, resetFrontBooking } from '../lists/frontBookingActions';
import { updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { resetOptionalServices } from '../optionalServices/optionalServicesActions';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector, getSelectedSeatsSelector } from '../seatMap/seatMapSelectors';
import { confirmationRequest } from './confirmationRequest';
import { callOtherAPIsForLoadingAllBookingDetails } from './dependentRequests';
import { restoreBookingChoice } from './keptChoices';
import { resetBooking } from './resetBooking';

export { resetBooking } from './resetBooking';

export const resetFrontBookingDetails = (): void => dispatchTrips(resetFrontBooking());

/** Numbers of the last requested record and of the newest received one. */
const records = { asked: 0, taken: 0 };

/** Loads the record of a booking, then everything that is shown along with the booking. */
export function callConfirmation(BookingGuid?: string, portalId?: number, keepCoachMarkIcon = false): void {
  if (!keepCoachMarkIcon) dispatchTrips(setShowBookingDetailsCoachMarksIcon(false));
  const turn = ++records.asked;
  dispatchTrips(
    getConfirmationTrip(
      confirmationRequest(BookingGuid, portalId),
      whileInFront(({ statusCode, response }) => {
        // An older record of the same booking may arrive last. It is only used if the newer request failed.
        if (turn < records.taken || statusCode !== 200 || !response?.data) return;
        records.taken = turn;
        callOtherAPIsForLoadingAllBookingDetails(BookingGuid, response.data, false);
      }),
    ),
  );
}

/** Loads the booking's record once its list entry has arrived, because the entry contains the portal. */
export function bookingCallback(
  guid?: string,
  { statusCode, response }: Partial<HttpResult<TripListItem>> = {},
  keepCoachMarksIcon = false,
): void {
  if (!response || statusCode !== 200) return;
  // A link may spell the guid in a different case. The booking's details are requested with the spelling of the list
  // entry.
  const listedGuid = getTransactionGuidFromTrip(response);
  callConfirmation(
    isSameGuid(listedGuid, guid) ? listedGuid : guid,
    getPortalIdFromBooking(response),
    keepCoachMarksIcon,
  );
}

/**
 * Switches to the guid under which the lists know the booking, and returns that guid. A link may name a package, or
 * another part of the package than its flight. The screens would then load the booking again and again.
 */
function switchToListedGuid(guid?: string, booking?: TripListItem | null): string | undefined {
  const listedGuid = getTransactionGuidFromTrip(booking);
  if (!listedGuid || isSameGuid(listedGuid, guid)) return guid;
  setOpenedBooking(listedGuid);
  restoreBookingChoice(listedGuid);
  const screen = getRoutingScreenSelector(tripsState()) ?? undefined;
  const payload = getRoutingPayloadSelector(tripsState()) as RoutePayload | null;
  if (isSameGuid(payload?.guid, guid)) dispatchTrips(updateRoute(screen, { ...payload, guid: listedGuid }));
  return listedGuid;
}

/**
 * Returns the actions that restore the selected seats and lounges after the open booking is reloaded. Empty selections
 * have no action, because they would replace what was saved when a session ended on the booking's page.
 */
function getRestoreActions(state: TripsState) {
  const selectedSeats = getSelectedSeatsSelector(state);
  const inCart = getSeatsAddedIntoCartSelector(state);
  const selectedLoungeAccess = getSelectedLoungeAccessSelector(state);
  return [
    ...(selectedSeats?.length ? [setSelectedSeats({ selectedSeats })] : []),
    ...(inCart?.length ? [setSelectedSeatsForCart({ selectedSeats: inCart })] : []),
    ...(selectedLoungeAccess?.length ? [updateSelectedLoungeAccess({ selectedLoungeAccess })] : []),
  ];
}

/** Closes the sheets of the previous booking, which would otherwise sell for the next one. */
function closeSheets(): void {
  dispatchTrips(resetModal());
  dispatchTrips(setEmailItineraryModalVisible(false));
}

/**
 * Opens a booking. `onLoaded` runs after the request for the booking's list entry, even if that request failed. The
 * details follow later.
 */
export function callBooking(
  guid?: string,
  onLoaded?: () => void,
  keepPreviousConfirmation = false,
  skipReset = false,
  keepCoachMarksIcon = false,
): void {
  const isOpen = isSameGuid(guid, openedBookingGuid());
  const restoreActions = isOpen ? getRestoreActions(tripsState()) : [];
  if (!isOpen) {
    closeSheets();
    // An update for a traveller of the previous booking must not block the travellers of this one.
    dispatchTrips(resetOptionalServices());
  }
  if (!skipReset) resetBooking();
  setOpenedBooking(guid);
  restoreBookingChoice(guid);
  for (const choice of restoreActions) dispatchTrips(choice);
  if (keepPreviousConfirmation)
    dispatchTrips(updatePrevConfirmationTrip(getConfirmationSelector(tripsState())));
  dispatchTrips(
    getFrontBooking(
      { guid },
      whileInFront((result) => {
        bookingCallback(switchToListedGuid(guid, result.response), result, keepCoachMarksIcon);
        onLoaded?.();
      }),
    ),
  );
}

export const callConfirmationPrint = (guid?: string): void => dispatchTrips(getConfirmationPrint({ guid }));

export const getCurrencyRatiosFromAirSettingAPI = (): void => dispatchTrips(getCurrencyRatios());

const changingFlows: readonly unknown[] = ['CANCELLATION', 'MODIFICATION', 'CCD'];

/** Returns whether a chat may have changed the booking, judging by its length and topic. */
export const isReloadBookingDetailsRequired = (chatbotFlowType?: string, since?: number | Date): boolean =>
  changingFlows.includes(chatbotFlowType) &&
  Math.floor((Date.now() - Number(since)) / 1000) >= MIN_TIME_FOR_ANY_ACTION_OVER_CHAT;
