import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import { getTransactionIdFromTrip } from './bookingFields';

/**
 * Returns a function for messages about the open booking. If another booking is open by the time of the message, the
 * function adds the booking number, so that the message is not taken to be about the other booking.
 */
export function rememberBookingNumber(): <Text extends string | undefined>(text: Text) => Text | string {
  const isInFront = rememberOpenedBooking();
  const number = getTransactionIdFromTrip(getFrontBookingSelector(tripsState()));
  return (text) => {
    if (isInFront() || !number) return text;
    return `${globalThis.iLn.SelfServeResources.CommonBookingNumberLabel}${number}\n\n${text}`;
  };
}
