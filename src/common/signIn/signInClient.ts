import { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import type { AnswerShape } from '../answerShape';
import { createHttpClient } from '../createHttpClient';
import { logFailure } from '../safeLog';

export type Answer<Data> = AxiosResponse<Data> | undefined;
/** How somebody signed in: 1 with an e-mail address, 2 with Facebook, 3 with Google. Cookies hold it as text. */
export type AuthType = number | string;
export type SessionAnswer = { SessionToken?: string; PersonGuid?: string; Message?: string };
export type ProfileAnswer = {
  Message?: string;
  FirstName?: string;
  LastName?: string;
  Email?: string;
  PersonGuid?: string;
  isNewUser?: boolean;
};

/** Where and for what somebody signs in or up, as the profile service keeps it. */
export type ExpressInfo = {
  PageComponent: string;
  PageCategory: string;
  PageReferrer: string;
  ApplicationOwnerName?: string;
  VQAffiliate: string;
  AffiliateSubCode: string;
};

export type Credentials = {
  userName: string;
  password: string;
  /** The token of the reCAPTCHA check; good for one attempt. */
  recaptcha: string;
  info: ExpressInfo;
  signUpSource?: string;
  userRememberMe?: boolean;
};

/** The sign-in service and the answers that are of use; anything else counts as no answer. */
type Asked = { url: string; shape?: AnswerShape } & Pick<
  AxiosRequestConfig,
  'headers' | 'timeout' | 'showLoader' | 'signal'
>;

export const SESSION_SHAPE: AnswerShape = [{ SessionToken: 'string' }, { Message: 'string' }];
export const PROFILE_SHAPE: AnswerShape = [
  { Email: 'string' },
  { FirstName: 'string' },
  { Message: 'string' },
];

const NEW_VISITOR = 'VQUserId=-223021206';
const ID_PART = 'ProfileUserId=';

/** Never rejects: an error status resolves with its answer, a lost connection with nothing. */
export async function askProfile<Data>(request: AxiosRequestConfig): Promise<Answer<Data>> {
  try {
    return await createHttpClient({}).request<Data>(request);
  } catch (failure) {
    logFailure('The profile service did not do as asked: ', failure);
    return isAxiosError<Data>(failure) ? failure.response : undefined;
  }
}

export function requestSession(credentials: Credentials, asked: Asked, more: object = {}) {
  const { userName, password, recaptcha, info, signUpSource = '', userRememberMe = false } = credentials;
  const data = {
    EmailExpressOtherInfo: info,
    IsRememberMe: true,
    LoginAccepted: false,
    LoginFailed: false,
    PageReferrer: info.PageReferrer,
    UserName: userName,
    Password: password,
    RecaptChallenge: '',
    RecaptResponse: recaptcha,
    SignupSource: `${signUpSource}.SignIn.CRM`,
    userRememberMe,
    ...more,
  };
  return askProfile<SessionAnswer>({ ...asked, method: 'POST', data });
}

/** A page of text comes from what stands before the service: it says nothing about the password. */
export const isOutOfService = (answer: Answer<unknown>): boolean =>
  !answer || answer.status >= 500 || (typeof answer.data === 'string' && answer.data !== '');

export const requestProfile = (asked: Asked) => askProfile<ProfileAnswer>({ ...asked, method: 'GET' });

export const sessionHeaders = (
  { domainId }: { domainId?: string },
  session: { authType?: AuthType | null; sessionToken?: string | null },
) => ({ 'X-AuthType': session.authType, 'X-DomainId': domainId, 'X-SessionToken': session.sessionToken });

/** So the services say that they have forgotten a session. */
export const SESSION_EXPIRED = 'Session Expired.';
export const hasExpired = (answer: Answer<ProfileAnswer>): boolean =>
  answer?.data?.Message === SESSION_EXPIRED;

/** The visitor cookie: the anonymous id stays, whoever signs in. Without a new id the last traveller's counts. */
export function identifyVisitor(cookie: string | null, givenGuid?: string) {
  const visitor = cookie?.split('&')[0] || NEW_VISITOR;
  const personGuid = givenGuid || cookie?.split(ID_PART)[1];
  return { personGuid, visitorCookie: visitor + (personGuid ? `&${ID_PART}${personGuid}` : '') };
}

type Session = { userName?: string; sessionToken: string; authType: AuthType; domainId?: string };

/** Name, value and days of the cookies that a session lives in. */
export const sessionCookies = (
  { userName, sessionToken, authType, domainId }: Session,
  visitorCookie: string,
  sessionDays: number,
  visitorDays = 3650,
): [name: string, value: string, days: number][] => [
  ['X-User', userName || 'Member', 365],
  ['X-SessionToken', sessionToken, sessionDays],
  ['X-AuthType', String(authType), 365],
  ['X-DomainId', domainId ?? '', 1],
  ['ZUVedoravad', visitorCookie, visitorDays],
];
