/*
 * Logs a step of the flight form to the host as 'flightwidget'.
 */
import { logToHost } from '../utils/hostLog';

export const logFormStep = (action: string, values?: unknown): void =>
  logToHost('flightwidget', action, values);
