import type { AxiosInstance } from 'axios';
import { createHttpClient } from '../../common/http/createHttpClient';
import axiosInterceptor from './interceptors';
import { AXIOS_DEFAULT_CONFIG } from './requestDefaults';

/**
 * Creates a client for full addresses on the portal's site, with the page loader and the redirect after an ended
 * session.
 */
export const siteApi = (): AxiosInstance =>
  createHttpClient({ ...AXIOS_DEFAULT_CONFIG, hooks: axiosInterceptor });
