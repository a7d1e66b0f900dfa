import { Dimensions, PixelRatio } from 'react-native';

const DESIGN = { width: 360, height: 800 };
const { width, height } = Dimensions.get('window');

/** A design size on this window, on whole physical pixels first and then on whole layout units. */
export function normalize(size?: number, basis = 'height'): number {
  if (!size) return 0;
  const factor = basis === 'height' ? height / DESIGN.height : width / DESIGN.width;
  return Math.round(PixelRatio.roundToNearestPixel(size * factor));
}
