import { Image } from 'react-native';
import { IMAGE_HOST, withServiceOrigin } from '../../common/tables/addresses';
import { preloadImages } from '../../platform/preloadImages';

export const CDN_BASE_URL = withServiceOrigin(IMAGE_HOST);
export const CDN_PORTAL_URL = `${CDN_BASE_URL}/n/portals`;

const app = (file: string) => `${CDN_PORTAL_URL}/air/apps/${file}`;

export const CDN_URL = Object.freeze({
  kq: { loaderKQ: app('loader-kq_new.gif') },
  ztr: {
    listingCurrency: app('listing_currency.webp'),
    loader: app('loader.gif'),
    listingLoader: app('loader_ztr.gif'),
  },
  common: {
    gradient: app('gradient.png'),
    redemptionConfirmation: app('redemption-confirmation.gif'),
    greenLoader: app('greenLoader.gif'),
    loader1: app('Loader-1.gif'),
    gradientBorder: app('gradientBorder.png'),
    alternateCoupon: app('alternateCoupon.png'),
    currencySprite: `${CDN_BASE_URL}/vd/ztr/travel/r6/images/flag-icons.png`,
    ondrevo: app('ondrevo.png'),
    dvlbanner: `${CDN_PORTAL_URL}/air/Dovrel.png`,
  },
  bookingMidScreenLoaders: { ctaLoader: app('CTA-loader.gif'), loader2: app('Loader-2.gif') },
  coachmark: {
    fareAlert1: app('coachmark/fare_alert_1.png'),
    fareAlert2: app('coachmark/fare_alert_2.png'),
  },
});

/** An image that fails now is loaded when it is shown. */
export function prefetch(): void {
  const brand = globalThis.brand === 'kq' ? CDN_URL.kq : CDN_URL.ztr;
  const pictures = [brand, CDN_URL.common, CDN_URL.bookingMidScreenLoaders].flatMap(Object.values<string>);
  for (const address of pictures) Image.prefetch(address).catch(() => {});
  preloadImages(Object.values(CDN_URL.bookingMidScreenLoaders));
}
