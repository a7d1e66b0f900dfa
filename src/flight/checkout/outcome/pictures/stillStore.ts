import type { Store } from 'redux';
import type { FlightState } from '../../../store';

const answered = Promise.resolve();

/** Returns a store that never changes, for pages that are only rendered. Actions and thunks have no effect. */
export function stillStore(state: FlightState): Store<FlightState> {
  const store = {
    getState: () => state,
    dispatch: (action: unknown) => (typeof action === 'function' ? answered : action),
    subscribe: () => () => {},
    replaceReducer: () => {},
  };
  return store as unknown as Store<FlightState>;
}
