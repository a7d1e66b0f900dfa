import type { FlightState, FlightThunk } from '../store';
import { selectUserActivity } from '../store/userActivity';
import { updateUserTouchTime } from '../store/userActivityActions';

const LONGEST_IDLE_MS = 20 * 60_000;

/** True if the page has not sent any requests for so long that its data is out of date. */
export const isIdle = (state: FlightState): boolean =>
  Date.now() - selectUserActivity(state).lastTouchTime > LONGEST_IDLE_MS;

/**
 * Restarts the idle time for steps that need no request. Data that is already out of date, such as after a night, stays
 * out of date.
 */
export const postponeTimeout = (): FlightThunk => (dispatch, getState) => {
  if (!isIdle(getState())) dispatch(updateUserTouchTime());
};
