import { configureStore } from '@reduxjs/toolkit';
import type { Store } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { createReducerManager, type ReducerManager, type ReducerMap } from './createReducerManager';

/** The store of a mini-app: its slices, and the long-running effect that answers its actions. */
export function createEffectStore<State>(slices: ReducerMap, rootEffect: Saga) {
  const effects = createSagaMiddleware();
  const reducerManager = createReducerManager(slices);
  const store = configureStore({
    reducer: reducerManager.reduce,
    // The checks walk through the whole state at every dispatch.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).concat(effects),
  });
  effects.run(rootEffect);
  return Object.assign(store, { reducerManager }) as unknown as Store<State> & {
    reducerManager: ReducerManager;
  };
}
