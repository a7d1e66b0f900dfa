import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { seatPrice as noSeats, type PriceDetails } from '../../store/payment/priceDetails';
import type { PellmoraData } from '../../store/payment/records';
import type { SeatPriceSummary } from '../../store/payment/seatRecords';
import { readBags, readCar, readHotel, readProtection, readSeats, readServices } from './purchases';

/**
 * Each `update…Price` recalculates one line of the price from the current selections, never from the line's previous
 * value. Repeated or late calls therefore count nothing twice.
 */

export const updateAdditionalServicePrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readServices(getState());
  dispatch({ type: T.UPDATE_ADDITIONALPRICE, payload: price });
};

const setSeatPrice = (payload: PriceDetails['seatPrice']) => ({ type: T.UPDATE_SEATPRICE, payload });

/**
 * Updates the seat price from a summary. Resets it if there is no summary or no seat is selected. `countAlways` keeps
 * the price in the second case, for fares that charge a fee for a seat type even if no seat is selected.
 */
export const updateSeatPrice =
  (summary?: SeatPriceSummary | null, countAlways = false): FlightThunk =>
  (dispatch) => {
    const isCounted = summary && (summary.TotalSeatSelected !== 0 || countAlways);
    dispatch(
      setSeatPrice(
        isCounted
          ? {
              totalPrice: summary.Total,
              esaFee: summary.EsaTotal,
              seatPrice: summary.Subtotal,
              isSeatSelected: true,
            }
          : noSeats,
      ),
    );
  };

/**
 * Updates the seat price from the seats saved for the fare. They are still booked, even if their seat map failed to
 * load or offers nothing.
 */
export const updateSeatPriceFromChoices = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readSeats(getState());
  dispatch(setSeatPrice(price));
};

export const updateBaggagePrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readBags(getState());
  dispatch({ type: T.UPDATE_BAGGAGEPRICE, payload: price });
};

export const updateHotelPrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readHotel(getState());
  dispatch({ type: T.UPDATE_HOTELPRICE, payload: price });
};

export const updateCarPrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readCar(getState());
  dispatch({ type: T.UPDATE_CARPRICE, payload: price });
};

export const updatePellmoraPrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch({ type: T.UPDATE_PELLMORAPRICE, payload: readProtection(getState()).price });
};

export const updatePellmora =
  (protection: PellmoraData | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (protection) dispatch({ type: T.UPDATE_PELLMORA, payload: protection });
  };
