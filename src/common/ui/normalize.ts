import { Dimensions, PixelRatio } from 'react-native';

const DESIGN = { width: 360, height: 800 };
let factors: { width: number; height: number } | undefined;

/** Measures the window when the first size is requested. Rotating the device later changes no sizes. */
function measure() {
  const window = Dimensions.get('window');
  return { width: window.width / DESIGN.width, height: window.height / DESIGN.height };
}

/** Scales a design size to the window. Rounds to whole physical pixels first, then to whole layout units. */
export function normalize(size?: number, basis = 'height'): number {
  if (!size) return 0;
  factors ??= measure();
  return Math.round(PixelRatio.roundToNearestPixel(size * factors[basis === 'height' ? 'height' : 'width']));
}

export const normalizeWidth = (size?: number): number => normalize(size, 'width');
export const normalizeHeight = (size?: number): number => normalize(size, 'height');
