import { describeFailure } from '../../../common/safeLog';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { currentQuery } from '../checkoutRoutes';
import { partnerKeys } from '../price/choiceKeys';
import type { SavedCar } from '../price/purchases';
import type { WaitQuery } from './statusAnswer';

const PAUSE_MS = 2000;

type CarAnswer = { BookingStatus?: string; TransactionDetail?: { TID?: number | string } | null };

/** Requests the status of the car that was booked with the flight until it has an outcome, whichever page is open. */
export const getCarBookingStatus =
  ({ locatorkey, cid }: WaitQuery = currentQuery()): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const car = await getDataFromSessionStorage<SavedCar>(partnerKeys.car);
    if (!car || car.ConversationId !== `${locatorkey}-${cid}`) return;
    const { ConversationId } = car;
    const body = { ContractLocatorKey: locatorkey, XmlID: Number.parseInt(String(cid), 10), ConversationId };
    let status: number | undefined;
    let answer: CarAnswer | null = null;
    try {
      const response = await (await flightBookApi()).post<CarAnswer | null>('/GetCarBookingStatus', body);
      status = response.status;
      answer = status === 200 ? response.data : null;
    } catch (error) {
      status = describeFailure(error).status;
    }
    if (!answer || answer.BookingStatus?.toLowerCase() === 'inprogress') {
      setTimeout(() => void dispatch(getCarBookingStatus({ locatorkey, cid })), PAUSE_MS);
      globalThis.aiLogger?.log({ Message: `Payment getCarBookingStatus failed:: ${status ?? ''}` });
      return;
    }
    const carTransactionId = answer.TransactionDetail?.TID;
    if (!carTransactionId) return;
    globalThis.dataLayer?.push({ carTransactionId });
    globalThis.gaEventTracking?.eventAction('ecommEventCar', 'Mobile Web', 'reactEcommEventCar');
  };
