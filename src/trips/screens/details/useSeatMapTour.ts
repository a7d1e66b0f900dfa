import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips } from '../../domain/state/tripsState';
import { useTripsSelector } from '../../shell/store/hooks';
import { CoachMarkPage, SeatMapCoachMarkIds } from '../../shell/tours/coachMarkRecords';
import { setCoachMarksShown } from '../../shell/tours/coachMarksActions';
import {
  getActiveCoachMarkIdSelector,
  getCoachMarksPageSelector,
  getCoachMarksShownSelector,
  getShowSeatmapCoachMarkIconSelector,
} from '../../shell/tours/coachMarksSelectors';

const PAGE = CoachMarkPage.SEAT_MAP;

export function useSeatMapTour(isSeatMap: boolean, guid?: string) {
  const hasIcon = Boolean(useTripsSelector(getShowSeatmapCoachMarkIconSelector)) && isSeatMap;
  const isShown = useTripsSelector(getCoachMarksShownSelector);
  const page = useTripsSelector(getCoachMarksPageSelector);
  const markId = useTripsSelector(getActiveCoachMarkIdSelector);
  return {
    hasIcon,
    coversHeader: Boolean(hasIcon && isShown && page === PAGE && markId),
    start() {
      if (!isSeatMap || page === PAGE) return;
      logEvent(`${PAGE}_${EventNames.COACH_MARKS_SHOWN_FROM_ICON_PRESS}`, { guid }, { guid });
      dispatchTrips(setCoachMarksShown(true, PAGE, SeatMapCoachMarkIds.SELECT_SEAT, true, true));
    },
    end() {
      logEvent(
        `${PAGE}_${EventNames.COACH_MARKS_OVERLAY_PRESS_ON}_${String(markId).toLowerCase()}`,
        { guid },
        { guid, activeCoachMarkId: markId },
      );
      dispatchTrips(setCoachMarksShown(false));
    },
  };
}
