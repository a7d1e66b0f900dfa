import { APP_PORTALS } from '../../common/tables/portals';
import { type AgencySettings, commonSettings } from '.';
import { portalSettings } from './portalSettings';

export type SettingsLayer = Partial<AgencySettings>;

/**
 * Layers of settings, later over earlier: "common_0", a device kind's "_0", "common_" with a portal, and a device
 * kind with a portal. Any of them may be missing.
 */
export const settingsLayers: Readonly<Record<string, SettingsLayer>> = {
  common_0: commonSettings,
  ...portalSettings,
};

/** The version mark of each shipped set, by which the configuration service knows what the app holds. */
export const settingsMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  ['ios', 'android', 'ipad'].flatMap((device) =>
    APP_PORTALS.map((portal) => [`${device}_${portal}`, { hash: `${device}-${portal}-1` }]),
  ),
);
