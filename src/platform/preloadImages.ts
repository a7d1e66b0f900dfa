import { Image } from 'expo-image';

export function preloadImages(addresses: string[]): void {
  Image.prefetch(addresses).catch(() => false);
}
