import { latestOnly } from '../../common/async/latestOnly';
import { WAITING_TIMEOUT_MS } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';
import { endSession, forgetSession } from '../../common/signIn/endSession';
import { SESSION_DAYS } from '../../common/signIn/sessionDays';
import {
  type Answer,
  type AuthType,
  hasExpired,
  identifyVisitor,
  isOutOfService,
  PROFILE_SHAPE,
  type ProfileAnswer,
  requestProfile,
  requestSession,
  SESSION_SHAPE,
  sessionCookies,
  sessionHeaders,
} from '../../common/signIn/signInClient';
import { createCookie, readCookie, readCookieNow } from '../../common/storage/deviceCookies';
import { service } from '../config/appServices';
import { type UserRecord, updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import type { FlightThunk } from '../store';
import { updateIsNewUser } from '../store/userActivityActions';

const AUTH_TYPE = 1;

/** Reasons why a sign-in failed. The text with the same name explains each of them. */
export type SignInFailure = 'SessionEnded' | 'SignInIncomplete' | 'SignInRefused' | 'SignInUnavailable';

const profileSettings = () => globalThis.torvikSetting.ProfileSettings;

/** A slow answer for an earlier session must not undo a newer sign-in or a sign-out. */
const lookUps = latestOnly();
export const cancelSignIn = lookUps.cancel;

const writeCookie = (...cookie: Parameters<typeof createCookie>): Promise<void> =>
  createCookie(...cookie).catch((error) => logFailure('A cookie was not stored', error));

function fetchProfile(
  sessionToken: string,
  signal?: AbortSignal,
  authType: AuthType = AUTH_TYPE,
): Promise<Answer<ProfileAnswer>> {
  const { UserDetailsUrl = '', DomainId } = profileSettings();
  return requestProfile({
    url: UserDetailsUrl,
    headers: sessionHeaders({ domainId: DomainId }, { authType, sessionToken }),
    shape: PROFILE_SHAPE,
    timeout: WAITING_TIMEOUT_MS,
    signal,
  });
}

/**
 * Resolves to true if the device has no session, or one that the service no longer accepts, which is then deleted.
 * Without a response the session is kept.
 */
export async function hasSessionEnded(): Promise<boolean> {
  const token = await readCookie('X-SessionToken');
  const authType = readCookieNow('X-AuthType') ?? undefined;
  if (token && !hasExpired(await fetchProfile(token, undefined, authType))) return false;
  const storedToken = await readCookie('X-SessionToken');
  // The traveller has signed in again meanwhile.
  if (storedToken && storedToken !== token) return false;
  await forgetSession();
  return true;
}

/** Resolves to undefined, or to the reason if the sign-in failed. */
export const signInBySession =
  (
    sessionToken: string,
    givenGuid?: string,
    email?: string,
    redemptionSource = '',
  ): FlightThunk<Promise<SignInFailure | undefined>> =>
  async (dispatch) => {
    const { signal, isLatest } = lookUps.start();
    const storedToken = await readCookie('X-SessionToken');
    const answer = await fetchProfile(sessionToken, signal);
    const visitor = await readCookie('ZUVedoravad');
    // The host may have signed a traveller in or out meanwhile. The session on the device must then stay unchanged.
    if (!isLatest() || readCookieNow('X-SessionToken') !== storedToken) return 'SignInUnavailable';
    if (hasExpired(answer)) {
      await forgetSession();
      return 'SessionEnded';
    }
    if (answer?.status !== 200) return 'SignInUnavailable';
    const profile = answer.data;
    // If the responses contain no id, the id of the last traveller is used, who may be another person.
    const { personGuid, visitorCookie } = identifyVisitor(visitor, givenGuid || profile.PersonGuid);
    const user: UserRecord = {
      ...profile,
      Pguid: personGuid,
      sessionToken,
      userName: [profile.FirstName, profile.LastName].filter(Boolean).join(' '),
      email: email || profile.Email,
    };
    const session = {
      userName: profile.FirstName,
      sessionToken,
      authType: AUTH_TYPE,
      domainId: profileSettings().DomainId,
    };
    for (const cookie of sessionCookies(session, visitorCookie, SESSION_DAYS.flights))
      void writeCookie(...cookie);

    globalThis.pguid = personGuid;
    dispatch(updateUserLogin(user));
    const redemption = service('getRedemptionData')(personGuid, redemptionSource);
    (dispatch as (action: typeof redemption) => unknown)(redemption);
    dispatch(updateIsNewUser(false));
    return undefined;
  };

export const signOut = (): FlightThunk<Promise<void>> => async (dispatch) => {
  lookUps.cancel();
  dispatch(updateUserLogout());
  await endSession();
};

type Session = { SessionToken: string; PersonGuid?: string };

/** Resolves to the session, or to the reason if there is none. */
export async function startSession(
  userName: string,
  password: string,
  recaptcha: string,
): Promise<Session | SignInFailure> {
  const { RecaptchaSignInUrl = '', DomainId = '' } = profileSettings();
  const info = {
    PageComponent: '-SignIn',
    PageCategory: '',
    PageReferrer: globalThis.DOMAIN,
    ApplicationOwnerName: DomainId.replace(/^www\./, ''),
    VQAffiliate: '',
    AffiliateSubCode: '',
  };
  const answer = await requestSession(
    { userName, password, recaptcha, info },
    { url: RecaptchaSignInUrl, shape: SESSION_SHAPE, timeout: WAITING_TIMEOUT_MS },
  );
  if (isOutOfService(answer)) return 'SignInUnavailable';
  const { SessionToken, PersonGuid } = answer?.data ?? {};
  if (SessionToken && answer?.status === 200) return { SessionToken, PersonGuid };
  return userName && password ? 'SignInRefused' : 'SignInIncomplete';
}
