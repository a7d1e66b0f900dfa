import { ApplicationSettings } from './ApplicationSettings';
import { ContactSettings } from './ContactSettings';
import { ContentSettings } from './ContentSettings';
import { FareAlertSettings } from './FareAlertSettings';
import { LinkSettings } from './LinkSettings';
import { NativeSettings } from './NativeSettings';
import { ProfileSettings } from './ProfileSettings';
import { ServiceModeConfigurationSettings } from './ServiceModeConfigurationSettings';
import { SubscriptionSettings } from './SubscriptionSettings';
import { VersionSettings } from './VersionSettings';

/** The settings that ship with the app, shared by every device kind and portal. */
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

/** The merged remote settings: any value may be missing, since the service may have sent a set without it. */
export type TorvikSetting = {
  [Group in keyof typeof commonSettings]: Partial<(typeof commonSettings)[Group]>;
} & { meta?: { hash?: string } };
