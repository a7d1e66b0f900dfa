import { getAllBaggageDetails } from '../../domain/baggage/baggageCart';
import { getCartItems } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import { getCartSubTotal, isPriceKnown } from '../../domain/cart/cartSubTotal';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { getSeatMapSegments } from '../../domain/seats/readSeatMap';
import { getSelectedSeatCartList, sortByFlight } from '../../domain/seats/seatCart';
import {
  getCartUpdatedSelector,
  getConfirmationLoaderSelector,
  getFrontBookingLoaderSelector,
  getTripAddExtrasDetailsSelector,
  getTripAddExtrasLoaderSelector,
} from '../../domain/state/tripsSelectors';
import { getTripAddExtrasCartList } from '../../domain/tripAdd/tripAddCart';
import { getTripAddCategoryDetails } from '../../domain/tripAdd/tripAddOffer';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import { getAllAncillaryDetails } from '../../services/ancillaries/ancillaryRecords';
import {
  getAncillariesLoaderSelector,
  getAncillariesSelector,
} from '../../services/ancillaries/ancillarySelectors';
import {
  getBaggageDataLoaderSelector,
  getBaggageDataSelector,
} from '../../services/baggage/baggageSelectors';
import {
  getSeatMapLoaderSelector,
  getSeatMapSelector,
  getSeatsAddedIntoCartSelector,
} from '../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { type CartLine, isLinePriced } from './CartList';

const { ANCILLARY_ADD_ONS, EXTRA_BAGGAGE } = CartItemType;
const ofType = (items: readonly CartItem[], kind: string) => items.filter(({ type }) => type === kind);

/**
 * Removes the price of a line that cannot be bought as it is. The traveller then sees which line to remove before
 * paying.
 */
const pricedIf = <Line extends CartLine>(canBeBought: unknown, line: Line): Line =>
  canBeBought ? line : { ...line, TotalAmount: undefined, Price: undefined };

/**
 * Returns everything in a booking's cart: its lines, their totals and the offers behind them. A purchase is built from
 * this record, so it contains exactly what was shown.
 */
export function useCart(transactionId: string | number | undefined, trip: MaybeTrip) {
  const offers = useTripsSelector(getAncillariesSelector);
  const bagOffer = useTripsSelector(getBaggageDataSelector);
  const extrasOffer = useTripsSelector(getTripAddExtrasDetailsSelector);
  const seatMap = useTripsSelector(getSeatMapSelector);
  const seats = sortByFlight(useTripsSelector(getSeatsAddedIntoCartSelector));
  const isSeatMapLoading = useTripsSelector(getSeatMapLoaderSelector);
  const isLoading = useTripsSelector((state) =>
    [
      getConfirmationLoaderSelector,
      getFrontBookingLoaderSelector,
      getAncillariesLoaderSelector,
      getBaggageDataLoaderSelector,
      getSeatMapLoaderSelector,
      getTripAddExtrasLoaderSelector,
    ].some((isRunning) => isRunning(state)),
  );
  // Cart items are kept in the session, not in the store. This store value changes with them and triggers a re-render.
  useTripsSelector(getCartUpdatedSelector);

  const texts = globalThis.iLn.SelfServeResources;
  const items = getCartItems(transactionId);
  const addOnItems = ofType(items, ANCILLARY_ADD_ONS);
  const bagItems = ofType(items, EXTRA_BAGGAGE);
  // Without its offer, an add-on has a name but no price.
  const addOns = getAllAncillaryDetails(addOnItems, offers).map((line) =>
    pricedIf(line.BookingPriceDetails, { ...line, ServiceTypeCode: line.id }),
  );
  const bags = getAllBaggageDetails(bagItems, bagOffer?.BaggageSegments, bagOffer?.PassengerList).map(
    (line) => pricedIf(line.disabled || line.BookBaggageSelections?.length, line),
  );
  const extras = getTripAddExtrasCartList(transactionId, extrasOffer).map((line) =>
    pricedIf(line.isTripAddBundle || getTripAddCategoryDetails(extrasOffer, line.tripAddCategory).ProductId, {
      ...line,
      displayTitle: line.displayTitle || texts.CartTripAddExtrasTitle,
    }),
  );
  const hasSeatMap = isSeatMapLoading || getSeatMapSegments(seatMap).length > 0;
  const seatLines = getSelectedSeatCartList(seats, trip).map((line, index) =>
    pricedIf(hasSeatMap && (line.disabled || isPriceKnown(seats[index]?.BasePrice)), line),
  );
  /**
   * Whether everything in the cart has a price and can be paid for. Seats wait for the seat map to load, because it may
   * show that they are already bought.
   */
  const isPriced =
    Boolean(trip?.bookings?.length) &&
    items.length + seats.length > 0 &&
    !(seats.length && isSeatMapLoading) &&
    [...addOns, ...bags, ...seatLines, ...extras].every(isLinePriced);
  return {
    items,
    addOnItems,
    bagItems,
    addOns,
    bags,
    seats,
    seatLines,
    extras,
    /** Lines by kind, in the order in which the cart and the payment sheet show them. */
    groups: [
      { headerLabel: texts.AddOns, items: addOns },
      { headerLabel: texts.Baggages, items: bags },
      { headerLabel: texts.Seats, items: seatLines },
      { headerLabel: texts.TripAddonsExtra, items: extras },
    ],
    extrasOffer,
    offers,
    bagOffer,
    seatMap,
    totals: getCartSubTotal(trip, addOns, bags, seats, extras),
    isPriced,
    /**
     * Some bags have no price until the service lists the bags that are already bought. Reloading the list before then
     * does not help.
     */
    isBagListLate: bags.some((line) => line.isListLate && !isLinePriced(line)),
    /** Missing prices are still being loaded, so the payment has to wait. */
    arePricesLoading: !isPriced && isLoading,
  };
}

export type Cart = ReturnType<typeof useCart>;
