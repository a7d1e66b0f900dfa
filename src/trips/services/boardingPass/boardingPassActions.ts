import { named } from '../../../common/records/named';
import type { BoardingPassAnswer, BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { PaxPassportForm } from '../../screens/boardingPass/passport/passportRecords';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';
import type { NewCardDetails, SavedCardDetails } from '../purchase/purchaseRecords';

export const BoardingPassActionTypes = named(
  'INITIALIZE_BOARDING_PASS_LOADER',
  'INITIALIZE_BOARDING_PASS_AVAILABILITY_LOADER',
  'GET_BOARDING_PASS_AVAILABILITY',
  'UPDATE_BOARDING_PASS_AVAILABILITY',
  'GET_BOARDING_PASS',
  'GET_BOARDING_PASS_IN_BACKGROUND',
  'UPDATE_BOARDING_PASS',
  'CREATE_CHECK_IN',
  'CREATE_CHECK_IN_REQ_RESP',
  'CREATE_CHECK_IN_SUCCESS',
  'CHECK_IN_STARTED',
  'CHECK_IN_ENDED',
  'UPDATE_BOARDING_PASS_PAGE',
  'UPDATE_PASSPORT_FORMS',
  'BOARDING_PASS_FAILED',
  'RESET_BOARDING_PASS',
  // For the booking on the home screen
  'INITIALIZE_UPCOMING_BOARDING_PASS_AVAILABILITY_LOADER',
  'GET_UPCOMING_BOARDING_PASS_AVAILABILITY',
  'UPDATE_UPCOMING_BOARDING_PASS_AVAILABILITY',
  'UPCOMING_BOARDING_PASS_FAILED',
);
const types = BoardingPassActionTypes;

/** `bGuid` is the booking's guid, `pGuid` the traveller's. */
export type PassAvailabilityRequest = { bGuid?: string; pGuid?: string | number | null; portalId?: number };
type PassAvailabilityCallback = AnswerCallback<BoardingPassAvailability>;

/** Local currency in which a booking was charged. */
type DLocalCurrencyInfo = { ChargeCurrency?: string; CurrencyConversionRatio?: number | string };

/** Purchase of check-in with the booking's card. Passports are sent as records. */
export type CheckInRequest = {
  transactionId?: string | number;
  /** Request that checks whether check-in was bought, in case the response to the purchase is lost. */
  lookUp?: PassAvailabilityRequest;
  /** True if the purchase was already sent earlier. Only the `lookUp` request is made then. */
  isSent?: boolean;
  passengers?: object[];
  isDLocalBooking?: boolean;
  dLocalCurrencyInfo?: DLocalCurrencyInfo;
};

/** Purchase of check-in with a new card. Passports are sent as a single string. */
export type NewCardCheckInRequest = {
  transactionId?: string | number;
  lookUp?: PassAvailabilityRequest;
  isSent?: boolean;
  requiredList?: string;
  guid?: string;
  uid?: string;
  amount?: number;
  newCardDetails?: NewCardDetails;
  savedCardDetails?: SavedCardDetails;
  confirmationTrip?: ConfirmationTrip;
  /** One of `PaymentTypeSelection`. */
  paymentTypeSelected?: number;
  isDLocalBooking?: boolean;
  dLocalCurrencyInfo?: DLocalCurrencyInfo;
};

export type CheckInAnswer = {
  success?: boolean;
  /** The string "true" if check-in was bought. */
  IsCheckInSuccess?: unknown;
  errorMessage?: string;
  ErrorMessage?: string;
};

export const initializeBoardingPassLoader = (payload?: object) => ({
  type: types.INITIALIZE_BOARDING_PASS_LOADER,
  payload,
});
export const getBoardingPassAvailability = (
  payload: PassAvailabilityRequest,
  callback?: PassAvailabilityCallback,
) => requestAction(types.GET_BOARDING_PASS_AVAILABILITY, payload, callback);
export const getUpcomingBoardingPassAvailability = (
  payload: PassAvailabilityRequest,
  callback?: PassAvailabilityCallback,
) => requestAction(types.GET_UPCOMING_BOARDING_PASS_AVAILABILITY, payload, callback);
export const getBoardingPass = (
  payload: { transactionId?: string | number },
  callback?: AnswerCallback<BoardingPassAnswer>,
) => requestAction(types.GET_BOARDING_PASS, payload, callback);
/** Requests the passes without showing a loader. The store changes only once the passes are available. */
export const getBoardingPassInBackground = (payload: { transactionId: string | number }) =>
  requestAction(types.GET_BOARDING_PASS_IN_BACKGROUND, payload);
export const updateBoardingPass = (boardingPass: BoardingPassAnswer) => ({
  type: types.UPDATE_BOARDING_PASS,
  payload: { boardingPass },
});
export const createCheckIn = (payload: CheckInRequest, callback?: AnswerCallback<CheckInAnswer>) =>
  requestAction(types.CREATE_CHECK_IN, payload, callback);
export const createCheckInReqResp = (
  payload: NewCardCheckInRequest,
  callback?: AnswerCallback<CheckInAnswer>,
) => requestAction(types.CREATE_CHECK_IN_REQ_RESP, payload, callback);
/** Sets the current page of the boarding-pass tab, by index and test id. */
export const updateBoardingPassPage = (page: number, pageId?: string) => ({
  type: types.UPDATE_BOARDING_PASS_PAGE,
  payload: { page, pageId },
});
/** What was typed stays in memory until the booking is closed, and is never saved on the device. */
export const updatePassportForms = (passportForms: readonly PaxPassportForm[]) => ({
  type: types.UPDATE_PASSPORT_FORMS,
  payload: { passportForms },
});
export const resetBoardingPass = () => ({ type: types.RESET_BOARDING_PASS, payload: {} });
