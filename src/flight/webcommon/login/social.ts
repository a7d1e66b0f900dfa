/*
 * Signs visitors in with Facebook or Google. Each login gets a token, from the provider's browser
 * SDK or from the answer of Google's prompt, and exchangeToken posts it to the site's social
 * sign-in address for a session. facebookLogin and googleLogin pass failures on as rejections,
 * while the prompt's handler absorbs those of googleLogin and hands a session it receives to
 * getUserDetails. The globals FB and gapi must exist before a login that needs them, so
 * loadScripts has to run well ahead of it.
 */
import { createHttpClient } from '../../../common/http/createHttpClient';
import type { SessionAnswer } from '../../../common/signIn/signInClient';
import { cookieManager } from '../cookieManager';
import { loadScriptAsync } from '../helpers/page';
import type { ProfileClientSettings } from './profileSettings';
import type { LoginProfile } from './profiles';
import { expressInfo, type LoginSource, pageAddress, recaptchaSiteKey } from './requests';
import type { UserDetailsRequest } from './sessionOperations';

/**
 * These codes go into both the request body and the X-AuthType header, so the two cannot disagree.
 */
const FACEBOOK = 2;
const GOOGLE = 3;
const GOOGLE_SCOPES = ['profile', 'email'].map(
  (scope) => `https://www.googleapis.com/auth/userinfo.${scope}`,
);

/** Response of Google's sign-in prompt on the page. */
export type OneTapResponse = { credential?: string; idToken?: string };

type OneTapResult = {
  response?: OneTapResponse;
  updateUserLogin?: UserDetailsRequest['updateUserLogin'];
  sourceParam: LoginSource;
  isMobile?: boolean;
};

type Social = {
  authType: number;
  token: string | undefined;
  source: LoginSource;
  pageComponent: string;
  sourceName: string;
  headers?: Record<string, string>;
};

export function createSocialOperations(
  profile: LoginProfile,
  settings: ProfileClientSettings,
  trackLogin: (label: string) => void,
  getUserDetails: (request: UserDetailsRequest) => unknown,
) {
  // Throws the plain string, not an Error, so callers catch the reason itself. The return type
  // never lets it stand where a token is expected.
  function fail(reason: string, label: string): never {
    trackLogin(label);
    throw reason;
  }

  async function exchangeToken(social: Social): Promise<SessionAnswer> {
    const { authType, token, source, pageComponent, sourceName, headers } = social;
    // The position of the spread headers matters: a caller may override Content-Type and
    // X-AuthType, but not X-DomainId. SignupSource becomes "Home.SignIn.Google" for the source
    // "Home", and ".SignIn.Google" without one.
    const answer = await createHttpClient({}).post<SessionAnswer>(
      settings.socialSignInUrl,
      {
        SocialKey: token,
        AuthType: authType,
        PageReferrer: pageAddress(),
        EmailExpressOtherInfo: expressInfo(settings, source, pageComponent),
        IsNewsletterEnable: true,
        SignupSource: `${source.signUpSource || ''}.SignIn.${sourceName}`,
      },
      {
        headers: {
          'Content-Type': 'application/json',
          'X-AuthType': String(authType),
          ...headers,
          'X-DomainId': settings.domainId,
        },
        timeout: 3000,
        showLoader: true,
      },
    );
    // Any status but 200, even another successful one, rejects with the whole answer.
    if (answer.status !== 200) throw answer;
    return answer.data;
  }

  async function facebookToken(): Promise<string> {
    const { FB } = globalThis;
    if (!FB) return fail('FB not found!', 'facebook login error fb not found');
    try {
      type Reply = Parameters<Parameters<typeof FB.login>[0]>[0];
      // The second argument makes the SDK ask Facebook again instead of using its cached status.
      const status = await new Promise<Reply>((resolve) => FB.getLoginStatus(resolve, true));
      // A connected visitor's token is reused without a dialog. Otherwise the login dialog opens
      // and asks for the email permission.
      const { authResponse } =
        status.status === 'connected'
          ? status
          : await new Promise<Reply>((resolve) => FB.login(resolve, { scope: 'email' }));
      if (authResponse) return authResponse.accessToken;
    } catch {
      // Errors of the SDK are treated like a refused sign-in.
    }
    // Reached after a dialog without authResponse and after an SDK error. It must stay outside the
    // try block, whose catch would swallow the thrown reason.
    return fail('FB error', 'facebook login error fb error');
  }

  async function googleToken(): Promise<string> {
    const { gapi } = globalThis;
    if (!gapi) return fail('gapi not found!', 'google login error gapi not found');
    const request = {
      client_id: settings.googleClientId,
      scope: GOOGLE_SCOPES.join(' '),
      approvalprompt: 'force',
      immediate: false,
      response_type: 'id_token permission',
    };
    const result = await new Promise<{ id_token?: string } | undefined>((resolve) =>
      gapi.auth.authorize(request, resolve),
    );
    // A missing result and an empty id_token both end in the failure.
    return result?.id_token || fail('gapi error', 'google login error gapi error');
  }

  async function facebookLogin(source: LoginSource): Promise<SessionAnswer> {
    return exchangeToken({
      authType: FACEBOOK,
      token: await facebookToken(),
      source,
      pageComponent: `${source.pageComponent || ''}-FaceBookSignIn`,
      sourceName: 'Facebook',
    });
  }

  // Whether a credential is given decides the token, the page component and the X-OneTapSignin
  // header together. Only without one does googleToken open Google's own dialog.
  async function googleLogin(source: LoginSource, credential?: OneTapResponse | null, isMobile = false) {
    const component = source.pageComponent || '';
    const oneTapComponent = isMobile
      ? profile.mobileOneTapComponent(component)
      : `Desktop.GoogleOneTap.${component}`;
    return exchangeToken({
      authType: GOOGLE,
      token: credential ? credential.credential || credential.idToken : await googleToken(),
      source,
      pageComponent: credential ? oneTapComponent : `${component}-GooglePlusSignIn`,
      sourceName: 'Google',
      headers: { 'X-OneTapSignin': String(Boolean(credential)) },
    });
  }

  /** Called by the page when Google's prompt closes. */
  async function handleNewOneTapCredentialResponse(result: OneTapResult): Promise<void> {
    const { response, updateUserLogin, sourceParam, isMobile } = result;
    // An answer with just an idToken also stops here, although googleLogin could use it.
    if (!response?.credential) return;
    try {
      const { SessionToken, PersonGuid } = await googleLogin(sourceParam, response, isMobile);
      if (!SessionToken) return;
      getUserDetails({ sessionToken: SessionToken, authType: GOOGLE, PersonGuid, updateUserLogin });
    } catch (failure) {
      // The failure may be a string from fail, an HTTP answer or an SDK error, so its type is read
      // defensively. Only a cancellation sets the cookie; other failures end here silently.
      const isCancelled = (failure as { type?: string } | undefined)?.type === 'userCanceled';
      if (isCancelled) cookieManager.createCookie('OneTapSignInExpiry', true, 1);
    }
  }

  function loadScripts(): void {
    // The keys serve as the ids passed to loadScriptAsync. Google's client script calls the global
    // function named in its onload parameter.
    const scripts = {
      recaptcha: `https://www.google.com/recaptcha/api.js?render=${recaptchaSiteKey()}`,
      'facebook-jssdk': `https://connect.facebook.net/en_US/${profile.facebookScript}`,
      'google-api-sdk': 'https://apis.google.com/js/client.js?onload=googleApiLoaded',
      'google-platform': 'https://apis.google.com/js/platform.js',
    };
    for (const [id, address] of Object.entries(scripts)) loadScriptAsync(address, id);
  }

  return { facebookLogin, googleLogin, handleNewOneTapCredentialResponse, loadScripts };
}
