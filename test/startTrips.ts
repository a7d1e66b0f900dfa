/*
 * Runs chosen parts of the Trips store against scripted responses. The axios adapter turns each
 * request into a plain record and asks the test's `answers` function for the reply, while an extra
 * slice notes the dispatched actions. The adapter and the session are set before the store starts,
 * since watchers may send requests at once.
 */
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import type { UnknownAction } from 'redux';
import type { Saga } from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import { createEffectStore } from '../src/kit/store/createEffectStore';
import type { ReducerMap } from '../src/kit/store/createReducerManager';
import { provideTripsStore, type TripsState } from '../src/trips/domain/state/tripsState';

export type TripsRequest = {
  /** Path and query, without the address of the site. */
  url: string;
  method: string;
  body: Record<string, unknown> | undefined;
  headers: Record<string, unknown>;
};

/** Status and body of a response, or "none" for a network error. */
export type TripsAnswer = [status: number, body?: unknown] | 'none';

type Answers = (request: TripsRequest) => TripsAnswer | Promise<TripsAnswer>;

/**
 * Starts a Trips store with some slices and watchers, and services that send the given responses. A traveller is signed
 * in.
 */
export function startTrips(slices: ReducerMap, watchers: Saga[], answers: Answers) {
  const actions: UnknownAction[] = [];
  const requests: TripsRequest[] = [];
  const noted = (state: unknown = null, action: UnknownAction) => {
    if (!action.type.startsWith('@@')) actions.push(action);
    return state;
  };

  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const request: TripsRequest = {
      url: axios.getUri(config).replace(/^\w+:\/\/[^/]*/, ''),
      method: (config.method ?? 'get').toUpperCase(),
      body: config.data && JSON.parse(config.data),
      headers: config.headers.toJSON(),
    };
    // Noted before the answer is known, so a request that ends in a network error is listed too.
    requests.push(request);
    const answer = await answers(request);
    if (answer === 'none') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const [status, data = ''] = answer;
    // Resolves for any status, so [500] also arrives as a response, because this adapter does not
    // consult `validateStatus`.
    return { data, status, statusText: '', headers: {}, config };
  };

  globalThis.selfServeParentReducers = { globalSettingsReducer: { sessionToken: 'T' } } as never;
  const store = createEffectStore<TripsState>({ ...slices, noted } as ReducerMap, function* root() {
    // Runs the watchers side by side. An uncaught error in one cancels the others.
    yield all(watchers.map((watcher) => call(watcher)));
  });
  provideTripsStore(store);
  return {
    store,
    actions,
    // A function, because the list is still growing when it is returned.
    types: () => actions.map(({ type }) => type),
    requests,
    urls: () => requests.map(({ url }) => url),
  };
}
