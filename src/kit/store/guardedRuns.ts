import type { UnknownAction } from 'redux';
import * as effects from 'redux-saga/effects';
import { logFailure } from '../../common/safeLog';

/**
 * The watchers keep their last action, and its request may hold a card or a passport. Only the action lets go of it:
 * the request itself can be the store's own record.
 */
function forgetRequest({ payload }: UnknownAction): void {
  if (payload && typeof payload === 'object') Reflect.deleteProperty(payload, 'payload');
}

/** What a run throws would end every effect of its store: here it ends that run alone. */
const guarded = <Action extends UnknownAction>(run: (action: Action) => unknown) =>
  function* guardedRun(action: Action) {
    try {
      yield effects.call(run, action);
    } catch (error) {
      logFailure(`An effect of ${action.type} failed`, error);
    } finally {
      forgetRequest(action);
    }
  };

type Types = string | string[];

export const takeEvery = <Action extends UnknownAction>(types: Types, run: (action: Action) => unknown) =>
  effects.takeEvery(types, guarded(run));
export const takeLatest = <Action extends UnknownAction>(types: Types, run: (action: Action) => unknown) =>
  effects.takeLatest(types, guarded(run));
export const takeLeading = <Action extends UnknownAction>(types: Types, run: (action: Action) => unknown) =>
  effects.takeLeading(types, guarded(run));
