import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { webCommon } from '.';
import { cookieManager } from './cookieManager';
import { webCommonAir } from './variants/air';
import { webCommonMyTrips } from './variants/findBooking';
import { webCommonWidget } from './variants/widget';

const instances = { main: webCommon, air: webCommonAir, widget: webCommonWidget, mytrips: webCommonMyTrips };
type Name = keyof typeof instances;
const names = Object.keys(instances) as Name[];
const { loginHelpers } = webCommon;
const PAGE = 'https://m.zentaro.example/air/book';

function pageStorage() {
  const entries = new Map<string, string>();
  return {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, text: string) => void entries.set(key, text),
    removeItem: (key: string) => void entries.delete(key),
  };
}

type Reply = { status?: number; data?: unknown };
let replies: Record<string, Reply | 'lost'>;
let requests: InternalAxiosRequestConfig[];

const pathOf = ({ url = '' }: { url?: string }) => url.split('/').at(-1)!;
const lastRequest = () => requests.at(-1)!;
const bodyOf = (request: InternalAxiosRequestConfig) => JSON.parse(request.data);

beforeEach(() => {
  jest.useFakeTimers();
  replies = {};
  requests = [];
  axios.defaults.adapter = async (config) => {
    requests.push(config);
    const reply = replies[pathOf(config)] ?? {};
    if (reply === 'lost') throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    const answer = { status: 200, data: {}, statusText: '', headers: {}, config, ...reply };
    if (answer.status < 400) return answer;
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, undefined, answer);
  };
  globalThis.grecaptcha = { execute: async () => 'token-1' };
  globalThis.dataLayer = [];
  globalThis.continentCode = undefined;
  globalThis.FB = undefined;
  const page = { localStorage: pageStorage(), sessionStorage: pageStorage(), location: { href: PAGE } };
  for (const [name, value] of Object.entries(page)) {
    Object.defineProperty(globalThis, name, { value, configurable: true });
  }
  Object.defineProperty(navigator, 'cookieEnabled', { value: true, configurable: true });
  loginHelpers.deleteProfileCookies();
  cookieManager.deleteCookie('ZUVedoravad');
  loginHelpers.enableLoyalitData(false);
});
afterEach(() => jest.useRealTimers());

const signedIn = (sessionToken = 's1') => loginHelpers.createProfileCookies('Ann Lee', sessionToken, 1, 'g1');

describe('getApiResponse', () => {
  test('resolves with the response of any status, and with undefined when there is no response', async () => {
    replies = { refused: { status: 401, data: 'no' }, gone: 'lost' };
    const refused = await loginHelpers.getApiResponse('POST', '/refused', { a: 1 }, { timeout: 9 });
    expect(refused).toMatchObject({ status: 401, data: 'no' });
    expect(lastRequest()).toMatchObject({ timeout: 5000, showLoader: true });
    expect(await loginHelpers.getApiResponse('GET', '/gone')).toBeUndefined();
  });
});

describe('profile settings', () => {
  test('are shared by all instances except find-my-booking, and an undefined value keeps the old one', () => {
    const pointsUrl = loginHelpers.profileSettings.loyaltyPointsWithTierStatusUrl;
    loginHelpers.setProfileSettings({
      domainId: 'www.m.farefilm.example',
      loyaltyPointsWithTierStatusUrl: undefined,
    });
    expect(names.map((name) => instances[name].loginHelpers.profileSettings.domainId)).toEqual([
      'www.m.farefilm.example',
      'www.m.farefilm.example',
      'www.m.farefilm.example',
      'www.zentaro.example',
    ]);
    expect(loginHelpers.profileSettings).toMatchObject({
      ApplicationOwnerName: 'farefilm.example',
      loyaltyPointsWithTierStatusUrl: pointsUrl,
    });
    expect(globalThis.PROFILE_SETTINGS).toBe(loginHelpers.profileSettings);
    loginHelpers.setProfileSettings({ domainId: 'www.zentaro.example' });
  });
});

test.each([
  ['main', 90],
  ['air', 2],
  ['widget', 90],
  ['mytrips', 2],
] as const)('%s: the session cookie lasts %d days when the caller gives no duration', (name, days) => {
  instances[name].loginHelpers.createProfileCookies('', 's1', 1, 'g1');
  expect(cookieManager.readCookie('X-User')).toBe('Member');
  jest.advanceTimersByTime((days - 0.1) * 86_400_000);
  expect(cookieManager.readCookie('X-SessionToken')).toBe('s1');
  jest.advanceTimersByTime(0.2 * 86_400_000);
  expect(cookieManager.readCookie('X-SessionToken')).toBeNull();
});

test("signing in and out keeps the visitor's anonymous id in the visitor cookie", () => {
  signedIn();
  expect(cookieManager.readCookie('ZUVedoravad')).toBe('VQUserId=-223021206&ProfileUserId=g1');
  cookieManager.createCookie('ZUVedoravad', 'VQUserId=42&ProfileUserId=old&x=1', 1);
  signedIn();
  loginHelpers.deleteProfileCookies();
  expect(loginHelpers.getProfileCookiesData()).toEqual({
    traveller: 'VQUserId=42&ProfileUserId=g1',
    authType: null,
    domainId: null,
    sessionToken: null,
    user: null,
  });
});

describe('signing in', () => {
  const credentials = {
    userName: 'ann@x.example',
    password: 'secret',
    pageComponent: 'Pay',
    signUpSource: 'App',
  };

  test('sends the reCAPTCHA token with the credentials', async () => {
    replies.RecaptchaSignIn = { data: { SessionToken: 's1', PersonGuid: 'g1' } };
    const answer = await loginHelpers.manageUserAction('userLogin', credentials);
    expect(answer?.data).toEqual({ SessionToken: 's1', PersonGuid: 'g1' });
    expect(bodyOf(lastRequest())).toMatchObject({
      UserName: 'ann@x.example',
      RecaptResponse: 'token-1',
      SignupSource: 'App.SignIn.CRM',
      userRememberMe: false,
      EmailExpressOtherInfo: { PageComponent: 'Pay-SignIn', PageReferrer: PAGE },
    });
    expect(lastRequest().headers['X-DomainId']).toBe('www.zentaro.example');
  });

  test.each([
    ['is not loaded', undefined],
    ['returns an empty token', { execute: async () => '' }],
  ])('fails without sending a request when reCAPTCHA %s', async (_, grecaptcha) => {
    globalThis.grecaptcha = grecaptcha;
    await expect(loginHelpers.userLogin(credentials, false)).rejects.toThrow('reCAPTCHA');
    await expect(loginHelpers.isRegisteredUser(credentials)).rejects.toThrow('reCAPTCHA');
    expect(requests).toEqual([]);
  });

  test("registration sends the site's domain as the referrer when there is no web page", async () => {
    const location = { href: { split: () => [] } };
    Object.defineProperty(globalThis, 'location', { value: location, configurable: true });
    const person = { ...credentials, firstName: 'Ann', lastName: 'Lee' };
    await loginHelpers.manageUserAction('registerUser', person);
    expect(bodyOf(lastRequest())).toMatchObject({ PageReferrer: globalThis.DOMAIN });
  });

  test('Facebook sign-in rejects when the SDK is missing, the traveller cancels or the service returns 204', async () => {
    const signIn = () => loginHelpers.manageUserAction('facebookLogin', credentials);
    await expect(signIn()).rejects.toBe('FB not found!');
    globalThis.FB = { getLoginStatus: (tell) => tell({ status: 'unknown' }), login: (tell) => tell({}) };
    await expect(signIn()).rejects.toBe('FB error');
    replies.SocialSignIn = { status: 204 };
    globalThis.FB.login = (tell) => tell({ authResponse: { accessToken: 'fb-1' } });
    await expect(signIn()).rejects.toMatchObject({ status: 204 });
    expect(bodyOf(lastRequest())).toMatchObject({ SocialKey: 'fb-1', AuthType: 2 });
  });

  test.each([
    ['main', 'Mobile.GoogleOneTap.Pay'],
    ['mytrips', 'mobileweb-google-onetap'],
  ] as const)('%s: a Google One Tap credential signs the traveller in', async (name, pageComponent) => {
    replies.SocialSignIn = { data: { SessionToken: 's3', PersonGuid: 'g3' } };
    replies.userdetails = { data: { FirstName: 'Ann', isNewUser: true } };
    const updateUserLogin = jest.fn();
    const answer = { response: { credential: 'one-tap' }, sourceParam: credentials, isMobile: true };
    await instances[name].loginHelpers.handleNewOneTapCredentialResponse({ ...answer, updateUserLogin });
    await jest.advanceTimersByTimeAsync(100);
    const { user } = JSON.parse(localStorage.getItem('ember_simple_auth:session')!);
    expect('isNewUser' in user).toBe(name === 'main');
    const [exchange, details] = requests;
    expect(exchange!.headers).toMatchObject({ 'X-AuthType': '3', 'X-OneTapSignin': 'true' });
    expect(bodyOf(exchange!).EmailExpressOtherInfo.PageComponent).toBe(pageComponent);
    expect(details!.headers['X-SessionToken']).toBe('s3');
    expect(updateUserLogin).toHaveBeenCalledWith(expect.objectContaining({ userName: 'Ann' }));
  });
});

describe('getUserDetails', () => {
  const request = { sessionToken: 's1', authType: '1', PersonGuid: 'g1', sessionTokenExp: 2 };
  const load = (name: Name, updateUserLogin: jest.Mock) =>
    instances[name].loginHelpers.manageUserAction('getUserDetails', { ...request, updateUserLogin });

  test('stores the session before it resolves, then stores it again with the loyalty points', async () => {
    loginHelpers.enableLoyalitData(true);
    replies.userdetails = { data: { FirstName: 'Ann', LastName: 'Lee', Email: 'ann@x.example' } };
    replies.LoyaltyPointsWithTierStatus = { data: { TotalPoint: 70, CurrentTierStatus: 'GOLD' } };
    const updateUserLogin = jest.fn();
    await load('main', updateUserLogin);
    expect(updateUserLogin).toHaveBeenCalledTimes(1);
    expect(cookieManager.readCookie('X-User')).toBe('Ann Lee');

    await jest.advanceTimersByTimeAsync(100);
    expect(updateUserLogin).toHaveBeenLastCalledWith(
      expect.objectContaining({
        sessionToken: 's1',
        userName: 'Ann Lee',
        email: 'ann@x.example',
        loyaltyData: { TotalPoint: 70, CurrentTierStatus: 'GOLD' },
      }),
    );
    expect(JSON.parse(localStorage.getItem('ember_simple_auth:session')!)).toMatchObject({
      authenticator: 'authenticator:vq',
      pid: 'g1',
      user: { loyaltyData: { TotalPoint: 70 } },
    });
    expect(sessionStorage.getItem('userTier')).toBe('"GOLD"');
  });

  test.each(names)('%s signs out instead of storing an expired session', async (name) => {
    signedIn('old');
    replies.userdetails = { data: { Message: 'Session Expired.', PersonGuid: 'g1' } };
    const updateUserLogin = jest.fn();
    await load(name, updateUserLogin);
    await jest.advanceTimersByTimeAsync(100);
    expect(requests.map(pathOf)).toEqual(['userdetails', 'SignOut']);
    expect(cookieManager.readCookie('X-SessionToken')).toBeNull();
    expect(localStorage.getItem('ember_simple_auth:session')).toBeNull();
    expect(updateUserLogin.mock.calls).toEqual(name === 'main' ? [[null]] : []);
  });
});

test('a failed user details request does not sign the traveller in', async () => {
  replies.userdetails = { status: 500, data: 'Server error' };
  const updateUserLogin = jest.fn();
  const request = { sessionToken: 's1', authType: 1, PersonGuid: 'g1', updateUserLogin };
  const answer = await loginHelpers.manageUserAction('getUserDetails', request);
  expect(answer?.status).toBe(500);
  expect(updateUserLogin).not.toHaveBeenCalled();
  expect(cookieManager.readCookie('X-SessionToken')).toBeNull();
});

test('signing out removes the stored loyalty tier and writes the logout event for other pages', async () => {
  signedIn();
  await loginHelpers.getLoyaltyPoints();
  sessionStorage.setItem('userTier', '"GOLD"');
  await loginHelpers.manageUserAction('userLogout', { sessionToken: 's1', authType: 1 });
  expect(sessionStorage.getItem('userTier')).toBeNull();
  expect(localStorage.getItem('logout_event')).toMatch(/^logout0\.\d+/);
});

describe('isRegisteredUser', () => {
  const request = { userName: 'a+b&c@x.example', isNewsletter: true, optGDPRPolicy: false };

  test.each([
    ['a status id', { StatusId: 2 }, 2],
    ['already registered, without a status id', { StatusId: 0, AlreadyRegistered: true }, 1],
    ['an empty response', {}, 0],
  ])('returns the registration status for the response: %s', async (_, data, StatusId) => {
    axios.defaults.adapter = async (config) => {
      requests.push(config);
      return { status: 200, data, statusText: '', headers: {}, config };
    };
    expect(await loginHelpers.isRegisteredUser(request)).toMatchObject({ data: { StatusId } });
  });

  test('in Europe, the newsletter sign-up uses the consent status from the service', async () => {
    globalThis.continentCode = 'EU';
    replies['userstatus?userEmailAddress=a%2Bb%26c%40x.example&isgdpr=true'] = { data: { IsActive: true } };
    await loginHelpers.isRegisteredUser(request);
    await jest.advanceTimersByTimeAsync(0);
    expect(requests.map(pathOf)).toEqual([expect.stringContaining('a%2Bb%26c%40x'), 'Newsletter']);
    expect(bodyOf(lastRequest())).toMatchObject({
      SubscriptionData: { Lastname: 'Anonymous', CampaignId: '5' },
      ConsentRegion: 'EU',
      IsActive: true,
    });
  });

  test('in the flight app, the newsletter sign-up is sent first, and a failed status request rejects', async () => {
    replies['userstatus?userEmailAddress=a%2Bb%26c%40x.example'] = { status: 500 };
    await expect(webCommonAir.loginHelpers.isRegisteredUser(request)).rejects.toMatchObject({ status: 500 });
    expect(requests.map(pathOf)).toEqual(['Newsletter', expect.stringContaining('userstatus')]);
  });
});

describe('traveller data from the service', () => {
  test('trips are requested once per session and API version, and again after a failure', async () => {
    expect(loginHelpers.getUserBookingDetails()).toBeUndefined();
    signedIn();
    replies['Trips?type=2'] = 'lost';
    await expect(loginHelpers.getUserBookingDetails()).rejects.toThrow('Network Error');
    replies = {};
    await Promise.all([loginHelpers.getUserBookingDetails(), loginHelpers.getUserBookingDetails('v5')]);
    await loginHelpers.getUserBookingDetails('v4');
    signedIn('s2');
    await loginHelpers.getUserBookingDetails();
    expect(requests.map(({ url, headers }) => [url!.split('/').at(-2), headers['X-SessionToken']])).toEqual([
      ['v5', 's1'],
      ['v5', 's1'],
      ['v4', 's1'],
      ['v5', 's2'],
    ]);
  });

  test('the loyalty tier is requested by person id, and only once', async () => {
    expect(loginHelpers.getLoyaltyDataByPGUID()).toBeUndefined();
    cookieManager.createCookie('ZUVedoravad', 'VQUserId=4&ProfileUserId=g&1', 1);
    replies.GetCurrentTierStatus = { data: 'GOLD' };
    await loginHelpers.getLoyaltyDataByPGUID();
    expect(axios.getUri(lastRequest())).toMatch(/GetCurrentTierStatus\?pguid=g$/);
    expect(loginHelpers.getLoyaltyDataByPGUID()).toBeUndefined();
    expect(requests).toHaveLength(1);
    expect(globalThis.dataLayer).toEqual([{ userTier: 'GOLD' }, { userTier: 'GOLD' }]);
  });
});

test('manageUserAction returns null for an action that the instance does not support', () => {
  const verify = (name: Name) =>
    instances[name].loginHelpers.manageUserAction('resendVerifyLink', { username: 'ann@x.example' });
  expect(names.map((name) => verify(name) === null)).toEqual([false, true, false, true]);
  expect(loginHelpers.manageUserAction('toString')).toBeNull();
});
