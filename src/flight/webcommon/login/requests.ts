import axios, { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { ProfileSettings } from '../../../data/settings/ProfileSettings';
import type { AuthType } from './profileCookies';
import type { ProfileClientSettings } from './profileSettings';

export type Answer<Data> = AxiosResponse<Data> | undefined;

/** Never rejects: an error status resolves with its answer, a lost connection with nothing. */
export async function getApiResponse<Data = unknown>(
  method: string,
  url: string,
  data?: unknown,
  options: AxiosRequestConfig = {},
): Promise<Answer<Data>> {
  try {
    return await axios.request<Data>({ showLoader: true, ...options, method, url, data, timeout: 5000 });
  } catch (failure) {
    return isAxiosError<Data>(failure) ? failure.response : undefined;
  }
}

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

export const sessionHeaders = (
  { domainId }: ProfileClientSettings,
  session: { authType?: AuthType | null; sessionToken?: string | null },
) => ({ 'X-AuthType': session.authType, 'X-DomainId': domainId, 'X-SessionToken': session.sessionToken });

/** Where on the site somebody signs in or up. */
export type LoginSource = { signUpSource?: string; pageCategory?: string; pageComponent?: string };

/** The address of the web page. Sign-in and sign-up report it and cannot go on without one. */
export function pageAddress(): string {
  // Code that was written for web pages finds an empty record there on the phone.
  const address: unknown = globalThis.location?.href;
  if (!address || typeof address !== 'string') throw new Error('There is no web page to sign in from');
  return address;
}

export const expressInfo = (settings: ProfileClientSettings, source: LoginSource, pageComponent: string) => ({
  PageComponent: pageComponent,
  PageCategory: source.pageCategory || '',
  PageReferrer: pageAddress(),
  ApplicationOwnerName: settings.ApplicationOwnerName,
  VQAffiliate: globalThis.appSettings?.affiliateId || '',
  AffiliateSubCode: globalThis.appSettings?.vqSubAffiliate || '',
});

export const recaptchaSiteKey = () =>
  globalThis.torvikSetting?.ProfileSettings?.RecaptchaSiteKey || ProfileSettings.RecaptchaSiteKey;

export async function executeGrecaptcha(action: string): Promise<string> {
  const token = await globalThis.grecaptcha?.execute?.(recaptchaSiteKey(), { action });
  if (!token) throw new Error(`reCAPTCHA gave no token for ${action}`);
  return token;
}
