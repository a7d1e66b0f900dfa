import { Image } from 'react-native';
import { withServiceOrigin } from '../../common/tables/addresses';
import { pictureHost } from '../../data/tripsAddresses';

export const CDN_BASE_URL = pictureHost();
export const CDN_PORTAL_URL = `${CDN_BASE_URL}/n/portals`;
export const CDN_APP_URL = `${CDN_PORTAL_URL}/air/apps/self_serve`;
export const CDN_COMMON_APP_URL = `${CDN_BASE_URL}/n/common/air`;
export const CDN_FOR_CITY = `${CDN_BASE_URL}/gcms/portals/2/images/destinations/`;

const app = (file: string) => `${CDN_APP_URL}/${file}`;

export const CDN_URL = {
  kq: { loaderKQ: `${CDN_PORTAL_URL}/air/apps/loader-kq.gif` },
  ztr: { loader: `${CDN_PORTAL_URL}/air/apps/loader.gif` },
  landing: {
    airplane: app('airplane_large.png'),
    gradientSunset: app('gradient_sunset.png'),
    gradient: app('gradient.png'),
    background: app('landing_background.png'),
  },
  sample: { nyc: app('nyc.png'), visaRequirements: app('visa_requirements.png') },
  splashScreen: { user: app('splash_screen.png') },
  cards: { cancelled: app('cancelled.png') },
  tripDetails: { corvanta: app('corvanta.png') },
  boardingPass: { appleWallet: app('apple_wallet.png') },
  /** Not a picture, but also needed early. */
  seatmap: { seatColumns: app('seat_columns.json') },
  travelerDetails: { mealRequest: app('flight-meal.png'), specialRequest: app('flight-special-request.png') },
  tripListing: {
    hotelPlaceholder: app('hotel_placeholder_2.png'),
    carPlaceholder: app('car_placeholder.png'),
    taxiPlaceholder: app('taxi_placeholder.png'),
  },
} as const;

/** Redirects the address to the development host if there is one. That host serves all domains, without HTTPS. */
function asServed(address: string): string {
  const local = globalThis.SERVICE_ORIGIN;
  return local ? withServiceOrigin(address).replace(local.replace('http:', 'https:'), () => local) : address;
}

export const secured = (address: string): string => asServed(address.replace('http://', 'https://'));

/** Completes the address of a picture, which services may send without a scheme. */
export function formatUrl<Given>(address: Given): Given | string {
  if (typeof address !== 'string') return address;
  const text = address.replace('http://', 'https://');
  if (text.startsWith('//')) return asServed(`https:${text}`);
  return asServed(text.includes('//') ? text : `https://${text}`);
}

/** Preloads pictures into the cache. A picture that fails here is loaded when it is shown. */
export function prefetch(): void {
  const { landing, cards, sample, splashScreen, tripDetails, seatmap, travelerDetails } = CDN_URL;
  const brand = globalThis.brand === 'kq' ? CDN_URL.kq : CDN_URL.ztr;
  const pictures = { ...brand, ...landing, ...cards, ...sample, ...splashScreen, ...tripDetails, ...seatmap };
  for (const address of Object.values<string>({ ...pictures, ...travelerDetails }))
    Image.prefetch(address).catch(() => {});
}
