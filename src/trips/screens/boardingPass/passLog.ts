import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../kit/analytics/tripsEventNames';

type Values = Record<string, unknown>;

/** The events that have a twin for bookings opened from a notification. */
type TwinName = {
  [Name in EventName]: `${Name}_FROM_NOTIFICATION` extends EventName ? Name : never;
}[EventName];

/** A booking opened from a notification tells each event twice. */
export function logTwin(name: TwinName, values: Values, fromNotification?: boolean): void {
  if (fromNotification) logEvent(EventNames[`${name}_FROM_NOTIFICATION` as EventName], values, values);
  logEvent(EventNames[name], values, values);
}

/**
 * Tells an event of the boarding-pass tab. Its first version knows no twins, and tells some events in a form of their
 * own: parameters, then attributes.
 */
export type PassLog = (
  name: TwinName,
  values: Values,
  asAtFirst?: [params: Values, attributes?: Values],
) => void;

export const passLog =
  (isNewer: boolean, fromNotification?: boolean): PassLog =>
  (name, values, asAtFirst = [values, values]) => {
    if (isNewer) logTwin(name, values, fromNotification);
    else logEvent(EventNames[name], ...asAtFirst);
  };
