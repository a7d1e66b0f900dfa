import { useWindowDimensions } from 'react-native';

/** Returns the text size that the traveller has set on the phone, as a multiple of the usual size. */
export const useTextScale = (): number => useWindowDimensions().fontScale;
