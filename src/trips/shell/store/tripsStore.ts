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
import { personalBoardingPass } from '../../services/boardingPass/boardingPassReducer';
import { type TripsUser, updateUser } from '../user/userActions';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

/** What a slice keeps when somebody has left; of all others nothing stays. The user's own record follows the sign-in. */
const personal: { readonly [Slice in keyof TripsState]?: Personal<NonNullable<TripsState[Slice]>> } = {
  GlobalReducer: {
    vqUserId: null,
    profileUserId: null,
    chatTid: undefined,
    snackbar: null,
    redirectToScreen: undefined,
    redirectAction: undefined,
    redirectPayload: undefined,
  },
  RoutingReducer: {},
  // Who comes next waits until it is answered: two purchases never run side by side.
  PurchaseReducer: { purchaseResult: undefined, purchaseError: undefined },
  LoungeAccessReducer: { selectedLoungeAccess: [], purchaseError: undefined, purchaseResult: undefined },
  BoardingPassReducer: personalBoardingPass,
  UserReducer: { loyalty: undefined },
};

const forgetful = (slices: ReducerMap): ReducerMap =>
  Object.fromEntries(
    Object.entries(slices).map(([name, reducer]) => [
      name,
      resetOnPersonLeft(reducer, personal[name as keyof TripsState] as Personal<unknown>),
    ]),
  );

export function configureStore() {
  const store = createEffectStore<TripsState>(forgetful(rootReducer()), rootSaga);
  provideTripsStore(store);
  onPersonLeft((present) => {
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
