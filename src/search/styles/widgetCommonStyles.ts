/*
 * Builds small single-purpose styles for text size, layout, spacing and colour, and merges them
 * into one set with a few extras. The groups are also exported as plain objects, so a caller can
 * take one group or the merged set.
 */
import { family } from '../../common/ui/family';
import { lazyStyles } from '../../common/ui/lazyStyles';
import { widgetColors } from '../skins/widgetColors';

/**
 * The steps are uneven: one point apart from 10 to 14, then 16, 18, 22 and 24.
 */
export const widgetFontStyles = {
  textXXS: { fontSize: 10 },
  textXS: { fontSize: 11 },
  textSM: { fontSize: 12 },
  textMD: { fontSize: 13 },
  textLG: { fontSize: 14 },
  textBase: { fontSize: 16 },
  textXL: { fontSize: 18 },
  textXXL: { fontSize: 22 },
  textXXXL: { fontSize: 24 },
} as const;

/**
 * flexAlignCenter centres on both axes, alignItemCenter just on the cross axis. `as const` keeps
 * values such as 'row' as literal types, which style props require.
 */
export const widgetFlexStyles = {
  flexRow: { flexDirection: 'row' },
  flexAlignCenter: { alignItems: 'center', justifyContent: 'center' },
  alignItemCenter: { alignItems: 'center' },
  alignItemRight: { alignItems: 'flex-end' },
  alignSelfCenter: { alignSelf: 'center' },
  justifyCenter: { justifyContent: 'center' },
} as const;

/**
 * Each list holds the permitted sizes for one property; a new size has to be added here before a
 * component can use it.
 */
export const widgetSpacingStyles = {
  ...family('paddingTop', [16], (paddingTop) => ({ paddingTop })),
  ...family('paddingBottom', [16], (paddingBottom) => ({ paddingBottom })),
  ...family('paddingRight', [30], (paddingRight) => ({ paddingRight })),
  ...family('paddingHorizontal', [4, 8, 12], (paddingHorizontal) => ({ paddingHorizontal })),
  ...family('marginTop', [12, 20], (marginTop) => ({ marginTop })),
  ...family('marginBottom', [2, 8, 16, 20], (marginBottom) => ({ marginBottom })),
  ...family('marginLeft', [8], (marginLeft) => ({ marginLeft })),
  ...family('marginVertical', [8, 20], (marginVertical) => ({ marginVertical })),
  ...family('marginHorizontal', [4, 8, 12], (marginHorizontal) => ({ marginHorizontal })),
};

export const widgetColorStyles = {
  textPrimary: { color: widgetColors.textPrimary },
  textSeconday: { color: widgetColors.textSeconday },
  textTertiary: { color: widgetColors.textTertiary },
  textGreen: { color: widgetColors.textGreen },
  textBlack: { color: widgetColors.black },
  textLightGrey: { color: widgetColors.textLightGrey },
  greenBackground: { backgroundColor: widgetColors.greenBackground },
} as const;

/**
 * If two groups ever share a name, the later spread wins. The width callback turns 11 into '11%',
 * relative to the parent. dnone shrinks an element to nothing and makes it transparent, but the
 * element stays mounted.
 */
export const widgetCommonStyles = lazyStyles({
  ...widgetColorStyles,
  ...widgetFlexStyles,
  ...widgetSpacingStyles,
  ...widgetFontStyles,

  textBold: { fontWeight: 'bold' },
  textCenter: { textAlign: 'center' },
  textWhite: { color: widgetColors.white },
  positionRelative: { position: 'relative' },
  positionAbsolute: { position: 'absolute' },
  ...family('wid', [11, 15, 30, 70, 80, 88, 100], (percent) => ({ width: `${percent}%` as const })),
  dnone: { width: 0, height: 0, opacity: 0 },
});
