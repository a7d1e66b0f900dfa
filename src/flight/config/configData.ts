import { deepMerge } from '../../common/deepMerge';
import { APP_PORTALS } from '../../common/tables/portals';
import { withServiceOrigin } from '../../data/addresses';
import { type ResourceLayer, resourceLayer, resourceMeta } from '../../data/resources';
import type { ILn } from '../../data/resources/en-us';
import type { TorvikSetting } from '../../data/settings';
import { settingsLayers, settingsMeta } from '../../data/settings/layers';
import { CULTURES } from './configService';

const DEVICE_KINDS = ['ios', 'android', 'ipad'] as const;
const BASE = 'MobileReact';
const PHONE = 'AppReact';

/** Settings of each device kind and portal, such as "android_92". */
export const TORVIK_DATA: Record<string, TorvikSetting> = {};
/** Texts of each culture and portal, such as "app_en-us_92". */
export const RESOURCE_DATA: Record<string, ILn> = {};

let isBuilt = false;

/**
 * Adds an entry that is made when it is first read. A start needs two of the 35 entries, and merging them all would
 * hold up the first screen.
 */
function addLazily<Entry>(map: Record<string, Entry>, key: string, make: () => Entry): void {
  const hold = (value: Entry) =>
    Object.defineProperty(map, key, { value, configurable: true, enumerable: true, writable: true });
  Object.defineProperty(map, key, {
    configurable: true,
    enumerable: true,
    get: () => hold(make())[key],
    set: hold,
  });
}

function withOrigins(value: unknown): unknown {
  if (typeof value === 'string') return withServiceOrigin(value);
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(withOrigins);
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, withOrigins(entry)]));
}

function buildSettings(device: string, portal: number): TorvikSetting {
  const merged = deepMerge<TorvikSetting>(
    settingsLayers.common_0,
    settingsLayers[`${device}_0`],
    settingsLayers[`common_${portal}`],
    settingsLayers[`${device}_${portal}`],
  );
  merged.meta = settingsMeta[`${device}_${portal}`];
  return globalThis.SERVICE_ORIGIN ? (withOrigins(merged) as TorvikSetting) : merged;
}

/** A culture's texts for a portal: the portal's layer over portal 92's, and each group's phone texts over its base. */
export function mergeTexts(main?: ResourceLayer, portal?: ResourceLayer): Record<string, object> {
  const layer = deepMerge<ResourceLayer>(main, portal === main ? undefined : portal);
  const groups: Record<string, object> = {};
  for (const key of Object.keys(layer)) {
    if (!key.startsWith(BASE)) continue;
    const name = key.split(BASE)[1]!;
    groups[name] = deepMerge(layer[key], layer[PHONE + name]);
  }
  return groups;
}

function buildTexts(culture: string, portal: number): ILn {
  const groups = mergeTexts(resourceLayer(culture, 92), resourceLayer(culture, portal));
  return { ...groups, meta: resourceMeta[`app_${culture}_${portal}`] } as ILn;
}

/** Both maps, live: what the settings refresh replaces in them is what a later reader finds. */
export function getConfigData(_mode: string) {
  if (!isBuilt) {
    for (const portal of APP_PORTALS) {
      for (const culture of CULTURES)
        addLazily(RESOURCE_DATA, `app_${culture}_${portal}`, () => buildTexts(culture, portal));
      for (const device of DEVICE_KINDS)
        addLazily(TORVIK_DATA, `${device}_${portal}`, () => buildSettings(device, portal));
    }
    isBuilt = true;
  }
  return { TORVIK_DATA, RESOURCE_DATA };
}
