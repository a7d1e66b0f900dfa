import * as report from '../../common/reportEvent';
import type { EventRecord } from '../../platform/globals';

export type GA4Record = {
  Category: string;
  Action: string;
  ProductType?: string;
  extraTrackEvents?: Record<string, unknown>;
};

/**
 * Reports an event to the host by name. Also reports it to the experiment SDK and classic analytics, or only to those
 * of them that its `Providers` name.
 */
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

export function logGA4Event({ Category, Action, ProductType, extraTrackEvents }: GA4Record): void {
  const logger = globalThis.GA4LOG;
  if (!logger?.logEvent) return;
  try {
    if (ProductType) logger.addAttribute?.('product_type', ProductType);
    logger.logEvent(Category, Action, { ...extraTrackEvents });
  } catch {
    // An analytics failure must not affect the screen.
  }
}

export const { addAttribute, logFirebaseEvent } = report;

export const widgetAnalytics = { logEvent, addAttribute, logGA4Event, logFirebaseEvent };
