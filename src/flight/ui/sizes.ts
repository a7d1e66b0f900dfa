import { Dimensions, Platform } from 'react-native';
import { family } from '../../common/ui/family';

const { width, height } = Dimensions.get('window');
const named = <Prefix extends string, Size extends number>(prefix: Prefix, values: readonly Size[]) =>
  family(prefix, values, (value): number => value);

const MARGINS = [
  0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 19, 20, 21, 22, 24, 25, 26, 28, 29, 30, 32,
  36, 39, 40, 44, 48, 50, 56, 60, 62, 80, 100, 106,
] as const;
const SIZES = [
  0, 1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 13, 14, 15, 16, 17, 18, 20, 21, 22, 24, 26, 28, 30, 32, 34, 35, 36, 38,
  40, 44, 46, 48, 50, 52, 54, 56, 60, 64, 68, 72, 76, 80, 88, 100, 104, 120, 124, 168, 182, 240,
] as const;

export const sizes = Object.freeze({
  ...named('s', [1, 2, 5, 8, 10, 15, 16, 18, 20, 25, 30, 34, 40, 50, 60, 70, 100, 150, 350, 360]),
  ...named('padding', [0, 1, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 24, 28, 30, 32, 36]),
  ...named('margin', MARGINS),
  ...named('size', SIZES),
  ...named('borderRadius', [2, 4, 5, 6, 8]),
  ...named('borderWidth', [1, 2]),
  borderWidth: 0.4,
  horizontalLineHeight: 1,
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
  drawerWidth: 0.8 * width,
  navBarHeight: Platform.OS === 'ios' ? 64 : 54,
  icons: { iconSize12: 12, iconSize16: 16, tiny: 15, small: 20, medium: 30, large: 45, xl: 50 },
  images: { small: 20, medium: 40, large: 60, logo: 200 },
  font: { size15: 15 },
  fontWeightLight: '300',
  fontWeightNormal: '400',
  fontWeightMedium: '500',
  fontWeightSemiBold: '600',
  fontWeightBold: '700',
} as const);
