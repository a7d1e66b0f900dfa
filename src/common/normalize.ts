import { Dimensions, PixelRatio } from 'react-native';

const DESIGN = { width: 360, height: 800 };
let factors: { width: number; height: number } | undefined;

/** The window of the moment when the first size is asked for. A later turn of the device changes no size. */
function measure() {
  const window = Dimensions.get('window');
  return { width: window.width / DESIGN.width, height: window.height / DESIGN.height };
}

/** A design size on this window, on whole physical pixels first and then on whole layout units. */
export function normalize(size?: number, basis = 'height'): number {
  if (!size) return 0;
  factors ??= measure();
  return Math.round(PixelRatio.roundToNearestPixel(size * factors[basis === 'height' ? 'height' : 'width']));
}

export const normalizeWidth = (size?: number): number => normalize(size, 'width');
export const normalizeHeight = (size?: number): number => normalize(size, 'height');
