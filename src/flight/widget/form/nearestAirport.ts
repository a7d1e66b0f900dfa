import axios from 'axios';
import { withServiceOrigin } from '../../../data/addresses';
import { type NearestAirport, type NearestPlace, nearestPlace } from '../services/airportLookups';

/** The airport or city nearest to the user; null when the service knows none. Rejects when it cannot be asked. */
export async function getNearestAirport(): Promise<NearestPlace | null | undefined> {
  const address = globalThis.torvikSetting?.LinkSettings?.GeoAirportDetail;
  if (!address) return null;
  const { data } = await axios.get<{ airport?: NearestAirport } | null>(withServiceOrigin(address));
  return data?.airport ? nearestPlace(data.airport) : null;
}
