import { currentPersonKey } from '../../../common/person';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import {
  isExistingCardAllowedForPurchases,
  isNewCardAllowedForPurchases,
} from '../../domain/payments/purchaseRules';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { getPropensityReferenceSelector } from '../../services/ancillaries/ancillarySelectors';
import { callBaggage } from '../../services/baggage/baggageCalls';
import { isNotTried } from '../../services/frame/notSent';
import {
  getFlightTripTypeFromBooking,
  getTransactionIdFromTrip,
} from '../../services/openBooking/bookingFields';
import { returnToCart } from '../../services/openBooking/keptChoices';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';
import { removePaidExtrasFromCart, removePaidSeatsFromCart } from '../../services/purchase/cartAfterPurchase';
import { getPurchaseFeedback } from '../../services/purchase/feedback/purchaseFeedback';
import { finishPurchase } from '../../services/purchase/finishPurchase';
import { isBought } from '../../services/purchase/isBought';
import { purchaseFromCart } from '../../services/purchase/purchaseActions';
import type { CartPurchaseRequest, CartPurchaseResults } from '../../services/purchase/purchaseRecords';
import { getPurchaseLoaderSelector } from '../../services/purchase/purchaseSelectors';
import { setActiveSegment } from '../../services/seatMap/seatMapActions';
import { callSeatMap } from '../../services/seatMap/seatMapCalls';
import { getSeatsAddedIntoCartSelector } from '../../services/seatMap/seatMapSelectors';
import { resetTripAddExtras } from '../../services/tripAdd/tripAddActions';
import { setCartUpdated } from '../../shell/global/globalActions';
import { useTripsSelector } from '../../shell/store/hooks';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { boughtGoods } from './boughtGoods';
import { bookingOfRequest, cartGoods, cartRequest, unansweredGoods, withoutCards } from './cartRequest';
import { PurchaseSheet } from './PurchaseSheet';
import { refusedLines, withRefusedLines } from './refusedLines';
import type { Cart } from './useCart';

type ConfirmationModalProps = {
  cart: Cart;
  isModalVisible: boolean;
  closeModal: () => void;
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  showSnackbar?: ShowSnackbar;
  /** Closes the details sheet of the extras. Set if the cart is shown in that sheet. */
  closeTripAddDetailsModal?: () => void;
};

function logSeatSelection({ bookSeatsList = [], passengers = [] }: CartPurchaseRequest, guid?: string) {
  if (!bookSeatsList.length) return;
  const bookSeatsCount = bookSeatsList.reduce((count, { SeatList }) => count + SeatList.length, 0);
  const totalPurchaseableSeats = bookSeatsList.length * passengers.length;
  const about = { guid, bookSeatsCount, totalPurchaseableSeats };
  const isComplete = bookSeatsCount === totalPurchaseableSeats;
  logEvent(EventNames[`SEATMAP_${isComplete ? 'COMPLETE' : 'PARTIAL'}_SEAT_SELECTION`], about, about);
}

/** Sheet that takes the payment for everything in the cart. */
export function ConfirmationModal({ cart, trip, confirmationTrip, ...props }: ConfirmationModalProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const transactionId = getTransactionIdFromTrip(trip);
  const portalId = getPortalFromConfirmationTrip(confirmationTrip);
  const isNewCardAllowed = isNewCardAllowedForPurchases(cart.addOns, cart.bags, cart.seatLines);
  const isSavedCardAllowed = isExistingCardAllowedForPurchases(
    getBooking(confirmationTrip, guid),
    getFlowType(confirmationTrip, guid),
    // Extras have no payment rule of their own, so they follow the one for add-ons. Without a rule, a cart with extras
    // alone would be charged to whatever paid for the booking, even a loan.
    [...cart.addOns, ...cart.extras],
    cart.bags,
    cart.seatLines,
  );

  const goods = cartGoods(cart);
  const allGoods = Object.values(goods).flat();
  const reload = () => {
    callBaggage(guid, bookingOfRequest(confirmationTrip, guid).enableBaggageFeePerBaggage);
    callConfirmation(guid, portalId);
    callSeatMap(guid);
  };

  const onPayNow = () => {
    // Saved now, because another booking may be open or another traveller signed in when the response arrives.
    const state = tripsState();
    const buyer = currentPersonKey();
    const request = finishPurchase<CartPurchaseRequest, CartPurchaseResults>({
      booking: { guid, portalId, flightTripType: getFlightTripTypeFromBooking(trip) },
      goods: allGoods,
      goodsByPurchase: goods,
      bought: (results) => boughtGoods(cart, confirmationTrip, results),
      uncertain: (results) => unansweredGoods(goods, results),
      isRunning: getPurchaseLoaderSelector,
      buildRequest: () => {
        if (!cart.isPriced) return undefined;
        const built = cartRequest(cart, { guid, transactionId, trip: confirmationTrip, isNewCardAllowed });
        logSeatSelection(built, guid);
        return built;
      },
      action: purchaseFromCart,
      feedback: (results, isInFront) => {
        const { ancillaryResult, baggageResult, seatSelectionResult, tripAddResult } = results;
        const clearSelectedSeats = isInFront ? () => removePaidSeatsFromCart(state) : undefined;
        props.closeTripAddDetailsModal?.();
        const feedback = getPurchaseFeedback({
          state,
          cartItems: cart.items,
          buyer,
          confirmationTrip,
          transactionId,
          transactionGuid: guid,
          purchasedAncillary: ancillaryResult.response,
          purchasedAncillaryStatusCode: ancillaryResult.statusCode,
          baggageBooked: baggageResult.response,
          bookBaggageStatusCode: baggageResult.statusCode,
          bookSeatResponse: seatSelectionResult.response,
          bookSeatStatusCode: seatSelectionResult.statusCode,
          clearSelectedSeats,
          paymentTypeSelected: request?.paymentTypeSelected,
          propensityReference: getPropensityReferenceSelector(state),
          tripAddResult,
        });
        if (!feedback.failure) clearSelectedSeats?.();
        if (!isInFront && isNotTried(seatSelectionResult))
          returnToCart(guid, buyer, { seats: getSeatsAddedIntoCartSelector(state) });
        // Switch to the flight whose seats were bought, because the current one may have no seats on sale.
        if (
          isInFront &&
          cart.seats.length &&
          isBought(seatSelectionResult.response, seatSelectionResult.statusCode)
        )
          dispatchTrips(setActiveSegment(cart.seats[0]?.SegmentID));
        if (cart.extras.length) removePaidExtrasFromCart(transactionId, tripAddResult, cart.items, buyer);
        dispatchTrips(setCartUpdated(true));
        // The services do not say why a purchase was refused, so suggest another card if one is allowed.
        const advice = isNewCardAllowed ? texts.PurchaseRefusedCard : undefined;
        return withRefusedLines(feedback, refusedLines(cart, results), advice);
      },
      reload: () => {
        dispatchTrips(resetTripAddExtras());
        reload();
      },
      showSnackbar: props.showSnackbar,
      close: props.closeModal,
    });
    if (!request) return;
    if (request.nonCardBooking && request.paymentTypeSelected === PaymentTypeSelection.NEW_CARD)
      logEvent(EventNames.PURCHASES_ON_NON_CARD_BOOKING);
    logEvent(EventNames.PAY_NOW_BUTTON_PRESS, { payload: withoutCards(request), guid });
  };

  return (
    <PurchaseSheet
      title={texts.PaymentConfirmation}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeModal}
      showSnackbar={props.showSnackbar}
      trip={trip}
      confirmationTrip={confirmationTrip}
      list={cart.groups}
      totalPrice={cart.totals.subTotal}
      purchaseLoader={useTripsSelector(getPurchaseLoaderSelector)}
      purchaseDisabled={!isNewCardAllowed && !isSavedCardAllowed}
      unknownPrice={
        cart.isPriced
          ? undefined
          : // An empty cart counts as loading, because its sheet is about to close.
            {
              isLoading: cart.arePricesLoading || !allGoods.length,
              ...(cart.isBagListLate ? { text: texts.BagPriceMissingText } : { onReload: reload }),
            }
      }
      savedCardPaymentDisabled={!isSavedCardAllowed}
      newCardPaymentDisabled={!isNewCardAllowed}
      useOldPaymentForm={!isNewCardAllowed}
      isSeatAdded={cart.seatLines.length > 0}
      onPayNow={onPayNow}
      paidOnce={{ guid, goods: allGoods, onCheckAgain: reload, closeModal: props.closeModal }}
      testID="payment-confirmation-modal"
    />
  );
}
