import { call, put } from 'redux-saga/effects';
import type { HttpResult } from '../../../common/apiRequest';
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
 * booking that pays is updated. If the response is lost, the partner is asked whether check-in was bought before the
 * traveller is told anything. Only a yes is certain, because the partner may list the purchase later.
 */
export const createCheckInEffect = <Wanted extends Request>(
  row: RequestRow<Wanted, CheckInAnswer>,
  success: CheckInAnswer,
  { headers, call: ask }: Pick<AvailabilityRow, 'headers' | 'call'>,
) => {
  const lookUp = createRequestEffect<PassAvailabilityRequest, BoardingPassAvailability>({
    headers,
    call: ask,
    takesNothing: true,
    done: () => undefined,
    noAnswer: '',
    defaultError: '',
  });

  return function* buy(action: EffectInput<Wanted, CheckInAnswer>): Generator<unknown, void> {
    const { request, callback } = inputOf(action);
    const isStill = rememberOpenedBooking();
    const lost: HttpResult<CheckInAnswer>[] = request.isSent ? [unanswered] : [];
    yield put({ type: types.CHECK_IN_STARTED });
    try {
      const effect = createRequestEffect({
        ...row,
        unwanted: () => (lost.length || !isStill() ? [] : undefined),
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
            if (isAnswerLost(answer)) lost.push(answer);
            else callback?.(answer);
          },
        });
      for (const result of lost) {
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
        if (isStill())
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
