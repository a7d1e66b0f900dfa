import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../../kit/analytics/tripsEventNames';
import { getCartItems } from '../../../domain/cart/cart';
import type { CartItem } from '../../../domain/cart/cartItems';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { type TripsState, tripsState } from '../../../domain/state/tripsState';
import { PaymentTypeSelection } from '../../../domain/vocabulary/payments';
import { getSeatsAddedIntoCartSelector } from '../../seatMap/seatMapSelectors';
import {
  itemsOf,
  leavesCart,
  readSoldAddOns,
  removePurchasedAncillariesFromCart,
  removePurchasedBaggagesFromCart,
  type SoldAddOns,
} from '../cartAfterPurchase';
import { isBought } from '../isBought';
import { logBoughtAddOns } from './addOnEvents';
import { logBoughtBags } from './bagEvents';
import { leadingOffer, type Propensities } from './purchaseContext';
import { failureText, type PurchaseFeedback, purchaseNotice } from './purchaseNotice';
import { logBoughtSeats } from './seatEvents';

type Status = number | string | null;

type CartOutcome = {
  confirmationTrip?: MaybeTrip;
  transactionId?: string | number;
  transactionGuid?: string;
  purchasedAncillary?: SoldAddOns;
  purchasedAncillaryStatusCode?: Status;
  baggageBooked?: unknown;
  bookBaggageStatusCode?: Status;
  bookSeatResponse?: unknown;
  bookSeatStatusCode?: Status;
  clearSelectedSeats?: () => void;
  paymentTypeSelected?: number;
  propensityReference?: Propensities;
  tripAddResult?: { statusCode?: Status; response?: unknown; purchasedAsBundle?: boolean };
  /** State of the store at the time of payment. When the response arrives, another booking may be open. */
  state?: TripsState;
  /** Content of the cart at the time of payment. More items may have been added since. */
  cartItems?: readonly CartItem[];
  /** Owner of the cart, as returned by `currentPersonKey`. */
  buyer?: string;
};

/** Values shared by all events of a purchase. */
export type PurchaseFacts = {
  state: TripsState;
  trip: MaybeTrip;
  ids: { transactionId?: string | number; guid?: string };
  paymentTypeSelected: number;
  /** Top recommendation before the purchase. */
  leading: string;
};

/**
 * Removes messages that say that nothing was charged and that the traveller can pay again, if another part of the
 * purchase may have succeeded.
 */
function removeNotChargedTexts(messages: readonly string[]): string[] {
  const { PurchaseUnconfirmedFeedback, PurchaseNotSentFeedback, PurchaseSignedOutFeedback } =
    globalThis.iLn.SelfServeResources;
  const notChargedTexts = messages.includes(PurchaseUnconfirmedFeedback)
    ? [PurchaseNotSentFeedback, PurchaseSignedOutFeedback]
    : [];
  return [...new Set(messages)].filter((text) => !notChargedTexts.includes(text));
}

/**
 * Completes a purchase from the cart: removes what was bought, logs the events, and returns a message with the result
 * for each kind of item. A kind without a status was not part of the purchase.
 */
export function getPurchaseFeedback(outcome: CartOutcome = {}): PurchaseFeedback {
  const { transactionId, transactionGuid: guid, confirmationTrip: trip, tripAddResult = {} } = outcome;
  const { state = tripsState(), paymentTypeSelected = PaymentTypeSelection.SAVED_CARD } = outcome;
  const sold = readSoldAddOns(outcome.purchasedAncillary);
  const before = itemsOf(outcome.cartItems ?? getCartItems(transactionId));
  const seats = getSeatsAddedIntoCartSelector(state) ?? [];
  const ids = { transactionId, guid };
  const leading = leadingOffer(state, trip, guid, outcome.propensityReference);
  const facts: PurchaseFacts = { state, trip, ids, paymentTypeSelected, leading };
  const messages: string[] = [];
  const refusals: string[] = [];
  let failure = false;
  const resources = globalThis.iLn.SelfServeResources;

  const fail = (
    [statusCode, response]: readonly [status?: Status, response?: unknown],
    text: string,
    event: EventName,
    about?: object,
    attributes?: object,
  ) => {
    const message = failureText({ statusCode, response }, text);
    messages.push(message);
    if (message === text) refusals.push(message);
    failure = true;
    logEvent(EventNames[event], { ...ids, ...about }, { ...attributes, paymentTypeSelected });
  };

  if (outcome.purchasedAncillaryStatusCode) {
    const removed = removePurchasedAncillariesFromCart(transactionId, sold, before.addOns, outcome.buyer);
    const isDone = removed > 0 && isBought(sold, outcome.purchasedAncillaryStatusCode);
    const refused = () =>
      fail(
        [outcome.purchasedAncillaryStatusCode, outcome.purchasedAncillary],
        resources.AddOnsRequestFailedFeedback,
        'ANCILLARY_PURCHASE_FAILURE',
        { purchasedAncillary: sold },
      );
    if (isDone) {
      messages.push(resources.AddOnsRequestSuccessFeedback);
      logBoughtAddOns(sold, facts);
    }
    // Some of the add-ons may have been refused.
    if (!isDone || removed < before.addOns.length) refused();
  }

  const { baggageBooked, bookBaggageStatusCode, bookSeatResponse, bookSeatStatusCode } = outcome;
  if (bookBaggageStatusCode) {
    removePurchasedBaggagesFromCart(transactionId, baggageBooked, before.bags, outcome.buyer);
    if (isBought(baggageBooked, bookBaggageStatusCode)) {
      messages.push(resources.BaggageRequestSuccessFeedback);
      logBoughtBags(before.bags, baggageBooked, facts);
    } else
      fail(
        [bookBaggageStatusCode, baggageBooked],
        resources.BaggageRequestFailedFeedback,
        'BAGGAGE_PURCHASE_FAILURE',
        { baggageBooked },
      );
  }

  if (bookSeatStatusCode) {
    if (isBought(bookSeatResponse, bookSeatStatusCode)) {
      messages.push(resources.SeatRequestSuccessFeedback);
      logBoughtSeats(seats, bookSeatResponse, facts);
    } else
      fail(
        [bookSeatStatusCode, bookSeatResponse],
        resources.SeatRequestFailedFeedback,
        'SEAT_PURCHASE_FAILURE',
        { bookSeatResponse },
      );
    if (leavesCart(bookSeatResponse)) outcome.clearSelectedSeats?.();
  }

  if (tripAddResult.statusCode) {
    if (isBought(tripAddResult.response, tripAddResult.statusCode)) {
      messages.push(resources.TripAddRequestSuccessFeedback);
      const attributes = { ...ids, paymentTypeSelected };
      logEvent(EventNames.TRIP_ADD_EXTRAS_PURCHASE_SUCCESSFUL, ids, attributes);
      if (tripAddResult.purchasedAsBundle)
        logEvent(EventNames.TRIP_ADD_EXTRAS_PURCHASED_AS_BUNDLE, ids, attributes);
    } else
      fail(
        [tripAddResult.statusCode, tripAddResult.response],
        resources.TripAddRequestFailedFeedback,
        'TRIP_ADD_EXTRAS_PURCHASE_FAILURE',
        {},
        ids,
      );
  }

  if (!failure) {
    const counts = {
      addonsCount: before.addOns.length,
      seatsCount: seats.length,
      baggageCount: before.bags.length,
    };
    const isSingle = counts.addonsCount + counts.seatsCount + counts.baggageCount <= 1;
    logEvent(EventNames.PAYMENT_COMPLETED, {}, counts);
    logEvent(
      EventNames[`PAYMENT_COMPLETED_WITH_${isSingle ? 'SINGLE_ITEM' : 'MULTIPLE_ITEMS'}_IN_CART`],
      {},
      counts,
    );
  }
  return purchaseNotice(removeNotChargedTexts(messages).join('\n\n'), failure, refusals.join('\n\n'));
}
