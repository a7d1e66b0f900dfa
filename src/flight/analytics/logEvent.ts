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

/** Labels are up to three values, or one record that names its own. */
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
    // The scores arrive later and go with the events that follow.
    propensityScoreSegmentsForGA4();
    sendGA4Event('Custom', `flight_${prefix ? `${prefix}_` : ''}${name}`, parameters);
  } catch (error) {
    logFailure('Exception in logGA4Event:', error);
  }
}

export function logGA4EcommerceEvent(name: string, parameters?: Properties | null): void {
  try {
    if (!isGA4Off()) sendGA4Event('Ecommerce', name, parameters ?? {});
  } catch (error) {
    logFailure('Exception in logGA4EcommerceEvent:', error);
  }
}

/** Unlike its neighbours this one lets a failure reach the caller. */
export function addUserScopeProp(properties: Properties): void {
  if (!isGA4Off()) globalThis.NativeUtility?.addUserScopeProp?.(properties);
}

/** An empty, zero or false value leaves the earlier one in place. */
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

/** For attributes that go over the host's bridge instead of straight to the experiment SDK. */
export const addBridgeAttribute = (name: string, value: unknown): void =>
  quietly(() => globalThis.NativeUtility?.addQXAttribute(name, value));

export const nativeAnalyticsAdapter = { logEvent, addAttribute: addBridgeAttribute };
