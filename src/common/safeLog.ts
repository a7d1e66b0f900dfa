import { isAxiosError } from 'axios';

export type FailureSummary = { message: string; status?: number; path?: string };

/** What may be told of a failure. The rest of an HTTP failure holds tokens, passports and card numbers. */
export function describeFailure(error: unknown): FailureSummary {
  if (isAxiosError(error)) {
    const path = error.config?.url?.replace(/^\w+:\/\/[^/]*/, '').replace(/[?#].*/s, '');
    return { message: String(error.message), status: error.response?.status, path };
  }
  return {
    message: error instanceof Error ? error.message : typeof error === 'string' ? error : 'Unknown failure',
  };
}

/** Writes a failure to the host's console. Never hand the failure itself to a log. */
export function logFailure(text: string, error: unknown): void {
  globalThis.CONSOLE_LOG?.(text, describeFailure(error));
}
