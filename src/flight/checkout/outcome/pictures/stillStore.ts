import type { Store } from 'redux';
import type { FlightState } from '../../../store';

const answered = Promise.resolve();

/** A store in which nothing happens any more: the pages in it are drawn, and do nothing. */
export function stillStore(state: FlightState): Store<FlightState> {
  const store = {
    getState: () => state,
    dispatch: (action: unknown) => (typeof action === 'function' ? answered : action),
    subscribe: () => () => {},
    replaceReducer: () => {},
  };
  return store as unknown as Store<FlightState>;
}
