import type { FoundBooking } from '../../flight/store/findBooking/myTrips';
import { post } from '../../search/client/widgetClient';

type Booking = Omit<FoundBooking, 'flowType' | 'sentEmail'>;
type FoundBookings = Partial<
  Record<'flightBookings' | 'hotelBookings' | 'carBookings' | 'vacationBookings', Booking[] | null>
>;

const flowTypes = [
  ['flightBookings', 1],
  ['hotelBookings', 2],
  ['carBookings', 3],
  ['vacationBookings', 4],
] as const;

/**
 * Request options. The service identifies its callers by name. `shape` rejects a web page that is sent instead of data.
 */
const requestOptions = (clientId?: string) =>
  ({ shape: 'data', ...(clientId && { headers: { 'x-client-id': clientId } }) }) as const;

/**
 * Requests the bookings made with an e-mail address. Resolves to null if the response is empty, and to undefined if
 * there is none.
 */
export async function requestBookings(
  email: string,
  clientId?: string,
): Promise<FoundBooking[] | null | undefined> {
  const request = { email, portalid: globalThis.appSettings.portalId };
  const answer = await post<FoundBookings | null>('getBookingsByMailUrl', request, requestOptions(clientId));
  const found = answer?.data;
  if (!found) return answer && null;
  return flowTypes.flatMap(([list, flowType]) =>
    (found[list] ?? [])
      .filter(Boolean)
      .map((booking): FoundBooking => ({ ...booking, flowType, sentEmail: false })),
  );
}

export const requestItineraryEmail = (guid: string, emails: string, clientId?: string) => {
  const settings = globalThis.torvikSetting?.ApplicationSettings;
  const request = {
    BookingGuid: guid,
    PortalId: globalThis.appSettings.portalId,
    EmailIds: emails,
    ClientCredentials: {
      UserName: settings?.ConfirmationServiceUser,
      Password: settings?.ConfirmationServicePassword,
      BookingSource: 1,
      ApplicationId: 1,
    },
  };
  return post('sendConfirmationEmail', request, requestOptions(clientId));
};

/** If a booking occurs twice, the later entry is kept. */
export const byGuid = (bookings: FoundBooking[]) =>
  Object.fromEntries(bookings.map((booking) => [booking.bookingGUID, booking]));
