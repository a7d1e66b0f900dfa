import type { HttpResult } from '../../../common/http/apiRequest';
import { isErrorAlone, namesError } from '../frame/answerMessage';
import { isNotSent } from '../frame/notSent';
import { readSoldAddOns } from './cartAfterPurchase';

/**
 * Statuses that say nothing about the result, for example because a gateway got no response from the service in time.
 */
const noAnswerStatuses: readonly unknown[] = [204, 408, 502, 504];

/**
 * Returns whether the service clearly refused the purchase. An error message alone is not a refusal, because the
 * purchase may have been made before the error.
 */
const isRefusal = (response: unknown): boolean => {
  const addOns = readSoldAddOns(response);
  return addOns.length
    ? !addOns.some(({ Purchased }) => Purchased)
    : (response as { success?: unknown } | null)?.success === false;
};

/**
 * Returns whether the response contains the result for each add-on, or refuses all of them. Any other response leaves
 * the result open.
 */
export const isAddOnAnswer = (response: unknown): boolean =>
  readSoldAddOns(response).length > 0 || isRefusal(response);

/**
 * True if a purchase was sent but its outcome is unknown: the response was lost, is empty or names an error. The card
 * may have been charged. A refusal is a known outcome, and so is any status from 400 to 499 except 408.
 */
export function isAnswerLost({
  statusCode,
  response,
}: {
  statusCode?: HttpResult['statusCode'] | null;
  response?: unknown;
}): boolean {
  if (!statusCode || isNotSent({ statusCode })) return false;
  if (typeof statusCode !== 'number' || noAnswerStatuses.includes(statusCode)) return true;
  if (statusCode >= 500) return !isRefusal(response);
  const isError = !response || isErrorAlone(response) || namesError(response);
  return statusCode < 400 && isError && !isRefusal(response);
}
