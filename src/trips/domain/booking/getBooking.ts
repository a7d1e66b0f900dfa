import type { BookingData, BookingEntry, MaybeTrip } from '../records/confirmationTrip';
import { FlowType } from '../vocabulary/bookingKinds';

export const getDpParentBooking = (trip?: MaybeTrip): BookingEntry | undefined => trip?.bookings?.[0];

/** Ignores upper and lower case, which can differ between the details of a booking and the lists. */
export const hasGuid = (booking: BookingData | undefined, guid?: string | null) =>
  booking?.transaction?.transactionGUID?.toLowerCase() === String(guid).toLowerCase();

/** Returns a booking's flow type: the package's for any of its parts, and the first booking's for an unknown guid. */
export function getFlowType(trip?: MaybeTrip, guid?: string | null): number | null | undefined {
  const bookings = trip?.bookings ?? [];
  const found = guid ? bookings.find(({ data }) => hasGuid(data, guid)) : undefined;
  return bookings.length ? (found ?? bookings[0])?.flowType : null;
}

/** Returns the parts of a package as separate bookings, each with the data that applies to all parts. */
function splitPackage(booking?: BookingData | null): BookingEntry[] {
  const { bookingStatus, passengerInfo, ccd, invoice } = booking ?? {};
  const { airConfirmation, hotelConfirmation, carConfirmation } = booking ?? {};
  const shared = {
    passengerDetails: passengerInfo?.passengerDetails,
    ccd,
    invoice,
    paymentDetails: invoice?.paymentDetails?.listOfPayments,
    bookingStatus,
  };

  const parts: BookingEntry[] = [];
  if (airConfirmation)
    parts.push({
      flowType: FlowType.AIR,
      data: { passengerInfo, ccd, invoice, bookingStatus, ...airConfirmation },
    });
  if (hotelConfirmation) parts.push({ flowType: FlowType.HOTEL, data: { ...shared, ...hotelConfirmation } });
  if (carConfirmation) parts.push({ flowType: FlowType.CAR, data: { ...shared, ...carConfirmation } });
  return parts;
}

/** A package is split into its flight, hotel and car. */
export const getBookings = (trip?: MaybeTrip): BookingEntry[] =>
  getFlowType(trip) === FlowType.DYNAMIC_PACKAGE
    ? splitPackage(getDpParentBooking(trip)?.data)
    : (trip?.bookings ?? []);

/** Returns the booking with this guid, or the first one if no guid is given. Empty if there is no such booking. */
export function getBooking(trip?: MaybeTrip, guid?: string | null): BookingData {
  const bookings = getBookings(trip);
  const found =
    guid && typeof guid === 'string' ? bookings.find(({ data }) => hasGuid(data, guid)) : bookings[0];
  return found?.data ?? {};
}

/** Returns the entry as stored. The guid of any part finds the whole package. */
export function matchGuidFromBookings(guid?: string | null, trip?: MaybeTrip): BookingEntry | undefined {
  const bookings = trip?.bookings ?? [];
  if (!guid) return bookings[0] ?? {};
  return bookings.find(({ data }) =>
    [data, data?.airConfirmation, data?.hotelConfirmation, data?.carConfirmation].some((booking) =>
      hasGuid(booking, guid),
    ),
  );
}

export const getIsCarAdded = (trip?: MaybeTrip): BookingEntry | false =>
  getBookings(trip).find(({ flowType }) => flowType === FlowType.CAR) ?? false;
