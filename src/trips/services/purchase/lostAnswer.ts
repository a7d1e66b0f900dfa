import type { HttpResult } from '../../../common/apiRequest';
import { isNotSent } from '../frame/notSent';

/** Nothing came back to whoever asked on our behalf, or it came too late for him. */
const noWord: readonly unknown[] = [204, 408, 502, 504];

/**
 * Whether a purchase was sent and nobody can tell what came of it: the answer got lost or is empty, and the card may have
 * been charged. A refusal is an answer, also that of a service that says it has failed.
 */
export function isAnswerLost({
  statusCode,
  response,
}: {
  statusCode?: HttpResult['statusCode'] | null;
  response?: unknown;
}): boolean {
  if (!statusCode || isNotSent({ statusCode })) return false;
  if (typeof statusCode !== 'number' || noWord.includes(statusCode)) return true;
  return !response && (statusCode < 400 || statusCode >= 500);
}
