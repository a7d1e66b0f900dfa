import type { BookingData, MaybeTrip } from '../records/confirmationTrip';
import type { Invoice } from '../records/invoice';
import { getBooking } from './getBooking';

/** Returns whether the booking was charged in a local currency. Seats and bags cannot be added to such a booking. */
export const getDLocalStatusFromInvoice = (invoice?: Invoice | null): boolean =>
  Boolean(invoice?.dLocalCurrencyInfo?.chargeCurrency);

export const getDLocalStatusFromBooking = (booking?: BookingData | null): boolean =>
  getDLocalStatusFromInvoice(booking?.invoice);

export const getDLocalStatusFromConfirmation = (trip?: MaybeTrip, guid?: string | null): boolean =>
  getDLocalStatusFromBooking(getBooking(trip, guid));

export const getDLocalCurrencyFromConfirmation = (
  trip?: MaybeTrip,
  guid?: string | null,
): string | undefined => getBooking(trip, guid).invoice?.dLocalCurrencyInfo?.chargeCurrency ?? undefined;
