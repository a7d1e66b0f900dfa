import type { HttpResult } from '../../../common/apiRequest';

/** An error that comes with a good status: a word of what went wrong, and nothing beside it. */
export function isErrorAlone(response: unknown): boolean {
  const answer = (response ?? {}) as Record<string, unknown>;
  return Boolean(answer.Message || answer.message) && Object.keys(answer).length === 1;
}

/**
 * What went wrong with a request, for those who tell the traveller; empty when nothing did. The phone's client gives
 * no text for a status, others say "OK": only the status itself tells a refusal, or with a good one the body.
 */
export function answerMessage({ statusCode, message, response }: Partial<HttpResult> = {}): string {
  if (typeof statusCode === 'number' && statusCode >= 400) return message || `Status ${statusCode}`;
  if ((response as { success?: unknown } | null)?.success === false || isErrorAlone(response))
    return 'Refused';
  return message === 'OK' ? '' : (message ?? '');
}
