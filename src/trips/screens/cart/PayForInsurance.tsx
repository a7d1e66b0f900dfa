import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getCartSubTotal, isPriceKnown } from '../../domain/cart/cartSubTotal';
import {
  isExistingCardAllowedForPurchases,
  isNewCardAllowedForPurchases,
} from '../../domain/payments/purchaseRules';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { getAllAncillaryDetails, getBookingPriceDetails } from '../../services/ancillaries/ancillaryRecords';
import {
  getAncillariesLoaderSelector,
  getAncillariesSelector,
} from '../../services/ancillaries/ancillarySelectors';
import {
  getFlightTripTypeFromBooking,
  getTransactionIdFromTrip,
} from '../../services/openBooking/bookingFields';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';
import { getHotelCarInsurancePurchaseFeedback } from '../../services/purchase/feedback/singlePurchases';
import { finishPurchase } from '../../services/purchase/finishPurchase';
import { nameOf } from '../../services/purchase/paymentDoubts';
import { purchaseFromCart } from '../../services/purchase/purchaseActions';
import type { CartPurchaseRequest, CartPurchaseResults } from '../../services/purchase/purchaseRecords';
import { getPurchaseLoaderSelector } from '../../services/purchase/purchaseSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { boughtAddOns } from './boughtGoods';
import { bookingOfRequest, cardOfRequest, unansweredGoods, withoutCards } from './cartRequest';
import { PurchaseSheet } from './PurchaseSheet';

type InsuranceSheetProps = {
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  flowType?: number;
  insurance: { id: number; label: string };
  isModalVisible: boolean;
  closeModal: () => void;
  onDismiss: () => void;
  showSnackbar?: ShowSnackbar;
};

/** Sheet that sells the protection of a hotel stay or a rental car. */
export function InsuranceConfirmationModal({
  trip,
  confirmationTrip,
  flowType,
  insurance,
  ...props
}: InsuranceSheetProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const transactionId = getTransactionIdFromTrip(trip);
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const offers = useTripsSelector(getAncillariesSelector);
  const items = getAllAncillaryDetails([insurance], offers);
  const { subTotal, ...categoryAmountDetails } = getCartSubTotal(confirmationTrip, items);
  const isNewCardAllowed = isNewCardAllowedForPurchases(items);
  const isSavedCardAllowed = isExistingCardAllowedForPurchases(
    getBooking(confirmationTrip, guid),
    flowType,
    items,
  );
  const isPriced = items.every(
    ({ BookingPriceDetails, TotalAmount }) => BookingPriceDetails && isPriceKnown(TotalAmount),
  );
  const isOffered = isPriced && !items.some(({ Selected }) => Selected);
  const isLoading = Boolean(useTripsSelector(getAncillariesLoaderSelector));

  /** Card details and `categoryAmountDetails` are only sent for a new card, not for the booking's own card. */
  const buildRequest = (): CartPurchaseRequest | undefined => {
    if (!isOffered) return undefined;
    const card = cardOfRequest(confirmationTrip, isNewCardAllowed, guid);
    return {
      ...bookingOfRequest(confirmationTrip, guid),
      transactionId,
      transactionGUID: guid,
      bookingPriceDetails: getBookingPriceDetails(offers, [insurance]) as object[],
      ...(card.paymentTypeSelected === PaymentTypeSelection.NEW_CARD && { ...card, categoryAmountDetails }),
    };
  };
  const portalId = getPortalFromConfirmationTrip(confirmationTrip);
  const goods = [nameOf.addOn(insurance.id)];
  const reload = () => callConfirmation(guid, portalId);
  const onPayNow = () => {
    const request = finishPurchase<CartPurchaseRequest, CartPurchaseResults>({
      booking: {
        guid,
        portalId,
        flightTripType: getFlightTripTypeFromBooking(trip),
      },
      goods,
      bought: ({ ancillaryResult }) => boughtAddOns(ancillaryResult, offers),
      uncertain: (results) => unansweredGoods({ ancillaryResult: goods }, results),
      isRunning: getPurchaseLoaderSelector,
      buildRequest,
      action: purchaseFromCart,
      feedback: ({ ancillaryResult: { response, statusCode } }) =>
        getHotelCarInsurancePurchaseFeedback(transactionId, guid, response, statusCode, flowType),
      showSnackbar: props.showSnackbar,
      close: props.onDismiss,
    });
    if (request)
      logEvent(EventNames.INSURANCE_PAY_NOW_BUTTON_PRESS, { payload: withoutCards(request), guid });
  };

  return (
    <PurchaseSheet
      title={texts.PaymentConfirmation}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeModal}
      onDismiss={props.onDismiss}
      confirmationTrip={confirmationTrip}
      list={[{ headerLabel: texts.AddOns, items }]}
      totalPrice={subTotal}
      purchaseLoader={useTripsSelector(getPurchaseLoaderSelector)}
      unknownPrice={
        isPriced ? undefined : { isLoading, onReload: reload, text: texts.DefaultFallbackDescription }
      }
      purchaseDisabled={!isOffered || (!isNewCardAllowed && !isSavedCardAllowed)}
      savedCardPaymentDisabled={!isSavedCardAllowed}
      newCardPaymentDisabled={!isNewCardAllowed}
      useOldPaymentForm={!isNewCardAllowed}
      onPayNow={onPayNow}
      paidOnce={{
        guid,
        goods,
        onCheckAgain: reload,
        closeModal: props.closeModal,
      }}
      testID="insurance-confirmation-modal"
    />
  );
}
