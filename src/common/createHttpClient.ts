import axios, { type AxiosInstance, type AxiosRequestTransformer, type CreateAxiosDefaults } from 'axios';
import type { HttpHooks } from './createHttpHooks';
import { USER_AGENT } from './userAgent';

export type HttpClientPreset = Pick<
  CreateAxiosDefaults,
  'baseURL' | 'headers' | 'timeout' | 'responseType'
> & {
  hooks?: Pick<HttpHooks, 'requestInterceptor' | 'responseInterCeptor' | 'removeAjaxLoader'>;
};

let isNamed = false;

/** Every request of the app names it. Clients copy these headers when they are made. */
function nameRequests(): void {
  if (isNamed) return;
  isNamed = true;
  axios.defaults.headers.common['User-Agent'] = USER_AGENT;
  if (typeof document === 'undefined') return;
  // A browser names itself and the page in each request, and complains about a script that tries to.
  const leaveNamesToBrowser: AxiosRequestTransformer = (data, headers) => {
    headers.delete(['User-Agent', 'Referer']);
    return data;
  };
  axios.defaults.transformRequest = [leaveNamesToBrowser].concat(axios.defaults.transformRequest ?? []);
}

/** A client of its own for one service. A failed request rejects with the failure as the HTTP library made it. */
export function createHttpClient({ hooks, ...preset }: HttpClientPreset): AxiosInstance {
  nameRequests();
  const client = axios.create(preset);
  if (hooks) {
    const onFailure = (failure: unknown) => {
      hooks.removeAjaxLoader();
      return Promise.reject(failure);
    };
    client.interceptors.request.use(hooks.requestInterceptor, onFailure);
    client.interceptors.response.use(hooks.responseInterCeptor, onFailure);
  }
  return client;
}
