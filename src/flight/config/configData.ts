import { deepMerge } from '../../common/records/deepMerge';
import { lazyRecord } from '../../common/records/lazyRecord';
import { withServiceOrigin } from '../../common/tables/addresses';
import { APP_PORTALS, MAIN_PORTAL } from '../../common/tables/portals';
import {
  type ResourceLayer,
  resourceLayer,
  resourceMeta,
  TEXT_GROUPS,
  type TextGroup,
} from '../../data/resources';
import type { ILn } from '../../data/resources/en-us';
import { type AgencySettings, commonSettings, type TorvikSetting } from '../../data/settings';
import { settingsLayers, settingsMeta } from '../../data/settings/layers';
import { ownSettings } from '../../data/settings/ownSettings';
import { CULTURES } from './configService';

const DEVICE_KINDS = ['ios', 'android', 'ipad'] as const;
const BASE = 'MobileReact';
const PHONE = 'AppReact';

function withOrigins(value: unknown): unknown {
  if (typeof value === 'string') return withServiceOrigin(value);
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(withOrigins);
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, withOrigins(entry)]));
}

/** Creates a set of named groups with the version mark of the set. Each group is built when it is first read. */
export const lazyGroups = <Set>(
  names: readonly string[],
  make: (group: string) => object,
  meta?: { hash: string },
) =>
  lazyRecord<Record<string, unknown>>({
    ...Object.fromEntries(names.map((group) => [group, () => make(group)])),
    meta: () => meta,
  }) as Set;

/** Returns the agency's settings, built group by group, together with those that only the app defines. */
export function withOwnSettings(
  makeGroup: (group: keyof AgencySettings) => object,
  meta?: { hash: string },
): TorvikSetting {
  const appOnlySettings: Partial<Record<string, object>> = ownSettings;
  const mergeGroup = (group: string) => ({
    ...appOnlySettings[group],
    ...makeGroup(group as keyof AgencySettings),
  });
  const make = globalThis.SERVICE_ORIGIN
    ? (group: string) => withOrigins(mergeGroup(group)) as object
    : mergeGroup;
  return lazyGroups(Object.keys(commonSettings), make, meta);
}

export function buildSettings(device: string, portal: number): TorvikSetting {
  const layers = ['common_0', `${device}_0`, `common_${portal}`, `${device}_${portal}`];
  return withOwnSettings(
    (group) => deepMerge(...layers.map((layer) => settingsLayers[layer]?.[group])),
    settingsMeta[`${device}_${portal}`],
  );
}

/**
 * Returns a culture's texts for a portal. The portal's layer overrides the main portal's, and each group's phone texts
 * override its base texts.
 */
export function mergeTexts(main?: ResourceLayer, portal?: ResourceLayer): Record<string, object> {
  const layer = portal ? deepMerge<ResourceLayer>(main, portal) : (main ?? {});
  const groups: Record<string, object> = {};
  for (const key of Object.keys(layer)) {
    if (!key.startsWith(BASE)) continue;
    const name = key.split(BASE)[1]!;
    groups[name] = deepMerge(layer[key], layer[PHONE + name]);
  }
  return groups;
}

export const buildTexts = (culture: string, portal: number): ILn =>
  lazyGroups(
    TEXT_GROUPS,
    (group) => {
      const layerOf = (id: number) => resourceLayer(culture, id, group as TextGroup);
      return mergeTexts(layerOf(MAIN_PORTAL), portal === MAIN_PORTAL ? undefined : layerOf(portal))[group]!;
    },
    resourceMeta[`app_${culture}_${portal}`],
  );

const forPortals = <Entry>(
  kinds: readonly string[],
  keyOf: (kind: string, portal: number) => string,
  build: (kind: string, portal: number) => Entry,
) =>
  lazyRecord<Record<string, Entry>>(
    Object.fromEntries(
      APP_PORTALS.flatMap((portal) => kinds.map((kind) => [keyOf(kind, portal), () => build(kind, portal)])),
    ),
  );

// An app start needs only two of these 35 entries, and few of their groups, so each is built when it is first read.

/** Settings of each device kind and portal, such as "android_92". */
export const TORVIK_DATA = forPortals(DEVICE_KINDS, (device, portal) => `${device}_${portal}`, buildSettings);
/** Texts of each culture and portal, such as "app_en-us_92". */
export const RESOURCE_DATA = forPortals(
  CULTURES,
  (culture, portal) => `app_${culture}_${portal}`,
  buildTexts,
);

/** Returns both maps. They are live: readers find what the settings refresh has replaced in them. */
export const getConfigData = (_mode: string) => ({ TORVIK_DATA, RESOURCE_DATA });
