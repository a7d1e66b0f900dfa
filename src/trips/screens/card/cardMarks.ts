import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import { addCoachMarkOnLayout } from '../../shell/tours/markAreas';
import type { TripCardProps } from './tripCardProps';

/** Returns the props of a part of the card that the tour points at. */
export const markProps = (
  { coachMarkRefs = {}, coachMarkDefaultValues = {} }: TripCardProps,
  id: 'SHARE_ICON' | 'TRIP_CARD_ACTIONS' | 'VIEW_DETAILS',
) => ({
  ref: coachMarkRefs[id],
  collapsable: false,
  onLayout: () =>
    addCoachMarkOnLayout(coachMarkRefs, CoachMarkPage.BOOKING_DETAILS, id, coachMarkDefaultValues),
});
