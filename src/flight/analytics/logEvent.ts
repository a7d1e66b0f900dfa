import { addAttribute, logEvent, logFirebaseEvent, quietly } from '../../common/reportEvent';
import { logFailure } from '../../common/safeLog';
import { propensityScoreSegmentsForGA4 } from '../config/helpers/userSegments';

export { addAttribute, logEvent, logFirebaseEvent, quietly };

type Properties = Record<string, unknown>;

const isGA4Off = () => globalThis.torvikSetting.ApplicationSettings.GA4ID === 'na';

function sendGA4Event(kind: string, name: string, parameters: Properties): void {
  if (globalThis.NativeUtility) {
    globalThis.NativeUtility.logGA4Event(name, { ...globalThis.__VQ_GA_ATTRIBUTES__, ...parameters });
  } else if (globalThis.DEBUG_OPTIONS?.ga4log) {
    globalThis.CONSOLE_LOG?.(`GA4 ${kind} event: `, name, parameters, globalThis.__VQ_GA_ATTRIBUTES__);
  }
}

/** Sends a GA4 event. `label1` can also be an object with named parameters, which replaces all three labels. */
export function logGA4Event(
  prefix: string | null | undefined,
  name: string,
  label1?: unknown,
  label2?: unknown,
  label3?: unknown,
): void {
  try {
    if (isGA4Off()) return;
    const parameters =
      typeof label1 === 'object' ? ((label1 ?? {}) as Properties) : { label1, label2, label3 };
    // The scores load asynchronously and are only part of later events.
    propensityScoreSegmentsForGA4();
    sendGA4Event('Custom', `flight_${prefix ? `${prefix}_` : ''}${name}`, parameters);
  } catch (error) {
    logFailure('Failed to log a GA4 event', error);
  }
}

export function logGA4EcommerceEvent(name: string, parameters?: Properties | null): void {
  try {
    if (!isGA4Off()) sendGA4Event('Ecommerce', name, parameters ?? {});
  } catch (error) {
    logFailure('Failed to log a GA4 e-commerce event', error);
  }
}

/** Unlike the other functions here, does not catch errors. */
export function addUserScopeProp(properties: Properties): void {
  if (!isGA4Off()) globalThis.NativeUtility?.addUserScopeProp?.(properties);
}

/** Ignores empty, zero and false values, so that the previous value remains. */
export function addEventScopeProp(name: string, value: unknown): void {
  if (name && value) (globalThis.__VQ_GA_ATTRIBUTES__ ??= {})[name] = value;
}

export const analyticsAdapter = {
  logEvent,
  addAttribute,
  logGA4Event,
  logGA4EcommerceEvent,
  addEventScopeProp,
  addUserScopeProp,
  logFirebaseEvent,
};

/** Sets an attribute through the host's bridge instead of directly in the experiment SDK. */
export const addBridgeAttribute = (name: string, value: unknown): void =>
  quietly(() => globalThis.NativeUtility?.addQXAttribute(name, value));

export const nativeAnalyticsAdapter = { logEvent, addAttribute: addBridgeAttribute };
