import { configureStore } from '@reduxjs/toolkit';
import type { Reducer } from 'redux';
import { onPersonLeft } from '../../common/person';
import { createNativeReducer, type FlightState } from '../store';
import { notifyLater } from '../store/notifyLater';
import { forgetPerson } from './forgetPerson';
import { watchSignIn } from './watchSignIn';

// The checks walk through the whole state at every dispatch, and a listing is large.
const withoutChecks = { immutableCheck: false, serializableCheck: false, actionCreatorCheck: false };

/** Builds a store over the flight app's slices; an extra slice takes the place of one with its key. */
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
  onPersonLeft((present, { isBack }) => store.dispatch(forgetPerson(present, isBack)));
  return { store };
}
