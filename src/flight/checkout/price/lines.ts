import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { seatPrice as noSeats, type PriceDetails } from '../../store/payment/priceDetails';
import type { PellmoraData } from '../../store/payment/records';
import type { SeatPriceSummary } from '../../store/payment/seatRecords';
import { readBags, readCar, readHotel, readProtection, readSeats, readServices } from './purchases';

/**
 * Each thunk counts one line of the price anew from what is chosen at that moment, never from the line before, so a
 * repeated or a late call counts nothing twice.
 */

export const updateAdditionalServicePrice = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { price } = await readServices(getState());
  dispatch({ type: T.UPDATE_ADDITIONALPRICE, payload: price });
};

const setSeatPrice = (payload: PriceDetails['seatPrice']) => ({ type: T.UPDATE_SEATPRICE, payload });

/** `countAlways` is for fares that charge a fee for a kind of seat without a seat. Without a summary nothing is left. */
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

/** For a load of seat maps that failed or brought no offer: seats chosen before are still booked, so they still count. */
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
