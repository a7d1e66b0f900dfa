import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../kit/analytics/tripsEventNames';

type Values = Record<string, unknown>;

/** Events that have a second variant for bookings opened from a notification. */
type TwinName = {
  [Name in EventName]: `${Name}_FROM_NOTIFICATION` extends EventName ? Name : never;
}[EventName];

/** Logs an event. If the booking was opened from a notification, the `_FROM_NOTIFICATION` variant is logged as well. */
export function logPassEvent(name: TwinName, values: Values, fromNotification?: boolean): void {
  if (fromNotification) logEvent(EventNames[`${name}_FROM_NOTIFICATION` as EventName], values, values);
  logEvent(EventNames[name], values, values);
}

/**
 * Logs an event of the boarding-pass tab. The first version of the tab has no variants for notifications, and logs some
 * events with the parameters and attributes in `asAtFirst`.
 */
export type PassLog = (
  name: TwinName,
  values: Values,
  asAtFirst?: [params: Values, attributes?: Values],
) => void;

export const createPassLog =
  (isNewer: boolean, fromNotification?: boolean): PassLog =>
  (name, values, asAtFirst = [values, values]) => {
    if (isNewer) logPassEvent(name, values, fromNotification);
    else logEvent(EventNames[name], ...asAtFirst);
  };
