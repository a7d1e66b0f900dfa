import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { GenericSeatChoice, PrebookGenericSeat } from '../../store/payment/seatRecords';
import { manageOptionalService } from '../extras/chooseExtra';
import { seatKeys } from '../price/choiceKeys';
import { updateSeatPrice } from '../price/lines';

/**
 * Some flights sell a kind of seat, such as "window" or "together", instead of a particular seat. It costs only the
 * agency's fee.
 */

type OfferedKind = { Number: unknown; Type: string };

/**
 * Chooses a kind of seat for a flight after the booking. Choosing the same kind again removes it. Resolves to true if a
 * kind is chosen now.
 */
export const UpdateGenericSeatmapSelection =
  (
    segmentId: number,
    { Number: genericSeatNo, Type: genericSeatType }: OfferedKind,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { genericSeatmapSelection: before, seatPriceSummary, esaTotal } = selectSeatMap(getState());
    const choice: GenericSeatChoice = { segmentId, genericSeatNo, genericSeatType };
    const earlier = before.find((one) => one.segmentId === segmentId);
    const isChosen = earlier?.genericSeatNo !== genericSeatNo;
    const others = before.filter((one) => one !== earlier);
    const changed = earlier ? before.map((one) => (one === earlier ? choice : one)) : [...before, choice];
    const genericSeatmapSelection = isChosen ? changed : others;
    dispatch({ type: T.UPDATE_GENERIC_SEATMAP_SELECTION, payload: { genericSeatmapSelection } });

    const summary = seatPriceSummary ?? getInitialSeatPriceSummary();
    const isFeeDue =
      genericSeatmapSelection.length > 0 || (summary.TotalSeatSelected > 0 && summary.EsaTotal > 0);
    const EsaTotal = isFeeDue ? esaTotal || summary.EsaTotal || 0 : 0;
    dispatch({
      type: T.UPDATE_SEAT_PRICE_SUMMARY,
      payload: { ...summary, EsaTotal, Total: summary.Subtotal + EsaTotal },
    });
    return isChosen;
  };

/** Saves the kinds of seats chosen before the booking, for all passengers and flights at once. */
export const confirmGenericSeatMapSelectionPreBook =
  (choices: PrebookGenericSeat[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { seatPriceSummary, esaTotal } = selectSeatMap(getState());
    const before = seatPriceSummary ?? getInitialSeatPriceSummary();
    const EsaTotal = choices.length ? esaTotal || before.EsaTotal || 0 : 0;
    const summary = { ...before, EsaTotal, Total: EsaTotal };
    dispatch({ type: T.UPDATE_SEAT_PRICE_SUMMARY, payload: summary });
    dispatch(updateSeatPrice(summary, true));
    dispatch({ type: T.UPDATE_GENERIC_SEATMAP_PREBOOKING, payload: choices });
    await saveInSessionStorage(seatKeys(getState()).generic, choices);
    await dispatch(manageOptionalService('TravelAssistClassic', false, 'review'));
  };
