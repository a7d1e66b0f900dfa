import { conversationOf } from '../../../carinpath/carRecords';
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { currentQuery } from '../checkoutRoutes';
import { partnerKeys } from '../price/choiceKeys';
import { updateCarPrice } from '../price/lines';
import {
  clearCarInfo,
  REMOVED_ID,
  readSavedCar,
  reportLostProtection,
  requestCarRemoval,
  setCarInfo,
} from './chosenCar';

export const removeCarId = (): FlightThunk => (dispatch) => {
  dispatch(clearCarInfo());
};
export const addCarInfo =
  (...details: Parameters<typeof setCarInfo>): FlightThunk =>
  (dispatch) => {
    dispatch(setCarInfo(...details));
  };

export const removeCarIDToBeRemoved = (): FlightThunk<Promise<void>> => async (dispatch) => {
  try {
    const removedId = await getDataFromSessionStorage<string>(REMOVED_ID);
    if (!removedId) return;
    dispatch(requestCarRemoval(removedId, [REMOVED_ID, partnerKeys.car]));
    await dispatch(updateCarPrice());
  } catch (error) {
    logFailure('Error fetching data:', error);
  }
};

/** Restores the car that was selected in this checkout. Removes a car that was selected for another fare. */
export const fetchDataFromSessionStorage = (): FlightThunk<Promise<void>> => async (dispatch) => {
  try {
    const car = await readSavedCar();
    if (!car) return;
    const { locatorkey, cid } = currentQuery();
    if (car.ConversationId === conversationOf(locatorkey, cid)) {
      const { carId, rentalDays, BookingFee, insuranceAmount, isAvgPricePerDay } = car;
      dispatch(addCarInfo(carId, car, rentalDays, BookingFee, insuranceAmount, isAvgPricePerDay));
      return;
    }
    void saveInSessionStorage(partnerKeys.car, null);
    dispatch(removeCarId());
  } catch (error) {
    logFailure('Error fetching data:', error);
  }
};

/** Called when the traveller removes the car from the price. */
export const clickRemove =
  (carId: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(reportLostProtection());
    void saveInSessionStorage(REMOVED_ID, carId);
    dispatch(removeCarId());
    void saveInSessionStorage(partnerKeys.car, null);
    await dispatch(removeCarIDToBeRemoved());
    logEvent(analyticsEvents.carInPathRemovedFromPrice);
  };
