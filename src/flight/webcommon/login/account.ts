import type { Answer, SessionAnswer } from '../../../common/signIn/signInClient';
import { cookieManager } from '../cookieManager';
import { type ProfileClientSettings, sourceApplicationName } from './profileSettings';
import type { LoginProfile } from './profiles';
import {
  executeGrecaptcha,
  expressInfo,
  getApiResponse,
  headerOptions,
  type LoginSource,
  pageAddress,
} from './requests';

export type NewsletterRequest = Pick<LoginSource, 'pageCategory' | 'pageComponent'> & {
  userName: string;
  optGDPRPolicy?: boolean;
};
export type AccountRequest = LoginSource & NewsletterRequest & { isNewsletter?: boolean };
export type Registration = LoginSource &
  NewsletterRequest & { firstName: string; lastName: string; password: string };

type AccountData = { StatusId?: number; AlreadyRegistered?: boolean; IsActive?: boolean };
/** Status of an account. The newer sign-up service returns the fields directly, the older one in `data`. */
export type AccountStatus = AccountData & { data?: AccountData };

export type AccountCheck = {
  settings: ProfileClientSettings;
  isSignUpV2: boolean;
  registerForNewsletter(request: NewsletterRequest): Promise<unknown>;
};

const isEuropean = () => globalThis.continentCode === 'EU';
const withEmail = (address: string, email: string) => address + encodeURIComponent(email);

async function accountStatus(answer: Answer<AccountData>, isSignUpV2: boolean): Promise<AccountStatus> {
  if (answer?.status !== 200) throw answer;
  const { data } = answer;
  if (isSignUpV2) return data || {};
  return data?.StatusId ? answer : { data: { StatusId: data?.AlreadyRegistered ? 1 : 0 } };
}

/**
 * Checks whether an address has an account. If the visitor wants the newsletter, signs the address up only after the
 * check, because in Europe the response says whether the visitor has agreed.
 */
export async function checkAccount(check: AccountCheck, request: AccountRequest) {
  const { settings, isSignUpV2 } = check;
  const { userName } = request;
  const isGdpr = isEuropean();
  const AccessToken = await executeGrecaptcha('React_isRegistered');
  const statusUrl = withEmail(settings.checkUserStatusUrl || settings.checkIfUserExistsUrl, userName);
  const answer = isSignUpV2
    ? await getApiResponse<AccountData>(
        'POST',
        settings.checkUserStatusUrlV2,
        { userEmailAddress: userName, isGdpr, AccessToken },
        headerOptions(settings),
      )
    : await getApiResponse<AccountData>(
        'GET',
        isGdpr ? `${statusUrl}&isgdpr=true` : statusUrl,
        undefined,
        headerOptions(settings),
      );
  const status = await accountStatus(answer, isSignUpV2);
  if (request.isNewsletter && answer?.data) {
    void check.registerForNewsletter({ ...request, optGDPRPolicy: isGdpr ? answer.data.IsActive : true });
  }
  return status;
}

/**
 * Variant for the web site's flight pages: the visitor's own choice decides on the newsletter, whatever the check
 * returns.
 */
export async function checkAccountAfterNewsletter(check: AccountCheck, request: AccountRequest) {
  const { settings, isSignUpV2 } = check;
  if (request.isNewsletter) void check.registerForNewsletter(request);
  await executeGrecaptcha('React_isRegistered');
  const address = isSignUpV2
    ? settings.checkUserStatusUrlNew
    : settings.checkUserStatusUrl || settings.checkIfUserExistsUrl;
  const url = withEmail(address, request.userName);
  const answer = await getApiResponse<AccountData>('GET', url, undefined, headerOptions(settings));
  return accountStatus(answer, isSignUpV2);
}

/** Variant for the web site's find-my-booking pages, which returns the service's raw response. */
export async function checkAccountPlainly(check: AccountCheck, request: AccountRequest) {
  if (request.isNewsletter) void check.registerForNewsletter(request);
  await executeGrecaptcha('React_isRegistered');
  return getApiResponse<AccountData>('GET', withEmail(check.settings.checkIfUserExistsUrl, request.userName));
}

export const consentByRegion = ({ optGDPRPolicy }: NewsletterRequest) => ({
  ConsentRegion: globalThis.continentCode || '',
  IsActive: optGDPRPolicy,
});

export const consentByFlag = ({ optGDPRPolicy }: NewsletterRequest) => ({
  IsActive: true,
  ...(globalThis.isGDPR && { IsSubscribed: optGDPRPolicy }),
});

/** Data that the newsletter service receives about a subscriber who entered only an e-mail address. */
export const anonymousSubscriber = {
  FlowType: 1,
  FirstName: 'Anonymous',
  Lastname: 'Anonymous',
  Address2: '',
  City: '',
  State: '',
  Zip: '',
  Country: '',
  Phone: '',
  Fax: '',
  OriginCity: '',
  Gender: '',
  FavoriteDeals: '',
  DestinationCity: '',
  Destination: '',
  CampaignId: '5',
  AdditionInfo: '',
};

const getNewsletterData = (settings: ProfileClientSettings, pageComponent = '', pageCategory = '') => ({
  ...anonymousSubscriber,
  Address1: '',
  ApplicationOwnerName: settings.ApplicationOwnerName,
  CookieUidValue: cookieManager.readCookie('uid'),
  PageComponent: pageComponent,
  PageReferrer: pageAddress(),
  PageCategory: pageCategory,
  VQAffiliate: globalThis.appSettings?.affiliateId || 'NoAffiliate',
});

/** Creates the operations that require no sign-in: account check, registration, passwords and newsletter. */
export function createAccountOperations(
  profile: LoginProfile,
  settings: ProfileClientSettings,
  isSignUpV2: boolean,
) {
  const post = <Data>(url: string, body: object) =>
    getApiResponse<Data>('POST', url, body, headerOptions(settings));

  function registerForNewsletter(request: NewsletterRequest) {
    const { pageComponent, pageCategory, userName } = request;
    const body = {
      SubscriptionData: getNewsletterData(settings, pageComponent, pageCategory),
      ...profile.newsletterConsent(request),
    };
    return getApiResponse('POST', settings.newsletterUrl, body, { headers: { 'X-EmailId': userName } });
  }

  async function registerUser(request: Registration) {
    const { userName, firstName, lastName, password } = request;
    if (profile.isCurrent && isEuropean()) void registerForNewsletter(request);
    return post<SessionAnswer[]>(isSignUpV2 ? settings.signUpUrlNew : settings.signUpUrl, {
      DOB: isSignUpV2 ? null : '',
      Email: userName,
      EmailExpressOtherInfo: expressInfo(settings, request, `${request.pageComponent || ''}-SignUp`),
      FirstName: firstName,
      Gender: null,
      IsNewsletterEnable: true,
      LastName: lastName,
      LoginFailed: false,
      LoginAccepted: false,
      PageReferrer: pageAddress(),
      Password: password,
      SignupSource: `${request.signUpSource || ''}.SignUp`,
      UserInfo: { Email: userName, DomainId: '', Password: '', IsActive: true },
      userRememberMe: false,
    });
  }

  return {
    isRegisteredUser: (request: AccountRequest) =>
      profile.checkAccount({ settings, isSignUpV2, registerForNewsletter }, request),
    registerForNewsletter,
    registerUser,
    recoverPassword: ({ username, token }: { username: string; token: string }) =>
      post(settings.forgotPasswordUrl, {
        UserName: username,
        RecaptResponse: token,
        SourceApplicationName: sourceApplicationName(settings),
      }),
    resendVerifyLink: ({ username }: { username: string }) =>
      post(settings.resendVerifyUrl, { EmailAddress: username }),
    resetTempPassword: (request: { userName: string; tempPassword: string; newPassword: string }) =>
      getApiResponse('PUT', settings.resetTempPasswordUrl, {
        UserName: request.userName,
        TempPassword: request.tempPassword,
        NewPassword: request.newPassword,
        IsRememberMe: true,
      }),
  };
}
