import { logFailure } from '../../../common/safeLog';
import type { EventRecord, GA4Logger } from '../../../platform/globals';

declare global {
  var VQGA4: typeof createQueuedLogger | undefined;
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Creates a logger that passes everything on to the page's GA4 logger. Until that logger exists, entries are kept, and
 * `init` sends them.
 */
export function createQueuedLogger(provider: string) {
  let pageLogger: GA4Logger | undefined;
  let events: unknown[][] = [];
  let properties: object = {};
  let attributes = new Map<string, unknown>();

  const findLogger = () => (pageLogger ??= globalThis.VQ_GA4LOGGER?.(provider));

  function guarded(operation: (logger: GA4Logger | undefined) => void): void {
    try {
      operation(findLogger());
    } catch (error) {
      logFailure('A call to the GA4 logger failed', error);
    }
  }

  return {
    logEvent(...values: unknown[]): void {
      guarded((logger) => (logger ? logger.logEvent(...values) : events.push(values)));
    },
    addUserProperties(added: unknown): void {
      guarded((logger) => {
        if (logger) logger.addUserProperties(added);
        else if (isRecord(added)) properties = { ...properties, ...added };
      });
    },
    addAttribute(name: string, value: unknown): void {
      guarded((logger) => {
        if (logger) logger.addAttribute(name, value);
        else if (name && value) attributes.set(name, value);
      });
    },
    init(): void {
      const logger = findLogger();
      if (!logger) return;
      if (Object.keys(properties).length > 0) logger.addUserProperties(properties);
      for (const [name, value] of attributes) logger.addAttribute(name, value);
      for (const values of events) logger.logEvent(...values);
      events = [];
      properties = {};
      attributes = new Map();
    },
  };
}

type GA4Event = EventRecord & { extraTrackEvents?: object };

/**
 * Returns a function that logs event records. `detailsOf` returns what an instance of the library logs besides category
 * and action.
 */
export function createGA4EventLog(detailsOf: (event: GA4Event) => unknown = () => '') {
  const logger = createQueuedLogger('qx');
  return (event: GA4Event): void => logger.logEvent(event.Category, event.Action, detailsOf(event));
}
