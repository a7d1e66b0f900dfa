import { isAxiosError } from 'axios';
import { buildEnvironment } from './buildEnvironment';

export type FailureSummary = { message: string; code?: string; status?: number; path?: string };

/**
 * Returns the parts of an error that are safe to log. The rest of an HTTP error may hold tokens, passports and card
 * numbers.
 */
export function describeFailure(error: unknown): FailureSummary {
  if (isAxiosError(error)) {
    const path = error.config?.url?.replace(/^\w+:\/\/[^/]*/, '').replace(/[?#].*/s, '');
    return { message: String(error.message), code: error.code, status: error.response?.status, path };
  }
  return {
    message: error instanceof Error ? error.message : typeof error === 'string' ? error : 'Unknown failure',
  };
}

/** Reduces HTTP errors to what is safe to log. Other errors keep their stack. */
export const withoutRequest = (error: unknown): unknown =>
  isAxiosError(error) ? describeFailure(error) : error;

/** Writes an error to the host's console without private data. Never log the error object itself. */
export function logFailure(text: string, error: unknown): void {
  globalThis.CONSOLE_LOG?.(text, describeFailure(error));
}

/** True in released builds, whose reports must not contain personal or payment data. */
export const isProductionBuild = (): boolean => buildEnvironment() === 'production';
