import type { Store } from 'redux';
import type { FlightState } from '../../../store';

const resolved = Promise.resolve();

/** Returns a store that never changes, for pages that are only rendered. Actions and thunks have no effect. */
export function frozenStore(state: FlightState): Store<FlightState> {
  const store = {
    getState: () => state,
    dispatch: (action: unknown) => (typeof action === 'function' ? resolved : action),
    subscribe: () => () => {},
    replaceReducer: () => {},
  };
  return store as unknown as Store<FlightState>;
}
