import type { FlightState } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import { currentQuery } from '../checkoutRoutes';
import { seatKeysOf } from '../price/choiceKeys';
import { type SeatSegmentInfo, shoppingReference } from '../price/preBookingSeats';

/** Where the session keeps the seats of a booking that is already made. */
export const bookedSeatsKey = (state: FlightState): string =>
  seatKeysOf(`${currentQuery().guid}_${selectPayment(state).brandOrder}`).chosen;

/** The references under which the seats of each flight are bought. */
export function getSeatSegmentInfo(segments: readonly SeatMapSegment[]): SeatSegmentInfo[] {
  const ShoppingResponseRefID = shoppingReference(segments);
  return segments.map(({ FlightDetail: { AirlineCode, FlightNumber }, ProcessAncillaryWithPNR }) => ({
    ShoppingResponseRefID,
    AirlineCode,
    FlightNumber,
    ProcessAncillaryWithPNR,
  }));
}

/** One list a flight, whose first seat carries the references of its flight. */
export function withReferences(
  lists: readonly (readonly SeatSelection[])[],
  segments: readonly SeatMapSegment[],
): SeatSelection[][] {
  const info = getSeatSegmentInfo(segments);
  return lists.map((seats, at) =>
    seats.map((seat, index) => (index === 0 ? { ...seat, ...info[at] } : { ...seat })),
  );
}
