import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { getCartItems, removeItemFromCart } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState } from '../../domain/state/tripsState';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import { setCartUpdated } from '../../shell/global/globalActions';
import { getBaggageDataSelector } from '../baggage/baggageSelectors';
import { updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector, getSelectedSeatsSelector } from '../seatMap/seatMapSelectors';
import { nameOf, nameOfItem } from './paymentDoubts';

// The cart of the open booking is stored in two places: add-ons, bags and extras in the session (see
// `domain/cart/cart.ts`), seats and lounges in the store.

/** Seats selected on the seat map, and seats added to the cart. */
export const seatLists = [
  [getSelectedSeatsSelector, setSelectedSeats],
  [getSeatsAddedIntoCartSelector, setSelectedSeatsForCart],
] as const;

/**
 * Item in the cart. `name` comes from `nameOf`, and `flight` is an `orderID`. Add-ons and extras cover all flights and
 * have no `flight`.
 */
type Good = { name: string; flight?: number };

/** Removes all items for which `shouldRemove` returns true from the cart. Returns whether there were any. */
export function removeGoodsFromCart(
  state: TripsState,
  tid: string | number,
  shouldRemove: (good: Good) => boolean,
): boolean {
  const tabs = getBaggageSegmentsForTabbar(getConfirmationSelector(state), getBaggageDataSelector(state));
  const flightOf = ({ type, segment = -1 }: CartItem) =>
    type === CartItemType.EXTRA_BAGGAGE ? tabs[segment]?.baggageSegmentId : undefined;
  const items = getCartItems(tid).filter((item) =>
    shouldRemove({ name: nameOfItem(item.type ?? '', item), flight: flightOf(item) }),
  );
  for (const item of items) removeItemFromCart(tid, item.type, item);
  if (items.length) dispatchTrips(setCartUpdated(true));
  let isAny = items.length > 0;

  for (const [select, set] of seatLists) {
    const seats = select(state) ?? [];
    const selectedSeats = seats.filter(
      ({ SegmentID, PaxId }) => !shouldRemove({ name: nameOf.seat(SegmentID, PaxId), flight: SegmentID }),
    );
    if (selectedSeats.length === seats.length) continue;
    isAny = true;
    dispatchTrips(set({ selectedSeats }));
  }

  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  const selectedLoungeAccess = lounges.filter(
    ({ loungeDetails: { segment, paxId } = {} }) =>
      !shouldRemove({ name: nameOf.lounge(segment, paxId), flight: segment }),
  );
  if (selectedLoungeAccess.length === lounges.length) return isAny;
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess }));
  return true;
}
