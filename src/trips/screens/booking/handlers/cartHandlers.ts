import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import {
  addItemToCart,
  addMultipleItemsToCart,
  getCartItems,
  isInCart,
  removeAllItemsOfTypeFromCart,
  removeItemFromCart,
  removeItemsForSegmentFromCart,
} from '../../../domain/cart/cart';
import type { CartItem } from '../../../domain/cart/cartItems';
import { getUpdatedSelectedSeatsAfterDeSelect } from '../../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { AncillaryPurchaseSourceOnApp, CartItemType } from '../../../domain/vocabulary/additionalServices';
import { getAddOnsEventName } from '../../../services/ancillaries/cartEvents';
import { updateAddOnsSourceMapping } from '../../../services/confirmation/confirmationActions';
import { refuseLockedItems, refuseLockedSeats } from '../../../services/purchase/lockedWhilePaying';
import {
  setSeatMapTooltipVisiblity,
  setSelectedSeats,
  setSelectedSeatsForCart,
} from '../../../services/seatMap/seatMapActions';
import { getSelectedSeatsSelector, hasSeatInCart } from '../../../services/seatMap/seatMapSelectors';
import { setCartUpdated } from '../../../shell/global/globalActions';
import type { PageHost } from './pageHost';

const { ANCILLARY_ADD_ONS, EXTRA_BAGGAGE, SEAT_SELECTION, TRIP_ADD_EXTRAS } = CartItemType;
const { RECOMMENDED_ADDONS } = AncillaryPurchaseSourceOnApp;

/** A cart item, or a line of the cart that stands for a seat or for all extras as a bundle. */
type CartLine = CartItem & {
  isTripAddBundle?: boolean;
  segmentID?: number;
  row?: string;
  col?: string;
};

const chosenSeats = () => getSelectedSeatsSelector(tripsState()) ?? [];
const notifyCartChanged = () => dispatchTrips(setCartUpdated(true));

/** The cart bar is shown while the cart has items. */
export function cartHandlers({ page, setShowCart, cartSlide }: PageHost) {
  const tid = () => page().tid;
  const count = () => getCartItems(tid()).length;
  const showBar = () => {
    setShowCart(true);
    cartSlide.slideIn();
  };
  const hideBar = (then?: () => void) =>
    cartSlide.slideOut(() => {
      setShowCart(false);
      then?.();
    });
  const log = (event: string | undefined, type: string, item: CartLine) =>
    event && logEvent(event, { type, item, guid: page().guid }, { type, item });

  const onAddToCart = (kind: string, item: CartLine, source?: string) => {
    // Another number of bags would replace the bags that are being paid for.
    if (refuseLockedItems(kind, [item])) return;
    log(EventNames.ADD_TO_CART_TRIGGER, kind, item);
    setShowCart(true);
    const wasEmpty = !count();
    addItemToCart(tid(), kind, item);
    notifyCartChanged();
    if (source && item.id !== undefined) dispatchTrips(updateAddOnsSourceMapping(item.id, source));
    if (wasEmpty) {
      logEvent(EventNames.CART_SHOWN);
      cartSlide.slideIn();
    }
    log(getAddOnsEventName(kind, item, source, 'add'), kind, item);
    if (kind === EXTRA_BAGGAGE) logEvent(EventNames.BAGGAGE_ADD_TO_CART);
  };

  const selectionWithout = ({ segmentID = -1, row = '', col = '' }: CartLine) =>
    getUpdatedSelectedSeatsAfterDeSelect(segmentID, row, col, chosenSeats());
  const removeSelectedSeats = (line: CartLine) => {
    const selectedSeats = selectionWithout(line);
    dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
    dispatchTrips(setSelectedSeats({ selectedSeats }));
    dispatchTrips(setSeatMapTooltipVisiblity(false));
  };

  const refuseIfLocked = (kind: string, item: CartLine) => {
    if (kind === SEAT_SELECTION) return refuseLockedSeats(chosenSeats(), selectionWithout(item));
    return refuseLockedItems(kind, item.isTripAddBundle ? getCartItems(tid(), TRIP_ADD_EXTRAS) : [item]);
  };

  const onDeleteFromCart = (kind: string, item: CartLine, source?: string) => {
    if (refuseIfLocked(kind, item)) return;
    log(EventNames.DELETE_FROM_CART_TRIGGER, kind, item);
    if (kind === SEAT_SELECTION) removeSelectedSeats(item);
    else if (item.isTripAddBundle) removeAllItemsOfTypeFromCart(tid(), TRIP_ADD_EXTRAS);
    else removeItemFromCart(tid(), kind, item);

    const notify = kind === SEAT_SELECTION ? undefined : notifyCartChanged;
    if (!count() && !hasSeatInCart(tripsState())) hideBar(notify);
    else notify?.();
    log(getAddOnsEventName(kind, item, source), kind, item);
    if (kind === EXTRA_BAGGAGE) logEvent(EventNames.BAGGAGE_ADD_TO_CART);
  };

  const toggle = (kind: string, item: CartLine, source?: string) =>
    (isInCart(tid(), kind, item) ? onDeleteFromCart : onAddToCart)(kind, item, source);

  return {
    onRecommendedAddOnPress: (item: CartLine) => toggle(ANCILLARY_ADD_ONS, item, RECOMMENDED_ADDONS),
    onAddNow: (item: CartLine, source?: string) =>
      toggle(item.cartItemType ?? ANCILLARY_ADD_ONS, item, source),
    onAddBaggage: (item: CartLine) => toggle(EXTRA_BAGGAGE, item),
    onDeleteFromCart,
    selectSameBaggageForAllPax: (items: CartItem[]) => {
      if (refuseLockedItems(EXTRA_BAGGAGE, items)) return;
      setShowCart(true);
      addMultipleItemsToCart(tid(), items);
      notifyCartChanged();
      cartSlide.slideIn();
    },
    removeSelectedBaggagesForSegment: (segment?: number) => {
      const bags = getCartItems(tid(), EXTRA_BAGGAGE).filter((bag) => bag.segment === segment);
      if (refuseLockedItems(EXTRA_BAGGAGE, bags)) return;
      removeItemsForSegmentFromCart(tid(), EXTRA_BAGGAGE, segment);
      notifyCartChanged();
      if (!count() && !hasSeatInCart(tripsState())) hideBar();
    },
    handleCartForSeatmap: (isShown: boolean) => (isShown ? showBar() : hideBar()),
    /** Shows the cart bar if the cart has items, otherwise hides it. For a page that opens, or after a purchase. */
    fitCartBar: () => {
      if (count() || hasSeatInCart(tripsState())) showBar();
      else if (page().showCart) hideBar();
    },
  };
}
