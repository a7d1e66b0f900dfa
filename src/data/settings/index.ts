import { ApplicationSettings } from './ApplicationSettings';
import { ContactSettings } from './ContactSettings';
import { ContentSettings } from './ContentSettings';
import { FareAlertSettings } from './FareAlertSettings';
import { LinkSettings } from './LinkSettings';
import { NativeSettings } from './NativeSettings';
import type { ownSettings } from './ownSettings';
import { ProfileSettings } from './ProfileSettings';
import { ServiceModeConfigurationSettings } from './ServiceModeConfigurationSettings';
import { SubscriptionSettings } from './SubscriptionSettings';
import { VersionSettings } from './VersionSettings';

/**
 * The agency's settings as they ship with the app, shared by all device kinds and portals. The agency's service can
 * replace them, and leaves out any setting that it does not know. New settings therefore belong in `ownSettings.ts`.
 */
export const commonSettings = {
  ApplicationSettings,
  ProfileSettings,
  SubscriptionSettings,
  LinkSettings,
  VersionSettings,
  ContentSettings,
  NativeSettings,
  ContactSettings,
  FareAlertSettings,
  ServiceModeConfigurationSettings,
};

type Groups<Settings> = { [Group in keyof Settings]: Partial<Settings[Group]> };

/** Every setting may be missing, because the service may have sent a set without it. */
export type AgencySettings = Groups<typeof commonSettings>;

export type TorvikSetting = AgencySettings & Groups<typeof ownSettings> & { meta?: { hash?: string } };
