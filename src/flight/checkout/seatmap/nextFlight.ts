import { logEvent } from '../../analytics/logEvent';
import type { FlightThunk } from '../../store';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import { eventNames } from '../../webcommon/eventNames';
import { manageSteps } from '../steps';
import {
  firstSelectable,
  firstWithChoices,
  offersNothingFurther,
  SeatMapNotAvailableThenMoveToNextSegments,
} from './flightsWithSeats';
import { showSeatsOf } from './loadSeatMaps';
import { dropUnsavedSeats, manageSeats, updateFlightSeats } from './seatChoice';

/** Delays an action, so that the pressed button is rendered before the next page. */
const afterRender = (act: () => void) => setTimeout(act, 1);

export const reportSkip = () => logEvent({ ...eventNames.skip_seat_selection, Value: { step: 'payment' } });

const leaveStep = (): FlightThunk => (dispatch) => {
  reportSkip();
  dispatch(manageSteps('seatmap'));
  afterRender(() => {
    dispatch(manageSteps('seatmap'));
    void dispatch(manageSeats());
  });
};

export const skipSeats = (): FlightThunk => (dispatch) => {
  dispatch(dropUnsavedSeats());
  dispatch(leaveStep());
};

/**
 * Drops unsaved seats and updates the price. Called whenever the seat page closes, for example with the back button.
 */
export const resetToSavedSeats = (): FlightThunk => (dispatch, getState) => {
  if (!selectSeatMap(getState()).SeatMapsList.length) return;
  dispatch(dropUnsavedSeats());
  void dispatch(manageSeats());
};

/**
 * Saves the seats of the current flight and shows another flight. Leaves the step after the last flight, or if nothing
 * is left to choose. A flight's tab (`isFromHeader`) opens exactly that flight; otherwise, flights with nothing to
 * offer are skipped.
 */
export const moveToSegment =
  (segment: number, isNothingLeft = false, isFromHeader = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const flow = selectSeatMap(getState());
    const { currSegment, totalSegments } = flow;
    if (segment >= totalSegments) {
      afterRender(() => {
        dispatch(manageSteps('seatmap'));
        void dispatch(updateFlightSeats(currSegment, currSegment)).then(() => dispatch(manageSeats()));
      });
    } else if (isNothingLeft && !isFromHeader) {
      await dispatch(updateFlightSeats(currSegment, currSegment));
      dispatch(leaveStep());
    } else {
      const target = isFromHeader ? segment : SeatMapNotAvailableThenMoveToNextSegments(flow, segment);
      await dispatch(updateFlightSeats(currSegment, target));
      await dispatch(showSeatsOf(target));
    }
  };

/** Shows the next flight with seats on offer, once the whole party is seated on the current one. */
export const moveOnWhenSeated =
  (seatedCount: number, next: (segment: number) => void): FlightThunk =>
  (_dispatch, getState) => {
    const flow = selectSeatMap(getState());
    const isLast = flow.currSegment >= flow.totalSegments - 1;
    if (isLast || flow.selectedSeats?.length !== seatedCount || offersNothingFurther(flow)) return;
    next(SeatMapNotAvailableThenMoveToNextSegments(flow, flow.currSegment + 1));
  };

/**
 * If the current flight has nothing to choose, shows the first one with chosen seats or, if there is none, the first
 * one that offers seats or an upgrade. After all seats were cleared, always shows the latter.
 */
export const RedirectToNextAvailableSegments =
  (isAfterClear = false, isToSelected = false): FlightThunk =>
  (dispatch, getState) => {
    const { totalSeatMapSegmentst: segments, seatmap, enableSeatSelection } = selectSeatMap(getState());
    if (!segments || !(isAfterClear || (!seatmap && enableSeatSelection))) return;
    const withChosenSeats = firstWithChoices(segments);
    const opensChosenSeats = isToSelected || (withChosenSeats !== undefined && !isAfterClear);
    const target = opensChosenSeats ? withChosenSeats : firstSelectable(segments);
    if (target !== undefined) void dispatch(moveToSegment(target));
  };

/** Opens the map of the first flight with something to choose. */
export const showFirstSegment =
  (isFromStart = false): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const target = SeatMapNotAvailableThenMoveToNextSegments(selectSeatMap(getState()), 0, isFromStart);
    const redirect = () => dispatch(RedirectToNextAvailableSegments());
    return dispatch(showSeatsOf(target, redirect));
  };
