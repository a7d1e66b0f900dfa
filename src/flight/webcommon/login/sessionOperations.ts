import type { AxiosRequestConfig } from 'axios';
import { createHttpClient } from '../../../common/http/createHttpClient';
import { currentPersonKey } from '../../../common/person';
import {
  type Answer,
  type AuthType,
  hasExpired,
  PROFILE_SHAPE,
  type ProfileAnswer,
  requestProfile,
  requestSession,
  sessionHeaders,
} from '../../../common/signIn/signInClient';
import {
  isLocalStorageSupported,
  removeFromLocalStorage,
  removeFromSessionStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from '../helpers/browserStorage';
import { createProfileCookieOperations } from './profileCookies';
import type { ProfileClientSettings } from './profileSettings';
import type { LoginProfile } from './profiles';
import {
  executeGrecaptcha,
  expressInfo,
  getApiResponse,
  type LoginSource,
  PROFILE_TIMEOUT_MS,
} from './requests';

export const USER_TIER = 'userTier';
/** Storage key under which the site's other pages look for the session. */
export const PAGE_SESSION = 'ember_simple_auth:session';

export type Credentials = LoginSource & { userName: string; password: string; optGDPRPolicy?: boolean };

export type LoyaltyPoints = { TotalPoint?: number; CurrentTierStatus?: unknown };

/** Signed-in traveller, as stored by the caller. */
export type UserSession = ProfileAnswer & {
  sessionToken: string;
  userName: string;
  email?: string;
  loyaltyData?: LoyaltyPoints;
};

export type UserDetailsRequest = {
  sessionToken: string;
  authType: AuthType;
  PersonGuid?: string;
  /** Lifetime of the session cookie, in days. */
  sessionTokenExp?: number;
  updateUserLogin?(session: UserSession | null): void;
  showLoader?: boolean;
};

type UserRecord = UserDetailsRequest & ProfileAnswer;

const fullName = ({ FirstName, LastName }: ProfileAnswer) =>
  FirstName ? [FirstName, LastName].filter(Boolean).join(' ') : 'Member';

const authenticators: Record<number, string> = { 1: 'authenticator:vq', 2: 'authenticator:facebook' };

export function createSessionOperations(
  profile: LoginProfile,
  settings: ProfileClientSettings,
  trackLogin: (label: string) => void,
) {
  const cookies = createProfileCookieOperations(settings, profile.sessionDays);
  let loadsLoyaltyData = profile.followsFeatures && Boolean(globalThis.FEATURES?.loadLoyaltyData);

  async function userLogin(request: Credentials, userRememberMe: boolean, options?: AxiosRequestConfig) {
    const { userName, password, optGDPRPolicy, pageComponent = '', signUpSource = '' } = request;
    const info = expressInfo(settings, request, `${pageComponent}-SignIn`);
    const recaptcha = await executeGrecaptcha('React_Signin');
    return requestSession(
      { userName, password, recaptcha, info, signUpSource, userRememberMe },
      { showLoader: true, ...options, url: settings.reCaptchaUrl, timeout: PROFILE_TIMEOUT_MS },
      globalThis.isGDPR ? { IsSubscribed: optGDPRPolicy } : undefined,
    );
  }

  /** Loads the loyalty points for the session in the cookies. */
  async function getLoyaltyPoints(options: AxiosRequestConfig = {}) {
    const answer = await createHttpClient({}).request<LoyaltyPoints>({
      ...options,
      url: settings.loyaltyPointsWithTierStatusUrl,
      headers: {
        ...sessionHeaders(settings, cookies.getProfileCookiesData()),
        'content-type': 'application/json; charset=utf-8',
      },
    });
    const userTier = answer.data.CurrentTierStatus;
    saveInSessionStorage(USER_TIER, userTier);
    globalThis.dataLayer?.push({ userTier });
    return answer;
  }

  function storeSession(record: UserRecord, personGuid: string, loyaltyData?: LoyaltyPoints): void {
    const { sessionToken, authType, sessionTokenExp, FirstName, LastName, Email, isNewUser } = record;
    const pageSession = {
      authenticator: authenticators[Number(authType)] ?? 'authenticator:googleplus',
      token: sessionToken,
      pid: personGuid,
      user: {
        first_name: FirstName || 'Member',
        last_name: LastName || '',
        auth_type: authType,
        email: Email || '',
        loyaltyData: loyaltyData ?? null,
        ...(profile.marksNewUsers && { isNewUser }),
      },
      isUserDetails: true,
    };
    cookies.createProfileCookies(fullName(record), sessionToken, authType, personGuid, sessionTokenExp);
    setTimeout(() => {
      saveInLocalStorage(PAGE_SESSION, pageSession);
      globalThis.loginCallBack?.(pageSession);
    }, 100);
  }

  function updateUserSession(record: UserRecord, loyaltyData?: LoyaltyPoints): void {
    if (record.PersonGuid) storeSession(record, record.PersonGuid, loyaltyData);
    const { updateUserLogin, ...user } = record;
    updateUserLogin?.({ ...user, userName: fullName(record), email: record.Email, loyaltyData });
  }

  async function endExpiredSession(request: UserDetailsRequest): Promise<void> {
    if (profile.reportsExpiry) request.updateUserLogin?.(null);
    const { sessionToken, authType } = cookies.getProfileCookiesData();
    if (await userLogout({ sessionToken, authType })) cookies.deleteProfileCookies();
  }

  async function handleUserDetails(
    request: UserDetailsRequest,
    answer: Answer<ProfileAnswer>,
  ): Promise<void> {
    const data = answer?.data;
    if (hasExpired(answer)) return endExpiredSession(request);
    // An error response may contain data as well, such as an error page.
    if (!data || answer?.status !== 200) {
      document.dispatchEvent(new CustomEvent('noUserDetails', { detail: request }));
      return;
    }
    globalThis.dataLayer?.push({ userSignedIn: true });
    const record = { ...request, ...data };
    updateUserSession(record);
    if (!loadsLoyaltyData) return;
    const owner = currentPersonKey();
    const points = await getLoyaltyPoints().catch(() => {
      trackLogin('google login error getLoyaltyPoints error');
    });
    if (points && currentPersonKey() === owner) updateUserSession(record, points.data);
  }

  /** Resolves to the service's raw response. The session is updated before the caller receives it. */
  function getUserDetails(request: UserDetailsRequest): Promise<Answer<ProfileAnswer>> {
    const before = currentPersonKey();
    const response = requestProfile({
      url: settings.getUserdetailsUrl,
      headers: sessionHeaders(settings, request),
      showLoader: request.showLoader ?? true,
      timeout: PROFILE_TIMEOUT_MS,
      shape: PROFILE_SHAPE,
    });
    response
      // If the traveller has signed in or out meanwhile, this response no longer applies.
      .then((answer) => (currentPersonKey() === before ? handleUserDetails(request, answer) : undefined))
      .catch(() => trackLogin('userDetails error'));
    return response;
  }

  /** Ends the session at the service and on the site's pages. The caller has to delete the cookies. */
  function userLogout(session: { sessionToken?: string | null; authType?: AuthType | null }) {
    const response = getApiResponse('GET', settings.signOutUrl, undefined, {
      headers: { 'Content-Type': 'application/json', ...sessionHeaders(settings, session) },
    });
    removeFromLocalStorage(PAGE_SESSION);
    removeFromSessionStorage(USER_TIER);
    globalThis.logoutCallBack?.();
    if (profile.isCurrent) {
      // Uses a new value each time, because other pages are notified only of changes.
      if (isLocalStorageSupported()) localStorage.setItem('logout_event', `logout${Math.random()}`);
      removeFromSessionStorage('travelersDetails');
    }
    return response;
  }

  return {
    ...cookies,
    userLogin,
    getUserDetails,
    userLogout,
    getLoyaltyPoints,
    enableLoyalitData(isEnabled: boolean): void {
      loadsLoyaltyData = isEnabled;
    },
  };
}
