import type { FlightState } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import { currentQuery } from '../checkoutRoutes';
import { contractKey } from '../contractNames';
import { type SeatSegmentInfo, shoppingReference } from '../price/preBookingSeats';

/** Where the session keeps the seats of the present contract. */
export function seatKeys(state: FlightState) {
  const contract = contractKey(selectPayment(state));
  return {
    chosen: `selected_seats_${contract}`,
    info: `seatmap_info_${contract}`,
    assigned: `auto_selected_seats_${contract}`,
    generic: `generic_seat_selection_${contract}`,
  };
}

/** The same for a booking that is already made. */
export const bookedSeatsKey = (state: FlightState): string =>
  `selected_seats_${currentQuery().guid}_${selectPayment(state).brandOrder}`;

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
