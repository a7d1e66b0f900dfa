import { isKQApp } from '../kitValues';
import { Colors, ColorsKQ, type Palette } from './palette';

type KitTheme = { readonly Colors: Palette };

const paletteInForce = () => (isKQApp() ? ColorsKQ : Colors);

/** The colours of the brand in force at this moment. The host may switch its portal while the app runs. */
export const getTheme = (): KitTheme => ({ Colors: paletteInForce() });

/** The same, for those who hold on to the record: its colours are chosen anew at every read. */
export const Theme: KitTheme = {
  get Colors() {
    return paletteInForce();
  },
};
