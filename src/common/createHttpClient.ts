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
    /** What the answer must look like. Anything else counts as a failure without an answer. */
    shape?: AnswerShape;
  }
}

/** For requests that name no time of their own. None may run for ever. */
export const REQUEST_TIMEOUT_MS = 60_000;
/** Where somebody looks at a busy button until the answer comes. */
export const WAITING_TIMEOUT_MS = 15_000;

export type HttpClientPreset = Pick<
  CreateAxiosDefaults,
  'baseURL' | 'headers' | 'timeout' | 'responseType'
> & {
  hooks?: Pick<HttpHooks, 'requestInterceptor' | 'responseInterCeptor' | 'removeAjaxLoader'>;
};

let isNamed = false;

/** A browser names itself and the page in each request, and complains about a script that tries to. */
const leaveNamesToBrowser: AxiosRequestTransformer = (data, headers) => {
  if (typeof document !== 'undefined') headers.delete(['User-Agent', 'Referer']);
  return data;
};

/** Every request of the app names it. Clients copy these headers when they are made. */
function nameRequests(): void {
  if (isNamed) return;
  isNamed = true;
  axios.defaults.headers.common['User-Agent'] = USER_AGENT;
  axios.defaults.transformRequest = [leaveNamesToBrowser].concat(axios.defaults.transformRequest ?? []);
}

/** For a text that is called JSON and is none: it would be put in quotes. */
export const SENT_AS_WRITTEN = { transformRequest: leaveNamesToBrowser };

function refuseOtherShapes(answer: AxiosResponse): AxiosResponse {
  const { config, request, data } = answer;
  if (!config.shape || hasShape(data, config.shape)) return answer;
  throw new AxiosError('The answer has another shape', AxiosError.ERR_BAD_RESPONSE, config, request);
}

/** A client of its own for one service. A failed request rejects with the failure as the HTTP library made it. */
export function createHttpClient({ hooks, ...preset }: HttpClientPreset): AxiosInstance {
  nameRequests();
  const client = axios.create({ ...preset, timeout: preset.timeout ?? REQUEST_TIMEOUT_MS });
  if (hooks) {
    const onFailure = (failure: unknown) => {
      hooks.removeAjaxLoader();
      return Promise.reject(failure);
    };
    client.interceptors.request.use(hooks.requestInterceptor, onFailure);
    client.interceptors.response.use(hooks.responseInterCeptor, onFailure);
  }
  // After the hooks, which know the answer of an ended session by its own shape.
  client.interceptors.response.use(refuseOtherShapes);
  return client;
}
