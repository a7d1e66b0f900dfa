import { createSkin, type SkinSet } from '../../../common/skins';
import { airSkinRows } from './airSkinRows';
import { HalvoraLogo, ZentaroLogo } from './logos';

export type AirSkinStyles = SkinSet<typeof airSkinRows, 'textError'>;

/** The current set. Read it while drawing: a value kept from earlier belongs to the set of that moment. */
export let skinStyles: AirSkinStyles;

export const updatePortalStyles = createSkin<typeof airSkinRows, 'textError'>(
  airSkinRows,
  (set) => {
    skinStyles = set;
  },
  { dark: { textError: { color: '#b01010' } } },
);

/** Whether the current set is the dark one, for frames that have colours of their own. */
export const isDarkSkin = (): boolean => skinStyles.blackWhite.backgroundColor === '#000';

export function renderHeaderLogo(portal?: unknown) {
  const Logo = portal === 95 ? HalvoraLogo : ZentaroLogo;
  return <Logo style={skinStyles.headerLogo} />;
}
