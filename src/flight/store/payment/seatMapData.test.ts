/*
 * Checks how the seat map reducer moves between loading, showing and resetting a segment, and that
 * empty price summaries are not shared.
 */
import { paymentActionTypes as T } from './paymentActionTypes';
import {
  getInitialSeatPriceSummary,
  initialState,
  type SeatSegmentView,
  seatMapReducer,
} from './seatMapData';
import type { SegmentSelection } from './seatRecords';

/**
 * The cast allows a partial record, since the reducer stores the list without reading its entries.
 */
const choices = [{ EsaTotal: 4 }] as SegmentSelection[];
const show = (view: SeatSegmentView, state = initialState) =>
  seatMapReducer(state, { type: T.UPDATE_SEAT_DATA, payload: view });

test("showing a flight's seat map ends the loading state and stores its confirmed seats", () => {
  const loading = seatMapReducer(initialState, {
    type: T.UPDATE_SEAT,
    payload: { showNextButtonLoader: true, hideSeatMap: true },
  });
  expect(loading).toMatchObject({ showNextButtonLoader: true, isSeatMapLoadCompleted: false });
  expect(
    show({ currSegment: 1, isSeatMapLoadCompleted: true, TotalSelectedSeats: choices }, loading),
  ).toMatchObject({
    currSegment: 1,
    showNextButtonLoader: false,
    hideSeatMap: false,
    isSeatMapLoadCompleted: true,
    totalSelectedSeats: choices,
  });
});

// The reset sends `initialState` itself as the view. Its `firstAvailableSegmentWithSeat` of 0 is
// falsy, so the stored 2 stays, while `currSegment` is overwritten with 0.
test('a fare upgrade resets the current flight, but keeps the first one that has seats', () => {
  const used = show({ currSegment: 2, firstAvailableSegmentWithSeat: 2, TotalSelectedSeats: choices });
  const reset = show(initialState, used);

  expect(reset).toMatchObject({ currSegment: 0, firstAvailableSegmentWithSeat: 2 });
  expect(reset.totalSelectedSeats).toBeUndefined();
});

test('each empty seat price summary is a new object', () => {
  // Changes the first result, so a shared object would return 9 below.
  getInitialSeatPriceSummary().Total = 9;
  expect(getInitialSeatPriceSummary().Total).toBe(0);
});
