import { createContext, useContext } from 'react';
import { useRefresh } from '../../common/mountedRoots';
import { oncePerRecord } from '../../common/oncePerRecord';
import { fontFamily } from '../kitValues';
import type { Palette } from './palette';
import { getTheme } from './theme';

/** In what the kit's two users differ. The components themselves are the same. */
export type KitLook = {
  /** Asked at each draw. */
  palette(): Palette;
  /** The font of every text; the platform's own when there is none. */
  fontFamily?: string;
  /** How long a sheet's backdrop takes to darken, in milliseconds. */
  backdropFade: number;
  /** Touchables of every kind take a style and pass on no press-in; else only the ripple takes one. */
  stylesEveryTouchable: boolean;
};

const tripsLook: KitLook = {
  palette: () => getTheme().Colors,
  fontFamily,
  backdropFade: 0,
  stylesEveryTouchable: true,
};

const LookContext = createContext(tripsLook);

/** Everything drawn inside has the given look; without a provider it has that of the Trips screens. */
export const KitLookProvider = LookContext.Provider;

/** Whoever draws with it follows the host's brand, language and site. */
export function useKitLook(): KitLook {
  useRefresh();
  return useContext(LookContext);
}

export const useKitColors = (): Palette => useKitLook().palette();

/**
 * A style sheet that follows the brand: `const styles = sheet(useKitColors())`. It is made when a palette is first
 * drawn with and then stays the same record, so that memoised rows draw alone.
 */
export const kitThemed: <Styles>(make: (colors: Palette) => Styles) => (colors: Palette) => Styles =
  oncePerRecord;
