import { createAccountOperations } from './login/account';
import { createProfileDataOperations } from './login/profileData';
import { type ProfileClientSettings, updateSettings } from './login/profileSettings';
import type { LoginProfile } from './login/profiles';
import { getApiResponse, headerOptions } from './login/requests';
import { createSessionOperations } from './login/sessionOperations';
import { createSocialOperations } from './login/social';

type Dependencies = { trackCommonEvent(action: string, label: string): void };

/**
 * Creates the client of the profile service: sign-in, registration, session cookies and data about the traveller. Some
 * operations are available only by name, through `manageUserAction`.
 */
export function createLoginHelpers(profile: LoginProfile, { trackCommonEvent }: Dependencies) {
  const profileSettings = profile.settings();
  const isSignUpV2 = profile.followsFeatures && Boolean(globalThis.FEATURES?.isSignUPV2);
  let isLogging = false;

  function trackLogin(label: string): void {
    if (isLogging) trackCommonEvent('Login', label);
  }

  const session = createSessionOperations(profile, profileSettings, trackLogin);
  const account = createAccountOperations(profile, profileSettings, isSignUpV2);
  const social = createSocialOperations(profile, profileSettings, trackLogin, session.getUserDetails);
  const profileData = createProfileDataOperations(profileSettings, session.getProfileCookiesData);

  const actions = {
    getApiResponse: (url: string, method?: string | null) =>
      getApiResponse(method ?? 'GET', url, undefined, headerOptions(profileSettings)),
    isRegisteredUser: account.isRegisteredUser,
    getUserDetails: session.getUserDetails,
    recoverPassword: account.recoverPassword,
    resetTempPassword: account.resetTempPassword,
    userLogin: (request: Parameters<typeof session.userLogin>[0]) =>
      session.userLogin(request, false, headerOptions(profileSettings)),
    userLogout: session.userLogout,
    registerUser: account.registerUser,
    googleLogin: (request: Parameters<typeof social.googleLogin>[0]) => social.googleLogin(request),
    facebookLogin: social.facebookLogin,
    referAFriend: profileData.referAFriend,
    resendVerifyLink: profile.isCurrent ? account.resendVerifyLink : () => null,
  };
  type Actions = typeof actions;
  type Request<Name> = Name extends keyof Actions ? Parameters<Actions[Name]>[0] : unknown;
  type Result<Name> = Name extends keyof Actions ? ReturnType<Actions[Name]> : null;

  /** Runs an operation by its name. Returns null if there is no such operation. */
  function manageUserAction<Name extends string>(
    action: Name,
    request?: Request<Name>,
    method?: string | null,
  ): Result<Name> {
    if (!Object.hasOwn(actions, action)) return null as Result<Name>;
    const perform = actions[action as keyof Actions] as (
      request?: Request<Name>,
      method?: string | null,
    ) => Result<Name>;
    return perform(request, method);
  }

  return {
    createProfileCookies: session.createProfileCookies,
    deleteProfileCookies: session.deleteProfileCookies,
    getProfileCookiesData: session.getProfileCookiesData,
    manageUserAction,
    getApiResponse,
    isRegisteredUser: account.isRegisteredUser,
    recoverPassword: account.recoverPassword,
    userLogin: session.userLogin,
    resetTempPassword: account.resetTempPassword,
    getUserBookingDetails: profileData.getUserBookingDetails,
    getLoyaltyPoints: session.getLoyaltyPoints,
    getLoyaltyDataByPGUID: profileData.getLoyaltyDataByPGUID,
    getProfileCardDetails: profileData.getProfileCardDetails,
    getProfileTravelers: profileData.getProfileTravelers,
    profileSettings,
    setProfileSettings: (values: Partial<ProfileClientSettings>) => updateSettings(profileSettings, values),
    loadScripts: social.loadScripts,
    enableLogging(isEnabled: boolean): void {
      isLogging = isEnabled;
    },
    trackLogin,
    handleNewOneTapCredentialResponse: social.handleNewOneTapCredentialResponse,
    enableLoyalitData: session.enableLoyalitData,
    ...(profile.isCurrent && { registerForNewsletter: account.registerForNewsletter }),
  };
}
