import { call, race, take } from 'redux-saga/effects';
import { PERSON_LEFT } from '../../../common/person';

/** Wraps an effect so that the `reset` action or a sign-out cancels it. A late response then stores nothing. */
export const endedBy = <Action>(reset: string, effect: (action: Action) => Generator) =>
  function* load(action: Action) {
    yield race([call(effect, action), take([reset, PERSON_LEFT])]);
  };
