import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';
import { flightBookApi } from '../../config/apiClients';
import type { StatusAnswer, StatusData } from '../outcome/statusAnswer';
import type { ContractIds } from './sentBookings';

/** For questions in the background: they give up soon, and the end of a session leads nowhere. */
export const ASKED_ASIDE = { timeout: 15_000, handlesSessionEnd: true };

/** Asks how a booking stands. Only the site that it was made on can tell. */
export const fetchBookingStatusCall = async (
  { locatorkey, cid }: ContractIds,
  options: AxiosRequestConfig,
  client: Promise<AxiosInstance> = flightBookApi(),
): Promise<AxiosResponse<StatusAnswer | null>> =>
  (await client).post(
    '/getbookingstatus',
    {
      ContractLocatorKey: locatorkey,
      XmlID: Number.parseInt(String(cid), 10),
      isDisableAncillaryCall: true,
      airSearchApiStatus: true,
    },
    options,
  );

export const isBooked = ({ Message }: StatusAnswer) => ['SUCCESS', 'COMPLETE'].includes(Message);

export const isDeclinedNatively = (booking?: StatusData | null): boolean =>
  booking?.isCcdNative === true &&
  Boolean(globalThis.torvikSetting.VersionSettings?.Codes?.includes('ff_ccd'));

/** The flight is reserved, and needs another card. */
export const isCardDeclined = (booking?: StatusData | null): boolean =>
  booking?.isCcd === true || isDeclinedNatively(booking);
