import type { HttpResult } from '../../../common/http/apiRequest';

/** Result of a purchase that certainly never left the phone. */
export const notSent: HttpResult<never> = { statusCode: 'NOT_SENT', message: '', response: null };

type Answer = { statusCode?: HttpResult['statusCode'] | null };

export const isNotSent = ({ statusCode }: Answer): boolean => statusCode === notSent.statusCode;

const UNAUTHORIZED = 401;

/**
 * Returns whether no service processed the purchase, because it was not sent or the session had expired. Its items stay
 * in the cart.
 */
export const isNotTried = (answer: Answer): boolean =>
  isNotSent(answer) || answer.statusCode === UNAUTHORIZED;
