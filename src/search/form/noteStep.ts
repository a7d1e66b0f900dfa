import { logToHost } from '../utils/hostLog';

/** Notes a step that a traveller takes in the flight form. */
export const noteStep = (action: string, values?: unknown): void => logToHost('flightwidget', action, values);
