import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';
import { withoutNulls } from '../../../common/http/withoutNulls';
import { flightBookApi } from '../../config/apiClients';
import { isCompleteFare } from '../../fare/isCompleteFare';
import type { StatusAnswer, StatusData } from '../outcome/statusAnswer';
import type { ContractIds } from '../sentContracts';

/** Options for background requests: a short timeout, and no redirect when the session has ended. */
export const BACKGROUND_OPTIONS = { timeout: 15_000, handlesSessionEnd: true };

/**
 * Reads a status response. An incomplete fare is left out, because the fare that was sent to be booked is already
 * known.
 */
function readStatus(sent: StatusAnswer | null): StatusAnswer | null {
  const answer = withoutNulls(sent);
  if (!sent?.Data || !answer?.Data) return answer;
  const { ContractDetail: fare, ...data } = answer.Data;
  // Keeps the nulls in `PriceDetails`: there, null means that an item no longer applies.
  const { PriceDetails } = sent.Data;
  return {
    ...answer,
    Data: { ...data, ...(isCompleteFare(fare) && { ContractDetail: fare }), PriceDetails },
  };
}

/** Only the site on which the booking was made knows its status. */
export const fetchBookingStatusCall = async (
  { locatorkey, cid }: ContractIds,
  options: AxiosRequestConfig,
  client: Promise<AxiosInstance> = flightBookApi(),
): Promise<AxiosResponse<StatusAnswer | null>> => {
  const body = {
    ContractLocatorKey: locatorkey,
    XmlID: Number.parseInt(String(cid), 10),
    isDisableAncillaryCall: true,
    airSearchApiStatus: true,
  };
  const response = await (await client).post<StatusAnswer | null>('/getbookingstatus', body, options);
  return { ...response, data: readStatus(response.data) };
};

export const isBooked = ({ Message }: StatusAnswer) => ['SUCCESS', 'COMPLETE'].includes(Message);

export const isDeclinedNatively = (booking?: StatusData | null): boolean =>
  booking?.isCcdNative === true &&
  Boolean(globalThis.torvikSetting.VersionSettings?.Codes?.includes('ff_ccd'));

/** True if the flight is reserved but needs another card. */
export const isCardDeclined = (booking?: StatusData | null): boolean =>
  booking?.isCcd === true || isDeclinedNatively(booking);
