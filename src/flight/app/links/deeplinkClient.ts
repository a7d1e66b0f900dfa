import { createHttpClient } from '../../../common/http/createHttpClient';
import { axiosInterceptor } from '../../config/apiClients';

/** Creates a client of the service that resolves search links, for a single request. */
export default function deeplinkClient() {
  const family = globalThis.enabledFlightSearch ? 'flightsearchapi' : 'airsearchapi';
  return createHttpClient({
    baseURL: `${globalThis.URL_PREFIX}/${family}/deeplink/`,
    headers: {
      'User-Agent': globalThis.navigator.userAgent,
      portal: String(globalThis.PORTAL_ID),
      platform: globalThis.device,
      'Content-Type': 'application/json;charset=UTF-8',
      'Cache-Control': 'no-cache, no-store, must-revalidate',
      Expires: '0',
      referer: 'react-native',
    },
    timeout: 60_000,
    responseType: 'json',
    hooks: axiosInterceptor,
  });
}
