import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosRequestTransformer,
  type AxiosResponse,
  type CreateAxiosDefaults,
} from 'axios';
import { type AnswerShape, hasShape } from './answerShape';
import type { HttpHooks } from './createHttpHooks';
import { USER_AGENT } from './userAgent';

declare module 'axios' {
  interface AxiosRequestConfig<D, P> {
    /** Expected shape of the response. Any other response is treated as a failed request without a response. */
    shape?: AnswerShape;
  }
}

/** Time-out of requests that set none themselves, in ms. No request may run forever. */
export const REQUEST_TIMEOUT_MS = 60_000;
/** Time-out while the traveller waits in front of a busy button, in ms. */
export const WAITING_TIMEOUT_MS = 15_000;

export type HttpClientPreset = Pick<
  CreateAxiosDefaults,
  'baseURL' | 'headers' | 'timeout' | 'responseType'
> & {
  hooks?: Pick<HttpHooks, 'requestInterceptor' | 'responseInterCeptor' | 'removeAjaxLoader'>;
};

let hasUserAgent = false;

/** Browsers set these headers themselves and log an error if a script tries to. */
const removeBrowserHeaders: AxiosRequestTransformer = (data, headers) => {
  if (typeof document !== 'undefined') headers.delete(['User-Agent', 'Referer']);
  return data;
};

/**
 * Sets the app's name as the default user agent. Must run before a client is created, since clients copy the default
 * headers.
 */
function addUserAgent(): void {
  if (hasUserAgent) return;
  hasUserAgent = true;
  axios.defaults.headers.common['User-Agent'] = USER_AGENT;
  axios.defaults.transformRequest = [removeBrowserHeaders].concat(axios.defaults.transformRequest ?? []);
}

/** Request option for text that is sent as JSON without being JSON. Otherwise axios would put it in quotes. */
export const SENT_AS_WRITTEN = { transformRequest: removeBrowserHeaders };

function refuseOtherShapes(answer: AxiosResponse): AxiosResponse {
  const { config, request, data } = answer;
  if (!config.shape || hasShape(data, config.shape)) return answer;
  throw new AxiosError('The response has the wrong structure', AxiosError.ERR_BAD_RESPONSE, config, request);
}

/** Failed requests reject with the original axios error. */
export function createHttpClient({ hooks, ...preset }: HttpClientPreset): AxiosInstance {
  addUserAgent();
  const client = axios.create({ ...preset, timeout: preset.timeout ?? REQUEST_TIMEOUT_MS });
  if (hooks) {
    const onFailure = (failure: unknown) => {
      hooks.removeAjaxLoader();
      return Promise.reject(failure);
    };
    client.interceptors.request.use(hooks.requestInterceptor, onFailure);
    client.interceptors.response.use(hooks.responseInterCeptor, onFailure);
  }
  // Must come after the hooks, which recognise the response of an ended session by its own shape.
  client.interceptors.response.use(refuseOtherShapes);
  return client;
}
