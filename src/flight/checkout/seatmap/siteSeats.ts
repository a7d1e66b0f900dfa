import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import type { SeatPriceSummary, SeatSelection } from '../../store/payment/seatRecords';
import { updateSeatPrice } from '../price/lines';
import { isAtBookingNext, isAtConfirmationSeatMap } from './pagesAfterBooking';

/**
 * Returns whether the selection is valid. If children must sit with an adult, choosing any seat means that every child
 * needs one on each flight.
 */
export const checkIfSeatsSelectionValidated =
  (choices?: readonly SeatSelection[]): FlightThunk<boolean> =>
  (_dispatch, getState) => {
    const { totalSelectedSeats, seatmap, passengers } = selectSeatMap(getState());
    const lists = (totalSelectedSeats ?? []).map(({ SelectedSeats }, at) =>
      choices?.length && choices[0]?.SegmentID === at ? choices : SelectedSeats,
    );
    if (!seatmap?.IsChildSeatingWithAdultMandatory || lists.every((seats) => !seats.length)) return true;
    const children = (passengers ?? []).filter(({ PaxType }) => PaxType === 'CHILD');
    return children.every((child) =>
      lists.every((seats) => seats.some(({ PaxId }) => PaxId === child.PaxId)),
    );
  };

export const validateSeatSelection =
  (isForced = false): FlightThunk<boolean> =>
  (dispatch) => {
    const isValid = dispatch(checkIfSeatsSelectionValidated());
    const seatSelectionValidated = isForced || isValid;
    dispatch({ type: T.VALIDATE_SEATMAP_SELECTION, payload: { seatSelectionValidated } });
    return isValid;
  };

export const updateSeatPriceWithSDK =
  (summary: SeatPriceSummary): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateSeatPrice(summary));
  };

export const updateRemoveSeatmapSDKSelection =
  (removeSeatmapSDKSelection: boolean): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (removeSeatmapSDKSelection) dispatch(updateSeatPrice());
    dispatch({ type: T.UPDATE_SEATMAP_SDK_REMOVE, payload: { removeSeatmapSDKSelection } });
  };

const sources: Readonly<Record<string, number>> = { email: 4, homepage: 7, mytrips: 10, chatbot: 16 };

/** Returns the seat service's code for where the traveller came from. `source` must be in lower case. */
export function getSourceName(source?: string): number {
  const code = Object.hasOwn(sources, source ?? '') ? sources[source!] : undefined;
  return code ?? (isAtConfirmationSeatMap() ? 2 : isAtBookingNext() ? 3 : 0);
}
