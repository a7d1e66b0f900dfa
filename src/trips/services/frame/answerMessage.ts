import type { HttpResult } from '../../../common/apiRequest';

/**
 * What went wrong with a request, for those who tell the traveller; empty when nothing did. The phone's client gives
 * no text for a status, others say "OK": only the status itself tells a refusal.
 */
export function answerMessage({ statusCode, message }: Partial<HttpResult> = {}): string {
  if (typeof statusCode === 'number' && statusCode >= 400) return message || `Status ${statusCode}`;
  return message === 'OK' ? '' : (message ?? '');
}
