import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { screenMap } from '../../../kit/redirection/vocabulary';
import type { TransactionId } from '../../domain/records/confirmationTrip';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { BookingDetailsCoachMarkIds, CoachMarkPage } from './coachMarkRecords';
import { setCoachMarksShown, setShowBookingDetailsCoachMarksIcon } from './coachMarksActions';
import { getIsCoachMarksShownForBooking, setCoachMarksShownForBooking } from './shownTours';

const page = CoachMarkPage.BOOKING_DETAILS;

function isScreenFree(): boolean {
  const { ModalReducer, ChatbotReducer, GlobalReducer } = tripsState();
  return (
    !ModalReducer?.modalList.some(({ modalState }) => modalState !== 'CLOSED') &&
    !ChatbotReducer?.chatbotVisible &&
    !GlobalReducer?.activeWebview &&
    GlobalReducer?.activeScreen === screenMap.BOOKING
  );
}

/**
 * Shows the icon that starts the tour of a confirmed upcoming trip. Once per booking, the tour starts automatically, if
 * nothing covers the booking's page.
 */
export async function offerBookingTour(tid: TransactionId, isConfirmedUpcoming: boolean): Promise<void> {
  if (!isConfirmedUpcoming) return;
  logEvent(`${page}_${EventNames.COACH_MARKS_ICON_SHOWN}`, { tid }, { tid });
  const wasShown = await getIsCoachMarksShownForBooking(page, tid);
  const inFront = getTransactionIdFromTrip(getFrontBookingSelector(tripsState()));
  if (String(inFront) !== String(tid)) return;
  dispatchTrips(setShowBookingDetailsCoachMarksIcon(true));

  if (wasShown || !isScreenFree()) return;
  logEvent(`${page}_${EventNames.COACH_MARKS_SHOWN_FIRST_TIME}`, { tid }, { tid });
  setCoachMarksShownForBooking(page, tid);
  dispatchTrips(setCoachMarksShown(true, page, BookingDetailsCoachMarkIds.SHARE_ICON));
}
