import type { Store } from 'redux';
import type { FlightDispatch, FlightState } from '../store';
import { takeEarlyActions } from './earlyActions';
import { hostStore } from './hostStore';

export type AppStore = Store<FlightState> & { dispatch: FlightDispatch };

/** The flight app's own store. Created when this module is first used. */
export const { store } = hostStore();
takeEarlyActions().forEach(store.dispatch);

/** Returns the store to use: the one published by the host, else the one given to a root, else the app's own. */
export const chooseStore = (rootStore?: AppStore): AppStore =>
  (globalThis.AIR_STORE as AppStore | null | undefined) ?? rootStore ?? store;
