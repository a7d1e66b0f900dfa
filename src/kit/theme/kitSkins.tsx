import { brandSkins } from '../../common/tables/brandSkins';
import { BrandLogo } from '../../common/ui/BrandLogos';
import { createSkin, type SkinSet } from '../../common/ui/skins';

// Only the skin of the flight screens contains the checkout's newer block headers.
const { paymentBlockHeaderBgColorV2, paymentBlockHeaderTextColorV2, ...rows } = brandSkins;

/**
 * Current styles, for other apps that show booked trips. This app does not use them: its Trips screens take their
 * colours from `useKitColors()`.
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
