import type { UnknownAction } from 'redux';
import type { FlightStore } from '../config/appServices';
import { keepForStore } from './earlyActions';
import { store } from './store';
import { noteSignIn } from './watchSignIn';

/**
 * The flight app's store for modules below it. A host tells currency and user while its own first screen is still to
 * be drawn; that waits, so that the store is made when a root mounts and not then.
 */
export const storeFront: FlightStore = {
  getState: () => store.getState(),
  dispatch(action) {
    if (typeof action === 'function' || !keepForStore(action)) return store.dispatch(action as UnknownAction);
    // Other apps hear of it before this one has a store.
    noteSignIn(action);
    return action;
  },
};
