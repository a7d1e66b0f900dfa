import { call } from 'redux-saga/effects';
import { dispatchTrips } from '../../domain/state/tripsState';
import { type EffectInput, inputOf } from '../frame/createRequestEffect';
import { resetNewCardDetails } from './paymentActions';

type Effect<Request, Answer> = (action: EffectInput<Request, Answer>) => Generator;

/** A typed card is forgotten as soon as the request with it was answered, whatever came of it. */
export const forgettingCard = <Request, Answer>(effect: Effect<Request, Answer>) =>
  function* forgetful(action: EffectInput<Request, Answer>) {
    const { request, callback } = inputOf(action);
    const input: EffectInput<Request, Answer> = {
      requestBody: request,
      callback: (result) => {
        callback?.(result);
        dispatchTrips(resetNewCardDetails());
      },
    };
    yield call(effect, input);
  };
