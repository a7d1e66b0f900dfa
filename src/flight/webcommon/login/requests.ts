import type { AxiosRequestConfig } from 'axios';
import { type Answer, askProfile, type ExpressInfo } from '../../../common/signIn/signInClient';
import { ownSettings } from '../../../data/settings/ownSettings';
import type { ProfileClientSettings } from './profileSettings';

export const PROFILE_TIMEOUT_MS = 5000;

/** Never rejects: an error status resolves with its answer, a lost connection with nothing. */
export const getApiResponse = <Data = unknown>(
  method: string,
  url: string,
  data?: unknown,
  options: AxiosRequestConfig = {},
): Promise<Answer<Data>> =>
  askProfile<Data>({ showLoader: true, ...options, method, url, data, timeout: PROFILE_TIMEOUT_MS });

/** The headers of a profile request that needs no session. */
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

/** Where on the site somebody signs in or up. */
export type LoginSource = { signUpSource?: string; pageCategory?: string; pageComponent?: string };

/** The address of the web page, or on a phone that of the site. Sign-in and sign-up cannot go on without one. */
export function pageAddress(): string {
  // Code that was written for web pages finds an empty record there on the phone.
  const page: unknown = globalThis.location?.href;
  const address = typeof page === 'string' && page ? page : globalThis.DOMAIN;
  if (!address) throw new Error('There is no web page to sign in from');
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
  if (!token) throw new Error(`reCAPTCHA gave no token for ${action}`);
  return token;
}
