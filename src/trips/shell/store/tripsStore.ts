import {
  isAnotherPerson,
  onPersonLeft,
  type Personal,
  personLeft,
  resetOnPersonLeft,
} from '../../../common/person';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import type { ReducerMap } from '../../../kit/store/createReducerManager';
import { provideTripsStore, type TripsState } from '../../domain/state/tripsState';
import { keepChoice } from '../../services/openBooking/keptChoices';
import { type TripsUser, updateUser } from '../user/userActions';
import { personalState } from './personalState';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

const forgetful = (slices: ReducerMap): ReducerMap =>
  Object.fromEntries(
    Object.entries(slices).map(([name, reducer]) => [
      name,
      resetOnPersonLeft(reducer, personalState[name as keyof TripsState] as Personal<unknown>),
    ]),
  );

export function configureStore() {
  const store = createEffectStore<TripsState>(forgetful(rootReducer()), rootSaga);
  provideTripsStore(store);
  onPersonLeft((present, { name }) => {
    // His session may just have ended.
    keepChoice(name);
    store.dispatch(personLeft());
    // It may have happened in the flight app, which tells this store nothing.
    const user = store.getState().UserReducer?.user;
    if (user && (!present || isAnotherPerson(present, user)))
      store.dispatch(updateUser(present ? ({ ...present } as TripsUser) : undefined));
  });
  return store;
}

/** The one store of the Trips app, made when a screen or the host first needs it. */
export const store = configureStore();
