import mapValues from 'lodash/mapValues';
import { createRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { BookingDetailsCoachMarkIds, CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import { addCoachMarkOnLayout } from '../../shell/tours/markAreas';

/** What to add to the measured position and size of a step of the tour. */
export type MarkSettings = Partial<
  Record<keyof typeof BookingDetailsCoachMarkIds, { addHeight: number; addTop: number }>
>;

/** Elements that the tour of the page points at. The sections fill them in. */
export type TourMarks = {
  coachMarkRefs: Record<keyof typeof BookingDetailsCoachMarkIds, RefObject<View | null>>;
  coachMarkDefaultValues: MarkSettings;
  onLayoutOf: Record<keyof typeof BookingDetailsCoachMarkIds, () => void>;
  /**
   * Layout handler of the separate block that offers a hotel, a car and a taxi. If these offers are rows of the action
   * list instead, `onLayoutOf.CROSS_SELL` is used.
   */
  onCrossSellLayout: () => void;
};

type MarkId = keyof typeof BookingDetailsCoachMarkIds;

export function createTourMarks(): TourMarks {
  const each = <Value>(make: (id: MarkId) => Value) =>
    mapValues(BookingDetailsCoachMarkIds, make) as Record<MarkId, Value>;
  const coachMarkRefs = each(() => createRef<View>());
  const coachMarkDefaultValues: MarkSettings = {};
  const onLayoutOf = each(
    (id) => () =>
      addCoachMarkOnLayout(coachMarkRefs, CoachMarkPage.BOOKING_DETAILS, id, coachMarkDefaultValues),
  );
  return {
    coachMarkRefs,
    coachMarkDefaultValues,
    onLayoutOf,
    onCrossSellLayout: () => {
      coachMarkDefaultValues.CROSS_SELL = { addHeight: 0, addTop: 0 };
      onLayoutOf.CROSS_SELL();
    },
  };
}
