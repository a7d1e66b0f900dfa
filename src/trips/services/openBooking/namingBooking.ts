import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { isStillInFront } from '../frame/bookingInFront';
import { getTransactionIdFromTrip } from './bookingFields';

/**
 * For what will be told of the open booking: the function names it in the text once another one is in front, to which the
 * text would seem to belong.
 */
export function namingBooking(): <Text extends string | undefined>(text: Text) => Text | string {
  const isInFront = isStillInFront();
  const number = getTransactionIdFromTrip(getFrontBookingSelector(tripsState()));
  return (text) => {
    if (isInFront() || !number) return text;
    return `${globalThis.iLn.SelfServeResources.CommonBookingNumberLabel}${number}\n\n${text}`;
  };
}
