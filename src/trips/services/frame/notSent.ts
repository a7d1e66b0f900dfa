import type { HttpResult } from '../../../common/apiRequest';

/** What became of a purchase that surely never left the phone. */
export const notSent: HttpResult<never> = { statusCode: 'NOT_SENT', message: '', response: null };

export const isNotSent = ({ statusCode }: { statusCode?: HttpResult['statusCode'] | null }): boolean =>
  statusCode === notSent.statusCode;
