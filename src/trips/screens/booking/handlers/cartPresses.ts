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
import { refuseHeldItems, refuseHeldSeats } from '../../../services/purchase/lockedWhilePaying';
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

/** An item, or a line of the cart: of a seat, or of all extras as a bundle. */
type CartLine = CartItem & {
  isTripAddBundle?: boolean;
  segmentID?: number;
  row?: string;
  col?: string;
};

const chosenSeats = () => getSelectedSeatsSelector(tripsState()) ?? [];
const tellReaders = () => dispatchTrips(setCartUpdated(true));

/** Puts things into the booking's cart and takes them out. The bar shows as long as there is something in it. */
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
    // Another number of bags would take the place of those.
    if (refuseHeldItems(kind, [item])) return;
    log(EventNames.ADD_TO_CART_TRIGGER, kind, item);
    setShowCart(true);
    const wasEmpty = !count();
    addItemToCart(tid(), kind, item);
    tellReaders();
    if (source && item.id !== undefined) dispatchTrips(updateAddOnsSourceMapping(item.id, source));
    if (wasEmpty) {
      logEvent(EventNames.CART_SHOWN);
      cartSlide.slideIn();
    }
    log(getAddOnsEventName(kind, item, source, 'add'), kind, item);
    if (kind === EXTRA_BAGGAGE) logEvent(EventNames.BAGGAGE_ADD_TO_CART);
  };

  const seatsWithout = ({ segmentID = -1, row = '', col = '' }: CartLine) =>
    getUpdatedSelectedSeatsAfterDeSelect(segmentID, row, col, chosenSeats());
  const removeSelectedSeats = (line: CartLine) => {
    const selectedSeats = seatsWithout(line);
    dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
    dispatchTrips(setSelectedSeats({ selectedSeats }));
    dispatchTrips(setSeatMapTooltipVisiblity(false));
  };

  const isHeld = (kind: string, item: CartLine) => {
    if (kind === SEAT_SELECTION) return refuseHeldSeats(chosenSeats(), seatsWithout(item));
    return refuseHeldItems(kind, item.isTripAddBundle ? getCartItems(tid(), TRIP_ADD_EXTRAS) : [item]);
  };

  const onDeleteFromCart = (kind: string, item: CartLine, source?: string) => {
    if (isHeld(kind, item)) return;
    log(EventNames.DELETE_FROM_CART_TRIGGER, kind, item);
    if (kind === SEAT_SELECTION) removeSelectedSeats(item);
    else if (item.isTripAddBundle) removeAllItemsOfTypeFromCart(tid(), TRIP_ADD_EXTRAS);
    else removeItemFromCart(tid(), kind, item);

    const tell = kind === SEAT_SELECTION ? undefined : tellReaders;
    if (!count() && !hasSeatInCart(tripsState())) hideBar(tell);
    else tell?.();
    log(getAddOnsEventName(kind, item, source), kind, item);
    if (kind === EXTRA_BAGGAGE) logEvent(EventNames.BAGGAGE_ADD_TO_CART);
  };

  /** The same press puts in and takes out. */
  const toggle = (kind: string, item: CartLine, source?: string) =>
    (isInCart(tid(), kind, item) ? onDeleteFromCart : onAddToCart)(kind, item, source);

  return {
    onRecommendedAddOnPress: (item: CartLine) => toggle(ANCILLARY_ADD_ONS, item, RECOMMENDED_ADDONS),
    onAddNow: (item: CartLine, source?: string) =>
      toggle(item.cartItemType ?? ANCILLARY_ADD_ONS, item, source),
    onAddBaggage: (item: CartLine) => toggle(EXTRA_BAGGAGE, item),
    onDeleteFromCart,
    selectSameBaggageForAllPax: (items: CartItem[]) => {
      if (refuseHeldItems(EXTRA_BAGGAGE, items)) return;
      setShowCart(true);
      addMultipleItemsToCart(tid(), items);
      tellReaders();
      cartSlide.slideIn();
    },
    removeSelectedBaggagesForSegment: (segment?: number) => {
      const bags = getCartItems(tid(), EXTRA_BAGGAGE).filter((bag) => bag.segment === segment);
      if (refuseHeldItems(EXTRA_BAGGAGE, bags)) return;
      removeItemsForSegmentFromCart(tid(), EXTRA_BAGGAGE, segment);
      tellReaders();
      if (!count() && !hasSeatInCart(tripsState())) hideBar();
    },
    handleCartForSeatmap: (isShown: boolean) => (isShown ? showBar() : hideBar()),
    /** For a page that opens, or whose cart was emptied by a purchase: the bar follows what is in the cart. */
    fitCartBar: () => {
      if (count() || hasSeatInCart(tripsState())) showBar();
      else if (page().showCart) hideBar();
    },
  };
}
