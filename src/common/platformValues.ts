import { Dimensions, Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');
