import { createHttpClient } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';
import { readCookie } from '../webcommon/personId';
import { PROFILE_TIMEOUT_MS, profileHeaders } from './profileClient';

type HomeAirportAnswer = { data?: string; isSucceed?: boolean; errors?: unknown; message?: string };

export async function postHomeAirport(email: string, airportCode: string) {
  try {
    const [authType, sessionToken] = await Promise.all(['X-AuthType', 'X-SessionToken'].map(readCookie));
    const { data: answer } = await createHttpClient({}).get<HomeAirportAnswer | undefined>(
      `${globalThis.URL_PREFIX}/profileapi/traveler/SetHomeAirport`,
      {
        params: { email, airportcode: airportCode },
        timeout: PROFILE_TIMEOUT_MS,
        headers: { ...profileHeaders(), 'x-authtype': authType, 'x-sessiontoken': sessionToken },
      },
    );
    if (!answer?.data) return null;
    const { data, isSucceed, errors, message } = answer;
    return { data: JSON.parse(data) as unknown, isSucceed, errors, message };
  } catch (error) {
    logFailure('Exception in postHomeAirport api', error);
    return null;
  }
}
