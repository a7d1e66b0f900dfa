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

/** The press that leads on is drawn before the next page is. */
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

/** Leads on without the seats that were just picked on the flight on show. */
export const skipSeats = (): FlightThunk => (dispatch) => {
  dispatch(dropUnsavedSeats());
  dispatch(leaveStep());
};

/** For every other way out of the step, such as the step back. */
export const tidySeats = (): FlightThunk => (dispatch, getState) => {
  if (!selectSeatMap(getState()).SeatMapsList.length) return;
  dispatch(dropUnsavedSeats());
  void dispatch(manageSeats());
};

/**
 * Keeps the seats of the flight on show and goes to another one, or leaves the step after the last. A tab shows exactly
 * its flight; every other way passes over flights that have nothing to offer.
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

/** Once a party has all its seats on a flight, the next flight that offers some follows. */
export const moveOnWhenSeated =
  (seatedCount: number, next: (segment: number) => void): FlightThunk =>
  (_dispatch, getState) => {
    const flow = selectSeatMap(getState());
    const isLast = flow.currSegment >= flow.totalSegments - 1;
    if (isLast || flow.selectedSeats?.length !== seatedCount || offersNothingFurther(flow)) return;
    next(SeatMapNotAvailableThenMoveToNextSegments(flow, flow.currSegment + 1));
  };

/** Shows a flight with something to choose, where the one on show has none or all seats were taken back. */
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

/** Opens the map of the first flight that has something to offer. */
export const showFirstSegment =
  (isFromStart = false): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const target = SeatMapNotAvailableThenMoveToNextSegments(selectSeatMap(getState()), 0, isFromStart);
    const redirect = () => dispatch(RedirectToNextAvailableSegments());
    return dispatch(showSeatsOf(target, redirect));
  };
