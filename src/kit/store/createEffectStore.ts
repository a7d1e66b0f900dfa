import { configureStore, type Middleware, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';
import type { Store } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { createReducerManager, type ReducerManager, type ReducerMap } from './createReducerManager';

/** How the effects mark what they put. */
const FROM_EFFECT = '@@redux-saga/SAGA_ACTION';

let waits = 0;

/** What is changed in here is drawn with the next frame, together with what answers change. */
export function drawnTogether(change: () => void): void {
  waits++;
  try {
    change();
  } finally {
    waits--;
  }
}

/**
 * What answers change is drawn with the next frame, all of it together. What a press changes is drawn at once, and so is
 * what the effects put because of it.
 */
function drawAnswersTogether(): { before: Middleware; after: Middleware } {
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

/** The store of a mini-app: its slices, and the long-running effect that answers its actions. */
export function createEffectStore<State>(slices: ReducerMap, rootEffect: Saga) {
  const effects = createSagaMiddleware();
  const drawing = drawAnswersTogether();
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
