import type { Animated, StyleProp, ViewStyle } from 'react-native';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getCommaAndSeparatedString } from '../../../kit/text/textUtils';
import { BaggageType } from '../../domain/baggage/baggageKinds';
import { isUpcomingAndPaid } from '../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { CartItem } from '../../domain/cart/cartItems';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { getPaymentModuleImprovementExperimentSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { AdditionalServiceType, CartItemType } from '../../domain/vocabulary/additionalServices';
import { getPaymentDoubtsSelector, isBeingPaid } from '../../services/purchase/paymentDoubts';
import { ExperimentMode } from '../../shell/global/experiments';
import { useTripsSelector } from '../../shell/store/hooks';
import { setCoachMarksShown } from '../../shell/tours/coachMarksActions';
import { CartAncillaryIcon, FirstCartIcon } from '../addOns/icons/CartAncillaryIcon';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import type { CartSheetLine } from './CartLinesSheet';
import { CartWithPayment } from './CartWithPayment';
import { cartGoods } from './cartRequest';
import { ConfirmationModal } from './PayForCart';
import { useCart } from './useCart';
import { useCartSheets } from './useCartSheets';

type CartLineOfKind = CartSheetLine &
  Pick<CartItem, 'id' | 'tripAddCategory' | 'baggageType'> & { isTripAddBundle?: boolean };

type CartModalProps = {
  trip?: TripListItem;
  tripType?: string;
  showCart?: boolean;
  transactionId?: string | number;
  confirmationTrip?: MaybeTrip;
  /** Called with the kind of the line and the line itself. */
  onDeletePress?: (...values: never[]) => void;
  style?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  translateY?: Animated.Value | number;
  showSnackbar?: ShowSnackbar;
  insideModal?: boolean;
  closeTripAddDetailsModal?: () => void;
  testID?: string;
};

/** Number of items that the bar shows as icons. */
const ICON_COUNT = 2;

/** Cart of a booking: the bar, the sheet with its lines and the payment sheet. */
function OpenCart({ trip, confirmationTrip, transactionId, ...props }: CartModalProps) {
  const guid = getTransactionGuidFromTrip(trip) || undefined;
  const cart = useCart(transactionId, confirmationTrip);
  const sheets = useCartSheets();
  const doubts = useTripsSelector(getPaymentDoubtsSelector);
  const isNewer =
    useTripsSelector(getPaymentModuleImprovementExperimentSelector) === ExperimentMode.VARIATION;
  const texts = globalThis.iLn.SelfServeResources;

  const kinds = [
    cart.seatLines.length && texts.CartBreakupSeatsTitle,
    cart.bags.length && texts.CartBreakupBaggageTitle,
    cart.addOns.length && texts.CartBreakupAddonsTitle,
    cart.extras.length && texts.CartTripAddExtrasTitle,
  ].filter((title): title is string => Boolean(title));
  const look = isNewer ? 'light' : 'dark';
  const title = isNewer ? getCommaAndSeparatedString(kinds) : texts.CartTitle;
  const Icon = isNewer ? CartAncillaryIcon : FirstCartIcon;
  const itemsWithIcon = cart.items.slice(0, ICON_COUNT);
  const hasSeats = cart.seatLines.length > 0;

  const onCheckout = () => {
    dispatchTrips(setCoachMarksShown(false));
    logEvent(EventNames.CART_CHECKOUT_BUTTON_PRESS, { guid });
    if (cart.bagItems.length) logEvent(EventNames.CART_CHECKOUT_BUTTON_PRESS_WITH_BAGS, { guid });
    if (hasSeats) logEvent(EventNames.CART_CHECKOUT_BUTTON_PRESS_WITH_SEATS, { guid });
  };
  const onToggle = ({ fromCart }: { fromCart?: true }, isOpen: boolean) => {
    const step = isOpen ? 'COLLAPSE' : 'EXPAND';
    const arrow = isOpen ? 'DOWN' : 'UP';
    logEvent(
      fromCart
        ? EventNames[`CART_CLICK_TO_${step}`]
        : (EventNames as Record<string, string>)[`CART_${arrow}_ARROW_CLICK_TO_${step}`]!,
    );
  };
  const onDeletePress = (line: CartLineOfKind) => {
    if (line.type === CartItemType.EXTRA_BAGGAGE)
      logEvent(
        EventNames[
          `${line.baggageType === BaggageType.CARRYON_BAG ? 'CARRYON' : 'CHECKED'}_BAGGAGE_OPTION_PRESS_TO_DESELECT`
        ],
      );
    (props.onDeletePress as ((type: string, line: CartItem) => void) | undefined)?.(
      line.type ?? '',
      line as CartItem,
    );
  };

  const icons = (
    <>
      {itemsWithIcon.map(({ id, type, tripAddCategory }, index) => (
        <Icon key={`${type}-${id ?? index}`} id={id} type={type} tripAddCategory={tripAddCategory} />
      ))}
      {hasSeats &&
        itemsWithIcon.length < ICON_COUNT &&
        (isNewer ? (
          <CartAncillaryIcon type={CartItemType.SEAT_SELECTION} />
        ) : (
          <FirstCartIcon id={AdditionalServiceType.Flight_Ondrevo} />
        ))}
    </>
  );

  return (
    <CartWithPayment<CartLineOfKind>
      sheets={sheets}
      bar={{
        look,
        title,
        icons,
        moreAncillaries: cart.items.length - ICON_COUNT + (hasSeats ? 1 : 0),
        totalPrice: cart.isPriced ? cart.totals.subTotal : undefined,
        isPriceMissing: !cart.isPriced && !cart.arePricesLoading,
        isEmpty: !cart.items.length && !hasSeats,
        isPaying: isBeingPaid(doubts, guid, Object.values(cartGoods(cart)).flat()),
        translateY: props.translateY,
        style: props.style,
        testID: props.testID,
      }}
      lines={{
        title,
        groups: [{ items: cart.groups.flatMap<CartLineOfKind>(({ items }) => items) }],
        onDeletePress,
        drawIcon: isNewer
          ? ({ id, type, tripAddCategory, isTripAddBundle }) => (
              <CartAncillaryIcon {...{ id, type, tripAddCategory, isTripAddBundle }} />
            )
          : undefined,
        style: props.modalStyle,
      }}
      onToggle={onToggle}
      onCheckout={onCheckout}
      onClose={() => logEvent(EventNames.CART_BREAKUP_MODAL_CLOSED)}
      payment={(sheet) => (
        <ConfirmationModal
          {...sheet}
          cart={cart}
          trip={trip}
          confirmationTrip={confirmationTrip}
          showSnackbar={props.showSnackbar}
          closeTripAddDetailsModal={props.closeTripAddDetailsModal}
        />
      )}
    />
  );
}

export function CartModal(props: CartModalProps) {
  const { trip, confirmationTrip, tripType, showCart } = props;
  const guid = getTransactionGuidFromTrip(trip);
  const isOpen = showCart && isUpcomingAndPaid(tripType, trip, confirmationTrip, guid);
  // The key gives each booking its own sheets. A late response then closes only the sheets of the booking that paid.
  return isOpen ? <OpenCart key={guid} {...props} /> : null;
}
