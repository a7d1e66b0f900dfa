import omit from 'lodash/omit';
import { withServiceOrigin } from '../../../common/tables/addresses';
import { ProfileSettings, SITE } from '../../../data/settings/ProfileSettings';
import { PROFILE_KEYS } from '../../config/helpers/portalRules';

type SettingField = keyof typeof PROFILE_KEYS;

/** URLs that have no setting of their own. */
const fixedAddresses = {
  referAFriendUrl: `${SITE}/profiles/api/v1/referafriend/memberonlydeallink`,
  checkUserStatusUrl: `${SITE}/profiles/publicapi/v2/authentication/userstatus?userEmailAddress=`,
  checkUserStatusUrlV2: `${SITE}/kestrova-auth/publicapi/v2/Authentication/KestrovaUserStatus`,
  resendVerifyUrl: `${SITE}/kestrova-auth/publicapi/v1/Authentication/SendUserAccountVerificationActivationEmail`,
};

export type ProfileClientSettings = Record<SettingField | keyof typeof fixedAddresses, string> & {
  ApplicationOwnerName?: string;
};

declare global {
  var PROFILE_SETTINGS: ProfileClientSettings | undefined;
}

function defaultSettings(): ProfileClientSettings {
  const fields = Object.entries(PROFILE_KEYS).map(([field, key]) => [field, ProfileSettings[key]]);
  const defaults = { ...Object.fromEntries(fields), ...fixedAddresses } as ProfileClientSettings;
  for (const field of Object.keys(defaults) as (keyof ProfileClientSettings)[]) {
    defaults[field] = withServiceOrigin(defaults[field]!);
  }
  defaults.googleClientId = globalThis.FEATURES?.googleClientId || defaults.googleClientId;
  return defaults;
}

/**
 * Returns the settings on the global object, where a host page may have put them. They are changed in place, never
 * replaced.
 */
export function sharedSettings(): ProfileClientSettings {
  globalThis.PROFILE_SETTINGS ??= defaultSettings();
  return globalThis.PROFILE_SETTINGS;
}

/** Returns settings that are separate from the shared ones and lack the URLs of the newer account service. */
export const privateSettings = (): ProfileClientSettings =>
  omit(defaultSettings(), [
    'signUpUrlNew',
    'checkUserStatusUrl',
    'checkUserStatusUrlNew',
    'checkUserStatusUrlV2',
    'resendVerifyUrl',
  ]) as ProfileClientSettings;

const withoutWww = (domain: string) => domain.replace(/^www\./, '');

/** Fields without a value stay unchanged. */
export function updateSettings(
  settings: ProfileClientSettings,
  values: { [Field in keyof ProfileClientSettings]?: string | null },
): void {
  for (const [field, value] of Object.entries(values)) {
    if (value != null) settings[field as keyof ProfileClientSettings] = value;
  }
  settings.ApplicationOwnerName = withoutWww(settings.domainId).replace(/^m\./, '');
}

export const sourceApplicationName = (settings: ProfileClientSettings) => withoutWww(settings.domainId);

export const setProfileSettings = (values: Record<string, unknown>): void =>
  updateSettings(sharedSettings(), values);
