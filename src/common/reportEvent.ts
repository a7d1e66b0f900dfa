import type { EventRecord } from '../platform/globals';

/** Ignores errors, since analytics must never disturb the screen that reports. */
export function quietly(report: () => void): void {
  try {
    report();
  } catch {
    // A lost event is acceptable.
  }
}

/**
 * Reports an event to the experiment SDK ("qx") and classic analytics ("ga"), or only to those in its `Providers`. The
 * Trips app has its own `logEvent`, which takes an event name.
 */
export function logEvent(event: EventRecord): void {
  quietly(() => {
    const { Category, Action, Label, Value, Providers } = event;
    const serves = (target: string) => !Providers || Providers.includes(target);
    if (serves('qx')) globalThis.NativeUtility?.logQXEvent(Category, Action, Label, Value);
    if (serves('ga')) globalThis.NativeUtility?.logGAEvent(Category, Action, Label);
  });
}

export function addAttribute(name: string, value: unknown): void {
  quietly(() => globalThis.Ombrix?.addAttribute?.(name, value));
}

export function logFirebaseEvent(name: string, parameters?: Record<string, unknown>): void {
  quietly(() => globalThis.NativeUtility?.logFirebaseEvent(name, parameters));
}
