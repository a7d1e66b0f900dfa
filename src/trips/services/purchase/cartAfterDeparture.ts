import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { getCartItems, removeItemFromCart } from '../../domain/cart/cart';
import { flownFlights } from '../../domain/offers/flownFlights';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState } from '../../domain/state/tripsState';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import { setCartUpdated } from '../../shell/global/globalActions';
import { getBaggageDataSelector } from '../baggage/baggageSelectors';
import { updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector, getSelectedSeatsSelector } from '../seatMap/seatMapSelectors';

/** What was chosen for a flight and not paid for before it left leaves the cart. Tells whether there was any. */
export function dropLate(state: TripsState, tid: string | number): boolean {
  const trip = getConfirmationSelector(state);
  const { ids, isOver } = flownFlights(trip);
  if (!ids.length) return false;
  const isGone = (segment?: number) => ids.includes(segment ?? -1);

  const tabs = getBaggageSegmentsForTabbar(trip, getBaggageDataSelector(state));
  const late = getCartItems(tid).filter(
    ({ type, segment }) =>
      isOver || (type === CartItemType.EXTRA_BAGGAGE && isGone(tabs[segment ?? -1]?.baggageSegmentId)),
  );
  for (const item of late) removeItemFromCart(tid, item.type, item);
  let isAnyLate = late.length > 0;
  if (isAnyLate) dispatchTrips(setCartUpdated(true));

  for (const [select, set] of [
    [getSelectedSeatsSelector, setSelectedSeats],
    [getSeatsAddedIntoCartSelector, setSelectedSeatsForCart],
  ] as const) {
    const seats = select(state) ?? [];
    const selectedSeats = seats.filter(({ SegmentID }) => !isGone(SegmentID));
    if (selectedSeats.length === seats.length) continue;
    isAnyLate = true;
    dispatchTrips(set({ selectedSeats }));
  }
  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  const left = lounges.filter(({ loungeDetails }) => !isGone(loungeDetails?.segment));
  if (left.length === lounges.length) return isAnyLate;
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess: left }));
  return true;
}

/**
 * The same at a press on "pay", on a page that may be days old. After a yes nothing is paid for: all flights have left, or
 * the rest of the cart costs another sum than he has read.
 */
export function dropLateAtPress(state: TripsState, guid?: string): boolean {
  const trip = getConfirmationSelector(state);
  const tid = getTransactionIdFromConfirmationTrip(trip, guid);
  return (tid !== '' && dropLate(state, tid)) || flownFlights(trip).isOver;
}
