import { createSkin, type SkinSet } from '../../../common/skins';
import { brandSkins } from '../../../common/tables/brandSkins';
import { BrandLogo } from '../../../common/ui/BrandLogos';

export type AirSkinStyles = SkinSet<typeof brandSkins, 'textError'>;

/** The current set. Read it while drawing: a value kept from earlier belongs to the set of that moment. */
export let skinStyles: AirSkinStyles;

export const updatePortalStyles = createSkin<typeof brandSkins, 'textError'>(
  brandSkins,
  (set) => {
    skinStyles = set;
  },
  { dark: { textError: { color: '#b01010' } } },
);

/** Whether the current set is the dark one, for frames that have colours of their own. */
export const isDarkSkin = (): boolean => skinStyles.blackWhite.backgroundColor === '#000';

export const renderHeaderLogo = (portal?: unknown) => (
  <BrandLogo portal={portal} style={skinStyles.headerLogo} />
);
