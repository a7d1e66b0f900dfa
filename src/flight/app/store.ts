import type { Store } from 'redux';
import type { FlightDispatch, FlightState } from '../store';
import { takeEarlyActions } from './earlyActions';
import { hostStore } from './hostStore';

export type AppStore = Store<FlightState> & { dispatch: FlightDispatch };

/** The flight app's own store, made when it is first used. */
export const { store } = hostStore();
takeEarlyActions().forEach(store.dispatch);

/** The store to use: the host's published one first, then the one given to a root, then the app's own. */
export const chooseStore = (given?: AppStore): AppStore =>
  (globalThis.AIR_STORE as AppStore | null | undefined) ?? given ?? store;
