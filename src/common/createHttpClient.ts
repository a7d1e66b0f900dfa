import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import type { HttpHooks } from './createHttpHooks';

export type HttpClientPreset = Pick<
  CreateAxiosDefaults,
  'baseURL' | 'headers' | 'timeout' | 'responseType'
> & {
  hooks?: Pick<HttpHooks, 'requestInterceptor' | 'responseInterCeptor' | 'removeAjaxLoader'>;
};

/** A client of its own for one service. A failed request rejects with the failure as the HTTP library made it. */
export function createHttpClient({ hooks, ...preset }: HttpClientPreset): AxiosInstance {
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
