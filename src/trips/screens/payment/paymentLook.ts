import type { KitLook } from '../../../kit/theme/look';
import { Colors, type Palette } from '../../../kit/theme/palette';

const palette: Palette = {
  ...Colors,
  Text: { ...Colors.Text, Alert: '#F83838' },
  Input: { ...Colors.Input, InActiveBorder: '#A4A4A4' },
};

/** The fields of the card form look the same in every brand. */
export const paymentLook: KitLook = { palette: () => palette, backdropFade: 0, stylesEveryTouchable: true };
