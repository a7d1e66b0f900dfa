import { logFailure } from '../../../common/safeLog';
import { SESSION_DAYS } from '../../../common/signIn/sessionDays';
import {
  identifyVisitor,
  isOutOfService,
  requestSession,
  SESSION_SHAPE,
  sessionCookies,
} from '../../../common/signIn/signInClient';
import { getDomain, getUrls } from '../../../kit/addresses/siteAddresses';
import { CookieName, createCookie, readCookie } from '../../services/frame/siteCookies';

/** How long the device remembers its last traveller, in days. */
const VISITOR_DAYS = 365;
/** Type of signing in with an e-mail address and a password. */
const AUTH_TYPE = 1;
const SIGN_IN_PATH = '/profiles/publicapi/v5/Authentication/RecaptchaSignIn';
const USER_AGENT = 'REACT_NATIVE_IOS mobile @4.69.0';

type TypedCredentials = { UserName: string; Password: string; RecaptResponse: string };

/**
 * Number of the latest attempt. Responses to earlier ones are ignored, because another traveller may have signed in
 * since, or the form may have been closed.
 */
let attempts = 0;
export const cancelSignIn = (): void => {
  attempts += 1;
};

/** Why signing in failed, as the name of the text that explains it. */
export type LoginFailure = 'SignInIncomplete' | 'LoginRefused' | 'LoginUnavailable';

type Outcome = 'signedIn' | 'givenUp' | LoginFailure;

/** Signs the traveller in and saves the session in cookies. */
async function openSession(typed: TypedCredentials): Promise<Outcome> {
  const { UserName, Password, RecaptResponse } = typed;
  attempts += 1;
  const attempt = attempts;
  const domainId = globalThis.torvikSetting?.ProfileSettings?.DomainId ?? '';
  const info = {
    PageComponent: '-SignIn',
    PageCategory: '',
    PageReferrer: `${getUrls().ZENTARO_MWEB}/`,
    ApplicationOwnerName: domainId.replace(/^www\./, ''),
    VQAffiliate: '',
    AffiliateSubCode: '',
  };
  const answer = await requestSession(
    { userName: UserName.trim(), password: Password, recaptcha: RecaptResponse, info },
    { url: getDomain() + SIGN_IN_PATH, shape: SESSION_SHAPE, headers: { 'User-Agent': USER_AGENT } },
  );
  if (attempt !== attempts) return 'givenUp';
  const { SessionToken: sessionToken, PersonGuid } = answer?.data ?? {};
  // A refusal arrives as a response as well. It must not replace a valid session.
  if (answer?.status !== 200 || !sessionToken) {
    if (isOutOfService(answer)) return 'LoginUnavailable';
    if (!UserName || !Password) return 'SignInIncomplete';
    // Without a CAPTCHA token, a refusal does not mean that the password is wrong.
    return RecaptResponse ? 'LoginRefused' : 'LoginUnavailable';
  }

  const { visitorCookie } = identifyVisitor(await readCookie(CookieName.VQ_TRAVELLER), PersonGuid);
  const session = { sessionToken, authType: AUTH_TYPE, domainId };
  for (const [name, value, days] of sessionCookies(session, visitorCookie, SESSION_DAYS.trips, VISITOR_DAYS))
    if (name !== CookieName.X_USER) await createCookie(name, value, days);
  return 'signedIn';
}

export const signInToTrips = (typed: TypedCredentials): Promise<Outcome> =>
  openSession(typed).catch((error): LoginFailure => {
    logFailure('Failed to sign in to the Trips app', error);
    return 'LoginUnavailable';
  });
