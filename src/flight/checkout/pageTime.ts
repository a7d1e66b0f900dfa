import type { EventRecord } from '../../platform/globals';
import { addAttribute, addEventScopeProp, logEvent, quietly } from '../analytics/logEvent';

/**
 * Reports how long the traveller has waited since the start time, then clears that time so that each wait is reported
 * once.
 */
export function reportPageTime(
  start: 'startPaymentTime' | 'startBookTime',
  durationKey: 'payment_page_time' | 'book_page_time',
  event: EventRecord,
): void {
  quietly(() => {
    const startedAt = globalThis[start];
    if (!startedAt) return;
    globalThis.endSearchTime = Date.now();
    const time = globalThis.endSearchTime - startedAt;
    globalThis[`${durationKey}_ms`] = time;
    globalThis[durationKey] = time / 1000;
    addAttribute('page_loaded_time', time);
    addEventScopeProp('load_time_ms', time);
    addEventScopeProp('page_load_time', time / 1000);
    globalThis[start] = undefined;
    logEvent(event);
  });
}
