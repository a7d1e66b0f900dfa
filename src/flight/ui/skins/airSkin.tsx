import { createSkin, type SkinName, type SkinSet } from '../../../common/skins';
import { brandSkins } from '../../../common/tables/brandSkins';
import { BrandLogo } from '../../../common/ui/BrandLogos';
import { type Colors, colorsOf } from '../../../common/ui/colors';

export type AirSkinStyles = SkinSet<typeof brandSkins, 'textError'>;

/**
 * The flight screens' current set; the search forms and the Trips screens have their own. Read it while drawing: a
 * value kept from earlier belongs to the set of that moment.
 */
export let skinStyles: AirSkinStyles;
let skinName: SkinName;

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
