import { Image } from 'react-native';
import { withServiceOrigin } from '../../common/tables/addresses';
import { pictureHost } from '../../data/tripsAddresses';

export const CDN_BASE_URL = pictureHost();
export const CDN_PORTAL_URL = `${CDN_BASE_URL}/n/portals`;
export const CDN_APP_URL = `${CDN_PORTAL_URL}/air/apps/self_serve`;
export const CDN_COMMON_APP_URL = `${CDN_BASE_URL}/n/common/air`;
export const CDN_FOR_CITY = `${CDN_BASE_URL}/gcms/portals/2/images/destinations/`;

const appFile = (file: string) => `${CDN_APP_URL}/${file}`;

export const CDN_URL = {
  kq: { loaderKQ: `${CDN_PORTAL_URL}/air/apps/loader-kq.gif` },
  ztr: { loader: `${CDN_PORTAL_URL}/air/apps/loader.gif` },
  landing: {
    airplane: appFile('airplane_large.png'),
    gradientSunset: appFile('gradient_sunset.png'),
    gradient: appFile('gradient.png'),
    background: appFile('landing_background.png'),
  },
  sample: { nyc: appFile('nyc.png'), visaRequirements: appFile('visa_requirements.png') },
  splashScreen: { user: appFile('splash_screen.png') },
  cards: { cancelled: appFile('cancelled.png') },
  tripDetails: { corvanta: appFile('corvanta.png') },
  boardingPass: { appleWallet: appFile('apple_wallet.png') },
  /** An animation, not a picture, but `prefetch()` requests it as well. */
  seatmap: { seatColumns: appFile('seat_columns.json') },
  travelerDetails: {
    mealRequest: appFile('flight-meal.png'),
    specialRequest: appFile('flight-special-request.png'),
  },
  tripListing: {
    hotelPlaceholder: appFile('hotel_placeholder_2.png'),
    carPlaceholder: appFile('car_placeholder.png'),
    taxiPlaceholder: appFile('taxi_placeholder.png'),
  },
} as const;

/**
 * Redirects the address to the development host if there is one. That host serves all domains, but only over HTTP, so
 * its addresses get their `http:` back.
 */
function toDevelopmentHost(address: string): string {
  const developmentHost = globalThis.SERVICE_ORIGIN;
  return developmentHost
    ? withServiceOrigin(address).replace(developmentHost.replace('http:', 'https:'), () => developmentHost)
    : address;
}

export const withHttps = (address: string): string =>
  toDevelopmentHost(address.replace('http://', 'https://'));

/** Completes the address of a picture, which services may send without a scheme. */
export function formatUrl<Given>(address: Given): Given | string {
  if (typeof address !== 'string') return address;
  const text = address.replace('http://', 'https://');
  if (text.startsWith('//')) return toDevelopmentHost(`https:${text}`);
  return toDevelopmentHost(text.includes('//') ? text : `https://${text}`);
}

/** Preloads pictures into the cache. A picture that fails here is loaded when it is shown. */
export function prefetch(): void {
  const { landing, cards, sample, splashScreen, tripDetails, seatmap, travelerDetails } = CDN_URL;
  const brand = globalThis.brand === 'kq' ? CDN_URL.kq : CDN_URL.ztr;
  const pictures = { ...brand, ...landing, ...cards, ...sample, ...splashScreen, ...tripDetails, ...seatmap };
  for (const address of Object.values<string>({ ...pictures, ...travelerDetails }))
    Image.prefetch(address).catch(() => {});
}
