import { getBooking } from '../../../domain/booking/getBooking';
import type { BookingData, MaybeTrip } from '../../../domain/records/confirmationTrip';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';

/** Creates a function that returns one part of the booking with a guid, or `empty` if the booking lacks that part. */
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

/** Returns the texts for the start or the end of a booking. They are empty if the time is missing. */
export const getDateTimeStamps = (value?: string) => ({
  date: getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE_V2),
  year: getModifiedDateTime(value, TimeFormat.TRIP_CARD_YEAR),
  time: getModifiedDateTime(value, TimeFormat.TRIP_CARD_TIME_V3),
});

/** Like `getDateTimeStamps`, with the year in the date. */
export const getDateTimeStampsV2 = (value?: string) => ({
  date: getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE),
  time: getModifiedDateTime(value, TimeFormat.TRIP_CARD_TIME_V3),
});

export const getTaxiRideDate = (value?: string): string =>
  getModifiedDateTime(value, TimeFormat.TRIP_CARD_DATE_MONTH);
