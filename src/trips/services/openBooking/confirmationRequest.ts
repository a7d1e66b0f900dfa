import type { ConfirmationRequest } from '../confirmation/confirmationActions';
import { BookingDetailsCredentials } from './bookingCredentials';

export function confirmationRequest(BookingGuid?: string, portalId?: number): ConfirmationRequest {
  const { ApplicationId, UserName, Password } = BookingDetailsCredentials;
  return { data: { BookingGuid, ClientCredentials: { ApplicationId, UserName, Password } }, portalId };
}
