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

// The cart of the open booking lies in three places: add-ons, bags and extras in the session (`domain/cart/cart.ts`), seats
// and lounges in the store.

/** The seats that are marked on the map, and those that were put into the cart. */
export const seatLists = [
  [getSelectedSeatsSelector, setSelectedSeats],
  [getSeatsAddedIntoCartSelector, setSelectedSeatsForCart],
] as const;

/** Its name is one of `nameOf`; its flight goes by the `orderID`. Add-ons and extras are for all flights. */
type Good = { name: string; flight?: number };

/** Takes out, wherever it lies, what the function says yes to. Tells whether there was any. */
export function takeFromCart(
  state: TripsState,
  tid: string | number,
  isMeant: (good: Good) => boolean,
): boolean {
  const tabs = getBaggageSegmentsForTabbar(getConfirmationSelector(state), getBaggageDataSelector(state));
  const flightOf = ({ type, segment = -1 }: CartItem) =>
    type === CartItemType.EXTRA_BAGGAGE ? tabs[segment]?.baggageSegmentId : undefined;
  const items = getCartItems(tid).filter((item) =>
    isMeant({ name: nameOfItem(item.type ?? '', item), flight: flightOf(item) }),
  );
  for (const item of items) removeItemFromCart(tid, item.type, item);
  if (items.length) dispatchTrips(setCartUpdated(true));
  let isAny = items.length > 0;

  for (const [select, set] of seatLists) {
    const seats = select(state) ?? [];
    const selectedSeats = seats.filter(
      ({ SegmentID, PaxId }) => !isMeant({ name: nameOf.seat(SegmentID, PaxId), flight: SegmentID }),
    );
    if (selectedSeats.length === seats.length) continue;
    isAny = true;
    dispatchTrips(set({ selectedSeats }));
  }

  const lounges = getSelectedLoungeAccessSelector(state) ?? [];
  const selectedLoungeAccess = lounges.filter(
    ({ loungeDetails: { segment, paxId } = {} }) =>
      !isMeant({ name: nameOf.lounge(segment, paxId), flight: segment }),
  );
  if (selectedLoungeAccess.length === lounges.length) return isAny;
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess }));
  return true;
}
