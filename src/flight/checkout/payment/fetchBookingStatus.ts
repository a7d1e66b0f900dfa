import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';
import { withoutNulls } from '../../../common/withoutNulls';
import { flightBookApi } from '../../config/apiClients';
import { isWholeFare } from '../../fare/isWholeFare';
import type { StatusAnswer, StatusData } from '../outcome/statusAnswer';
import type { ContractIds } from '../sentContracts';

/** For questions in the background: they give up soon, and the end of a session leads nowhere. */
export const ASKED_ASIDE = { timeout: 15_000, handlesSessionEnd: true };

/** A fare that is not told whole is none: the one that was sent to be booked is known. */
function readStatus(sent: StatusAnswer | null): StatusAnswer | null {
  const answer = withoutNulls(sent);
  if (!sent?.Data || !answer?.Data) return answer;
  const { ContractDetail: fare, ...data } = answer.Data;
  // Of a price null tells something: what it names is there no more.
  const { PriceDetails } = sent.Data;
  return { ...answer, Data: { ...data, ...(isWholeFare(fare) && { ContractDetail: fare }), PriceDetails } };
}

/** Asks how a booking stands. Only the site that it was made on can tell. */
export const fetchBookingStatusCall = async (
  { locatorkey, cid }: ContractIds,
  options: AxiosRequestConfig,
  client: Promise<AxiosInstance> = flightBookApi(),
): Promise<AxiosResponse<StatusAnswer | null>> => {
  const question = {
    ContractLocatorKey: locatorkey,
    XmlID: Number.parseInt(String(cid), 10),
    isDisableAncillaryCall: true,
    airSearchApiStatus: true,
  };
  const response = await (await client).post<StatusAnswer | null>('/getbookingstatus', question, options);
  return { ...response, data: readStatus(response.data) };
};

export const isBooked = ({ Message }: StatusAnswer) => ['SUCCESS', 'COMPLETE'].includes(Message);

export const isDeclinedNatively = (booking?: StatusData | null): boolean =>
  booking?.isCcdNative === true &&
  Boolean(globalThis.torvikSetting.VersionSettings?.Codes?.includes('ff_ccd'));

/** The flight is reserved, and needs another card. */
export const isCardDeclined = (booking?: StatusData | null): boolean =>
  booking?.isCcd === true || isDeclinedNatively(booking);
