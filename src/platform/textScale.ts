import { useWindowDimensions } from 'react-native';

/** How many times as large as usual the traveller has the phone write texts. */
export const useTextScale = (): number => useWindowDimensions().fontScale;
