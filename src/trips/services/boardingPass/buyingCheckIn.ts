import { call, put } from 'redux-saga/effects';
import type { HttpResult } from '../../../common/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getBoardingPassIsApplied } from '../../domain/boardingPass/availability';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import { isStillInFront } from '../frame/bookingInFront';
import {
  createRequestEffect,
  type EffectInput,
  inputOf,
  type RequestRow,
} from '../frame/createRequestEffect';
import {
  type CheckInAnswer,
  type PassAvailabilityRequest,
  BoardingPassActionTypes as types,
} from './boardingPassActions';

type AvailabilityRow = RequestRow<PassAvailabilityRequest, BoardingPassAvailability>;
type Request = { lookUp?: PassAvailabilityRequest };

/**
 * Buys check-in. As long as that runs nobody can buy it again, whatever was opened since, and only the booking that paid
 * hears of it. When the answer got lost, the partner says whether it was bought before the traveller is told anything.
 */
export const buyingCheckIn = <Wanted extends Request>(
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
    const isStill = isStillInFront();
    const lost: HttpResult<CheckInAnswer>[] = [];
    yield put({ type: types.CHECK_IN_STARTED });
    try {
      const effect = createRequestEffect({
        ...row,
        unwanted: () => (lost.length || !isStill() ? [] : undefined),
      });
      yield call(effect, {
        requestBody: request,
        callback: (result) => {
          if (result.response) callback?.(result);
          else lost.push(result);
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
        callback?.(isBought ? { ...result, statusCode: 200, response: success } : result);
        if (!isBought) logEvent(EventNames.CREATECHECKIN_API_ERROR, { errorMessage: error });
        if (isStill())
          yield put(
            isBought
              ? { type: types.CREATE_CHECK_IN_SUCCESS, payload: { isCheckInSuccess: true } }
              : { type: types.BOARDING_PASS_FAILED, payload: { error } },
          );
      }
    } finally {
      yield put({ type: types.CHECK_IN_ENDED });
    }
  };
};
