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

/** Switches the sheet to another list of tabs; with `edit` in place of the present one, so that no step leads back. */
export type ChangeTabList = (
  tabListType: TripDetailsModalTabListType,
  tabType: TripDetailModalTabType,
  showTabList?: boolean,
  options?: Pick<TripDetailsPayload, 'source' | 'serviceTypeCode'>,
  edit?: boolean,
) => void;

/** What whoever shows the details sheet knows and can do. Every function may be missing. */
export type TripDetailsHost = {
  /** The booking's entry in the lists of trips. */
  trip?: TripListItem;
  /** Of the booking shown, which may be one of several in the record. */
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
  /** Puts a passenger's bags into the cart or takes them out. */
  onAddBaggage?: (item: CartItem) => void;
  selectSameBaggageForAllPax?: (...values: never[]) => void;
  removeSelectedBaggagesForSegment?: (...values: never[]) => void;
  testID?: string;
};

/** What every tab is given. It takes what it needs. */
export type TabProps = TripDetailsHost & {
  /** The booking's number, of a package that of the whole. */
  tid?: string | number;
  transactionId?: string | number;
  /** The same record as `confirmationTrip`. */
  tripDetails?: MaybeTrip;
  /** The heading of the sheet. */
  title?: string;
  showCartInModal?: boolean;
  /** Puts an add-on into the cart or takes it out. */
  onAddNow?: (item: CartItem) => void;
  /** The add-on that the traveller came for. */
  serviceTypeCode?: string | number;
  tripDetailsModalPayload?: TripDetailsPayload;
  keyboardVisible?: boolean;
  showSnackbar: ShowSnackbar;
  onBack: () => void;
  setCanGoBackOnModal: (canGoBack: boolean) => void;
  setCanCoachmarksBeShown: (canBeShown: boolean) => void;
  showAdviceToTravelers: () => void;
  openTaxesAndFeesDisclaimer: () => void;
  /** Opens the sheet that sends the receipt. */
  onOpenEmailItineraryModal: (isOpen: boolean) => void;
};
