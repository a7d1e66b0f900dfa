import isEmpty from 'lodash/isEmpty';
import type { HttpResult } from '../../../common/apiRequest';

/** Where data or a purchase is expected, a message and nothing beside it is an error, also with a good status. */
export function isErrorAlone(response: unknown): boolean {
  const answer = (response ?? {}) as Record<string, unknown>;
  return Boolean(answer.Message || answer.message) && Object.keys(answer).length === 1;
}

/** Whether an answer names an error. A message alone does not: "Request saved" is a confirmation. */
export function namesError(response: unknown): boolean {
  const fields = Object.entries(response ?? {});
  const [, isSuccess] = fields.find(([name]) => /^(is)?success$/i.test(name)) ?? [];
  if (typeof isSuccess === 'boolean') return !isSuccess;
  return fields.some(
    ([name, value]) =>
      /^(errors?|(error|exception)message)$/i.test(name) && (value === true || !isEmpty(value)),
  );
}

/**
 * What went wrong with a request, for those who tell the traveller; empty when nothing did. The phone's client gives
 * no text for a status, others say "OK": only the status itself tells a refusal, or with a good one the body.
 */
export function answerMessage({ statusCode, message, response }: Partial<HttpResult> = {}): string {
  if (typeof statusCode === 'number' && statusCode >= 400) return message || `Status ${statusCode}`;
  if (namesError(response)) return 'Refused';
  return message === 'OK' ? '' : (message ?? '');
}
