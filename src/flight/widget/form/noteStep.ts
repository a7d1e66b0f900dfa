/** Tells the host's service log of a step that a traveller takes in the flight form. */
export function noteStep(Action: string, Values?: unknown): void {
  globalThis.AnalyticsServiceLogEvent?.({ Category: 'flightwidget', Action, Values });
}
