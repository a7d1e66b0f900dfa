import { call, race, take } from 'redux-saga/effects';
import { PERSON_LEFT } from '../../../common/person';

/** A load ends with what it was asked for, and for whom: an answer that comes after a reset fills nothing. */
export const endedBy = <Action>(reset: string, effect: (action: Action) => Generator) =>
  function* load(action: Action) {
    yield race([call(effect, action), take([reset, PERSON_LEFT])]);
  };
