import type { UnknownAction } from 'redux';
import type { FlightStore } from '../config/appServices';
import { queueEarlyAction } from './earlyActions';
import { store } from './store';
import { reportSignIn } from './watchSignIn';

/**
 * The flight app's store for lower-level modules. A host sets currency and user before its own first screen is
 * rendered. These actions are queued, so that the store is not created until a root mounts.
 */
export const deferredStore: FlightStore = {
  getState: () => store.getState(),
  dispatch(action) {
    if (typeof action === 'function' || !queueEarlyAction(action))
      return store.dispatch(action as UnknownAction);
    // Other apps must learn about the sign-in before this store exists.
    reportSignIn(action);
    return action;
  },
};
