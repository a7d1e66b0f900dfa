import { configureStore, type Middleware, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';
import type { Store } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { createReducerManager, type ReducerManager, type ReducerMap } from './createReducerManager';

/** Property that marks the actions dispatched by effects. */
const FROM_EFFECT = '@@redux-saga/SAGA_ACTION';

let waits = 0;

/** Renders the changes made in `change` with the next frame, together with changes from responses. */
export function batchUpdates(change: () => void): void {
  waits++;
  try {
    change();
  } finally {
    waits--;
  }
}

/**
 * Renders changes from responses together, with the next frame. Changes caused by a press are rendered at once,
 * including those of the effects that the press starts.
 */
function createBatchMiddleware(): { before: Middleware; after: Middleware } {
  let depth = 0;
  let isAnswer = false;
  return {
    before: () => (next) => (action) => {
      if (depth === 0) isAnswer = waits > 0 || Object.hasOwn(action as object, FROM_EFFECT);
      depth++;
      try {
        return next(action);
      } finally {
        depth--;
      }
    },
    after: () => (next) => (action) =>
      next(isAnswer ? { ...(action as object), meta: { [SHOULD_AUTOBATCH]: true } } : action),
  };
}

/** Creates the store of a mini-app. */
export function createEffectStore<State>(slices: ReducerMap, rootEffect: Saga) {
  const effects = createSagaMiddleware();
  const drawing = createBatchMiddleware();
  const reducerManager = createReducerManager(slices);
  const store = configureStore({
    reducer: reducerManager.reduce,
    // The checks walk through the whole state at every dispatch.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        drawing.before,
        effects,
        drawing.after,
      ),
  });
  effects.run(rootEffect);
  return Object.assign(store, { reducerManager }) as unknown as Store<State> & {
    reducerManager: ReducerManager;
  };
}
