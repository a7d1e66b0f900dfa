import type { AxiosRequestConfig } from 'axios';
import { type Answer, callProfileService, type ExpressInfo } from '../../../common/signIn/signInClient';
import { ownSettings } from '../../../data/settings/ownSettings';
import type { ProfileClientSettings } from './profileSettings';

export const PROFILE_TIMEOUT_MS = 5000;

/**
 * Sends a request to the profile service. Never rejects: resolves to the response even for an error status, and to
 * undefined if the connection fails.
 */
export const getApiResponse = <Data = unknown>(
  method: string,
  url: string,
  data?: unknown,
  options: AxiosRequestConfig = {},
): Promise<Answer<Data>> =>
  callProfileService<Data>({ showLoader: true, ...options, method, url, data, timeout: PROFILE_TIMEOUT_MS });

/** Returns the headers of a profile request that needs no session. */
export const headerOptions = ({ domainId }: ProfileClientSettings) => ({
  headers: {
    'Content-Type': 'application/json',
    'X-AuthType': '1',
    'X-DomainId': domainId,
    'X-EmailId': '',
    'X-EncEmailId': '',
    'X-EncUserId': '',
  },
});

/** Place on the site where the traveller signs in or registers. */
export type LoginSource = { signUpSource?: string; pageCategory?: string; pageComponent?: string };

/**
 * Returns the URL of the web page, or on the phone that of the site. Throws if there is none, because sign-in and
 * registration require it.
 */
export function pageAddress(): string {
  // On the phone, code that was written for web pages may find an empty `location`.
  const page: unknown = globalThis.location?.href;
  const address = typeof page === 'string' && page ? page : globalThis.DOMAIN;
  if (!address) throw new Error('The site address for the sign-in is missing');
  return address;
}

export const expressInfo = (
  settings: ProfileClientSettings,
  source: LoginSource,
  pageComponent: string,
): ExpressInfo => ({
  PageComponent: pageComponent,
  PageCategory: source.pageCategory || '',
  PageReferrer: pageAddress(),
  ApplicationOwnerName: settings.ApplicationOwnerName,
  VQAffiliate: globalThis.appSettings?.affiliateId || '',
  AffiliateSubCode: globalThis.appSettings?.vqSubAffiliate || '',
});

export const recaptchaSiteKey = () =>
  globalThis.torvikSetting?.ProfileSettings?.RecaptchaSiteKey || ownSettings.ProfileSettings.RecaptchaSiteKey;

export async function executeGrecaptcha(action: string): Promise<string> {
  const token = await globalThis.grecaptcha?.execute?.(recaptchaSiteKey(), { action });
  if (!token) throw new Error(`reCAPTCHA returned no token for ${action}`);
  return token;
}
