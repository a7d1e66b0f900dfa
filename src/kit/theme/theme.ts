import { isKQApp } from '../kitValues';
import { Colors, ColorsKQ, type Palette } from './palette';

type KitTheme = { readonly Colors: Palette };

const currentPalette = () => (isKQApp() ? ColorsKQ : Colors);

/** Returns the colours of the current brand. The host may switch the portal while the app runs. */
export const getTheme = (): KitTheme => ({ Colors: currentPalette() });

/** Like `getTheme()`, for code that keeps the record. The colours are looked up on every read. */
export const Theme: KitTheme = {
  get Colors() {
    return currentPalette();
  },
};
