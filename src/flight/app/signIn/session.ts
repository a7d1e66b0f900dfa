import axios, { isAxiosError } from 'axios';
import { latestOnly } from '../../../common/latestOnly';
import { logFailure } from '../../../common/safeLog';
import { service } from '../../config/appServices';
import { createCookie, readCookie } from '../../config/cookies';
import { type UserRecord, updateUserLogin, updateUserLogout } from '../../config/settingsBridge';
import type { FlightThunk } from '../../store';
import { updateIsNewUser } from '../actions';

type Profile = { FirstName?: string; LastName?: string; Email?: string; Message?: string };

const SESSION_COOKIES = ['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId'];
const VISITOR = 'ZUVedoravad';
const UNKNOWN_VISITOR = 'VQUserId=-223021206';
const ID_PART = 'ProfileUserId=';
const EXPIRED = 'Session Expired.';

/** A slow answer for an earlier session must not undo a newer sign-in or a sign-out. */
const lookUps = latestOnly('Another sign-in or a sign-out came first');

const writeCookie = (name: string, value: unknown, days: number): Promise<void> =>
  createCookie(name, value, days).catch((error) => logFailure('A cookie was not stored', error));

async function forgetSession(): Promise<void> {
  for (const name of SESSION_COOKIES) await writeCookie(name, '', -1);
}

async function fetchProfile(sessionToken: string): Promise<Profile | undefined> {
  const { UserDetailsUrl = '', DomainId } = globalThis.torvikSetting.ProfileSettings;
  const { data } = await axios.get<Profile | undefined>(UserDetailsUrl, {
    headers: { 'X-AuthType': 1, 'X-DomainId': DomainId, 'X-SessionToken': sessionToken },
    cancelToken: lookUps.start().cancelToken,
  });
  return data && data.Message !== EXPIRED ? data : undefined;
}

/** What the visitor cookie of an earlier session tells, completed by the id of this one. */
async function identify(personGuid?: string) {
  const cookie = await readCookie(VISITOR);
  const [visitor = ''] = cookie ? cookie.split('&') : [UNKNOWN_VISITOR];
  const known = personGuid || cookie?.split(ID_PART)[1];
  return { personGuid: known, visitorCookie: visitor + (known ? `&${ID_PART}${known}` : '') };
}

/** Signs the owner of the session in. Resolves with whether there is one: the service forgets old sessions. */
export const signInBySession =
  (
    sessionToken: string,
    givenGuid?: string,
    email?: string,
    redemptionSource = '',
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    const profile = await fetchProfile(sessionToken);
    if (!profile) {
      await forgetSession();
      return false;
    }
    const { personGuid, visitorCookie } = await identify(givenGuid);
    const user: UserRecord = {
      ...profile,
      Pguid: personGuid,
      sessionToken,
      userName: [profile.FirstName, profile.LastName].filter(Boolean).join(' '),
      email: email || profile.Email,
    };
    void writeCookie('X-User', profile.FirstName || 'Member', 365);
    void writeCookie('X-SessionToken', sessionToken, 365);
    void writeCookie('X-AuthType', '1', 365);
    void writeCookie('X-DomainId', globalThis.torvikSetting.ProfileSettings.DomainId, 1);
    void writeCookie(VISITOR, visitorCookie, 3650);

    globalThis.pguid = personGuid;
    dispatch(updateUserLogin(user));
    const redemption = service('getRedemptionData')?.(personGuid, redemptionSource);
    if (redemption) (dispatch as (action: typeof redemption) => unknown)(redemption);
    dispatch(updateIsNewUser(false));
    return true;
  };

export const signOut = (): FlightThunk<Promise<void>> => async (dispatch) => {
  lookUps.cancel();
  dispatch(updateUserLogout());
  await forgetSession();
};

/** Why nobody is signed in; the texts of the same names tell it. */
export type SignInFailure = 'SessionEnded' | 'SignInIncomplete' | 'SignInRefused' | 'SignInUnavailable';

type Session = { SessionToken: string; PersonGuid?: string };

/** Resolves with the new session, or with why there is none. */
export async function requestSession(
  UserName: string,
  Password: string,
  RecaptResponse: string,
): Promise<Session | SignInFailure> {
  const refusal = UserName && Password ? 'SignInRefused' : 'SignInIncomplete';
  const { RecaptchaSignInUrl = '', DomainId = '' } = globalThis.torvikSetting.ProfileSettings;
  const PageReferrer = globalThis.DOMAIN;
  try {
    const { data } = await axios.post<Partial<Session> | undefined>(RecaptchaSignInUrl, {
      EmailExpressOtherInfo: {
        PageComponent: '-SignIn',
        PageCategory: '',
        PageReferrer,
        ApplicationOwnerName: DomainId.replace(/^www\./, ''),
        VQAffiliate: '',
        AffiliateSubCode: '',
      },
      IsRememberMe: true,
      LoginAccepted: false,
      LoginFailed: false,
      PageReferrer,
      UserName,
      Password,
      RecaptChallenge: '',
      RecaptResponse,
      SignupSource: '.SignIn.CRM',
      userRememberMe: false,
    });
    return data?.SessionToken ? (data as Session) : refusal;
  } catch (error) {
    logFailure('The sign-in failed', error);
    const status = isAxiosError(error) ? error.response?.status : undefined;
    return status && status < 500 ? refusal : 'SignInUnavailable';
  }
}
