import { Dimensions, Platform } from 'react-native';
import { screenWidth } from '../common/platformValues';
import { SECOND_BRAND_PORTAL } from '../common/tables/portals';

export const isIPad = (Platform as { isPad?: boolean }).isPad;
export const { height: windowHeight } = Dimensions.get('window');
export const splashScreenWidth = screenWidth;
export const fontFamily = Platform.select({
  ios: 'SF Pro Display Regular',
  // "System" stands for the fonts that a browser draws all other texts with.
  web: 'Inter, System',
  default: 'Inter',
});

/** Whether the host shows the second brand. Its portal id is a number; the same digits as text are another value. */
export const isKQApp = (): boolean => globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;

/** Seconds: a chat that ended sooner has changed nothing, so the booking is not read again. */
export const MIN_TIME_FOR_ANY_ACTION_OVER_CHAT = 5;

/** Stands in a call for an argument that is left out. */
export const _ = undefined;
