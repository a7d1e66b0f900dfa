/*
 * Keeps the state of the guided tours: which page and step are shown, the steps' contents, and
 * where their targets are on the screen. Each handler returns only the fields it changes. Most
 * replace a field with the value from the payload; the two for highlighted areas merge into what
 * is there, so that targets can be measured one after another. Ending a tour leaves contents and
 * areas in place, and only the reset clears everything.
 */
import { createTripsReducer } from '../../services/frame/createTripsReducer';
import type {
  CoachMarkArea,
  CoachMarkDetails,
  CoachMarkPage,
  CoachMarkPageDetails,
} from './coachMarkRecords';

type Areas = Record<string, CoachMarkArea>;

export type CoachMarksState = {
  coachMarksPageLoader?: boolean;
  coachMarksShown?: boolean;
  coachMarksPage?: CoachMarkPage | null;
  /**
   * Null before the first tour and undefined after one has ended without an id, so readers must
   * accept both.
   */
  activeCoachMarkId?: string | null;
  coachMarksDetails?: Record<string, CoachMarkDetails> | null;
  coachMarksHighlightedArea?: Areas | null;
  coachMarksHighlightedAreaForSeatMap?: Areas | null;
  coachMarksPageOffset: number;
  coachMarksPageUnderScroll?: boolean;
  coachMarksPageDetails?: Partial<Record<CoachMarkPage, CoachMarkPageDetails>> | null;
  showBookingDetailsCoachMarkIcon?: boolean;
  showSeatmapCoachMarkIcon?: boolean;
  forcePageUpdate?: boolean;
  /**
   * Stays 0 until a position is recorded.
   */
  shareIconOriginalTop: number;
};

/**
 * Gives each field a value, optional ones included. The reset returns this same object, so a new
 * field needs an entry here to be cleared with the rest.
 */
const initialState: CoachMarksState = {
  coachMarksPageLoader: false,
  coachMarksShown: false,
  coachMarksPage: null,
  activeCoachMarkId: null,
  coachMarksDetails: null,
  coachMarksHighlightedArea: null,
  coachMarksHighlightedAreaForSeatMap: null,
  coachMarksPageOffset: 0,
  coachMarksPageUnderScroll: false,
  coachMarksPageDetails: null,
  showBookingDetailsCoachMarkIcon: false,
  showSeatmapCoachMarkIcon: false,
  forcePageUpdate: false,
  shareIconOriginalTop: 0,
};

export const CoachMarksReducer = createTripsReducer<CoachMarksState>(initialState, {
  SET_COACH_MARK_PAGE_OFFSET: ({ offset }) => ({ coachMarksPageOffset: offset }),
  // Also withdraws a forced page update, which therefore lasts no longer than the next report
  // about scrolling.
  SET_COACH_MARK_PAGE_UNDER_SCROLL: ({ underScroll }) => ({
    coachMarksPageUnderScroll: underScroll,
    forcePageUpdate: false,
  }),
  SET_COACH_MARKS_PAGE_LOADER: ({ coachMarksPageLoader }) => ({ coachMarksPageLoader }),
  // Serves both start and end. `setCoachMarksShown(false)` carries no page, step or loader, so
  // these become undefined. The offset of the previous tour is dropped, and the page counts as
  // under scroll until another action says otherwise.
  SET_COACH_MARKS_SHOWN: (payload) => ({
    coachMarksShown: payload.coachMarksShown,
    coachMarksPage: payload.coachMarksPage,
    coachMarksPageLoader: payload.coachMarksPageLoader,
    forcePageUpdate: payload.forcePageUpdate,
    activeCoachMarkId: payload.coachMarkId,
    coachMarksPageOffset: 0,
    coachMarksPageUnderScroll: true,
  }),
  SET_SHOW_BOOKING_DETAILS_COACH_MARKS_ICON: ({ showCoachMarkIcon }) => ({
    showBookingDetailsCoachMarkIcon: showCoachMarkIcon,
  }),
  SET_SHOW_SEATMAP_COACH_MARKS_ICON: ({ showCoachMarkIcon }) => ({
    showSeatmapCoachMarkIcon: showCoachMarkIcon,
  }),
  SET_COACH_MARKS_PAGE: ({ coachMarksPage }) => ({ coachMarksPage }),
  SET_ACTIVE_COACH_MARK_ID: ({ coachMarkId }) => ({ activeCoachMarkId: coachMarkId }),
  SET_COACH_MARKS_DETAILS: ({ coachMarksDetails }) => ({ coachMarksDetails }),
  SET_COACH_MARKS_PAGE_DETAILS: ({ coachMarksPageDetails }) => ({ coachMarksPageDetails }),
  // Merges by step id and not deeper: a new area for 'CROSS_SELL' replaces its old one completely,
  // so { top: 5 } over { top: 1, left: 2 } leaves no `left`. Spreading the initial null adds
  // nothing, so the first call needs no special case.
  SET_COACH_MARKS_HIGHLIGHTED_AREA: (payload, state) => ({
    coachMarksHighlightedArea: { ...state.coachMarksHighlightedArea, ...payload.coachMarksHighlightedArea },
  }),
  SET_COACH_MARKS_HIGHLIGHTED_AREA_FOR_SEATMAP: (payload, state) => ({
    coachMarksHighlightedAreaForSeatMap: {
      ...state.coachMarksHighlightedAreaForSeatMap,
      ...payload.coachMarksHighlightedArea,
    },
  }),
  SET_SHARE_ICON_ORIGINAL_TOP: ({ shareIconOriginalTop }) => ({ shareIconOriginalTop }),
  // Clears the flags of both tour icons and the recorded top of the share icon as well, so these
  // must be set again after a reset.
  RESET_COACH_MARKS: () => initialState,
});
