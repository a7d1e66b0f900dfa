import { isErrorAlone } from '../frame/answerMessage';

const OK = 200;

/**
 * A purchase of any kind is made when its answer has a body and the right status. Else it counts as refused, and so does
 * one whose body says so.
 */
export const isBought = (answer: unknown, statusCode?: number | string | null): boolean =>
  Boolean(answer) &&
  statusCode === OK &&
  (answer as { success?: unknown }).success !== false &&
  !isErrorAlone(answer);
