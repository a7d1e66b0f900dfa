import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { CoachMarkPage } from '../../shell/tours/coachMarkRecords';

type TourEvent =
  | 'COACH_MARKS_OVERLAY_PRESS_ON'
  | 'COACH_MARKS_OVERLAY_PRESS_NO_CONTENT'
  | 'COACH_MARKS_SKIP_PRESS_ON'
  | 'COACH_MARKS_NEXT_PRESS_ON'
  | 'COACH_MARKS_DONE_PRESS_ON';

/** Each page and each step has its own event name. */
export function logTourPress(
  page: CoachMarkPage,
  event: TourEvent,
  activeCoachMarkId: string,
  more: object,
  isLoading: boolean,
): void {
  const name = `${page}_${EventNames[event]}_${activeCoachMarkId.toLowerCase()}`;
  logEvent(isLoading ? `${name}_with_loader` : name, { activeCoachMarkId }, { activeCoachMarkId, ...more });
}
