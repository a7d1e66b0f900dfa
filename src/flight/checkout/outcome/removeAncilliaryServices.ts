import type { FlightThunk } from '../../store';
import { clearBaggageSelections } from '../extras/baggageChoice';
import { manageOptionalService } from '../extras/chooseExtra';
import { updateSeatPrice } from '../price/lines';
import { clearAll } from '../seatmap/seatChoice';

/** Removes bags, seats and protection from the booking. */
export const removeAncilliaryServices = (): FlightThunk<Promise<void>> => async (dispatch) => {
  await dispatch(clearBaggageSelections());
  await dispatch(clearAll());
  dispatch(updateSeatPrice());
  await dispatch(manageOptionalService('Insurance', false, 'upsell-soldout'));
};
