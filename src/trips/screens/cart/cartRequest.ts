import { getBookBaggageSelectionList } from '../../domain/baggage/baggageCart';
import { chargesBagFee } from '../../domain/baggage/bagPrices';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getDLocalStatusFromBooking } from '../../domain/booking/localCurrency';
import { getPaymentDetailsFromBooking } from '../../domain/payments/paidWith';
import { isNonCardBooking } from '../../domain/payments/purchaseRules';
import { getDLocalCurrencyForBooking } from '../../domain/prices/bookingCurrency';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import {
  getFlightSegmentsForSeatMap,
  getSeatMapSegment,
  getSeatMapSegments,
} from '../../domain/seats/readSeatMap';
import { getBookSeatListSegmentWise } from '../../domain/seats/seatCart';
import { tripsState } from '../../domain/state/tripsState';
import { PaymentPaidForStr, PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { getBookingPriceDetails } from '../../services/ancillaries/ancillaryRecords';
import {
  getNewCardDetails,
  getPaymentTypeSelected,
  getSelectedExistingCardDetails,
} from '../../services/payment/paymentSelectors';
import { isAnswerLost } from '../../services/purchase/lostAnswer';
import { nameOf } from '../../services/purchase/paymentDoubts';
import type { CartPurchaseRequest, CartPurchaseResults } from '../../services/purchase/purchaseRecords';
import type { Cart } from './useCart';

/** Returns the fields about the booking that every `CartPurchaseRequest` contains. */
export function bookingOfRequest(trip: MaybeTrip, guid?: string) {
  const booking = getBooking(trip, guid);
  const { code, ratio } = getDLocalCurrencyForBooking(trip, guid) ?? {};
  return {
    portalId: getPortalFromConfirmationTrip(trip),
    isDLocalBooking: getDLocalStatusFromBooking(booking),
    dLocalCurrencyInfo: { ChargeCurrency: code, CurrencyConversionRatio: ratio },
    enableBaggageFeePerBaggage: chargesBagFee(),
  };
}

/**
 * Returns the card that pays, as selected when the traveller presses the button. If new cards are not allowed, the
 * payment type is always the saved card.
 */
export function cardOfRequest(trip: MaybeTrip, isNewCardAllowed: boolean, guid?: string) {
  const state = tripsState();
  // Used if the booking was reloaded after the sheet stored its card. A new card is charged under the address of this
  // card.
  const [mainCard] = getPaymentDetailsFromBooking(
    getBooking(trip, guid),
    getFlowType(trip, guid),
    PaymentPaidForStr.MAINBOOKING,
  );
  return {
    newCardDetails: getNewCardDetails(state),
    savedCardDetails: getSelectedExistingCardDetails(state) ?? mainCard,
    confirmationTrip: trip ?? undefined,
    paymentTypeSelected: isNewCardAllowed ? getPaymentTypeSelected(state) : PaymentTypeSelection.SAVED_CARD,
  };
}

/** Returns the request without the card details and the booking, which must not be logged in events. */
export function withoutCards(request: CartPurchaseRequest): Partial<CartPurchaseRequest> {
  const { newCardDetails: _, savedCardDetails: __, confirmationTrip: ___, ...loggable } = request;
  return loggable;
}

/** Returns the names of the goods in the cart, grouped by the result that reports on their purchase. */
export const cartGoods = ({ addOnItems, bagItems, seats, items }: Cart) => ({
  ancillaryResult: addOnItems.map(({ id }) => nameOf.addOn(id)),
  baggageResult: bagItems.map(nameOf.bag),
  seatSelectionResult: seats.map(({ SegmentID, PaxId }) => nameOf.seat(SegmentID, PaxId)),
  tripAddResult: items.flatMap(({ tripAddCategory }) =>
    tripAddCategory ? [nameOf.extra(tripAddCategory)] : [],
  ),
});

type CartGoods = Partial<Record<keyof CartPurchaseResults, readonly string[]>>;

export const unansweredGoods = (goods: CartGoods, results: CartPurchaseResults): string[] =>
  (Object.keys(goods) as (keyof CartGoods)[]).flatMap((kind) =>
    isAnswerLost(results[kind]) ? (goods[kind] ?? []) : [],
  );

type Paying = {
  guid?: string;
  transactionId?: string | number;
  trip?: MaybeTrip;
  isNewCardAllowed: boolean;
};

export function cartRequest(
  cart: Cart,
  { guid, transactionId, trip, isNewCardAllowed }: Paying,
): CartPurchaseRequest {
  const booking = getBooking(trip, guid);
  const { subTotal: _, ...categoryAmountDetails } = cart.totals;
  return {
    ...bookingOfRequest(trip, guid),
    ...cardOfRequest(trip, isNewCardAllowed, guid),
    transactionId,
    // A booking without bags on offer has no `bagOffer`, but can still buy other things.
    transactionGUID: cart.bagOffer?.transactionGUID || guid,
    bookingPriceDetails: getBookingPriceDetails(cart.offers, cart.addOnItems) as object[],
    paxList: cart.bagOffer?.PassengerList,
    bookBaggageSelectionList: getBookBaggageSelectionList(cart.bagOffer, cart.bagItems),
    bookSeatsList: getBookSeatListSegmentWise(
      getFlightSegmentsForSeatMap(getSeatMapSegments(cart.seatMap)),
      cart.seats,
    ),
    passengers: getSeatMapSegment(0, cart.seatMap)?.Passengers,
    categoryAmountDetails,
    nonCardBooking: isNonCardBooking(booking, getFlowType(trip, guid)),
    engineId: booking.transaction?.engineID,
    tripAddExtrasAdded: cart.extras.length > 0,
    paxIds: (booking.passengerInfo?.passengerDetails ?? []).map(({ paxOrder }) => String(paxOrder)),
  };
}
