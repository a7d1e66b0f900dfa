import { call } from 'redux-saga/effects';
import { dispatchTrips } from '../../domain/state/tripsState';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import { type EffectInput, inputOf } from '../frame/createRequestEffect';
import { resetNewCardDetails } from './paymentActions';

/**
 * Returns a function that clears the typed card. Call `prepareCardReset` when a card is sent, and the returned function
 * when the response arrives. A card that was typed in the meantime, for another booking or by another traveller, is
 * kept.
 */
export function prepareCardReset(): () => void {
  const isStillOpen = rememberOpenedBooking();
  return () => {
    if (isStillOpen()) dispatchTrips(resetNewCardDetails());
  };
}

type Effect<Request, Answer> = (action: EffectInput<Request, Answer>) => Generator;

/** Wraps an effect so that the typed card is cleared after the response, whether the request succeeded or not. */
export const clearCardAfter = <Request, Answer>(effect: Effect<Request, Answer>) =>
  function* effectThenClearCard(action: EffectInput<Request, Answer>) {
    const { request, callback } = inputOf(action);
    const clearCard = prepareCardReset();
    const input: EffectInput<Request, Answer> = {
      requestBody: request,
      callback: (result) => {
        callback?.(result);
        clearCard();
      },
    };
    yield call(effect, input);
  };
