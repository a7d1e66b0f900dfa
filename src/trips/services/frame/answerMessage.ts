import isEmpty from 'lodash/isEmpty';
import type { HttpResult } from '../../../common/http/apiRequest';

/**
 * True if the response holds only a message. Where data or a purchase is expected, that is an error, even with status
 * 200.
 */
export function isErrorAlone(response: unknown): boolean {
  const answer = (response ?? {}) as Record<string, unknown>;
  return Boolean(answer.Message || answer.message) && Object.keys(answer).length === 1;
}

/** True if the response names an error. A message alone does not: "Request saved" is a confirmation. */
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
 * Returns what went wrong with a request, or an empty string if nothing did. `message` alone does not show this: phones
 * provide no text for an HTTP status, and other clients say "OK" after a success.
 */
export function answerMessage({ statusCode, message, response }: Partial<HttpResult> = {}): string {
  if (typeof statusCode === 'number' && statusCode >= 400) return message || `Status ${statusCode}`;
  if (namesError(response)) return 'Refused';
  return message === 'OK' ? '' : (message ?? '');
}
