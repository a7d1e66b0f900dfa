import type { Currency } from '../../../platform/globals';
import type { ConfirmationTrip } from '../records/confirmationTrip';
import type { FlightTerminals } from '../records/flightTerminals';
import type { TripAddBundle } from '../records/tripAddProducts';
import type { TripListItem } from '../records/tripListItem';

export type FrontBookingState = {
  frontBooking: TripListItem;
  frontBookingLoader: boolean;
  frontBookingError: string | null;
  frontBookingGuid: string;
  loggedEvents: string[];
};

export type GlobalState = {
  selfServeShown: boolean;
  vqUserId: string | number | null;
  profileUserId: string | number | null;
  culture: string | null;
  uid?: string;
  activeWebview: string | null;
  webViewActiveTab?: { goBack?: () => void; canGoBack?: boolean } | null;
  cartUpdated: boolean;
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

export type ConfirmationState = {
  confirmationTrip: ConfirmationTrip;
  confirmationLoader: boolean;
  confirmationError: string | null;
  confirmationPrintHTML: string | null;
  confirmationPrintLoader: boolean;
  confirmationPrintError: string | null;
  loggedEvents: unknown[];
  addonsSourceMapping: Record<string, unknown>;
  currencyRatioDetails: Currency[];
};

export type TerminalState = {
  loader: boolean;
  error: string | null;
  activeFlightArrivalTerminalInfo?: FlightTerminals[];
  activeFlightDepartureTerminalInfo?: FlightTerminals[];
  outboundFlightTerminalDetails?: FlightTerminals[];
  inboundFlightTerminalDetails?: FlightTerminals[];
};

export type TripAddExtrasState = {
  loader: boolean;
  error: string | null;
  tripAddDetails: TripAddBundle | null;
  showTripAddDetails: boolean;
  showPurchasedTripAddExtras: boolean;
};

/** The slices of the Trips store that are read here. The store itself stands above and has more. */
export type TripsState = {
  FrontBookingReducer?: FrontBookingState;
  GlobalReducer?: GlobalState;
  RoutingReducer?: RoutingState;
  ConfirmationReducer?: ConfirmationState;
  TerminalReducer?: TerminalState;
  TripAddExtrasReducer?: TripAddExtrasState;
};

let store: { getState(): TripsState } | undefined;

/** Called once at start with the store of the Trips app. */
export function provideTripsStore(given: { getState(): TripsState }): void {
  store = given;
}

/** The state at this moment, for plain functions; empty before there is a store. */
export const tripsState = (): TripsState => store?.getState() ?? {};
