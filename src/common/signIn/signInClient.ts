import { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import type { AnswerShape } from '../http/answerShape';
import { createHttpClient } from '../http/createHttpClient';
import { logFailure } from '../safeLog';

export type Answer<Data> = AxiosResponse<Data> | undefined;
/** Sign-in method: 1 for e-mail and password, 2 for Facebook, 3 for Google. A string when read from a cookie. */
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

/** Context of a sign-in or sign-up, as recorded by the profile service. */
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
  /** Token of the reCAPTCHA check, valid for one attempt. */
  recaptcha: string;
  info: ExpressInfo;
  signUpSource?: string;
  userRememberMe?: boolean;
};

/** A response that does not have the expected `shape` is treated as no response. */
type ProfileRequest = { url: string; shape?: AnswerShape } & Pick<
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

/** Never rejects: resolves to the response even for an error status, and to undefined if there is none. */
export async function callProfileService<Data>(request: AxiosRequestConfig): Promise<Answer<Data>> {
  try {
    return await createHttpClient({}).request<Data>(request);
  } catch (failure) {
    logFailure('The request to the profile service failed', failure);
    return isAxiosError<Data>(failure) ? failure.response : undefined;
  }
}

export function requestSession(credentials: Credentials, request: ProfileRequest, more: object = {}) {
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
  return callProfileService<SessionAnswer>({ ...request, method: 'POST', data });
}

/**
 * True if the service failed or did not respond. A plain text response comes from a proxy in front of the service and
 * says nothing about the password.
 */
export const isOutOfService = (answer: Answer<unknown>): boolean =>
  !answer || answer.status >= 500 || (typeof answer.data === 'string' && answer.data !== '');

export const requestProfile = (request: ProfileRequest) =>
  callProfileService<ProfileAnswer>({ ...request, method: 'GET' });

export const sessionHeaders = (
  { domainId }: { domainId?: string },
  session: { authType?: AuthType | null; sessionToken?: string | null },
) => ({ 'X-AuthType': session.authType, 'X-DomainId': domainId, 'X-SessionToken': session.sessionToken });

export const SESSION_EXPIRED = 'Session Expired.';
export const hasExpired = (answer: Answer<ProfileAnswer>): boolean =>
  answer?.data?.Message === SESSION_EXPIRED;

/**
 * Returns the visitor cookie with the member's id. The visitor's anonymous id always stays. Without `givenGuid`, the id
 * of the last member stays too.
 */
export function identifyVisitor(cookie: string | null, givenGuid?: string) {
  const visitor = cookie?.split('&')[0] || NEW_VISITOR;
  const personGuid = givenGuid || cookie?.split(ID_PART)[1];
  return { personGuid, visitorCookie: visitor + (personGuid ? `&${ID_PART}${personGuid}` : '') };
}

type Session = { userName?: string; sessionToken: string; authType: AuthType; domainId?: string };

/** Returns the cookies of a session, each with its name, value and lifetime in days. */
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
