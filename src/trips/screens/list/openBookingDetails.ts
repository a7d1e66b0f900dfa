import { screenMap } from '../../../kit/redirection/vocabulary';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getCartItems } from '../../domain/cart/cart';
import {
  getConfirmationErrorSelector,
  getFrontBookingLoaderSelector,
  getFrontBookingSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { hasBoardingPassFailed } from '../../services/boardingPass/boardingPassSelectors';
import { isSameGuid, openedBookingGuid, whileInFront } from '../../services/frame/bookingInFront';
import { getFrontBookingInBackground, setFrontBooking } from '../../services/lists/frontBookingActions';
import { getSelectedLoungeAccessSelector } from '../../services/lounge/loungeSelectors';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { bookingCallback, callBooking } from '../../services/openBooking/openBookingCalls';
import { hasSeatInCart } from '../../services/seatMap/seatMapSelectors';
import { navigationRef } from '../../shell/app/navigationRef';
import { resetChatbot } from '../../shell/chatState/chatActions';
import { setActiveWebView, setRedirectedFromBookingNext } from '../../shell/global/globalActions';
import { resetModal } from '../../shell/modals/modalActions';
import { resetRouting } from '../../shell/routing/routingCalls';

type Navigation = { navigate?: (screen: string, params: object) => void };

function hasCart(): boolean {
  const state = tripsState();
  const tid = getTransactionIdFromTrip(getFrontBookingSelector(state));
  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  return getCartItems(tid).length + lounges.length > 0 || hasSeatInCart(state);
}

/**
 * Reloads the open booking in the background. The page changes only if the load succeeds. Sheets stay open with what
 * was typed there, because the traveller may be about to pay.
 */
const reloadInBackground = (guid: string) =>
  dispatchTrips(
    getFrontBookingInBackground(
      { guid },
      whileInFront((result) => {
        if (result.statusCode !== 200 || !result.response) return;
        dispatchTrips(setFrontBooking(result.response));
        bookingCallback(guid, result);
      }),
    ),
  );

/** Reloads the open booking if its cart has any content, because this may have been bought on another phone since. */
export function checkCart(): void {
  const guid = getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()));
  if (guid && hasCart()) reloadInBackground(guid);
}

/** Every way from the lists to a booking leads through this function. */
export function openBookingDetails(navigation?: Navigation, guid?: string, payload: object = {}): void {
  const inFront = getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()));
  if (!guid) return;
  const isInFront = isSameGuid(inFront, guid);
  const isLoading = getFrontBookingLoaderSelector(tripsState()) && isSameGuid(openedBookingGuid(), guid);
  const hasFailed =
    Boolean(getConfirmationErrorSelector(tripsState())) || hasBoardingPassFailed(tripsState());
  if ((!isInFront || hasFailed) && !isLoading) {
    callBooking(guid);
    dispatchTrips(setRedirectedFromBookingNext(false));
  } else if (!isLoading && hasCart()) reloadInBackground(guid);
  if (!navigationRef.isReady()) {
    globalThis.CONSOLE_LOG?.('Navigation - Not ready');
    return;
  }
  dispatchTrips(resetModal());
  dispatchTrips(setActiveWebView());
  // The page finds the booking by its guid as spelled in the records. A link may use a different letter case.
  const recordGuid = isInFront ? inFront : guid;
  navigation?.navigate?.(screenMap.BOOKING, { params: { guid: recordGuid, payload, scrollToTop: true } });
}

/**
 * Opens a trip that the traveller pressed in the lists. This ends a minimised chat, even if it is about the same trip,
 * and cancels an earlier link that has not reached its booking yet.
 */
export function openFromList(...trip: Parameters<typeof openBookingDetails>): void {
  dispatchTrips(resetChatbot());
  resetRouting();
  openBookingDetails(...trip);
}
