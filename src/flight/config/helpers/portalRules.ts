import { CANADIAN_PORTAL, currentPortal } from '../../../common/tables/portals';
import { service } from '../appServices';

const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;

export function getPortalAndDevice(): { device: string; isDesktop: boolean } {
  const device = globalThis.platform;
  return { device, isDesktop: device === 'desktop' };
}

/** Fields of the profile client's record, and the settings that fill them. */
export const PROFILE_KEYS = {
  domainId: 'DomainId',
  googleClientId: 'GoogleClientId',
  oneTapClientId: 'OneTapClientId',
  reCaptchaUrl: 'RecaptchaSignInUrl',
  socialSignInUrl: 'SocialSignInUrl',
  checkIfUserExistsUrl: 'CheckIfUserExists',
  getUserdetailsUrl: 'UserDetailsUrl',
  forgotPasswordUrl: 'ForgotPasswordUrl',
  signOutUrl: 'SignOutUrl',
  signUpUrl: 'SignUpUrl',
  resetTempPasswordUrl: 'ResetTempPassword',
  userbookingdetailsV4Url: 'UserbookingdetailsV4',
  userbookingdetailsV5Url: 'UserbookingdetailsV5',
  loyaltyPointsWithTierStatusUrl: 'LoyaltyPointUrl',
  creditCardUrl: 'CreditCardUrl',
  coTravelerUrl: 'CoTravelerUrl',
  newsletterUrl: 'NewsLetterUrl',
  getCurrentTierStatus: 'GetCurrentTierStatus',
  checkUserStatusUrlNew: 'CheckUserStatusUrlNew',
  signUpUrlNew: 'SignUpUrlNew',
} as const;

/** Passes the current profile settings to the sign-in helpers. A missing setting leaves the default in place. */
export function updateProfileSettings(): void {
  const settings = globalThis.torvikSetting.ProfileSettings;
  const definedSettings = Object.entries(PROFILE_KEYS)
    .map(([field, key]) => [field, settings[key]] as const)
    .filter(([, value]) => value !== undefined);
  service('setProfileSettings')(Object.fromEntries(definedSettings));
}

/** True if the settings list a route, such as "JFK-LAX", for an airline. */
export function airlineRoutesCheck(route: string, airline: string): boolean {
  try {
    const routes: Record<string, string> = JSON.parse(applicationSettings().AirLinesRoutes || '{}');
    return routes[airline]?.split(',').includes(route) ?? false;
  } catch {
    return false;
  }
}

export const isZTRPlusTier = (tier?: string | null): boolean =>
  typeof tier === 'string' &&
  (globalThis.torvikSetting.SubscriptionSettings.ZtrPlusTierName ?? '').includes(tier.toLowerCase());

export const isBFCMBannerhide = (): boolean => globalThis.appSettings.pixelCulture === 'fr-CA';

export function getBaggageFeeUrl(): string | undefined {
  const url = globalThis.torvikSetting.LinkSettings.BaggageFeesUrl;
  const culture = (globalThis.appSettings?.pixelCulture || 'en-us').toLowerCase();
  const isFrenchCanadian = currentPortal() === CANADIAN_PORTAL && culture === 'fr-ca';
  return isFrenchCanadian ? url?.replace('info/', 'info/fr-ca/') : url;
}
