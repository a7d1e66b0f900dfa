import type { HttpResult } from '../../../common/http/apiRequest';
import { currentPersonKey } from '../../../common/person';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { isNotTried } from '../../services/frame/notSent';
import {
  type LoungePurchaseRequest,
  purchaseLoungeAccess,
  type SelectedLounge,
  updateSelectedLoungeAccess,
} from '../../services/lounge/loungeActions';
import {
  getPriceDetailsForBookLounge,
  getSelectedLoungeAccessTotalPrice,
} from '../../services/lounge/loungePurchase';
import {
  getLoungePurchaseLoaderSelector,
  getSelectedLoungeAccessSelector,
} from '../../services/lounge/loungeSelectors';
import {
  getFlightTripTypeFromBooking,
  getTransactionIdFromTrip,
} from '../../services/openBooking/bookingFields';
import { returnToCart } from '../../services/openBooking/keptChoices';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';
import { getLoungePurchaseFeedback } from '../../services/purchase/feedback/singlePurchases';
import { finishPurchase } from '../../services/purchase/finishPurchase';
import { isBought } from '../../services/purchase/isBought';
import { isAnswerLost } from '../../services/purchase/lostAnswer';
import { loungeGoods, nameOf } from '../../services/purchase/paymentDoubts';
import { useTripsSelector } from '../../shell/store/hooks';
import { PurchaseSheet } from '../cart/PurchaseSheet';
import { withRefusedLines } from '../cart/refusedLines';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import type { LoungeGroup } from './loungeLines';

type LoungeConfirmationModalProps = {
  isModalVisible: boolean;
  closeModal: () => void;
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  /** Lounges to buy, exactly as shown. */
  selectedLoungeAccess: readonly SelectedLounge[];
  serviceFee: number;
  list: readonly LoungeGroup[];
  purchaseDisabled: boolean;
  showSnackbar?: ShowSnackbar;
};

/** Keeps lounges that were selected after the press on "pay". */
function clearSelectedLounge(sent: readonly SelectedLounge[]): void {
  const chosen = getSelectedLoungeAccessSelector(tripsState()) ?? [];
  const selectedLoungeAccess = chosen.filter(({ id }) => !sent.some((lounge) => lounge.id === id));
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess }));
}

/** Sheet that shows the selected lounges again and charges the booking's card. */
export function LoungeConfirmationModal({ trip, confirmationTrip, ...props }: LoungeConfirmationModalProps) {
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const transactionId = getTransactionIdFromTrip(trip);
  const portal = getPortalFromConfirmationTrip(confirmationTrip);
  const { selectedLoungeAccess, serviceFee } = props;

  const buildRequest = (): LoungePurchaseRequest | undefined => {
    if (!selectedLoungeAccess.length || props.purchaseDisabled) return undefined;
    const { supplierCode, engineID } = getBooking(confirmationTrip, guid).transaction ?? {};
    const lines = getPriceDetailsForBookLounge(transactionId, selectedLoungeAccess);
    const loungeCount = lines.lstPriceDetailAOSInfo.length;
    logEvent(EventNames.LOUNGE_ACCESS_PAY_NOW_CLICKED, { guid }, { guid, loungeCount });
    return { transactionId, supplierCode, engine: engineID, ...lines, portal };
  };
  const goods = loungeGoods(selectedLoungeAccess);
  const onLoungePayNow = () => {
    const buyer = currentPersonKey();
    finishPurchase<LoungePurchaseRequest, HttpResult>({
      booking: { guid, portalId: portal, flightTripType: getFlightTripTypeFromBooking(trip) },
      goods,
      bought: ({ response, statusCode }) =>
        isBought(response, statusCode)
          ? selectedLoungeAccess.map(({ loungeDetails: { segment, paxId: pax, text } = {} }) => ({
              name: nameOf.lounge(segment, pax),
              awaited: { lounge: { segment, pax, text } },
            }))
          : [],
      uncertain: (result) => (isAnswerLost(result) ? goods : []),
      isRunning: getLoungePurchaseLoaderSelector,
      buildRequest,
      action: purchaseLoungeAccess,
      feedback: ({ response, statusCode }, isInFront) => {
        // Keeps the selection if the purchase was not tried, such as when the traveller has to sign in again.
        const isKept = isNotTried({ statusCode });
        if (isKept && !isInFront) returnToCart(guid, buyer, { lounges: [...selectedLoungeAccess] });
        return withRefusedLines(
          getLoungePurchaseFeedback(
            transactionId,
            guid,
            response,
            statusCode,
            isInFront && !isKept ? () => clearSelectedLounge(selectedLoungeAccess) : undefined,
          ),
          props.list.flatMap(({ items }) => items),
        );
      },
      showSnackbar: props.showSnackbar,
      close: props.closeModal,
    });
  };

  return (
    <PurchaseSheet
      title={globalThis.iLn.SelfServeResources.LoungePaymentConfirmation}
      isModalVisible={props.isModalVisible}
      closeModal={props.closeModal}
      showSnackbar={props.showSnackbar}
      trip={trip}
      confirmationTrip={confirmationTrip}
      list={props.list}
      totalPrice={getSelectedLoungeAccessTotalPrice(selectedLoungeAccess, serviceFee).subTotal}
      purchaseLoader={useTripsSelector(getLoungePurchaseLoaderSelector)}
      purchaseDisabled={props.purchaseDisabled || !selectedLoungeAccess.length}
      newCardPaymentDisabled
      savedCardPaymentDisabled
      useOldPaymentForm
      onPayNow={onLoungePayNow}
      paidOnce={{
        guid,
        goods,
        onCheckAgain: () => callConfirmation(guid, portal),
        closeModal: props.closeModal,
      }}
      testID="payment-confirmation-modal"
    />
  );
}
