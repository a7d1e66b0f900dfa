import { configureStore, type Middleware, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';
import type { Store } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { createReducerManager, type ReducerManager, type ReducerMap } from './createReducerManager';

/** Property that marks the actions dispatched by effects. */
const FROM_EFFECT = '@@redux-saga/SAGA_ACTION';

let openBatches = 0;

/** Renders the changes made in `change` with the next frame, together with changes from responses. */
export function batchUpdates(change: () => void): void {
  openBatches++;
  try {
    change();
  } finally {
    openBatches--;
  }
}

/**
 * Renders changes from responses together, with the next frame. Changes caused by a press are rendered at once,
 * including those of the effects that the press starts.
 */
function createBatchMiddleware(): { before: Middleware; after: Middleware } {
  let depth = 0;
  let isBatched = false;
  return {
    before: () => (next) => (action) => {
      if (depth === 0) isBatched = openBatches > 0 || Object.hasOwn(action as object, FROM_EFFECT);
      depth++;
      try {
        return next(action);
      } finally {
        depth--;
      }
    },
    after: () => (next) => (action) =>
      next(isBatched ? { ...(action as object), meta: { [SHOULD_AUTOBATCH]: true } } : action),
  };
}

/** Creates a store that also runs the saga `rootEffect`. */
export function createEffectStore<State>(slices: ReducerMap, rootEffect: Saga) {
  const effects = createSagaMiddleware();
  const batching = createBatchMiddleware();
  const reducerManager = createReducerManager(slices);
  const store = configureStore({
    reducer: reducerManager.reduce,
    // The checks walk through the whole state at every dispatch.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        batching.before,
        effects,
        batching.after,
      ),
  });
  effects.run(rootEffect);
  return Object.assign(store, { reducerManager }) as unknown as Store<State> & {
    reducerManager: ReducerManager;
  };
}
