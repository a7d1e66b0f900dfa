import { colors } from './namedColors';

export const colorStyles = {
  whiteBgColor: { backgroundColor: '#fff' },
  textPrimary: { color: colors.textPrimary },
  textSecondary: { color: colors.textSeconday },
  textTertiary: { color: colors.textTertiary },
  textGreen: { color: colors.textGreen },
  textWhite: { color: colors.white },
  textBlack: { color: colors.black },
  textLightGrey: { color: colors.textLightGrey },
  textLightGrey2: { color: colors.textLightGrey2 },
  textRed: { color: 'red' },
  textWarning: { color: '#cf011f' },
  backgroundYellow: { backgroundColor: 'yellow' },
  buttonColor: { backgroundColor: colors.button },
} as const;
