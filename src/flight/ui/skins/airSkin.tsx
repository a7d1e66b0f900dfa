import { brandSkins } from '../../../common/tables/brandSkins';
import { BrandLogo } from '../../../common/ui/BrandLogos';
import { type Colors, colorsOf, type RowOfColor } from '../../../common/ui/colors';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { createSkin, type SkinName, type SkinSet } from '../../../common/ui/skins';

export type AirSkinStyles = SkinSet<typeof brandSkins, 'textError'>;

/**
 * Current styles of the flight screens. The search forms and the Trips app have their own. Components call `useSkin()`
 * instead.
 */
export let skinStyles: AirSkinStyles;
let skinName: SkinName;

/**
 * Returns the styles that each brand defines in its own way: rows of `brandSkins` that are more than a colour, or that
 * only one component uses. Colours that several components need are in `useColors()`.
 */
export function useSkin(): Omit<AirSkinStyles, RowOfColor> {
  useRefresh();
  return skinStyles;
}

/**
 * Returns the current colours by purpose. Components call `useColors()` instead, so that they re-render after a change.
 */
export const skinColors = (): Colors => colorsOf(skinName);

export const updatePortalStyles = createSkin<typeof brandSkins, 'textError'>(
  brandSkins,
  (set, name) => {
    skinStyles = set;
    skinName = name;
  },
  { dark: { textError: { color: '#b01010' } } },
);

/** True if the current skin is the dark one. Meant for components that have their own colours. */
export const isDarkSkin = (): boolean => skinName === 'dark';

/** Returns the status bar style that is legible on the skin's pages. The second brand's are light in any theme. */
export const statusBarStyle = () => (isDarkSkin() ? 'light-content' : 'dark-content');

export const renderHeaderLogo = (portal?: unknown) => (
  <BrandLogo portal={portal} style={skinStyles.headerLogo} />
);
