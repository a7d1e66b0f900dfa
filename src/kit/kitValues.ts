import { Dimensions, Platform } from 'react-native';
import { screenWidth } from '../common/platformValues';
import { SECOND_BRAND_PORTAL } from '../common/tables/portals';

export const isIPad = (Platform as { isPad?: boolean }).isPad;
export const { height: windowHeight } = Dimensions.get('window');
export const splashScreenWidth = screenWidth;
export const fontFamily = Platform.select({
  ios: 'SF Pro Display Regular',
  // "System" stands for the fonts that the browser uses for all other texts.
  web: 'Inter, System',
  default: 'Inter',
});

/** True if the host shows the second brand. `PORTAL_ID` has to be a number, not a string of digits. */
export const isKQApp = (): boolean => globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;

/**
 * Minimum duration of a chat that can have changed the booking, in seconds. After a shorter chat, the booking is not
 * reloaded.
 */
export const MIN_TIME_FOR_ANY_ACTION_OVER_CHAT = 5;

/** Placeholder for an omitted argument in a call. */
export const _ = undefined;
