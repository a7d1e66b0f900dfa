import { flightSearchApi } from '../config/apiClients';

/** The flights among the results of a search whose numbers begin with what was typed. */
export async function fetchFlightNumbers(sid: number | null, flightNumber: string): Promise<string[]> {
  const { data } = await flightSearchApi(true).post<{ Data?: unknown }>('getflightsnumber', {
    sid,
    flightNumber,
  });
  return Array.isArray(data?.Data) ? data.Data : [];
}
