import { service } from '../../config/appServices';
import type { FlightThunk } from '../../store';
import { clearBaggageSelections } from '../extras/baggageChoice';
import { manageOptionalService } from '../extras/manageOptionalService';
import { updateSeatPrice } from '../price/lines';

/** Takes bags, seats and protection out of the booking. */
export const removeAncilliaryServices = (): FlightThunk<Promise<void>> => async (dispatch) => {
  await dispatch(clearBaggageSelections());
  const clearSeats = service('clearAll');
  if (clearSeats) await dispatch(clearSeats());
  dispatch(updateSeatPrice());
  await dispatch(manageOptionalService('Insurance', false, 'upsell-soldout'));
};
