import type { AxiosRequestConfig } from 'axios';
import { isPage } from './answerShape';
import { createHttpClient } from './createHttpClient';
import { describeFailure, logFailure } from './safeLog';

/** What became of a request; a fresh record for each. */
export type HttpResult<Body = unknown> = {
  /** The status of whatever the service answered. Without an answer a text that names the failure, or nothing. */
  statusCode?: number | string;
  message: string;
  /** The body of the answer; null without one. */
  response: Body | null;
};

const UNAUTHORIZED = 401;

async function send<Body>(url: string, options: AxiosRequestConfig): Promise<HttpResult<Body>> {
  try {
    const answer = await createHttpClient({}).request<Body>({ url, ...options, validateStatus: () => true });
    if (!answer) return { statusCode: 204, message: 'No Content', response: null };
    const { status, statusText, data } = answer;
    if (status === UNAUTHORIZED) globalThis.CONSOLE_LOG?.('Unauthorized: ', url.replace(/[?#].*/s, ''));
    const isAnswer = options.responseType !== 'json' || !isPage(data);
    return { statusCode: status, message: statusText, response: isAnswer ? data : null };
  } catch (error) {
    const { code, message } = describeFailure(error);
    return { statusCode: code, message, response: null };
  }
}

/**
 * Sends one request and never rejects: every status counts as an answer, and a failure becomes a record too. The
 * callback hears of the record once, before the caller goes on.
 */
export async function apiRequest<Body = unknown>(
  url: string,
  options: AxiosRequestConfig = {},
  callback?: (result: HttpResult<Body>) => void,
): Promise<HttpResult<Body>> {
  const result = await send<Body>(url, options);
  try {
    callback?.(result);
  } catch (error) {
    // The request is not to be taken for a failed one.
    logFailure('The callback of a request failed', error);
  }
  return result;
}
