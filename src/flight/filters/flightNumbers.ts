import { flightSearchApi } from '../config/apiClients';

/** Requests the flight numbers in the results of a search that start with the typed text. */
export async function fetchFlightNumbers(sid: number | null, flightNumber: string): Promise<string[]> {
  const { data } = await flightSearchApi(true).post<{ Data?: unknown }>('getflightsnumber', {
    sid,
    flightNumber,
  });
  return Array.isArray(data?.Data) ? data.Data : [];
}
