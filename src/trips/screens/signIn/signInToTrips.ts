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

/** So long the device knows its last traveller. */
const VISITOR_DAYS = 365;
/** With an e-mail address and a password. */
const AUTH_TYPE = 1;
const SIGN_IN_PATH = '/profiles/publicapi/v5/Authentication/RecaptchaSignIn';
const USER_AGENT = 'REACT_NATIVE_IOS mobile @4.69.0';

type TypedCredentials = { UserName: string; Password: string; RecaptResponse: string };

/** Only the answer to the latest attempt counts: somebody may have signed in since, or have left the form. */
let attempts = 0;
export const giveUpSigningIn = (): void => {
  attempts += 1;
};

/** Why nobody was signed in, as the text that tells it. */
export type LoginFailure = 'SignInIncomplete' | 'LoginRefused' | 'LoginUnavailable';

type Outcome = 'signedIn' | 'givenUp' | LoginFailure;

/** Writes the session of whoever signs in into the cookies. */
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
  // A refusal comes as an answer too. It must not take the place of a session that is good.
  if (answer?.status !== 200 || !sessionToken) {
    if (isOutOfService(answer)) return 'LoginUnavailable';
    if (!UserName || !Password) return 'SignInIncomplete';
    // Without the token of the person check a refusal says nothing about the password.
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
    logFailure('Nobody was signed in', error);
    return 'LoginUnavailable';
  });
