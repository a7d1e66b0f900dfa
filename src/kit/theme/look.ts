import { createContext, useContext } from 'react';
import { oncePerRecord } from '../../common/records/oncePerRecord';
import { useRefresh } from '../../common/ui/mountedRoots';
import { fontFamily } from '../kitValues';
import type { Palette } from './palette';
import { getTheme } from './theme';

/** Differences between the parts of the app that use the kit. */
export type KitLook = {
  /** Called on every render. */
  palette(): Palette;
  /** Defaults to the platform's own font. */
  fontFamily?: string;
  /** Time in which the backdrop of a sheet darkens, in ms. */
  backdropFade: number;
  /** Whether touchables without a ripple apply their `style`. If so, they ignore `onPressIn` and `onPressOut`. */
  stylesEveryTouchable: boolean;
};

const tripsLook: KitLook = {
  palette: () => getTheme().Colors,
  fontFamily,
  backdropFade: 0,
  stylesEveryTouchable: true,
};

const LookContext = createContext(tripsLook);

/** Without a provider, components have the look of the Trips screens. */
export const KitLookProvider = LookContext.Provider;

/** Also re-renders the component when the host changes the brand, language or site. */
export function useKitLook(): KitLook {
  useRefresh();
  return useContext(LookContext);
}

export const useKitColors = (): Palette => useKitLook().palette();

/**
 * Creates a style sheet that depends on the brand: `const styles = sheet(useKitColors())`. The styles are created once
 * per palette, so that memoised rows do not re-render without need.
 */
export const kitThemed: <Styles>(make: (colors: Palette) => Styles) => (colors: Palette) => Styles =
  oncePerRecord;
