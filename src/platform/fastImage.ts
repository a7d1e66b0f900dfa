import { Image } from 'expo-image';

/** The picture component with a cache of its own, for animations that must start at once. */
export { Image as FastImage } from 'expo-image';

export function preloadImages(addresses: string[]): void {
  Image.prefetch(addresses).catch(() => false);
}
