import type { HttpResult } from '../../../common/apiRequest';

/** What became of a purchase that surely never left the phone. */
export const notSent: HttpResult<never> = { statusCode: 'NOT_SENT', message: '', response: null };

type Answer = { statusCode?: HttpResult['statusCode'] | null };

export const isNotSent = ({ statusCode }: Answer): boolean => statusCode === notSent.statusCode;

const UNAUTHORIZED = 401;

/** Nobody has looked at it: it was not sent, or the session had ended. What was to be bought waits in the cart. */
export const isNotTried = (answer: Answer): boolean =>
  isNotSent(answer) || answer.statusCode === UNAUTHORIZED;
