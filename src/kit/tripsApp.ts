import type { RedirectionPayload } from './redirection/redirectionParams';
import type { ModalState, ModalType } from './redirection/vocabulary';

/** The trip-list record of the booking that is open; empty before one is. */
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

/** What events tell of the Trips store at this moment. */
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

/** The parts of a booking from which policy links and amounts are made. */
type BookingForLinks = {
  transaction?: { isDomestic?: boolean };
  isLCCBooking?: boolean;
  isBasicEconomy?: boolean;
  isEconoLowest?: boolean;
  isAmericanAirlinesBooking?: boolean;
  bookingDetails?: { cancelPolicy?: string; resortFee?: number };
  priceDetails?: { resortFee?: number };
};

/** The record of a booking and all that belongs to it, as the services give it. The kit only hands it on. */
export type ConfirmationTrip = unknown;

/** Whether the page on the screen can step back within itself, and how. */
export type WebViewTab = { goBack?: () => void; canGoBack: boolean };

/** What the kit asks of the Trips app, which stands above it. */
export type TripsApp = {
  // Reading bookings
  getBooking(trip: ConfirmationTrip, guid?: string): BookingForLinks;
  getFlights(trip: ConfirmationTrip, guid?: string): { airlineCode?: string }[];
  getTransactionGuidFromConfirmationTrip(trip: ConfirmationTrip): string;
  getDefaultCurrecyForBooking(trip: ConfirmationTrip, guid?: string): { code?: string };
  getFlightTripType(tripType?: number): string;
  /** An amount as the traveller reads it, in the currency that he chose. */
  bookingAmount(amount?: number, style?: { showsSymbol?: boolean; converts?: boolean }): string;
  /** Whether the open booking's invoice is charged in a local currency. */
  isDLocalBooking(guid: string): boolean;

  // The store and what is loaded into it
  eventSources(): EventSources;
  updateRoute(screen?: string, payload?: RedirectionPayload): void;
  setActiveWebView(screen?: string): void;
  setWebViewActiveTab(tab: WebViewTab): void;
  /** A page of the web opens. The answer ends it: what it said of itself goes, unless another page has spoken since. */
  openWebView(): (lastTab?: WebViewTab) => void;
  resetWebViewActiveTab(): void;
  setRedirectedFromBookingNext(redirected: boolean): void;
  setModalItem(modal: ModalType, state: ModalState): void;
  /** Whatever they show stays until the new lists are there. */
  reloadAllTrips(): void;
  callBooking(guid?: string): void;
};

let app: TripsApp | undefined;

/** Called once at start, before a Trips screen or the host asks for anything. */
export function provideTripsApp(given: TripsApp): void {
  app = given;
}

export function tripsApp(): TripsApp {
  if (!app) throw new Error('The Trips app is handed over at start, by provideTripsApp()');
  return app;
}

/** For events, which are logged whether or not there is a Trips app. */
export const tripsAppIfAny = (): TripsApp | undefined => app;
