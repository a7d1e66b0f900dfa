import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../../platform/textScale';

/** In points, as wide as they look beside texts of the usual size. */
const ENOUGH = 260;

/** Whether texts are so large on this screen that what stands side by side must go below each other. */
export function useIsCrowded(enough = ENOUGH): boolean {
  return useWindowDimensions().width / useTextScale() < enough;
}
