import { APP_PORTALS } from '../../common/tables/portals';
import { type AgencySettings, commonSettings } from '.';
import { portalSettings } from './portalSettings';

export type SettingsLayer = Partial<AgencySettings>;

/**
 * Layers of settings, each overriding the ones before: "common_0" for all, "ios_0" for a device kind, "common_92" for a
 * portal, and "ios_92" for both. Any layer may be missing.
 */
export const settingsLayers: Readonly<Record<string, SettingsLayer>> = {
  common_0: commonSettings,
  ...portalSettings,
};

/**
 * Version marks of the settings that ship with the app. The configuration service uses them to decide whether to send
 * newer ones.
 */
export const settingsMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  ['ios', 'android', 'ipad'].flatMap((device) =>
    APP_PORTALS.map((portal) => [`${device}_${portal}`, { hash: `${device}-${portal}-1` }]),
  ),
);
