import { logFailure } from '../../../common/safeLog';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips } from '../../domain/state/tripsState';
import { CoachMarkPage, SeatMapCoachMarkIds } from '../../shell/tours/coachMarkRecords';
import { setCoachMarksShown, setShowSeatmapCoachMarksIcon } from '../../shell/tours/coachMarksActions';
import { getIsCoachMarksShownForBooking, setCoachMarksShownForBooking } from '../../shell/tours/shownTours';

const PAGE = CoachMarkPage.SEAT_MAP;

/**
 * Offers the tour of the seat map. Starts it automatically when the seats of a booking are shown for the first time.
 */
export async function seatmapCoachMarksInitiation(tid: string, isOpen: () => boolean): Promise<void> {
  try {
    logEvent(`${PAGE}_${EventNames.COACH_MARKS_ICON_SHOWN}`, { tid }, { tid });
    const wasShown = await getIsCoachMarksShownForBooking(PAGE, tid);
    if (!isOpen()) return;
    dispatchTrips(setShowSeatmapCoachMarksIcon(true));
    if (wasShown) return;
    logEvent(`${PAGE}_${EventNames.COACH_MARKS_SHOWN_FIRST_TIME}`, { tid }, { tid });
    void setCoachMarksShownForBooking(PAGE, tid);
    dispatchTrips(setCoachMarksShown(true, PAGE, SeatMapCoachMarkIds.SELECT_SEAT, true));
  } catch (error) {
    logFailure('coachmarks shown error', error);
  }
}
