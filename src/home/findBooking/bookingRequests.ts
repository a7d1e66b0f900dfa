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

/** The service knows its callers by name. It may answer with little, but never with a web page. */
const asking = (clientId?: string) =>
  ({ shape: 'data', ...(clientId && { headers: { 'x-client-id': clientId } }) }) as const;

/** What was booked with an address: null when the answer says nothing, undefined when there is none. */
export async function askForBookings(
  email: string,
  clientId?: string,
): Promise<FoundBooking[] | null | undefined> {
  const request = { email, portalid: globalThis.appSettings.portalId };
  const answer = await post<FoundBookings | null>('getBookingsByMailUrl', request, asking(clientId));
  const found = answer?.data;
  if (!found) return answer && null;
  return flowTypes.flatMap(([list, flowType]) =>
    (found[list] ?? [])
      .filter(Boolean)
      .map((booking): FoundBooking => ({ ...booking, flowType, sentEmail: false })),
  );
}

/** Has the itinerary of a booking sent to an address. */
export const askForItinerary = (guid: string, emails: string, clientId?: string) => {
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
  return post('sendConfirmationEmail', request, asking(clientId));
};

/** Of two entries for one booking the later one stays. */
export const byGuid = (bookings: FoundBooking[]) =>
  Object.fromEntries(bookings.map((booking) => [booking.bookingGUID, booking]));
