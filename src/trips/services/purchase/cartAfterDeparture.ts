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
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector, getSelectedSeatsSelector } from '../seatMap/seatMapSelectors';

/** What was chosen for a flight and not paid for before it left leaves the cart. */
export function dropLate(state: TripsState, tid: string | number): void {
  const trip = getConfirmationSelector(state);
  const { ids, isOver } = flownFlights(trip);
  if (!ids.length) return;
  const isGone = (segment?: number) => ids.includes(segment ?? -1);

  const tabs = getBaggageSegmentsForTabbar(trip, getBaggageDataSelector(state));
  const late = getCartItems(tid).filter(
    ({ type, segment }) =>
      isOver || (type === CartItemType.EXTRA_BAGGAGE && isGone(tabs[segment ?? -1]?.baggageSegmentId)),
  );
  for (const item of late) removeItemFromCart(tid, item.type, item);
  if (late.length) dispatchTrips(setCartUpdated(true));

  for (const [select, set] of [
    [getSelectedSeatsSelector, setSelectedSeats],
    [getSeatsAddedIntoCartSelector, setSelectedSeatsForCart],
  ] as const) {
    const seats = select(state) ?? [];
    const selectedSeats = seats.filter(({ SegmentID }) => !isGone(SegmentID));
    if (selectedSeats.length < seats.length) dispatchTrips(set({ selectedSeats }));
  }
  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  const left = lounges.filter(({ loungeDetails }) => !isGone(loungeDetails?.segment));
  if (left.length < lounges.length) dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess: left }));
}
