import { useRef, useState } from 'react';
import type { Animated, GestureResponderEvent } from 'react-native';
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
import { CartAncillaryIcon } from '../addOns/icons/CartAncillaryIcon';
import { BreakupSheet } from '../cart/BreakupSheet';
import { CartBar, type CartBarHandle } from '../cart/CartBar';
import { useBreakup } from '../cart/useBreakup';
import { tripDetailsStyles } from '../details/sheetLooks';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { LoungeConfirmationModal } from './LoungeConfirmationModal';
import { type LoungeLine, loungeGroups } from './loungeLines';

export type LoungeCartProps = {
  trip?: TripListItem;
  tripType?: string;
  confirmationTrip?: MaybeTrip;
  loungeDetails: readonly LoungeSegment[];
  passengers: readonly PassengerSummary[];
  selectedLoungeAccess: readonly SelectedLounge[];
  /** Nothing once a lounge was bought. */
  serviceFee: number;
  purchaseDisabled: boolean;
  onDeletePress: (paxLoungeId: string, loungeDetails: { text?: string }) => void;
  /** The bar is out of sight, also for a keyboard and a screen reader. */
  isHidden: boolean;
  translateY: Animated.Value;
  showSnackbar?: ShowSnackbar;
};

/** The chosen lounges: their bar, their lines, and the way to pay for them. */
function OpenLoungeCart({ trip, confirmationTrip, selectedLoungeAccess, ...props }: LoungeCartProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const breakup = useBreakup();
  const bar = useRef<CartBarHandle>(null);
  const [room, setRoom] = useState<number>();
  const { serviceFee } = props;
  const groups = loungeGroups(props.loungeDetails, props.passengers, selectedLoungeAccess, serviceFee);

  const onToggleBreakup = () => {
    logEvent(
      EventNames.LOUNGE_ACCESS_DETAILED_BREAKUP_CLICKED,
      { guid },
      { guid, showBreakUp: breakup.isOpen },
    );
    breakup.toggle();
  };
  const onCheckoutPress = () => {
    const loungeCount = selectedLoungeAccess.length;
    logEvent(EventNames.LOUNGE_ACCESS_CART_CHECKOUT_BUTTON_PRESS, { guid }, { guid, loungeCount });
    breakup.checkOut();
  };
  // The layer around the open sheet lies over the bar and takes the presses on its button.
  const closeBreakUp = (event?: GestureResponderEvent) =>
    bar.current?.isOnCheckout(event) ? breakup.checkOut() : breakup.close();

  return (
    <>
      {!props.isHidden && (
        <CartBar
          ref={bar}
          look="light"
          title={texts.LoungeCartTitle}
          icons={<CartAncillaryIcon type={CartItemType.LOUNGE} />}
          totalPrice={getSelectedLoungeAccessTotalPrice(selectedLoungeAccess, serviceFee).subTotal}
          isOpen={breakup.isOpen}
          rotation={breakup.rotation}
          translateY={props.translateY}
          style={tripDetailsStyles.cart}
          onRoom={setRoom}
          onToggleBreakup={onToggleBreakup}
          onCheckoutPress={onCheckoutPress}
          testID="lounge-cart"
        />
      )}
      {!breakup.isPaymentOpen && (
        <BreakupSheet<LoungeLine>
          look="light"
          title={texts.LoungeDetails}
          isModalVisible={breakup.isOpen}
          closeModal={closeBreakUp}
          onModalHide={() => {
            logEvent(EventNames.LOUNGE_ACCESS_DETAILED_BREAKUP_CLOSED, { guid }, { guid });
            breakup.onHidden();
          }}
          groups={groups}
          room={room}
          onDeletePress={({ paxLoungeId = '', loungeDetails = {} }) =>
            props.onDeletePress(paxLoungeId, loungeDetails)
          }
          testID="ancillary-breakup"
          deleteActionTestID="delete-lounge-action"
        />
      )}
      <LoungeConfirmationModal
        isModalVisible={breakup.isPaymentOpen}
        closeModal={breakup.closePayment}
        trip={trip}
        confirmationTrip={confirmationTrip}
        selectedLoungeAccess={selectedLoungeAccess}
        serviceFee={serviceFee}
        list={groups}
        purchaseDisabled={props.purchaseDisabled}
        showSnackbar={props.showSnackbar}
      />
    </>
  );
}

export function LoungeCart(props: LoungeCartProps) {
  const { trip, confirmationTrip, tripType } = props;
  const isOpen = isUpcomingAndPaid(tripType, trip, confirmationTrip, getTransactionGuidFromTrip(trip));
  return isOpen ? <OpenLoungeCart {...props} /> : null;
}
