import { named } from '../../../common/named';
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
  // Of the booking on the home screen
  'INITIALIZE_UPCOMING_BOARDING_PASS_AVAILABILITY_LOADER',
  'GET_UPCOMING_BOARDING_PASS_AVAILABILITY',
  'UPDATE_UPCOMING_BOARDING_PASS_AVAILABILITY',
  'UPCOMING_BOARDING_PASS_FAILED',
);
const types = BoardingPassActionTypes;

/** The guids of the booking and of the person. */
export type PassAvailabilityRequest = { bGuid?: string; pGuid?: string | number | null; portalId?: number };
type PassAvailabilityCallback = AnswerCallback<BoardingPassAvailability>;

/** The currency in which a booking was charged at home. */
type DLocalCurrencyInfo = { ChargeCurrency?: string; CurrencyConversionRatio?: number | string };

/** Check-in paid with the booking's card, the passports as records. */
export type CheckInRequest = {
  transactionId?: string | number;
  /** Asks whether it was bought, when the answer got lost. */
  lookUp?: PassAvailabilityRequest;
  /** It was paid for before: nothing but that question is sent. */
  isSent?: boolean;
  passengers?: object[];
  isDLocalBooking?: boolean;
  dLocalCurrencyInfo?: DLocalCurrencyInfo;
};

/** Check-in paid with a new card, the passports as one text. */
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
  /** "true" when it succeeded. */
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
/** For whoever waits for the passes: nothing changes before they are there. */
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
/** The page of the boarding-pass tab, by its place and its test id. */
export const updateBoardingPassPage = (page: number, pageId?: string) => ({
  type: types.UPDATE_BOARDING_PASS_PAGE,
  payload: { page, pageId },
});
/** What was typed of all passports. It lives as long as the page does, and never on the device. */
export const updatePassportForms = (passportForms: readonly PaxPassportForm[]) => ({
  type: types.UPDATE_PASSPORT_FORMS,
  payload: { passportForms },
});
export const resetBoardingPass = () => ({ type: types.RESET_BOARDING_PASS, payload: {} });
