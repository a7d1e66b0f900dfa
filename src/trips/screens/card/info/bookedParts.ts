import { getBooking } from '../../../domain/booking/getBooking';
import type { BookingData, MaybeTrip } from '../../../domain/records/confirmationTrip';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';

/** Reads one part of the booking with a guid. A booking without it gives an empty one. */
const part =
  <Key extends keyof BookingData>(key: Key, empty: NonNullable<BookingData[Key]>) =>
  (trip?: MaybeTrip, guid?: string): NonNullable<BookingData[Key]> =>
    getBooking(trip, guid)[key] || empty;

export const getHotelBookingDetailsFromConfirmation = part('bookingDetails', {});
export const getRentalDetailFromConfirmation = part('rentalDetail', {});
export const getVehicleDetailFromConfirmation = part('vehicleDetail', {});
export const getVoyageDetailsFromConfirmation = part('voyageDetails', {});
export const getTaxiBookingDetailsFromConfirmation = part('bookingDetails', {});
export const getAdditionalBillingInfoFromConfirmation = part('additionalBillingInfo', []);

/** One end of a stay or a ride. A time that is missing is shown as nothing. */
export const getDateTimeStamps = (value?: string) => ({
  date: getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE_V2),
  year: getModifiedDateTime(value, TimeFormat.TRIP_CARD_YEAR),
  time: getModifiedDateTime(value, TimeFormat.TRIP_CARD_TIME_V3),
});

/** The same with the year in the date. */
export const getDateTimeStampsV2 = (value?: string) => ({
  date: getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE),
  time: getModifiedDateTime(value, TimeFormat.TRIP_CARD_TIME_V3),
});

export const getTaxiRideDate = (value?: string): string =>
  getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE_MONTH);
