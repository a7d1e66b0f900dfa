import type { AxiosRequestConfig } from 'axios';
import { describeFailure, logFailure } from '../safeLog';
import { isWebPage } from './answerShape';
import { createHttpClient } from './createHttpClient';

/** Result of a request, also of one that failed. */
export type HttpResult<Body = unknown> = {
  /** Status of the response. Without a response, an error code if there is one. */
  statusCode?: number | string;
  message: string;
  response: Body | null;
};

const UNAUTHORIZED = 401;

async function send<Body>(url: string, options: AxiosRequestConfig): Promise<HttpResult<Body>> {
  try {
    const answer = await createHttpClient({}).request<Body>({ url, ...options, validateStatus: () => true });
    if (!answer) return { statusCode: 204, message: 'No Content', response: null };
    const { status, statusText, data } = answer;
    if (status === UNAUTHORIZED) globalThis.CONSOLE_LOG?.('Unauthorized: ', url.replace(/[?#].*/s, ''));
    const isAnswer = options.responseType !== 'json' || !isWebPage(data);
    return { statusCode: status, message: statusText, response: isAnswer ? data : null };
  } catch (error) {
    const { code, message } = describeFailure(error);
    return { statusCode: code, message, response: null };
  }
}

/**
 * Sends a request. Never rejects: any status counts as a response, and errors become a result too. The callback
 * receives the result once, before the promise resolves.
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
    // An error in the callback does not mean that the request failed.
    logFailure('The callback of a request failed', error);
  }
  return result;
}
