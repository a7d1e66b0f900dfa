import { encodeRecord } from '../../../common/http/encodeRecord';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import type { BoardingPassAnswer, BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import { debugOptions } from '../../domain/state/debugOptions';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import {
  createRequestEffect,
  hasErrorStatus,
  RequestFailure,
  type RequestRow,
} from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { ApplicationId, Source } from '../frame/requestSources';
import { clearCardAfter } from '../payment/clearCardAfter';
import { cardChargeRecord } from '../purchase/cardChargeRecord';
import { withPaidCheckIn } from '../purchase/paidInOffers';
import {
  type CheckInAnswer,
  type CheckInRequest,
  type NewCardCheckInRequest,
  type PassAvailabilityRequest,
  BoardingPassActionTypes as types,
  updateBoardingPass,
} from './boardingPassActions';
import { createCheckInEffect } from './createCheckInEffect';
import { getBoardingPassHeaders, WendrelAPI } from './partnerHeaders';
import { testAvailability } from './testAnswers';

const address = (call: string) => `${getBaseUrls().BOARDING_PASS}/ancillaries/${call}`;

/**
 * An empty response is not an error but reaches `done` as null. For the availability, `hasBoardingPassFailed` then
 * returns true.
 */
const acceptAnyAnswer = { acceptsEmptyAnswer: true, noAnswerError: '', defaultError: '' } as const;

const isForced = () => (debugOptions().boardingPassTestState ?? 'NONE') !== 'NONE';

const availability = (
  updated: string,
): Pick<
  RequestRow<PassAvailabilityRequest, BoardingPassAvailability>,
  'headers' | 'call' | 'done' | keyof typeof acceptAnyAnswer
> => ({
  ...acceptAnyAnswer,
  headers: ({ portalId }) => ({ ...getBoardingPassHeaders(), 'Portal-Id': String(portalId ?? '') }),
  call: ({ pGuid, bGuid }) => ({
    method: 'POST',
    url: address(`boardingpassavailability?source=${Source}`),
    data: { pGuid, bGuid, application_type: ApplicationId },
  }),
  done: (answer, { bGuid }) => ({
    type: updated,
    payload: { availability: isForced() ? testAvailability : withPaidCheckIn(answer, bGuid) },
  }),
});

export const GetBoardingPassAvailability = createRequestEffect({
  ...availability(types.UPDATE_BOARDING_PASS_AVAILABILITY),
  start: [types.INITIALIZE_BOARDING_PASS_LOADER, types.INITIALIZE_BOARDING_PASS_AVAILABILITY_LOADER],
  error: 'BOARDINGPASSAVAILABILITY_API_ERROR',
  failed: types.BOARDING_PASS_FAILED,
});

export const GetUpcomingBoardingPassAvailability = createRequestEffect({
  ...availability(types.UPDATE_UPCOMING_BOARDING_PASS_AVAILABILITY),
  start: types.INITIALIZE_UPCOMING_BOARDING_PASS_AVAILABILITY_LOADER,
  error: 'UPCOMING_BOARDINGPASSAVAILABILITY_API_ERROR',
  failed: types.UPCOMING_BOARDING_PASS_FAILED,
});

const passesRow: RequestRow<{ transactionId?: string | number }, BoardingPassAnswer> = {
  ...acceptAnyAnswer,
  start: types.INITIALIZE_BOARDING_PASS_LOADER,
  headers: getBoardingPassHeaders,
  call: ({ transactionId }) => ({
    method: 'POST',
    url: address(`getboardingpass?source=${Source}`),
    data: { transactionID: transactionId },
  }),
  error: 'GETBOARDINGPASS_API_ERROR',
  // The partner may answer "not ready yet" with an error status. Anything else with such a status is a failed request.
  done: (answer, _request, result) => ({
    type: types.UPDATE_BOARDING_PASS,
    payload: { boardingPass: hasErrorStatus(result) && typeof answer?.success !== 'boolean' ? null : answer },
  }),
  failed: types.BOARDING_PASS_FAILED,
};
export const GetBoardingPass = createRequestEffect(passesRow);

const GetBoardingPassInBackground = createRequestEffect({
  ...passesRow,
  start: undefined,
  done: (boardingPass) => (boardingPass?.success ? updateBoardingPass(boardingPass) : undefined),
  failed: undefined,
});

/** Returns the settings shared by both ways to buy check-in. */
const checkIn = (isDone: (answer: CheckInAnswer) => boolean) => ({
  ...acceptAnyAnswer,
  start: types.INITIALIZE_BOARDING_PASS_LOADER,
  isPurchase: true,
  headers: getBoardingPassHeaders,
  error: 'CREATECHECKIN_API_ERROR' as const,
  done: (answer: CheckInAnswer | null) => {
    if (!answer || !isDone(answer)) throw new RequestFailure(answer?.errorMessage || answer?.ErrorMessage);
    return { type: types.CREATE_CHECK_IN_SUCCESS, payload: { isCheckInSuccess: true } };
  },
  failed: types.BOARDING_PASS_FAILED,
});

const createCheckInRow: RequestRow<CheckInRequest, CheckInAnswer> = {
  ...checkIn(({ success }) => Boolean(success)),
  call: ({ transactionId, passengers }) => ({
    method: 'POST',
    url: address(`createcheckin?source=${Source}`),
    data: {
      TransactionID: transactionId,
      ApplicationType: ApplicationId,
      TabID: WendrelAPI.TAB_ID,
      Passengers: passengers,
    },
  }),
  result: 'CREATECHECKIN_API_RESULT',
};

const createCheckInReqRespRow: RequestRow<NewCardCheckInRequest, CheckInAnswer> = {
  ...checkIn(({ IsCheckInSuccess }) => IsCheckInSuccess === 'true'),
  call: (request) => ({
    method: 'POST',
    url: address('CreateCheckInReqResp'),
    data: {
      SeatPreference: '',
      SeatLocation: '',
      AffliateCode: '',
      transactionid: request.transactionId,
      requiredList: request.requiredList ?? '',
      Guid: request.guid,
      TabId: WendrelAPI.TAB_ID,
      AgentID: -1,
      rcp: false,
      Price: request.amount,
      ...(request.paymentTypeSelected === PaymentTypeSelection.NEW_CARD && {
        CCDetails: encodeRecord(cardChargeRecord(request)),
      }),
      ...(request.isDLocalBooking && { DLocalCurrencyInfo: request.dLocalCurrencyInfo }),
    },
  }),
  result: (responseResults, { paymentTypeSelected = PaymentTypeSelection.SAVED_CARD, newCardDetails }) =>
    logEvent(
      EventNames.CREATECHECKIN_API_RESULT,
      { responseResults },
      { paymentTypeSelected, cardType: newCardDetails?.cardType ?? '' },
    ),
};

const lookUp = availability(types.UPDATE_BOARDING_PASS_AVAILABILITY);
const CreateCheckIn = createCheckInEffect(createCheckInRow, { success: true }, lookUp);
const CreateCheckInReqResp = createCheckInEffect(
  createCheckInReqRespRow,
  { IsCheckInSuccess: 'true' },
  lookUp,
);

export function* BoardingPassSaga() {
  yield takeLatest(
    types.GET_BOARDING_PASS_AVAILABILITY,
    // This action is only dispatched after check-in was bought, so the typed card can be cleared. Opening a booking
    // runs the effect directly, which keeps a card that is being typed.
    endedBy('RESET_CONFIRMATION', clearCardAfter(GetBoardingPassAvailability)),
  );
  yield takeLatest(types.GET_BOARDING_PASS, endedBy('RESET_CONFIRMATION', GetBoardingPass));
  yield takeLatest(types.CREATE_CHECK_IN, CreateCheckIn);
  yield takeLatest(types.CREATE_CHECK_IN_REQ_RESP, CreateCheckInReqResp);
  yield takeLatest(
    types.GET_UPCOMING_BOARDING_PASS_AVAILABILITY,
    endedBy('RESET_UPCOMING_BOOKING_DATA', GetUpcomingBoardingPassAvailability),
  );
  yield takeLatest(
    types.GET_BOARDING_PASS_IN_BACKGROUND,
    endedBy('RESET_CONFIRMATION', GetBoardingPassInBackground),
  );
}
