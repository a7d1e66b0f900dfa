import { isAxiosError } from 'axios';
import { buildEnvironment } from './buildEnvironment';

export type FailureSummary = { message: string; code?: string; status?: number; path?: string };

/** What may be told of a failure. The rest of an HTTP failure holds tokens, passports and card numbers. */
export function describeFailure(error: unknown): FailureSummary {
  if (isAxiosError(error)) {
    const path = error.config?.url?.replace(/^\w+:\/\/[^/]*/, '').replace(/[?#].*/s, '');
    return { message: String(error.message), code: error.code, status: error.response?.status, path };
  }
  return {
    message: error instanceof Error ? error.message : typeof error === 'string' ? error : 'Unknown failure',
  };
}

/** A failure that a log may have whole, with its stack, unless it carries a request. */
export const withoutRequest = (error: unknown): unknown =>
  isAxiosError(error) ? describeFailure(error) : error;

/** Writes a failure to the host's console. Never hand the failure itself to a log. */
export function logFailure(text: string, error: unknown): void {
  globalThis.CONSOLE_LOG?.(text, describeFailure(error));
}

/** Reports of released builds tell nothing of a person or a payment. */
export const isReleased = (): boolean => buildEnvironment() === 'production';
