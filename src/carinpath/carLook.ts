import { deepMerge } from '../common/records/deepMerge';
import { oncePerRecord } from '../common/records/oncePerRecord';
import { type Colors, colorsOf, useColors } from '../common/ui/colors';
import { carLook } from '../kit/theme/carTheme';
import type { KitLook } from '../kit/theme/look';
import type { Palette } from '../kit/theme/palette';

/**
 * The car palette only has light colours. In the dark theme it takes backgrounds and texts from the surrounding app.
 */
const darkLook = oncePerRecord((colors: Colors): KitLook => {
  const { card, raised, text, textSoft, textFaint, border, link, error, errorGround } = colors;
  const palette = deepMerge<Palette>(carLook.palette(), {
    Primary: link,
    Light: card,
    Dark: text,
    Danger: error,
    AlertBackground: errorGround,
    Border: border,
    HighlightBackground: raised,
    Text: { Primary: text, Secondary: textSoft, Tertiary: textSoft, Disabled: textFaint, Link: link },
    Input: { ActiveBorder: link },
  });
  return { ...carLook, palette: () => palette };
});

export function useCarLook(): KitLook {
  const colors = useColors();
  return colors === colorsOf('dark') ? darkLook(colors) : carLook;
}
