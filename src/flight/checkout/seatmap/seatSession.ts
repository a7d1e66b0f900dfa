import type { FlightState } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import { currentQuery } from '../checkoutRoutes';
import { seatKeysOf } from '../price/choiceKeys';
import { type SeatSegmentInfo, shoppingReference } from '../price/preBookingSeats';

export const bookedSeatsKey = (state: FlightState): string =>
  seatKeysOf(`${currentQuery().guid}_${selectPayment(state).brandOrder}`).chosen;

/** Returns the references needed to buy the seats of each flight. */
export function getSeatSegmentInfo(segments: readonly SeatMapSegment[]): SeatSegmentInfo[] {
  const ShoppingResponseRefID = shoppingReference(segments);
  return segments.map(({ FlightDetail: { AirlineCode, FlightNumber }, ProcessAncillaryWithPNR }) => ({
    ShoppingResponseRefID,
    AirlineCode,
    FlightNumber,
    ProcessAncillaryWithPNR,
  }));
}

/** Returns one list of seats per flight. The first seat of each list carries the references of its flight. */
export function withReferences(
  lists: readonly (readonly SeatSelection[])[],
  segments: readonly SeatMapSegment[],
): SeatSelection[][] {
  const info = getSeatSegmentInfo(segments);
  return lists.map((seats, at) =>
    seats.map((seat, index) => (index === 0 ? { ...seat, ...info[at] } : { ...seat })),
  );
}
