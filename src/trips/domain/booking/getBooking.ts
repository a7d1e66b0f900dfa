import type { BookingData, BookingEntry, MaybeTrip } from '../records/confirmationTrip';
import { FlowType } from '../vocabulary/bookingKinds';

export const getDpParentBooking = (trip?: MaybeTrip): BookingEntry | undefined => trip?.bookings?.[0];

/** The details of a booking may spell its guid in another letter case than the lists. */
export const hasGuid = (booking: BookingData | undefined, guid?: string | null) =>
  booking?.transaction?.transactionGUID?.toLowerCase() === String(guid).toLowerCase();

/** Of the entries as stored, so every part of a package gives the package's, and an unknown guid the first one's. */
export function getFlowType(trip?: MaybeTrip, guid?: string | null): number | null | undefined {
  const bookings = trip?.bookings ?? [];
  const found = guid ? bookings.find(({ data }) => hasGuid(data, guid)) : undefined;
  return bookings.length ? (found ?? bookings[0])?.flowType : null;
}

/** The parts of a package as bookings of their own, with what belongs to all of them. */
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

/** The bookings of a trip, a package split into its flight, hotel and car. */
export const getBookings = (trip?: MaybeTrip): BookingEntry[] =>
  getFlowType(trip) === FlowType.DYNAMIC_PACKAGE
    ? splitPackage(getDpParentBooking(trip)?.data)
    : (trip?.bookings ?? []);

/** The booking with this guid, or the first one without a guid. Empty when there is none. */
export function getBooking(trip?: MaybeTrip, guid?: string | null): BookingData {
  const bookings = getBookings(trip);
  const found =
    guid && typeof guid === 'string' ? bookings.find(({ data }) => hasGuid(data, guid)) : bookings[0];
  return found?.data ?? {};
}

/** The entry as stored: the guid of any part finds the package. */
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
