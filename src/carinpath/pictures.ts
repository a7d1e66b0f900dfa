import { Image } from 'react-native';
import { pictureHost } from '../data/tripsAddresses';
import { preloadImages } from '../platform/preloadImages';

export const CDN_BASE_URL = pictureHost();
export const CDN_PORTAL_URL = `${CDN_BASE_URL}/n/portals`;
export const CDN_TRIP_MEMORY_APP_URL = `${CDN_BASE_URL}/n/Common/carinpath/apps`;

const app = (file: string) => `${CDN_PORTAL_URL}/air/apps/${file}`;

export const CDN_URL = {
  kq: { loaderKQ: app('loader-kq_new.gif') },
  ztr: { loader: app('loader.gif'), listingLoader: app('loader_ztr.gif') },
  common: {
    gradient: app('gradient.png'),
    redemptionConfirmation: app('redemption-confirmation.gif'),
    ztrplusLoader: app('ztrplus/loader.gif'),
    greenLoader: app('greenLoader.gif'),
    loader1: app('Loader-1.gif'),
    ztrplusLoader1: app('ztrplus/Loader-1.gif'),
    ztrplusLoader2: app('ztrplus/Loader-2.gif'),
    gradientBorder: app('gradientBorder.png'),
  },
  bookingMidScreenLoaders: { ctaLoader: app('CTA-loader.gif'), loader2: app('Loader-2.gif') },
} as const;

/** An image that fails here loads when it is displayed. */
export function prefetch(): void {
  const brand = globalThis.brand === 'kq' ? CDN_URL.kq : CDN_URL.ztr;
  const addresses = Object.values<string>({ ...brand, ...CDN_URL.common });
  for (const address of addresses) Image.prefetch(address).catch(() => {});
  preloadImages(Object.values(CDN_URL.bookingMidScreenLoaders));
}
