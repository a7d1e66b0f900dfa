import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import type { FlightDispatch, FlightState } from './index';

/**
 * Reads the flight app's store. Select one field or one memoised result at a time: a selector that creates a new object
 * re-renders its screen on every action.
 */
export const useAppSelector = useSelector.withTypes<FlightState>();
export const useAppDispatch = useDispatch.withTypes<FlightDispatch>();

/** For state that is read only when something is pressed, and that must not re-render the screen. */
export const useAppStore = useStore.withTypes<Store<FlightState> & { dispatch: FlightDispatch }>();
