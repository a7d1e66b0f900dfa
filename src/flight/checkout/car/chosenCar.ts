import { type CarPriceSpecification, conversationOf } from '../../../carinpath/carRecords';
import { removeCarDeal } from '../../../carinpath/store/actions';
import { store as carStore } from '../../../carinpath/store/carStore';
import { isPriced, type VerifiedCar } from '../../../carinpath/verifiedCar';
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { currentQuery } from '../checkoutRoutes';
import { partnerKeys } from '../price/choiceKeys';
import { updateCarPrice } from '../price/lines';
import { toAmount } from '../price/money';

/** The car selected with a fare, as it is stored in the session and sent with the booking. */
export type SelectedCarRecord = {
  ConversationId: string;
  carId: string;
  TotalCost?: number;
  BookingFee?: number;
  RentalSubTotal?: number;
  TotalTaxesAndFees?: number;
  AmountPayableAtBooking?: number;
  AmountPayableAtRentalDesk?: number;
  rentalDays?: number;
  VehicleId: string;
  SearchId?: string;
  CanSellInsurance?: boolean;
  IsInsuranceAdded: boolean;
  insuranceAmount: number;
  isAvgPricePerDay?: boolean;
  DisplayedCarImageUrl?: string;
};

export type VerificationRes = Partial<VerifiedCar> & { CarSpecification?: { ImageUrl?: string } };

export type CarEvent = {
  type: 'failed' | 'remove' | 'InsuranceRemove' | 'InsuranceAdd' | 'added';
  carId?: string | null;
  verificationRes?: VerificationRes | null;
};

/** Session key for the id of a car that was removed from the price, until the car list has removed it, too. */
export const REMOVED_ID = 'selectedCarID';
const PROTECTION = 'CDW';

export const readSavedCar = () => getDataFromSessionStorage<SelectedCarRecord>(partnerKeys.car);
const isPhone = () => globalThis.platform === 'native';

/** Returns the car search's id for the fare whose checkout is open. */
export function currentConversationId(state: FlightState): string {
  const { locatorkey, cid } = isPhone() ? selectPayment(state) : currentQuery();
  return conversationOf(locatorkey, cid);
}

const logError = (error: unknown) => logFailure('Error fetching data:', error);

// Messages to a car component next to the checkout. No reducer of this store handles them.

export const setCarInfo = (
  carId: string,
  carDetails: CarPriceSpecification | SelectedCarRecord,
  rentalDetails: number | undefined,
  bookingFee: number | undefined,
  insuranceAmount: number,
  isAvgPricePerDay: boolean | undefined,
) => ({
  type: T.SET_CAR_INFO,
  payload: { carId, carDetails, rentalDetails, bookingFee, insuranceAmount, isAvgPricePerDay },
});
export const clearCarInfo = () => ({ type: T.CLEAR_CAR_INFO });
export const carIdToBeRemoved = (
  carIdToBeCleared: string,
  resetCallbackFunction: () => void,
  removeFromPrice: string,
) => ({ type: T.CAR_ID_BE_REMOVED, payload: { carIdToBeCleared, resetCallbackFunction, removeFromPrice } });
export const insuranceToBeRemoved = (
  carId: string,
  resetCallbackFunction: (answer?: { type?: string }) => void,
  type: string,
  InsuranceRemovedOnly: boolean,
) => ({
  type: T.INSURANCE_TO_BE_REMOVED,
  payload: { carId, resetCallbackFunction, type, InsuranceRemovedOnly },
});
export const resetcarId = () => ({ type: T.CAR_RESET });

function toRecord(
  ConversationId: string,
  carId: string,
  answer: VerificationRes,
  protection: number | undefined,
): SelectedCarRecord {
  const price = answer.CarPriceSpecification ?? {};
  return {
    ConversationId,
    carId,
    TotalCost: price.TotalCost,
    BookingFee: price.BookingFee?.Amount,
    RentalSubTotal: price.RentalSubTotal,
    TotalTaxesAndFees: price.TotalTaxesAndFees,
    AmountPayableAtBooking: price.AmountPayableAtBooking,
    AmountPayableAtRentalDesk: price.AmountPayableAtRentalDesk,
    rentalDays: answer.RentalDays?.Day,
    VehicleId: carId,
    SearchId: answer.SearchID,
    CanSellInsurance: answer.CanSellInsurance,
    IsInsuranceAdded: protection !== undefined,
    insuranceAmount: protection ?? 0,
    isAvgPricePerDay: answer.IsAvgPerDayPrice,
    DisplayedCarImageUrl: answer.CarSpecification?.ImageUrl,
  };
}

export const reportLostProtection = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const car = await readSavedCar();
  if (selectPayment(getState()).showCarInsuranceInPath && car?.IsInsuranceAdded) {
    logEvent(analyticsEvents.carInPathInsuranceRemoved);
  }
};

const removeBookedCar = (): FlightThunk<Promise<void>> => async (dispatch) => {
  // Otherwise the list would add the car again when it is reopened.
  carStore.dispatch(removeCarDeal());
  await dispatch(reportLostProtection());
  void saveInSessionStorage(partnerKeys.car, null);
  if (isPhone()) void dispatch(updateCarPrice());
  dispatch(clearCarInfo());
  logEvent(analyticsEvents.carInPathRemovedFromCart);
};

/** Updates the booking and its price after a car was added, changed or removed in the car list. */
export const bookRequested =
  (event?: CarEvent | null): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { type, carId, verificationRes: answer } = event ?? {};
    const conversation = currentConversationId(getState());
    if (type === 'failed') {
      logEvent(analyticsEvents.carInPathError);
      return;
    }
    if (type === 'remove') {
      await dispatch(removeBookedCar());
      return;
    }
    if (!carId || !answer || !isPriced(answer)) return;
    const isLosingProtection = type === 'InsuranceRemove';
    if (isLosingProtection && !(await readSavedCar())) return;
    const [insurance] = answer.CarPriceSpecification?.Insurances ?? [];
    const isProtected = type === 'InsuranceAdd' && insurance?.InsuranceType === PROTECTION;
    const protection = isProtected ? (insurance.InsuranceAmount ?? 0) : undefined;
    if (isProtected) logEvent(analyticsEvents.carInPathInsuranceAdded);
    void saveInSessionStorage(partnerKeys.car, toRecord(conversation, carId, answer, protection));
    dispatch(
      setCarInfo(
        carId,
        answer.CarPriceSpecification!,
        answer.RentalDays?.Day ?? 0,
        answer.CarPriceSpecification?.BookingFee?.Amount ?? 0,
        protection ?? 0,
        answer.IsAvgPerDayPrice,
      ),
    );
    await dispatch(updateCarPrice());
    if (isLosingProtection) {
      logEvent(analyticsEvents.carInPathInsuranceRemoved);
      void dispatch(clickRemoveInsurance(carId));
    }
    if (type !== 'added') return;
    logEvent(analyticsEvents.carInPathSelected);
    if (!selectPayment(getState()).showCarInsuranceInPath) {
      globalThis.document?.body?.classList.remove('overflow-hidden');
    }
  };

/** Asks the car component to drop a car that was removed from the price. Deletes `keys` from the session afterwards. */
export const requestCarRemoval =
  (id: string, keys: readonly string[]): FlightThunk =>
  (dispatch) => {
    const forget = () => {
      for (const key of keys) void saveInSessionStorage(key, null);
      dispatch(resetcarId());
    };
    dispatch(carIdToBeRemoved(id, forget, 'removeFromPrice'));
  };

export const removeSelectedCar = (): FlightThunk<Promise<void>> => async (dispatch) => {
  try {
    if (!(await readSavedCar())) return;
    void saveInSessionStorage(partnerKeys.car, null);
    const removedId = await getDataFromSessionStorage<string>(REMOVED_ID);
    if (removedId) dispatch(requestCarRemoval(removedId, [REMOVED_ID]));
    await dispatch(updateCarPrice());
  } catch (error) {
    logError(error);
  }
};

type SavedList = { isInsuranceAdded?: boolean };
const REMOVE_PROTECTION = 'removeInsuranceFromPrice';

/** Removes a car's protection but keeps the car. With the mode "book", the car component does this. */
export const clickRemoveInsurance =
  (carId: string, mode?: 'book'): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (mode === 'book') {
      const close = (answer?: { type?: string }) => {
        if (answer?.type !== 'InsuranceRemovedOnly') return;
        dispatch(insuranceToBeRemoved(carId, close, REMOVE_PROTECTION, false));
      };
      dispatch(insuranceToBeRemoved(carId, close, REMOVE_PROTECTION, true));
      return;
    }
    try {
      const list = await getDataFromSessionStorage<SavedList>('savedCarListData');
      if (list?.isInsuranceAdded) {
        void saveInSessionStorage('savedCarListData', { ...list, isInsuranceAdded: false });
      }
      const car = await readSavedCar();
      if (car?.IsInsuranceAdded) {
        const { insuranceAmount, TotalCost = 0, AmountPayableAtBooking = 0 } = car;
        const subtotal = toAmount(TotalCost - insuranceAmount);
        void saveInSessionStorage(partnerKeys.car, {
          ...car,
          IsInsuranceAdded: false,
          insuranceAmount: 0,
          TotalCost: subtotal,
          AmountPayableAtBooking: toAmount(AmountPayableAtBooking - insuranceAmount),
        });
        dispatch({ type: T.SET_INSURANCEAMOUNT_TO_BE_ZERO, payload: { subtotal } });
      }
      await dispatch(updateCarPrice());
    } catch (error) {
      logError(error);
    }
  };
