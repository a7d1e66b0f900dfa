import { CDN_COMMON_APP_URL } from '../../../kit/addresses/pictureAddresses';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getFlights } from './tripFlights';

/** The airline's logo. */
export const getAirlineImage = (airlineCode = ''): string =>
  `${CDN_COMMON_APP_URL}/3x/${encodeURIComponent(airlineCode)}.png`;

/** Names by code; the first one that is not empty. */
export function getAirlineMap(trip?: MaybeTrip): Record<string, string | undefined> {
  const names: Record<string, string | undefined> = {};
  for (const { airlineCode, airlineName } of getFlights(trip))
    if (airlineCode) names[airlineCode] ||= airlineName;
  return names;
}
