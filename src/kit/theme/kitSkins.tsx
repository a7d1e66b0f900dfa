import { createSkin, type SkinSet } from '../../common/skins';
import { brandSkins } from '../../common/tables/brandSkins';
import { BrandLogo } from '../../common/ui/BrandLogos';

// The checkout's newer block headers are the flight screens' alone.
const { paymentBlockHeaderBgColorV2, paymentBlockHeaderTextColorV2, ...rows } = brandSkins;

/**
 * The Trips screens' current set; the flight screens and the search forms have sets of the same name. Nothing there
 * chooses another, so they have the light one of the main brand.
 */
export let skinStyles: SkinSet<typeof rows, 'textError'>;

export const updatePortalStyles = createSkin<typeof rows, 'textError'>(
  rows,
  (set) => {
    skinStyles = set;
  },
  { dark: { textError: { color: '#b01010' } } },
);

export const renderHeaderLogo = (portal?: unknown) => (
  <BrandLogo portal={portal} style={skinStyles.headerLogo} />
);
