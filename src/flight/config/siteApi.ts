import type { AxiosInstance } from 'axios';
import { createHttpClient } from '../../common/createHttpClient';
import axiosInterceptor from './interceptors';
import { AXIOS_DEFAULT_CONFIG } from './requestDefaults';

/** A new client for complete addresses of the portal's site, with the page loader and the way out of ended sessions. */
export const siteApi = (): AxiosInstance =>
  createHttpClient({ ...AXIOS_DEFAULT_CONFIG, hooks: axiosInterceptor });
