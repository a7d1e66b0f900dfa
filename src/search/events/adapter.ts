import * as report from '../../common/reportEvent';
import type { EventRecord } from '../../platform/globals';

export type GA4Record = {
  Category: string;
  Action: string;
  ProductType?: string;
  extraTrackEvents?: Record<string, unknown>;
};

/** Reports an event under its joined name, and to the experiment SDK and classic analytics unless it names others. */
export function logEvent(event?: EventRecord | null): void {
  if (typeof event !== 'object' || event === null) return;
  const { Category = '', Action = '', Label = '' } = event;
  try {
    globalThis.NativeUtility?.sendEvent?.(`${Category}_${Action}_${Label}`);
  } catch {
    return;
  }
  report.logEvent(event);
}

/** Reports to the GA4 logger that the host may provide. */
export function logGA4Event({ Category, Action, ProductType, extraTrackEvents }: GA4Record): void {
  const logger = globalThis.GA4LOG;
  if (!logger?.logEvent) return;
  try {
    if (ProductType) logger.addAttribute?.('product_type', ProductType);
    logger.logEvent(Category, Action, { ...extraTrackEvents });
  } catch {
    // Analytics must never disturb the screen that reports.
  }
}

export const { addAttribute, logFirebaseEvent } = report;

export const widgetAnalytics = { logEvent, addAttribute, logGA4Event, logFirebaseEvent };
