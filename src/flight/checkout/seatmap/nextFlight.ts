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
const soon = (act: () => void) => setTimeout(act, 1);

export const reportSkip = () => logEvent({ ...eventNames.skip_seat_selection, Value: { step: 'payment' } });

const leaveStep = (): FlightThunk => (dispatch) => {
  reportSkip();
  dispatch(manageSteps('seatmap'));
  soon(() => {
    dispatch(manageSteps('seatmap'));
    void dispatch(manageSeats());
  });
};

export const skipSeats = (): FlightThunk => (dispatch) => {
  dispatch(dropUnsavedSeats());
  dispatch(leaveStep());
};

/**
 * Updates the seats and their price when the traveller leaves the step in any other way, such as with the back button.
 */
export const resetToSavedSeats = (): FlightThunk => (dispatch, getState) => {
  if (!selectSeatMap(getState()).SeatMapsList.length) return;
  dispatch(dropUnsavedSeats());
  void dispatch(manageSeats());
};

/**
 * Saves the seats of the current flight and shows another one, or leaves the step after the last flight. A tab opens
 * exactly its flight. In all other cases, flights with nothing to offer are skipped.
 */
export const moveToSegment =
  (segment: number, isNothingLeft = false, isFromHeader = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const flow = selectSeatMap(getState());
    const { currSegment, totalSegments } = flow;
    if (segment >= totalSegments) {
      soon(() => {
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

/** Shows a flight with something to choose, if the current one has nothing or all seats were cleared. */
export const RedirectToNextAvailableSegments =
  (isAfterClear = false, isToSelected = false): FlightThunk =>
  (dispatch, getState) => {
    const { totalSeatMapSegmentst: segments, seatmap, enableSeatSelection } = selectSeatMap(getState());
    if (!segments || !(isAfterClear || (!seatmap && enableSeatSelection))) return;
    const chosen = firstWithChoices(segments);
    const isChosenWanted = isToSelected || (chosen !== undefined && !isAfterClear);
    const target = isChosenWanted ? chosen : firstSelectable(segments);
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
