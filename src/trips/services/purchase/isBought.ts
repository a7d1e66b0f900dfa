import { isErrorAlone, namesError } from '../frame/answerMessage';

const OK = 200;

/**
 * A purchase of any kind is made when its answer has the right status and a body that names no error. Whether anything
 * else is a refusal or leaves it open, `isAnswerLost` tells.
 */
export const isBought = (answer: unknown, statusCode?: number | string | null): boolean =>
  Boolean(answer) && statusCode === OK && !isErrorAlone(answer) && !namesError(answer);
