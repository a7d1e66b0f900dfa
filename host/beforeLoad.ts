import { pageAddress } from './address';

/** Portals by the host's codes, each with the currency that it starts in. */
export const portals = {
  US: { id: 92, name: 'United States', currency: 'USD' },
  CA: { id: 93, name: 'Canada', currency: 'CAD' },
  MX: { id: 201, name: 'Mexico', currency: 'MXN' },
  UK: { id: 91, name: 'United Kingdom', currency: 'GBP' },
  AU: { id: 200, name: 'Australia', currency: 'AUD' },
  KQ: { id: 95, name: 'Halvora', currency: 'USD' },
} as const;
export type PortalCode = keyof typeof portals;

export const startPortal = (pageAddress.portal?.toUpperCase() ?? 'US') as PortalCode;

/** Sets the host's globals. Must be called before the app is loaded. */
export function prepareGlobals(): void {
  Object.assign(globalThis, {
    BUILD_ENV: 'dev',
    SERVICE_ORIGIN: window.location.origin,
    APP_VERSION: '1.0.0',
    CTA_OPACITY: 0.7,
    PORTAL_ID: portals[startPortal]?.id ?? 92,
    culture: pageAddress.culture?.toLowerCase() ?? 'en-us',
    theme: pageAddress.theme === 'dark' ? 'dark' : 'light',
    brand: startPortal === 'KQ' ? 'kq' : 'ztr',
    HOST_IDIOM: pageAddress.idiom === 'pad' ? 'pad' : undefined,
    FEATURES: { isPopularDestination: true, isExtremeSearchEnabled: true },
    HOST_EVENTS: [],
  });
}
