import { call, put } from 'redux-saga/effects';
import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getBoardingPassIsApplied } from '../../domain/boardingPass/availability';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import {
  createRequestEffect,
  type EffectInput,
  inputOf,
  type RequestRow,
} from '../frame/createRequestEffect';
import { isAnswerLost } from '../purchase/lostAnswer';
import {
  type CheckInAnswer,
  type PassAvailabilityRequest,
  BoardingPassActionTypes as types,
} from './boardingPassActions';

type AvailabilityRow = RequestRow<PassAvailabilityRequest, BoardingPassAvailability>;
type Request = { lookUp?: PassAvailabilityRequest; isSent?: boolean };

const unanswered: HttpResult<CheckInAnswer> = { statusCode: 204, message: '', response: null };

/**
 * Creates the effect that buys check-in. While it runs, check-in cannot be bought again for any booking, and only the
 * booking that pays is updated. If the response is lost, the effect asks the partner for the result before it reports
 * one to the traveller. Only "bought" is conclusive, because the partner may list a purchase late.
 */
export const createCheckInEffect = <Wanted extends Request>(
  row: RequestRow<Wanted, CheckInAnswer>,
  success: CheckInAnswer,
  { headers, call: buildRequest }: Pick<AvailabilityRow, 'headers' | 'call'>,
) => {
  const lookUp = createRequestEffect<PassAvailabilityRequest, BoardingPassAvailability>({
    headers,
    call: buildRequest,
    acceptsEmptyAnswer: true,
    done: () => undefined,
    noAnswerError: '',
    defaultError: '',
  });

  return function* buy(action: EffectInput<Wanted, CheckInAnswer>): Generator<unknown, void> {
    const { request, callback } = inputOf(action);
    const isStillOpen = rememberOpenedBooking();
    const lostAnswers: HttpResult<CheckInAnswer>[] = request.isSent ? [unanswered] : [];
    yield put({ type: types.CHECK_IN_STARTED });
    try {
      const effect = createRequestEffect({
        ...row,
        actionsIfOutdated: () => (lostAnswers.length || !isStillOpen() ? [] : undefined),
      });
      if (!request.isSent)
        yield call(effect, {
          requestBody: request,
          callback: (result) => {
            const { statusCode, response } = result;
            // For check-in an error message is a refusal by the partner. Other purchases may have succeeded despite
            // one.
            const isRefused = statusCode === 200 && (response?.errorMessage || response?.ErrorMessage);
            const answer = isRefused ? { ...result, response: { success: false, ...response } } : result;
            if (isAnswerLost(answer)) lostAnswers.push(answer);
            else callback?.(answer);
          },
        });
      for (const result of lostAnswers) {
        let isBought = false;
        yield call(lookUp, {
          requestBody: request.lookUp,
          callback: ({ response }) => {
            isBought = getBoardingPassIsApplied(response);
          },
        });
        const { message: error } = result;
        callback?.(
          isBought ? { ...result, statusCode: 200, response: success } : { ...result, response: null },
        );
        if (!isBought) logEvent(EventNames.CREATECHECKIN_API_ERROR, { errorMessage: error });
        if (isStillOpen())
          yield put(
            isBought
              ? { type: types.CREATE_CHECK_IN_SUCCESS, payload: { isCheckInSuccess: true } }
              : { type: types.BOARDING_PASS_FAILED, payload: {} },
          );
      }
    } finally {
      yield put({ type: types.CHECK_IN_ENDED });
    }
  };
};
