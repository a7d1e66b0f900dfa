import { createSkin, type SkinSet } from '../../common/skins';
import { brandSkins } from '../../common/tables/brandSkins';
import { BrandLogo } from '../../common/ui/BrandLogos';

// Only the flight screens use the checkout's newer block headers.
const { paymentBlockHeaderBgColorV2, paymentBlockHeaderTextColorV2, ...rows } = brandSkins;

/**
 * Current styles of the Trips screens. The flight screens and the search forms have their own `skinStyles`. Nothing in
 * the Trips app selects other styles, so these are always the light ones of the main brand.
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
