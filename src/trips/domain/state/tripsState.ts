import type { UnknownAction } from 'redux';
import type { AncillaryState } from '../../services/ancillaries/ancillaryReducer';
import type { BaggageState } from '../../services/baggage/baggageReducer';
import type { BoardingPassSliceState } from '../../services/boardingPass/boardingPassReducer';
import type { CarState } from '../../services/cars/carReducer';
import type { ConfirmationState } from '../../services/confirmation/confirmationReducer';
import type { EmailItineraryState, EmailReceiptState } from '../../services/emails/emailReducers';
import type { UpcomingBookingCardState } from '../../services/homeCard/homeCardReducer';
import type { HotelState } from '../../services/hotels/hotelReducer';
import type { InvoiceState } from '../../services/invoice/invoiceReducer';
import type { CancelledState } from '../../services/lists/cancelledReducer';
import type { CompletedState } from '../../services/lists/completedReducer';
import type { FrontBookingState } from '../../services/lists/frontBookingReducer';
import type { UpComingState } from '../../services/lists/upcomingReducers';
import type { LoungeAccessState } from '../../services/lounge/loungeReducer';
import type { KeptChoices } from '../../services/openBooking/keptChoices';
import type { OptionalServicesState } from '../../services/optionalServices/optionalServicesReducer';
import type {
  CommonPaymentState,
  ExistingCardState,
  NewCardState,
} from '../../services/payment/paymentReducers';
import type { PurchaseState } from '../../services/purchase/purchaseReducer';
import type { RefundDetailsState } from '../../services/refunds/refundReducer';
import type { SeatMapState } from '../../services/seatMap/seatMapReducer';
import type { TaxiState } from '../../services/taxi/taxiReducer';
import type { TerminalState } from '../../services/terminals/terminalReducer';
import type { TripAddExtrasState } from '../../services/tripAdd/tripAddReducer';
import type { ChatbotSliceState } from '../../shell/chatState/chatRecords';
import type { ModalListState } from '../../shell/modals/modalRecords';
import type { CoachMarksState } from '../../shell/tours/coachMarksReducer';
import type { UserState } from '../../shell/user/userReducer';

export type GlobalState = {
  selfServeShown: boolean;
  vqUserId: string | number | null;
  profileUserId: string | number | null;
  culture: string | null;
  uid?: string;
  tripDetailsModalActiveTabId?: string;
  activeWebview: string | null;
  webViewActiveTab?: { goBack?: () => void; canGoBack?: boolean } | null;
  /** `true` after the first change of the cart, then a number that grows with every change. */
  cartUpdated: boolean | number;
  chatTid?: string | number;
  snackbarRef: object | null;
  modalSnackbarRef: object | null;
  snackbar: object | null;
  redirectToScreen?: string | null;
  redirectAction?: unknown;
  redirectPayload?: unknown;
  isSelfServe: boolean;
  emailItineraryModalVisible: boolean;
  emailReceiptModalVisible: boolean;
  isInSelfServeConfirmationPage: boolean;
  addOnPurchaseEnabled: boolean;
  seatPurchaseEnabled: boolean;
  baggagePurchaseEnabled: boolean;
  boardingPassPurchaseEnabled: boolean;
  seatNewCardPaymentEnabled: boolean;
  redirectedFromBookingNext: boolean;
  purchasesAndRecommendationsAllowed: boolean;
  bookingType?: string;
  activeScreen: string;
  activeTripListingTabId: string;
  sitTogetherExperiment?: unknown;
  paymentModuleImprovementExperiment?: unknown;
  whatCanWeHelpSectionExperiment?: unknown;
  whatCanWeHelpSectionExperimentLoader: boolean;
  tripOptionEnhancementExperiment: unknown;
  tripOptionEnhancementExperimentLoader: boolean;
  userAssignedToTripOptionEnhancementExperiment: boolean;
  addonsEnhancementExperiment: unknown;
  addonsEnhancementExperimentLoader: boolean;
  userAssignedToAddonsEnhancementExperiment: boolean;
  ancillaryNudgeMessagingBookingDetailsExperiment: unknown;
  ancillaryNudgeMessagingBookingDetailsExperimentLoader: boolean;
  userAssignedToAncillaryNudgeMessagingBookingDetailsExperiment: boolean;
  ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment: unknown;
  ancillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader: boolean;
  userAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment: boolean;
  boardingPassEnhancementExperiment: unknown;
  boardingPassEnhancementExperimentLoader: boolean;
  userAssignedToBoardingPassEnhancementExperiment: boolean;
  boardingPassUpcomingCardEnhancementExperiment: unknown;
  boardingPassUpcomingCardEnhancementExperimentLoader: boolean;
  userAssignedToBoardingPassUpcomingCardEnhancementExperiment: boolean;
};

export type RoutingState = {
  screen: string | null;
  payload: unknown;
  fromDeeplink: boolean;
  deepLinkType: string | null;
  fromNotification: boolean;
  fromUpcomingCard: boolean;
  loggedEvents: unknown[];
  animationEnabledOnRouting: boolean;
  isRoutingInProgress: boolean;
};

/** Slices of the Trips store. All are optional, because the state is empty until the store exists. */
export type TripsState = {
  EmailItineraryReducer?: EmailItineraryState;
  EmailReceiptReducer?: EmailReceiptState;
  PurchaseReducer?: PurchaseState;
  RefundDetailsReducer?: RefundDetailsState;
  TaxiReducer?: TaxiState;
  BaggageReducer?: BaggageState;
  BoardingPassReducer?: BoardingPassSliceState;
  CarReducer?: CarState;
  HotelReducer?: HotelState;
  InvoiceReducer?: InvoiceState;
  KeptChoicesReducer?: KeptChoices;
  LoungeAccessReducer?: LoungeAccessState;
  OptionalServicesReducer?: OptionalServicesState;
  SeatMapReducer?: SeatMapState;
  UpcomingBookingCardReducer?: UpcomingBookingCardState;
  NewCardReducer?: NewCardState;
  ExistingCardReducer?: ExistingCardState;
  CommonPaymentReducer?: CommonPaymentState;
  AncillaryReducer?: AncillaryState;
  UpComingReducer?: UpComingState;
  UpComingReducerV2?: UpComingState;
  CancelledReducer?: CancelledState;
  CompletedReducer?: CompletedState;
  FrontBookingReducer?: FrontBookingState;
  GlobalReducer?: GlobalState;
  RoutingReducer?: RoutingState;
  ConfirmationReducer?: ConfirmationState;
  TerminalReducer?: TerminalState;
  TripAddExtrasReducer?: TripAddExtrasState;
  ChatbotReducer?: ChatbotSliceState;
  CoachMarksReducer?: CoachMarksState;
  ModalReducer?: ModalListState;
  UserReducer?: UserState;
};

type TripsStore = { getState(): TripsState; dispatch?(action: UnknownAction): unknown };

let store: TripsStore | undefined;

/**
 * Sets the store that `dispatchTrips` and `tripsState` use. At app start this is a placeholder, which creates the real
 * store on the first dispatch.
 */
export function provideTripsStore(tripsStore: TripsStore): void {
  store = tripsStore;
}

/**
 * Dispatches an action from a plain function. Modules below the store cannot import the store itself. Ignored until a
 * store is set.
 */
export function dispatchTrips(action: UnknownAction): void {
  store?.dispatch?.(action);
}

/** Returns the current state for plain functions. Empty until the store exists. */
export const tripsState = (): TripsState => store?.getState() ?? {};
