/*
 * Builds the actions that change the state of the guided tours. Each creator wraps its arguments
 * in a payload object under the names that `CoachMarksReducer` reads, so a renamed payload field
 * has to change in both places. Starting or ending a tour sets several fields at once, while the
 * other creators change single aspects such as the active step, the measured areas or the scroll
 * offset.
 */
import { named } from '../../../common/records/named';
import type {
  CoachMarkArea,
  CoachMarkDetails,
  CoachMarkPage,
  CoachMarkPageDetails,
} from './coachMarkRecords';

/**
 * The reducer uses these names as the keys of its handlers. It has no handler for the last one.
 */
export const CoachMarksActionTypes = named(
  'SET_COACH_MARKS_SHOWN',
  'SET_COACH_MARKS_PAGE_LOADER',
  'SET_COACH_MARKS_PAGE',
  'SET_COACH_MARK_PAGE_OFFSET',
  'SET_COACH_MARK_PAGE_UNDER_SCROLL',
  'SET_ACTIVE_COACH_MARK_ID',
  'SET_COACH_MARKS_DETAILS',
  'SET_COACH_MARKS_PAGE_DETAILS',
  'SET_COACH_MARKS_HIGHLIGHTED_AREA',
  'SET_COACH_MARKS_HIGHLIGHTED_AREA_FOR_SEATMAP',
  'SET_SHOW_BOOKING_DETAILS_COACH_MARKS_ICON',
  'SET_SHOW_SEATMAP_COACH_MARKS_ICON',
  'SET_SHARE_ICON_ORIGINAL_TOP',
  'RESET_COACH_MARKS',
  // Sent by `callDepedentsAPI` to load everything that belongs to a booking. Has nothing to do with tours
  'CALL_DEPENDENTS_API',
);

/**
 * Restricts `type` to the names above, so a misspelt action fails to compile, and keeps the exact
 * payload type of each creator.
 */
const action = <Payload extends object>(type: keyof typeof CoachMarksActionTypes, payload: Payload) => ({
  type,
  payload,
});

/**
 * Areas by step id. A caller may send just the steps it has measured, because the reducer merges
 * them into the known ones.
 */
type Areas = Record<string, CoachMarkArea>;

/** Starts a tour at one of its steps, or ends it. */
export const setCoachMarksShown = (
  coachMarksShown: boolean,
  coachMarksPage?: CoachMarkPage,
  coachMarkId?: string,
  coachMarksPageLoader?: boolean,
  forcePageUpdate?: boolean,
) =>
  action('SET_COACH_MARKS_SHOWN', {
    coachMarksShown,
    coachMarksPage,
    coachMarkId,
    coachMarksPageLoader,
    forcePageUpdate,
  });
export const setCoachMarksPageLoader = (coachMarksPageLoader: boolean) =>
  action('SET_COACH_MARKS_PAGE_LOADER', { coachMarksPageLoader });
export const setCoachMarksPage = (coachMarksPage: CoachMarkPage) =>
  action('SET_COACH_MARKS_PAGE', { coachMarksPage });
/**
 * Starting or ending a tour sets the offset back to 0, so an offset for a new tour must be sent
 * after `setCoachMarksShown`.
 */
export const setCoachMarkPageOffset = (offset: number) => action('SET_COACH_MARK_PAGE_OFFSET', { offset });
export const setCoachMarkPageUnderScroll = (underScroll: boolean) =>
  action('SET_COACH_MARK_PAGE_UNDER_SCROLL', { underScroll });
/**
 * Called without an id, it leaves no step active but does not end the tour.
 */
export const setActiveCoachMarkId = (coachMarkId?: string) =>
  action('SET_ACTIVE_COACH_MARK_ID', { coachMarkId });
/**
 * Replaces the steps of the previous tour as a whole, unlike the areas, which are merged.
 */
export const setCoachMarksDetails = (coachMarksDetails: Record<string, CoachMarkDetails>) =>
  action('SET_COACH_MARKS_DETAILS', { coachMarksDetails });
export const setCoachMarksPageDetails = (
  coachMarksPageDetails: Partial<Record<CoachMarkPage, CoachMarkPageDetails>>,
) => action('SET_COACH_MARKS_PAGE_DETAILS', { coachMarksPageDetails });
export const setCoachMarksHighlightedArea = (coachMarksHighlightedArea: Areas) =>
  action('SET_COACH_MARKS_HIGHLIGHTED_AREA', { coachMarksHighlightedArea });
/**
 * Uses the same payload name as the action above, but the reducer stores the areas in a separate
 * field, so the two sets do not mix.
 */
export const setCoachMarksHighlightedAreaForSeatMap = (coachMarksHighlightedArea: Areas) =>
  action('SET_COACH_MARKS_HIGHLIGHTED_AREA_FOR_SEATMAP', { coachMarksHighlightedArea });
export const setShowBookingDetailsCoachMarksIcon = (showCoachMarkIcon: boolean) =>
  action('SET_SHOW_BOOKING_DETAILS_COACH_MARKS_ICON', { showCoachMarkIcon });
export const setShowSeatmapCoachMarksIcon = (showCoachMarkIcon: boolean) =>
  action('SET_SHOW_SEATMAP_COACH_MARKS_ICON', { showCoachMarkIcon });
/**
 * Records where the share icon was before scrolling. Comparing it with a later measurement gives
 * the scrolled distance: 120 recorded and 50 measured means 70.
 */
export const setShareIconOriginalTop = (shareIconOriginalTop: number) =>
  action('SET_SHARE_ICON_ORIGINAL_TOP', { shareIconOriginalTop });
export const resetCoachMarks = () => action('RESET_COACH_MARKS', {});
