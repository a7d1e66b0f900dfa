import { createHttpClient } from '../../../common/http/createHttpClient';
import { bytesToBase64 } from '../../../common/records/bytesToBase64';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { authHeader } from '../frame/authHeader';
import { Source } from '../frame/requestSources';
import type { BoardingPassFormat } from './checkInTables';
import { WendrelAPI } from './partnerHeaders';

export type BoardingPassDataRequest = {
  passengerLegId?: string;
  transactionID?: string | number;
  format: (typeof BoardingPassFormat)[keyof typeof BoardingPassFormat];
};

/**
 * Returns whether the response is a web page or an error record instead of the file. Both may come with a success
 * status.
 */
const isText = (bytes: Uint8Array): boolean => /^\W*[<{]/.test(String.fromCharCode(...bytes.subarray(0, 32)));

/** Returns a boarding pass in the requested format, as Base64. The file is requested each time and never stored. */
export async function getBase64URL(request: BoardingPassDataRequest): Promise<string> {
  const { data } = await createHttpClient({ responseType: 'arraybuffer' }).post<ArrayBuffer | undefined>(
    `${getBaseUrls().BOARDING_PASS}/ancillaries/getboardingpassdata?source=${Source}`,
    request,
    { headers: await authHeader({ 'X-Api-Key': WendrelAPI.API_KEY }) },
  );
  const bytes = new Uint8Array(data ?? []);
  if (!bytes.length || isText(bytes)) throw new Error('Cannot get the QR code');
  return bytesToBase64(bytes);
}
