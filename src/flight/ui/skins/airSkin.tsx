import { useRefresh } from '../../../common/mountedRoots';
import { createSkin, type SkinName, type SkinSet } from '../../../common/skins';
import { brandSkins } from '../../../common/tables/brandSkins';
import { BrandLogo } from '../../../common/ui/BrandLogos';
import { type Colors, colorsOf, type RowOfColor } from '../../../common/ui/colors';

export type AirSkinStyles = SkinSet<typeof brandSkins, 'textError'>;

/** The flight screens' current set; the search forms and the Trips screens have their own. Components `useSkin()`. */
export let skinStyles: AirSkinStyles;
let skinName: SkinName;

/**
 * What a brand draws in its own way: rows of `brandSkins` that are more than a colour, or that one component alone has.
 * A colour that several need is one of `useColors()`.
 */
export function useSkin(): Omit<AirSkinStyles, RowOfColor> {
  useRefresh();
  return skinStyles;
}

/** The current set's colours by what they are for. A component asks `useColors()`, and so follows each change. */
export const skinColors = (): Colors => colorsOf(skinName);

export const updatePortalStyles = createSkin<typeof brandSkins, 'textError'>(
  brandSkins,
  (set, name) => {
    skinStyles = set;
    skinName = name;
  },
  { dark: { textError: { color: '#b01010' } } },
);

/** Whether the current set is the dark one, for frames that have colours of their own. */
export const isDarkSkin = (): boolean => skinName === 'dark';

export const renderHeaderLogo = (portal?: unknown) => (
  <BrandLogo portal={portal} style={skinStyles.headerLogo} />
);
