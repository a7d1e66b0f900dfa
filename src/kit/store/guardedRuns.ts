import type { UnknownAction } from 'redux';
import * as effects from 'redux-saga/effects';
import { logFailure } from '../../common/safeLog';

/**
 * Removes the request from an action that was handled. The watchers keep their last action, and the request may contain
 * a card or a passport. The request object itself stays unchanged, as it may be the store's own record.
 */
function forgetRequest({ payload }: UnknownAction): void {
  if (payload && typeof payload === 'object') Reflect.deleteProperty(payload, 'payload');
}

/** Limits an error to the run that threw it. Otherwise the error would end every effect of the store. */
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
