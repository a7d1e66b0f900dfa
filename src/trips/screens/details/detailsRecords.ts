import type { Animated } from 'react-native';
import type {
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import type { CartItem } from '../../domain/cart/cartItems';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { TripListItem } from '../../domain/records/tripListItem';
import type { TripType } from '../../domain/vocabulary/bookingKinds';
import type { ChatbotFlowType } from '../../domain/vocabulary/chat';
import type { TripDetailsPayload } from '../../shell/modals/modalRecords';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';

export type TripTypeName = keyof typeof TripType;

/**
 * Switches the sheet to another list of tabs. With `edit`, the new list replaces the current one in the history, so
 * that the back button does not return to it.
 */
export type ChangeTabList = (
  tabListType: TripDetailsModalTabListType,
  tabType: TripDetailModalTabType,
  showTabList?: boolean,
  options?: Pick<TripDetailsPayload, 'source' | 'serviceTypeCode'>,
  edit?: boolean,
) => void;

/** Data and functions provided by the component that shows the details sheet. */
export type SharedTabProps = {
  trip?: TripListItem;
  /** Guid of the booking shown. `confirmationTrip` may contain several bookings. */
  guid?: string;
  confirmationTrip?: MaybeTrip;
  confirmationLoader?: boolean;
  tripType?: TripTypeName;
  flowType?: number | null;
  hasDpBookings?: boolean;
  showCart?: boolean;
  cartTranslateY?: Animated.Value;
  showDisclaimer?: boolean;
  seatMapResponse?: SeatMapResponse | null;
  seatMapLoader?: boolean;
  setModalVisible?: (isVisible: boolean, payload?: TripDetailsPayload) => void;
  changeTabList?: ChangeTabList;
  onDeleteFromCart?: (...values: never[]) => void;
  handleCartForSeatmap?: (isShown: boolean) => void;
  onReloadConfirmation?: (guid?: string) => void;
  onOpenChatbot?: (guid?: string, type?: ChatbotFlowType) => void;
  onBaggagePolicy?: (airlineCode?: string, isDomestic?: boolean) => void;
  /** Adds a passenger's bags to the cart, or removes them. */
  onAddBaggage?: (item: CartItem) => void;
  selectSameBaggageForAllPax?: (...values: never[]) => void;
  removeSelectedBaggagesForSegment?: (...values: never[]) => void;
  testID?: string;
};

export type TabProps = SharedTabProps & {
  /** Booking number. For a part of a package, the number of the whole package. */
  tid?: string | number;
  transactionId?: string | number;
  /** The same record as `confirmationTrip`. */
  tripDetails?: MaybeTrip;
  /** Heading of the sheet. */
  title?: string;
  showCartInModal?: boolean;
  /** Adds an add-on to the cart, or removes it. */
  onAddNow?: (item: CartItem) => void;
  /** Add-on for which the traveller opened the sheet. */
  serviceTypeCode?: string | number;
  tripDetailsModalPayload?: TripDetailsPayload;
  keyboardVisible?: boolean;
  showSnackbar: ShowSnackbar;
  onBack: () => void;
  setCanGoBackOnModal: (canGoBack: boolean) => void;
  setCanCoachmarksBeShown: (canBeShown: boolean) => void;
  showAdviceToTravelers: () => void;
  openTaxesAndFeesDisclaimer: () => void;
  /** Opens or closes the sheet that sends the receipt. */
  onOpenEmailItineraryModal: (isOpen: boolean) => void;
};
