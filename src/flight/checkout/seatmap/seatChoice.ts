import { gaAddToCart } from '../../analytics/ga4';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { SeatMapSegment, SeatSelection, SegmentSelection } from '../../store/payment/seatRecords';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { seatKeys } from '../price/choiceKeys';
import { updateSeatPrice } from '../price/lines';
import { seatFee, sumOfSeats } from '../price/seatPrices';
import { isAtBookingNext, isAtConfirmationSeatMap } from './pagesAfterBooking';
import { bookedSeatsKey, withReferences } from './seatSession';
import { genericCode, UpdatePriceSummaryAndFilterNextSegment } from './shownFlight';

/**
 * Seats are picked for the current flight (`selectedSeats`, priced in `seatPriceSummary`), saved when the traveller
 * moves on (`totalSelectedSeats` and the session, which the booking reads), and added to the total price when they
 * leave the step.
 */

/** Changes the seats of the current flight and updates their price. */
export const updatePrice =
  (seats: SeatSelection[], before: readonly SeatSelection[]): FlightThunk =>
  (dispatch, getState) => {
    const { seatPriceSummary, esaTotal, ...seatMap } = selectSeatMap(getState());
    const old = seatPriceSummary ?? getInitialSeatPriceSummary();
    const TotalSeatSelected = old.TotalSeatSelected + seats.length - before.length;
    const isKindChosen = seatMap.isGenericSeatSelectionAllowed && seatMap.genericSeatmapSelection.length > 0;
    const EsaTotal = seatFee(TotalSeatSelected > 0 || isKindChosen, esaTotal);
    const Subtotal = old.Subtotal + sumOfSeats(seats) - sumOfSeats(before);
    dispatch({
      type: T.UPDATE_SEAT_PRICE_SUMMARY,
      payload: {
        TotalSeatSelected,
        EsaTotal,
        Subtotal,
        Total: Subtotal + EsaTotal,
        AnySeatSelectedSeg: old.AnySeatSelectedSeg && seats.length > 0,
      },
    });
    dispatch({ type: T.EDIT_SELECTEDSEAT, payload: seats });
  };

/** Stores the chosen seats of one flight in the list, or clears those of all flights. */
export const UpdateSelectedSeats =
  (
    segments: SeatMapSegment[],
    segment: number,
    seats: SeatSelection[] | null,
    isClear = false,
  ): FlightThunk =>
  (dispatch) => {
    const isOfSegment = seats?.every(({ SegmentID }) => SegmentID === segment);
    const choicesOf = ({ SegmentId, SelectedSeats }: SeatMapSegment) => {
      if (isClear) return [];
      return isOfSegment && SegmentId === segment ? seats! : SelectedSeats;
    };
    const payload = segments.map((one) => ({ ...one, SelectedSeats: choicesOf(one) }));
    dispatch({ type: T.EDIT_SEATMAPLIST, payload });
  };

/** Saves the seats of the current flight (`segment`) and shows the flight `next`. */
export const updateFlightSeats =
  (segment: number, next: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const { selectedSeats, totalSelectedSeats, Trips, SeatMapsList, seatPriceSummary } = selectSeatMap(
      getState(),
    );
    const seats = selectedSeats ?? [];
    dispatch(UpdateSelectedSeats(SeatMapsList, segment, seats));

    const committed = SeatMapsList.map((one, at): SegmentSelection => {
      const { EsaTotal, FlightDetail, Passengers, ProcessAncillaryWithPNR, SeatPriceSummary } = one;
      return {
        EsaTotal,
        FlightDetail,
        Passengers,
        ProcessAncillaryWithPNR,
        SeatPriceSummary: SeatPriceSummary ?? getInitialSeatPriceSummary(),
        SelectedSeats: at === segment ? seats : (totalSelectedSeats?.[at]?.SelectedSeats ?? []),
      };
    });
    const isBooked = isAtBookingNext() || isAtConfirmationSeatMap();
    const key = isBooked ? bookedSeatsKey(getState()) : seatKeys(getState()).chosen;
    const lists = committed.map(({ SelectedSeats }) => SelectedSeats);
    void saveInSessionStorage(key, withReferences(lists, SeatMapsList));
    gaAddToCart(true, 'Seat');

    const changed = selectSeatMap(getState()).SeatMapsList;
    if (!changed.length) return;
    dispatch(UpdatePriceSummaryAndFilterNextSegment(next, changed, committed, seatPriceSummary, Trips));
  };

/** Adds the seats to the total price, and prepares the list of seats that the step shows when it is opened again. */
export const manageSeats = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(updateUserTouchTime());
  const { totalSelectedSeats, ...seatMap } = selectSeatMap(getState());
  const payload = (totalSelectedSeats ?? []).map((one) => ({
    ...one,
    SelectedSeats: one.SelectedSeats.map((seat) => ({
      ...seat,
      GenericSeatType: genericCode(seat.GenericSeatType),
    })),
  }));
  dispatch({ type: T.UPDATE_SELECTEDSEAT, payload });
  dispatch(updateSeatPrice(seatMap.seatPriceSummary, seatMap.IsGenericSeatSelectionAllowedPrebooking));
};

/** Returns the seats of the current flight: those that were saved, and those that are picked now. */
function currentFlightSeats(state: FlightState) {
  const { currSegment, selectedSeats, totalSelectedSeats } = selectSeatMap(state);
  const kept = totalSelectedSeats?.[currSegment]?.SelectedSeats ?? [];
  const picked = selectedSeats ?? [];
  const isKept = kept.length === picked.length && picked.every((seat, at) => seat === kept[at]);
  return { currSegment, kept, picked, isKept };
}

/**
 * Removes unsaved seats of the current flight from the price when the traveller leaves the step, because they are not
 * booked.
 */
export const dropUnsavedSeats = (): FlightThunk => (dispatch, getState) => {
  const { kept, picked, isKept } = currentFlightSeats(getState());
  if (!isKept) dispatch(updatePrice(kept, picked));
};

/** Saves the picked seats when the app is closed during the seat step, because the traveller has not left the step. */
export const savePickedSeats = (): FlightThunk => (dispatch, getState) => {
  const { currSegment, isKept } = currentFlightSeats(getState());
  if (isKept) return;
  void dispatch(updateFlightSeats(currSegment, currSegment));
  void dispatch(manageSeats());
};

/** Clears the seats of all flights. */
export const clearAll = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(updateUserTouchTime());
  const { isGenericSeatSelectionAllowed, genericSeatmapSelection, SeatMapsList, totalSelectedSeats } =
    selectSeatMap(getState());
  dispatch(UpdateSelectedSeats(SeatMapsList, 0, null, true));
  dispatch({
    type: T.UPDATE_TOTAL_SELECTED_SEATS,
    payload: (totalSelectedSeats ?? []).map((one) => ({ ...one, SelectedSeats: [] })),
  });
  dispatch({ type: T.UPDATE_SELECTEDSEAT, payload: null });
  const seatPriceSummary = getInitialSeatPriceSummary();
  dispatch(updateSeatPrice(seatPriceSummary));
  dispatch({
    type: T.REMOVE_SELECTEDSEAT,
    payload: { selectedSeats: [], seatPriceSummary, genericType: null },
  });

  if (isAtBookingNext() || isAtConfirmationSeatMap()) {
    void saveInSessionStorage(bookedSeatsKey(getState()), null);
    if (isAtBookingNext() && getState().bookingNext.bookingNextData?.isNewCardBooking) {
      dispatch({ type: T.UPDATE_SEATMAP_SELECTION_BN, payload: { seatMapSelectedPrice: 0 } });
    }
  } else {
    void saveInSessionStorage(seatKeys(getState()).chosen, null);
    gaAddToCart(false, 'Seat');
  }
  if (isGenericSeatSelectionAllowed && genericSeatmapSelection.length) {
    dispatch({ type: T.UPDATE_GENERIC_SEATMAP_SELECTION, payload: { genericSeatmapSelection: [] } });
  }
};
