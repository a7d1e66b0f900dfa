import { Dimensions, Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');

const writesLongTexts = () => globalThis.culture === 'es-us' || globalThis.culture === 'fr-ca';

/** The culture's texts run longer, so that screens take the next smaller text size. */
export let isCulture = writesLongTexts();

/** Reads the culture again; the settings bridge calls it at the start of every settings change. */
export function updateCulture(): void {
  isCulture = writesLongTexts();
}
