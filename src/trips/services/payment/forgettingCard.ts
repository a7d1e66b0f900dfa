import { call } from 'redux-saga/effects';
import { dispatchTrips } from '../../domain/state/tripsState';
import { isStillInFront } from '../frame/bookingInFront';
import { type EffectInput, inputOf } from '../frame/createRequestEffect';
import { resetNewCardDetails } from './paymentActions';

/**
 * Call it when a card is sent, and what it gives when the answer is there. By then another one may be typed in, for the
 * next booking or by somebody else.
 */
export function cardToForget(): () => void {
  const isStill = isStillInFront();
  return () => {
    if (isStill()) dispatchTrips(resetNewCardDetails());
  };
}

type Effect<Request, Answer> = (action: EffectInput<Request, Answer>) => Generator;

/** A typed card is forgotten as soon as the request with it was answered, whatever came of it. */
export const forgettingCard = <Request, Answer>(effect: Effect<Request, Answer>) =>
  function* forgetful(action: EffectInput<Request, Answer>) {
    const { request, callback } = inputOf(action);
    const forgetCard = cardToForget();
    const input: EffectInput<Request, Answer> = {
      requestBody: request,
      callback: (result) => {
        callback?.(result);
        forgetCard();
      },
    };
    yield call(effect, input);
  };
