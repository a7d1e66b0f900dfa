import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../../platform/textScale';

/** Minimum width for elements side by side, in points at the standard text size. */
const ENOUGH = 260;

/** True if text is so large on this screen that elements must be stacked instead of placed side by side. */
export function useIsCrowded(enough = ENOUGH): boolean {
  return useWindowDimensions().width / useTextScale() < enough;
}
