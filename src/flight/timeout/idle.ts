import type { FlightState, FlightThunk } from '../store';
import { selectUserActivity } from '../store/userActivity';
import { updateUserTouchTime } from '../store/userActivityActions';

const LONGEST_IDLE_MS = 20 * 60_000;

/** Whether the page has asked the services for nothing in so long a while that what it shows has grown old. */
export const isIdle = (state: FlightState): boolean =>
  Date.now() - selectUserActivity(state).lastTouchTime > LONGEST_IDLE_MS;

/** For steps within what is loaded already. They do not make new again what has grown old, as over a night. */
export const keepAwake = (): FlightThunk => (dispatch, getState) => {
  if (!isIdle(getState())) dispatch(updateUserTouchTime());
};
