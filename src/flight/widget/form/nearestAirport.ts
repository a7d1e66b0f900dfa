import axios from 'axios';
import { memoizeRequest } from '../../../common/memoizeRequest';
import { withServiceOrigin } from '../../../data/addresses';
import { type NearestAirport, type NearestPlace, nearestPlace } from '../services/airportLookups';

const addressOf = () => globalThis.torvikSetting?.LinkSettings?.GeoAirportDetail ?? '';

/**
 * The airport or city nearest to the user; null when the service knows none. The form and both place fields want it,
 * so it is asked for once. Rejects when the service cannot be asked.
 */
export const getNearestAirport = memoizeRequest(async (): Promise<NearestPlace | null | undefined> => {
  const address = addressOf();
  if (!address) return null;
  const { data } = await axios.get<{ airport?: NearestAirport } | null>(withServiceOrigin(address));
  return data?.airport ? nearestPlace(data.airport) : null;
}, addressOf);
