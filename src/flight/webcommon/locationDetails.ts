import { createHttpClient } from '../../common/http/createHttpClient';
import { withServiceOrigin } from '../../common/tables/addresses';
import { getDataFromNoteAPI, getRecentSearches } from './recentSearches';

const LOCATION_SERVICE = 'https://locations.zentaro.example';

/** Resolves to what the location service knows about an airport or city code, or to null. */
export async function getLocationDetails(code: string): Promise<unknown> {
  try {
    const { data } = await createHttpClient({}).post(
      withServiceOrigin(
        `${LOCATION_SERVICE}/api/Quorvel/2.0/Locations/GetAirLocationDetails/AirportCityBoth/${encodeURIComponent(code)}`,
      ),
    );
    return data || null;
  } catch {
    return null;
  }
}

export const recentSearches = { getDataFromNoteAPI, getRecentSearches, getLocationDetails };
