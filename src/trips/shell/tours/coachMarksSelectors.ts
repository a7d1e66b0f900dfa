import { createSelector } from '@reduxjs/toolkit';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';

const marks = fieldsOf('CoachMarksReducer');
export const getCoachMarksShownSelector = marks('coachMarksShown');
export const getCoachMarksPageLoaderSelector = marks('coachMarksPageLoader');
export const getShowBookingDetailsCoachMarkIconSelector = marks('showBookingDetailsCoachMarkIcon');
export const getCoachMarksPageSelector = marks('coachMarksPage');
export const getCoachMarksPageOffsetSelector = marks('coachMarksPageOffset');
export const getCoachMarksPageUnderScrollSelector = marks('coachMarksPageUnderScroll');
export const getActiveCoachMarkIdSelector = marks('activeCoachMarkId');
export const getCoachMarksDetailsSelector = marks('coachMarksDetails');
export const getCoachMarksPageDetailsSelector = marks('coachMarksPageDetails');
export const getCoachMarksHighlightedAreaSelector = marks('coachMarksHighlightedArea');
export const getCoachMarksHighlightedAreaForSeatMapSelector = marks('coachMarksHighlightedAreaForSeatMap');
export const getCoachMarksForcePageUpdateSelector = marks('forcePageUpdate');
export const getShowSeatmapCoachMarkIconSelector = marks('showSeatmapCoachMarkIcon');
export const getShareIconOriginalTopSelector = marks('shareIconOriginalTop');

export const getCoachMarksSelector = createSelector(
  (state: TripsState) => state.CoachMarksReducer,
  (tour) => ({
    coachMarksShown: tour?.coachMarksShown || false,
    coachMarksPageLoader: tour?.coachMarksPageLoader || false,
    showBookingDetailsCoachMarkIcon: tour?.showBookingDetailsCoachMarkIcon || false,
    showSeatmapCoachMarkIcon: tour?.showSeatmapCoachMarkIcon || false,
    coachMarksPageUnderScroll: tour?.coachMarksPageUnderScroll || false,
    forcePageUpdate: tour?.forcePageUpdate || false,
    coachMarksPage: tour?.coachMarksPage || '',
    activeCoachMarkId: tour?.activeCoachMarkId || '',
    coachMarksPageOffset: tour?.coachMarksPageOffset || 0,
    coachMarksDetails: tour?.coachMarksDetails || {},
    coachMarksPageDetails: tour?.coachMarksPageDetails || {},
    coachMarksHighlightedArea: tour?.coachMarksHighlightedArea || {},
    coachMarksHighlightedAreaForSeatMap: tour?.coachMarksHighlightedAreaForSeatMap || {},
  }),
);
