import sortBy from 'lodash/sortBy';
import { getAllBaggageDetails } from '../../domain/baggage/baggageCart';
import { getCartItems } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import { getCartSubTotal, isPriceKnown } from '../../domain/cart/cartSubTotal';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { getSeatMapSegments } from '../../domain/seats/bookedSeatMap';
import { getSelectedSeatCartList } from '../../domain/seats/seatCart';
import { getCartUpdatedSelector, getTripAddExtrasDetailsSelector } from '../../domain/state/tripsSelectors';
import { getTripAddExtrasCartList } from '../../domain/tripAdd/tripAddCart';
import { getTripAddCategoryDetails } from '../../domain/tripAdd/tripAddOffer';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import { getAllAncillaryDetails } from '../../services/ancillaries/ancillaryRecords';
import { getAncillariesSelector } from '../../services/ancillaries/ancillarySelectors';
import { getBaggageDataSelector } from '../../services/baggage/baggageSelectors';
import {
  getSeatMapLoaderSelector,
  getSeatMapSelector,
  getSeatsAddedIntoCartSelector,
} from '../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

const { ANCILLARY_ADD_ONS, EXTRA_BAGGAGE } = CartItemType;
const ofType = (items: readonly CartItem[], kind: string) => items.filter(({ type }) => type === kind);

/**
 * All that lies in a booking's cart at this drawing: its lines, their sums, and the offers behind them. A purchase
 * takes this record, and so exactly what was shown.
 */
export function useCart(transactionId: string | number | undefined, trip: MaybeTrip) {
  const offers = useTripsSelector(getAncillariesSelector);
  const bagOffer = useTripsSelector(getBaggageDataSelector);
  const extrasOffer = useTripsSelector(getTripAddExtrasDetailsSelector);
  const seatMap = useTripsSelector(getSeatMapSelector);
  // In the order of the flights, as the purchase sends them: the service charges the fee of the first.
  const seats = sortBy(useTripsSelector(getSeatsAddedIntoCartSelector) ?? [], 'SegmentID');
  const isSeatMapLoading = useTripsSelector(getSeatMapLoaderSelector);
  // The cart is no part of the store: this draws anew when it has changed.
  useTripsSelector(getCartUpdatedSelector);

  const items = getCartItems(transactionId);
  const addOnItems = ofType(items, ANCILLARY_ADD_ONS);
  const bagItems = ofType(items, EXTRA_BAGGAGE);
  const addOns = getAllAncillaryDetails(addOnItems, offers);
  const bags = getAllBaggageDetails(bagItems, bagOffer?.BaggageSegments, bagOffer?.PassengerList);
  const extras = getTripAddExtrasCartList(transactionId, extrasOffer);
  return {
    items,
    addOnItems,
    bagItems,
    addOns,
    bags,
    seats,
    seatLines: getSelectedSeatCartList(seats, trip),
    extras,
    offers,
    bagOffer,
    seatMap,
    totals: getCartSubTotal(trip, addOns, bags, seats, extras),
    /** While the booking or an offer is loaded anew nothing can be bought: it may be bought already. */
    isPriced:
      Boolean(trip?.bookings?.length) &&
      items.length + seats.length > 0 &&
      addOns.every(
        ({ BookingPriceDetails, TotalAmount }) => BookingPriceDetails && isPriceKnown(TotalAmount),
      ) &&
      bags.every(
        ({ disabled, BookBaggageSelections, Price }) =>
          disabled || (BookBaggageSelections?.length && isPriceKnown(Price)),
      ) &&
      (!seats.length || (!isSeatMapLoading && getSeatMapSegments(seatMap).length > 0)) &&
      seats.every(({ BasePrice }) => isPriceKnown(BasePrice)) &&
      extras.every(({ Price }) => isPriceKnown(Price)) &&
      extras.every(
        ({ isTripAddBundle, tripAddCategory }) =>
          isTripAddBundle || getTripAddCategoryDetails(extrasOffer, tripAddCategory).ProductId,
      ),
  };
}

export type Cart = ReturnType<typeof useCart>;
