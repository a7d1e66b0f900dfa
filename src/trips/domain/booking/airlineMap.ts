import { CDN_COMMON_APP_URL } from '../../../kit/addresses/pictureAddresses';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getFlights } from './tripFlights';

export const getAirlineImage = (airlineCode = ''): string =>
  `${CDN_COMMON_APP_URL}/3x/${encodeURIComponent(airlineCode)}.png`;

export function getAirlineMap(trip?: MaybeTrip): Record<string, string | undefined> {
  const names: Record<string, string | undefined> = {};
  for (const { airlineCode, airlineName } of getFlights(trip))
    if (airlineCode) names[airlineCode] ||= airlineName;
  return names;
}
