import { configureStore } from '@reduxjs/toolkit';
import type { Reducer } from 'redux';
import { onPersonLeft } from '../../common/person';
import { createNativeReducer, type FlightState } from '../store';
import { notifyLater } from '../store/notifyLater';
import { forgetPerson } from './forgetPerson';
import { watchSignIn } from './watchSignIn';

// The checks traverse the whole state on every dispatch, which is slow with a large listing.
const withoutChecks = { immutableCheck: false, serializableCheck: false, actionCreatorCheck: false };

/** Creates a store with the flight app's slices. An extra slice replaces the one with the same key. */
export function nativeStore(
  initialState?: Partial<FlightState> | null,
  extraSlices?: Record<string, Reducer>,
) {
  globalThis.platform = 'native';
  const store = configureStore({
    reducer: createNativeReducer(extraSlices) as unknown as Reducer<FlightState>,
    preloadedState: (initialState ?? {}) as FlightState,
    devTools: false,
    middleware: (defaults) => defaults(withoutChecks).concat(watchSignIn),
    enhancers: (defaults) => defaults({ autoBatch: false }).concat(notifyLater),
  });
  onPersonLeft((currentPerson, { isBack }) => store.dispatch(forgetPerson(currentPerson, isBack)));
  return { store };
}
