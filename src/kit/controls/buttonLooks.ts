import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import type { Palette } from '../theme/palette';

export const ButtonType = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
  OUTLINE: 'OUTLINE',
  SUCCESS: 'SUCCESS',
  CLEAR: 'CLEAR',
  PRIMARY_INVERSION: 'PRIMARY_INVERSION',
  LIGHT_OUTLINE: 'LIGHT_OUTLINE',
} as const;
export type ButtonType = keyof typeof ButtonType;

export type ButtonLook = {
  container?: ViewStyle;
  label?: TextStyle;
  pressedContainer?: ViewStyle;
  pressedLabel?: TextStyle;
  spinner: string;
  pressedSpinner?: string;
};

/** Look of a button without a fill, whose frame and label have the same colour. */
const framed = (
  color: string,
  fill: string,
  pressed: ViewStyle,
  pressedText: string,
  light: string,
): ButtonLook => ({
  container: { backgroundColor: `${fill}00`, borderWidth: 2, borderColor: color, borderRadius: 8 },
  label: { color },
  pressedContainer: pressed,
  pressedLabel: { color: pressedText },
  spinner: color,
  pressedSpinner: light,
});

export function buttonLooks({ Button, Light, Dark, Gray2 }: Palette): Record<ButtonType, ButtonLook> {
  const filled = (fill: string, pressed: string, color: string): ButtonLook => ({
    container: { backgroundColor: fill },
    label: { color },
    pressedContainer: { backgroundColor: pressed },
    spinner: Light,
  });
  const primary = filled(Button.Primary, Button.PrimaryActive, Button.PrimaryButtonText);
  return {
    PRIMARY: { ...primary, container: { ...primary.container, borderRadius: 8, zIndex: 5 } },
    SECONDARY: filled(Button.Secondary, Button.SecondaryActive, Button.SecondaryButtonText),
    SUCCESS: filled(Button.Success, Button.SuccessActive, Button.SecondaryButtonText),
    OUTLINE: framed(
      Button.Tertiary,
      Dark,
      { backgroundColor: Button.TertiaryActive },
      Button.TertiaryButtonText,
      Light,
    ),
    LIGHT_OUTLINE: framed(
      Button.LightOutline,
      Light,
      { backgroundColor: Button.LightOutlineActive, borderWidth: 0 },
      Dark,
      Light,
    ),
    PRIMARY_INVERSION: framed(Button.Primary, Dark, { backgroundColor: Gray2 }, Button.Primary, Light),
    CLEAR: {
      container: { backgroundColor: 'transparent', borderWidth: 0, padding: 0, height: 'auto' },
      label: {
        fontSize: normalizeHeight(12),
        color: Button.Secondary,
        paddingHorizontal: 0,
        paddingVertical: 0,
      },
      pressedLabel: { color: Button.SecondaryActive },
      spinner: Button.Tertiary,
    },
  };
}

export const baseLook = ({ Button }: Palette) =>
  StyleSheet.create({
    container: {
      justifyContent: 'center',
      backgroundColor: Button.Secondary,
      borderRadius: 8,
      height: normalizeHeight(46),
    },
    label: {
      fontSize: normalize(16),
      fontWeight: '600',
      textAlign: 'center',
      paddingHorizontal: normalizeWidth(16),
      // Space above and below a label of two lines
      paddingVertical: 4,
      color: Button.PrimaryButtonText,
    },
  });
