import { isErrorAlone, namesError } from '../frame/answerMessage';

const OK = 200;

/**
 * True if the response confirms the purchase: status 200 and a body that names no error. `isAnswerLost` tells refusals
 * from unknown outcomes.
 */
export const isBought = (answer: unknown, statusCode?: number | string | null): boolean =>
  Boolean(answer) && statusCode === OK && !isErrorAlone(answer) && !namesError(answer);
