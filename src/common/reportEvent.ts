import type { EventRecord } from '../platform/globals';

/** Analytics must never disturb the screen that reports. */
export function quietly(report: () => void): void {
  try {
    report();
  } catch {
    // Nobody could do anything about it.
  }
}

/** Not for the Trips app, whose events go by name. Reports an event to the experiment SDK ("qx") and to classic analytics ("ga"), or to those it names. */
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
