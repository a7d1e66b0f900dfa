import { SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { BrandLogo } from '../../common/ui/BrandLogos';
import { type Colors, colorsOf } from '../../common/ui/colors';
import { useRefresh } from '../../common/ui/mountedRoots';
import type { SkinStyle } from '../../common/ui/skins';

/** Styles that differ between the main brand, "quarne" and the second brand. These screens have no dark theme. */
const rows = {
  textLinkColor: [{ color: '#006ee3' }, { color: '#9907c5' }, { color: '#1255AE' }],
  orangeButtonBgColor: [
    { backgroundColor: '#ff4600' },
    { backgroundColor: '#9907c5' },
    { backgroundColor: '#ff4600' },
  ],
  borderColor: [{ borderColor: '#006ee3' }, { borderColor: '#9907c5' }, { borderColor: '#1255AE' }],
  informationTitle: [
    { backgroundColor: '#006ee3' },
    { backgroundColor: '#4D0463' },
    { backgroundColor: '#3B425D' },
  ],
  triangleShapeColor: [
    { borderBottomColor: '#006ee3' },
    { borderBottomColor: '#4D0463' },
    { borderBottomColor: '#3B425D' },
  ],
  headerLogo: [
    { transform: [{ scale: 1 }, { translateY: -3 }] },
    { transform: [{ scale: 0.9 }, { translateY: -3 }, { translateX: 4 }] },
    { transform: [{ scale: 0.75 }, { translateY: -3 }, { translateX: -8 }] },
  ],
} satisfies Record<string, [main: SkinStyle, quarne: SkinStyle, secondBrand: SkinStyle]>;

const makeSet = (place: 0 | 1 | 2) => {
  const skin = Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, row[place]])) as {
    readonly [Name in keyof typeof rows]: SkinStyle;
  };
  const colors: Colors = {
    ...colorsOf('main'),
    link: skin.textLinkColor.color as string,
    action: skin.orangeButtonBgColor.backgroundColor as string,
  };
  return { skin, colors };
};
const sets = [makeSet(0), makeSet(1), makeSet(2)] as const;

let current = sets[0] as (typeof sets)[number];
/** Styles of the current brand. Components use `useFindBookingSkin()` instead. */
export let skinStyles = current.skin;
export const findBookingColors = (): Colors => current.colors;

/** Styles that components get as colours from `useColors()` instead. */
type RowOfColor = 'textLinkColor' | 'orangeButtonBgColor' | 'borderColor';

/** Returns the styles that differ between brands. Plain colours come from `useColors()`. */
export function useFindBookingSkin(): Omit<typeof skinStyles, RowOfColor> {
  useRefresh();
  return skinStyles;
}

/** Selects the styles for a portal, or for a skin by its name. Mounted screens apply them on their next render. */
export function updatePortalStyles(portal?: unknown): void {
  current = sets[portal === 'quarne' ? 1 : portal === SECOND_BRAND_PORTAL ? 2 : 0];
  skinStyles = current.skin;
  if (portal === 'quarne') globalThis.refreshApp?.();
}

export const renderHeaderLogo = (portal?: unknown) => (
  <BrandLogo portal={portal} style={skinStyles.headerLogo} />
);
