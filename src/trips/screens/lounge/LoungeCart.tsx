/*
 * Shows the selected lounges as a cart: a bar with the total price, a sheet with the lines, and
 * the payment sheet. LoungeCart first checks that the trip is upcoming and paid, and only then
 * mounts OpenLoungeCart, which collects the data and hands it to CartWithPayment. The selection
 * belongs to the parent: a deletion is only reported upwards, and the lines and the total follow
 * from the next props. Presses on the cart are logged here with the booking's guid.
 */
import type { Animated } from 'react-native';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { isUpcomingAndPaid } from '../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { PassengerSummary } from '../../domain/records/baggageAnswer';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import type { LoungeSegment } from '../../services/lounge/loungeDetails';
import { getSelectedLoungeAccessTotalPrice } from '../../services/lounge/loungePurchase';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods } from '../../services/purchase/paymentDoubts';
import { useTripsSelector } from '../../shell/store/hooks';
import { CartAncillaryIcon } from '../addOns/icons/CartAncillaryIcon';
import { CartWithPayment } from '../cart/CartWithPayment';
import { useCartSheets } from '../cart/useCartSheets';
import { tripDetailsStyles } from '../details/sheetLooks';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { type LoungeLine, loungeGroups } from './loungeLines';
import { LoungeConfirmationModal } from './PayForLounges';

type LoungeCartProps = {
  trip?: TripListItem;
  tripType?: string;
  confirmationTrip?: MaybeTrip;
  loungeDetails: readonly LoungeSegment[];
  passengers: readonly PassengerSummary[];
  selectedLoungeAccess: readonly SelectedLounge[];
  serviceFee: number;
  purchaseDisabled: boolean;
  /**
   * The parent needs the text as well as the id, to make sure that this very lounge is still
   * selected.
   */
  onDeletePress: (paxLoungeId: string, loungeDetails: { text?: string }) => void;
  /** Removes the bar, also for keyboards and screen readers. */
  isHidden: boolean;
  /**
   * Driven by the parent, which slides the bar in and out as the selection fills or empties.
   */
  translateY: Animated.Value;
  showSnackbar?: ShowSnackbar;
};

/**
 * A component of its own so that its hooks run only for an open cart; LoungeCart could not call
 * them after its check without breaking React's rule on the order of hooks.
 */
function OpenLoungeCart({ trip, confirmationTrip, selectedLoungeAccess, ...props }: LoungeCartProps) {
  const texts = globalThis.iLn.SelfServeResources;
  // An empty guid becomes undefined, so that the code below has a single form for "no guid".
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const sheets = useCartSheets();
  const doubts = useTripsSelector(getPaymentDoubtsSelector);
  const { serviceFee } = props;
  // Built once and used for both the cart's lines and the payment sheet, so the traveller pays for
  // the same lines that the cart listed. The service fee goes into the groups, the total and the
  // payment sheet alike; change it for all of them or the amounts will differ.
  const groups = loungeGroups(props.loungeDetails, props.passengers, selectedLoungeAccess, serviceFee);
  // Sends the details only in the third argument of logEvent; the second has just the guid. A
  // checkout with two lounges sends the guid alone and then the guid with a `loungeCount` of 2.
  const report = (event: string, about?: object) => logEvent(event, { guid }, { guid, ...about });

  // `isPaying` compares the payments in doubt with the lounges selected now, so it is worked out
  // again whenever either changes. CartWithPayment calls `payment` with the props of its sheet,
  // which are spread first; the props named after them win if both have the same name.
  return (
    <CartWithPayment<LoungeLine>
      sheets={sheets}
      bar={{
        look: 'light',
        title: texts.LoungeCartTitle,
        icons: <CartAncillaryIcon type={CartItemType.LOUNGE} />,
        isPaying: isBeingPaid(doubts, guid, loungeGoods(selectedLoungeAccess)),
        totalPrice: getSelectedLoungeAccessTotalPrice(selectedLoungeAccess, serviceFee).subTotal,
        translateY: props.translateY,
        style: tripDetailsStyles.cart,
        testID: 'lounge-cart',
      }}
      isBarHidden={props.isHidden}
      lines={{
        title: texts.LoungeDetails,
        groups,
        // The defaults only satisfy the types for a line without an id or details. The tab view
        // looks up both in the store and ignores a line that it does not find there.
        onDeletePress: ({ paxLoungeId = '', loungeDetails = {} }) =>
          props.onDeletePress(paxLoungeId, loungeDetails),
        deleteActionTestID: 'delete-lounge-action',
      }}
      onToggle={(_, showBreakUp) =>
        report(EventNames.LOUNGE_ACCESS_DETAILED_BREAKUP_CLICKED, { showBreakUp })
      }
      onCheckout={() =>
        report(EventNames.LOUNGE_ACCESS_CART_CHECKOUT_BUTTON_PRESS, {
          loungeCount: selectedLoungeAccess.length,
        })
      }
      onLinesHidden={() => report(EventNames.LOUNGE_ACCESS_DETAILED_BREAKUP_CLOSED)}
      payment={(sheet) => (
        <LoungeConfirmationModal
          {...sheet}
          trip={trip}
          confirmationTrip={confirmationTrip}
          selectedLoungeAccess={selectedLoungeAccess}
          serviceFee={serviceFee}
          list={groups}
          purchaseDisabled={props.purchaseDisabled}
          showSnackbar={props.showSnackbar}
        />
      )}
    />
  );
}

export function LoungeCart(props: LoungeCartProps) {
  const { trip, confirmationTrip, tripType } = props;
  // Without an upcoming, paid trip nothing is drawn, even if lounges are selected. If the trip
  // stops qualifying while the cart is open, OpenLoungeCart unmounts and its local state goes with
  // it.
  const isOpen = isUpcomingAndPaid(tripType, trip, confirmationTrip, getTransactionGuidFromTrip(trip));
  return isOpen ? <OpenLoungeCart {...props} /> : null;
}
