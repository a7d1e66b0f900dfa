import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../tables/portals';
import { lazyStyles } from './lazyStyles';

/** Style properties of any kind, since callers use skin entries for views, texts and images alike. */
export type SkinStyle = ViewStyle & TextStyle & Pick<ImageStyle, 'tintColor'>;

type LightAndDark = readonly [light: object, dark: object];
type OnePerSet = readonly [main: object, quarne: object, secondBrand: object, dark: object];
export type SkinRows = Record<string, LightAndDark | OnePerSet>;

export type SkinName = 'main' | 'quarne' | 'secondBrand' | 'dark';
export type SkinSet<Rows, Extra extends string = never> = Readonly<
  Record<keyof Rows, SkinStyle> & Partial<Record<Extra, SkinStyle>>
>;

const SETS: readonly SkinName[] = ['main', 'quarne', 'secondBrand', 'dark'];

export const entryOf = (row: LightAndDark | OnePerSet, name: SkinName): object =>
  row.length === 2 ? row[name === 'dark' ? 1 : 0] : row[SETS.indexOf(name) as 0];

function nameOfSet(portal: unknown): SkinName {
  if (portal === 'quarne') return 'quarne';
  if (portal === SECOND_BRAND_PORTAL) return 'secondBrand';
  return globalThis.theme === 'dark' ? 'dark' : 'main';
}

/**
 * Creates a skin with four sets, starting with the main brand's light one, and returns a function that selects the set
 * for a portal. When the set changes, `publish` receives the new one and the mounted app is re-rendered.
 */
export function createSkin<Rows extends SkinRows, Extra extends string = never>(
  rows: Rows,
  publish: (set: SkinSet<Rows, Extra>, name: SkinName) => void,
  extras: Partial<Record<SkinName, Partial<Record<Extra, SkinStyle>>>> = {},
) {
  const made: Partial<Record<SkinName, SkinSet<Rows, Extra>>> = {};
  // Created on first use, since most travellers see only one set.
  const setOf = (name: SkinName): SkinSet<Rows, Extra> => {
    const entries = () => Object.entries(rows).map(([entry, row]) => [entry, entryOf(row, name)]);
    made[name] ??= lazyStyles({ ...Object.fromEntries(entries()), ...extras[name] }) as SkinSet<Rows, Extra>;
    return made[name];
  };
  let current = setOf('main');
  publish(current, 'main');

  return function updatePortalStyles(portal?: unknown): void {
    const name = nameOfSet(portal);
    const chosen = setOf(name);
    if (chosen === current) return;
    current = chosen;
    publish(chosen, name);
    globalThis.refreshApp?.();
  };
}
