import type { RedirectionPayload } from './redirection/redirectionParams';
import type { ModalState, ModalType } from './redirection/vocabulary';

/** Entry of the open booking in the list of trips. Empty until a booking is open. */
type FrontBooking = {
  TripType?: number;
  Stops?: number;
  FlowType?: number;
  IsDomestic?: boolean;
  BookingType?: unknown;
  AirlineCode?: string;
  EngineID?: unknown;
  PortalId?: number;
  TransactionGuid?: string;
  TransactionGUID?: string;
};

/** Current values of the Trips store that are added to events. */
export type EventSources = {
  frontBooking?: FrontBooking;
  redirectedFromBookingNext?: boolean;
  bookingType?: string;
  fromDeeplink?: boolean;
  deepLinkType?: string;
  sitTogetherExperiment?: unknown;
  addonsEnhancementExperiment?: unknown;
  ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment?: unknown;
  ancillaryNudgeMessagingBookingDetailsExperiment?: unknown;
};

type BookingForLinks = {
  transaction?: { isDomestic?: boolean };
  isLCCBooking?: boolean;
  isBasicEconomy?: boolean;
  isEconoLowest?: boolean;
  isAmericanAirlinesBooking?: boolean;
  bookingDetails?: { cancelPolicy?: string; resortFee?: number };
  priceDetails?: { resortFee?: number };
};

/** Record of a booking and all its data, as returned by the services. The kit only passes it on. */
export type ConfirmationTrip = unknown;

export type WebViewTab = { goBack?: () => void; canGoBack: boolean };

/** Functions of the Trips app that the kit needs. The kit cannot import them, as it is the lower layer. */
export type TripsApp = {
  getBooking(trip: ConfirmationTrip, guid?: string): BookingForLinks;
  getFlights(trip: ConfirmationTrip, guid?: string): { airlineCode?: string }[];
  getTransactionGuidFromConfirmationTrip(trip: ConfirmationTrip): string;
  getDefaultCurrecyForBooking(trip: ConfirmationTrip, guid?: string): { code?: string };
  getFlightTripType(tripType?: number): string;
  /**
   * Formats an amount. By default, converts it to the local currency in which the open booking was charged, or else to
   * the one that the traveller chose.
   */
  bookingAmount(amount?: number, style?: { showsSymbol?: boolean; converts?: boolean }): string;
  /** True if the invoice of the open booking is charged in a local currency. */
  isDLocalBooking(guid: string): boolean;

  eventSources(): EventSources;
  updateRoute(screen?: string, payload?: RedirectionPayload): void;
  setActiveWebView(screen?: string): void;
  setWebViewActiveTab(tab: WebViewTab): void;
  /**
   * Called when a web page opens. Returns a function to call when the page closes, which clears the page's state unless
   * another page has replaced it.
   */
  openWebView(): (lastTab?: WebViewTab) => void;
  resetWebViewActiveTab(): void;
  setRedirectedFromBookingNext(redirected: boolean): void;
  setModalItem(modal: ModalType, state: ModalState): void;
  /** Reloads the lists of trips. The current lists stay visible until the new ones are loaded. */
  reloadAllTrips(): void;
  callBooking(guid?: string): void;
};

let app: TripsApp | undefined;

/** Called once at startup, before a Trips screen or the host needs the Trips app. */
export function provideTripsApp(given: TripsApp): void {
  app = given;
}

export function tripsApp(): TripsApp {
  if (!app) throw new Error('The Trips app is missing: provideTripsApp() was not called at startup');
  return app;
}

/** For events, which are logged even if there is no Trips app. */
export const tripsAppIfAny = (): TripsApp | undefined => app;
