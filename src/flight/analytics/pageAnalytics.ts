import { quietly } from '../../common/reportEvent';

/** Analytics that a surrounding web page may provide. The phone has none. */
declare global {
  var AnalyticsService:
    | { LogEvent?(event: PageEvent): void; SetProfileAttribute?(name: string, value: string): void }
    | undefined;
  var hj: ((command: string, value: unknown) => void) | undefined;
}

export type PageEvent = { Category: string; Action: string; Values?: unknown };

/** Defers a report so that the page can finish its own work first. */
const defer = (report: () => void): void => void setTimeout(report, 1);

export function TrackGACommonEvent(action: string, label: string, category = 'mWeb React App'): void {
  defer(() => {
    globalThis.gaEventTracking?.eventAction('_trackEvent', category, action, label, '', '');
    globalThis.gaEventTracking?.pushEvent();
  });
}

export function sendHotjarEvent(name: string): void {
  defer(() => {
    globalThis.hj?.('trigger', name);
    globalThis.hj?.('tagRecording', [name]);
  });
}

export function logAnalyticsEvent(Category: string, Action: string, Values?: unknown): void {
  quietly(() => globalThis.AnalyticsService?.LogEvent?.({ Category, Action, Values }));
}

export function logAnalyticsEventObj(event?: PageEvent | null): void {
  if (event) logAnalyticsEvent(event.Category, event.Action, event.Values);
}
