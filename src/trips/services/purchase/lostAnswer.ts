import type { HttpResult } from '../../../common/apiRequest';
import { isErrorAlone, namesError } from '../frame/answerMessage';
import { isNotSent } from '../frame/notSent';
import { soldOf } from './cartAfterPurchase';

/** Nothing came back to whoever asked on our behalf, or it came too late for him. */
const noWord: readonly unknown[] = [204, 408, 502, 504];

/** What a service says that has made up its mind. A mere word of a failure may follow a purchase that was made. */
const isRefusal = (response: unknown): boolean => {
  const addOns = soldOf(response);
  return addOns.length
    ? !addOns.some(({ Purchased }) => Purchased)
    : (response as { success?: unknown } | null)?.success === false;
};

/** Each add-on of a purchase is named with what became of it. Anything else tells nothing, unless it refuses them all. */
export const isAddOnAnswer = (response: unknown): boolean =>
  soldOf(response).length > 0 || isRefusal(response);

/**
 * Whether a purchase was sent and nobody can tell what came of it: the answer got lost, is empty or names an error, and
 * the card may have been charged. A refusal is an answer.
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
  if (statusCode >= 500) return !isRefusal(response);
  const isError = !response || isErrorAlone(response) || namesError(response);
  return statusCode < 400 && isError && !isRefusal(response);
}
