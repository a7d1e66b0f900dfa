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
import { isSameGuid, notedBooking, whileInFront } from '../../services/frame/bookingInFront';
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

/** What is in the cart of the booking in front may have been bought since, on another phone. */
function hasCart(): boolean {
  const state = tripsState();
  const tid = getTransactionIdFromTrip(getFrontBookingSelector(state));
  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  return getCartItems(tid).length + lounges.length > 0 || hasSeatInCart(state);
}

/**
 * Without a signal the page stays as it is: it goes only for what can be loaded. By then the traveller may be about to
 * pay, so the sheets stay, with what was typed there.
 */
const loadAnew = (guid: string) =>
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

/** Loads the booking in front anew while there is something in its cart. */
export function checkCart(): void {
  const guid = getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()));
  if (guid && hasCart()) loadAnew(guid);
}

/** The one road from the lists to a booking: loads it when another one is in front, and shows its page. */
export function openBookingDetails(navigation?: Navigation, guid?: string, payload: object = {}): void {
  const inFront = getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()));
  if (!guid) return;
  const isInFront = isSameGuid(inFront, guid);
  const isComing = getFrontBookingLoaderSelector(tripsState()) && isSameGuid(notedBooking(), guid);
  // Whoever opens it again after a failure tries again.
  const hasFailed =
    Boolean(getConfirmationErrorSelector(tripsState())) || hasBoardingPassFailed(tripsState());
  if ((!isInFront || hasFailed) && !isComing) {
    callBooking(guid);
    dispatchTrips(setRedirectedFromBookingNext(false));
  } else if (!isComing && hasCart()) loadAnew(guid);
  if (!navigationRef.isReady()) {
    globalThis.CONSOLE_LOG?.('Navigation - Not ready');
    return;
  }
  dispatchTrips(resetModal());
  dispatchTrips(setActiveWebView());
  // The page finds the booking by its guid as the records spell it, which a link may do in another letter case.
  const own = isInFront ? inFront : guid;
  navigation?.navigate?.(screenMap.BOOKING, { params: { guid: own, payload, scrollToTop: true } });
}

/**
 * The traveller opens a trip of the lists, be it the one that he has just left: the chat that he minimised is over, and a
 * link that he left before it came to its booking no longer leads there.
 */
export function openFromList(...trip: Parameters<typeof openBookingDetails>): void {
  dispatchTrips(resetChatbot());
  resetRouting();
  openBookingDetails(...trip);
}
