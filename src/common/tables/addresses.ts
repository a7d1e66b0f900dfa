import type { BuildEnvironment, DeviceKind } from '../../platform/globals';

type DeviceAddress = { URL_PREFIX: string };
export type SiteAddresses = { DOMAIN: string } & Record<'ios' | DeviceKind, DeviceAddress>;

/** `path` selects a market on a shared host. `URL_PREFIX` contains it; `DOMAIN` contains `domainPath` instead. */
function site(host: string, path = '', domainPath = ''): SiteAddresses {
  const device = { URL_PREFIX: `https://${host}${path}` };
  return { DOMAIN: `https://${host}${domainPath}`, ios: device, android: device, ipad: device };
}

const environments = (host: string, path = '') => ({
  dev: site(`dev-${host}`, path, path),
  test: site(`test-${host}`, path),
  production: site(host, path),
});

const { dev: _, ...unitedKingdom } = environments('m.uk.zentaro.example');

/** Addresses of each portal's site and flight services, by build environment. The UK site has none for development. */
export const appConfigs: Readonly<Record<number, Partial<Record<BuildEnvironment, SiteAddresses>>>> = {
  92: environments('m.zentaro.example'),
  205: environments('m.zentaro.example', '/es-us'),
  200: environments('m.zentaro.example', '/au'),
  201: environments('m.mx.zentaro.example'),
  93: environments('m.ca.zentaro.example'),
  91: unitedKingdom,
  95: environments('m.halvora.example'),
};

export const CONFIG_HOST = 'config.zentaro.example';
export const CONTENT_SERVICE = 'https://content.zentaro.example';
export const IMAGE_HOST = 'https://cdn.zentaro.example';
export const SUPPORT_PHONE = '1-888-555-0142';

/** The agency's hosts and the host of the maps. Development has stand-ins for all of them. */
const OWN_HOSTS = /https:\/\/(?:[\w.-]+\.example|api\.mapbox\.com)/g;

export function withServiceOrigin(text: string): string {
  const origin = globalThis.SERVICE_ORIGIN;
  return origin ? text.replace(OWN_HOSTS, () => origin) : text;
}
