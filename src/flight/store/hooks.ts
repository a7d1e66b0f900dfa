import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import type { FlightDispatch, FlightState } from './index';

/**
 * Reads the flight app's store. Ask for one field or one memoised result at a time: a selector that makes a new
 * record redraws its screen at every action.
 */
export const useAppSelector = useSelector.withTypes<FlightState>();
export const useAppDispatch = useDispatch.withTypes<FlightDispatch>();

/** For what is read at the moment of a press and must not redraw the screen. */
export const useAppStore = useStore.withTypes<Store<FlightState> & { dispatch: FlightDispatch }>();
