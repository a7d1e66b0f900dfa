import { createRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { BookingDetailsCoachMarkIds } from '../../shell/tours/coachMarkRecords';

/** What is added to the place and size that a step of the tour was measured with. */
export type MarkSettings = Partial<
  Record<keyof typeof BookingDetailsCoachMarkIds, { addHeight: number; addTop: number }>
>;

/** What the tour over the page points at. The sections fill it in. */
export type TourMarks = {
  coachMarkRefs: Record<keyof typeof BookingDetailsCoachMarkIds, RefObject<View | null>>;
  coachMarkDefaultValues: MarkSettings;
};

export const createTourMarks = (): TourMarks => ({
  coachMarkRefs: Object.fromEntries(
    Object.keys(BookingDetailsCoachMarkIds).map((id) => [id, createRef<View>()]),
  ) as TourMarks['coachMarkRefs'],
  coachMarkDefaultValues: {},
});
