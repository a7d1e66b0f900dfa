import { createRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { screenWidth } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';
import { CoachMarkPage, type SeatMapCoachMarkIds } from '../../shell/tours/coachMarkRecords';
import { type AreaSettings, addCoachMarkOnLayout } from '../../shell/tours/markAreas';

type MarkId = Exclude<keyof typeof SeatMapCoachMarkIds, 'NO_CONTENT'>;

/** Creates the refs and settings of the areas that the tour of the seat map points at. */
export function createSeatMapMarks() {
  const coachMarkDefaultValues: AreaSettings = {
    SELECT_SEAT: { addTop: -0.3, addLeft: -0.3 },
    ADD_SEAT_TO_CART: {
      showAboveHighlightedArea: true,
      avoidUpdateOnScroll: true,
      width: screenWidth,
      left: 0,
    },
    SEAT_PASSENGER_BLOCK: {
      showAboveHighlightedArea: true,
      avoidUpdateOnScroll: true,
      addTop: -normalizeHeight(10),
      addHeight: normalizeHeight(10),
    },
  };
  const coachMarkRefs: Record<MarkId, RefObject<View | null>> = {
    SELECT_SEAT: createRef(),
    ADD_SEAT_TO_CART: createRef(),
    SEAT_PASSENGER_BLOCK: createRef(),
    VIEW_ALL_SEATS: createRef(),
  };
  const propsOf = (id: MarkId) => ({
    ref: coachMarkRefs[id],
    collapsable: false,
    onLayout: () =>
      addCoachMarkOnLayout(
        coachMarkRefs,
        CoachMarkPage.SEAT_MAP,
        id,
        coachMarkDefaultValues,
        id === 'SELECT_SEAT',
      ),
  });
  const props: Record<MarkId, ReturnType<typeof propsOf>> = {
    SELECT_SEAT: propsOf('SELECT_SEAT'),
    ADD_SEAT_TO_CART: propsOf('ADD_SEAT_TO_CART'),
    SEAT_PASSENGER_BLOCK: propsOf('SEAT_PASSENGER_BLOCK'),
    VIEW_ALL_SEATS: propsOf('VIEW_ALL_SEATS'),
  };
  return {
    coachMarkRefs,
    coachMarkDefaultValues,
    /** Returns the props for the view that a step of the tour points at. */
    on: (id: MarkId) => props[id],
  };
}

export type SeatMapMarks = ReturnType<typeof createSeatMapMarks>;
