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
import { saveBookingChoice } from '../../services/openBooking/keptChoices';
import { type TripsUser, updateUser } from '../user/userActions';
import { personalState } from './personalState';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

const withPersonalReset = (slices: ReducerMap): ReducerMap =>
  Object.fromEntries(
    Object.entries(slices).map(([name, reducer]) => [
      name,
      resetOnPersonLeft(reducer, personalState[name as keyof TripsState] as Personal<unknown>),
    ]),
  );

export function configureStore() {
  const store = createEffectStore<TripsState>(withPersonalReset(rootReducer()), rootSaga);
  provideTripsStore(store);
  onPersonLeft((currentPerson, { name }) => {
    // The session may only have expired, so the selected seats and lounges are kept for the traveller's return.
    saveBookingChoice(name);
    store.dispatch(personLeft());
    // The traveller may have left in the flight app, which does not notify this store.
    const user = store.getState().UserReducer?.user;
    if (user && (!currentPerson || isAnotherPerson(currentPerson, user)))
      store.dispatch(updateUser(currentPerson ? ({ ...currentPerson } as TripsUser) : undefined));
  });
  return store;
}

/** The only store of the Trips app. Created when a screen or the host first needs it. */
export const store = configureStore();
