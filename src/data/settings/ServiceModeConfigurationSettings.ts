import { cardCheckNumbers } from './ContactSettings';
import { SITE } from './ProfileSettings';

/**
 * Only regular cards can be charged a second time, not loans, wallets or gift cards. Paying with a new card is always
 * possible.
 */
const paymentRule = {
  restrictedPaymentMethods: [
    'AFFIRM',
    'PayBright',
    'BrainTree',
    'BrainTreePayPal',
    'GOOGLEWALLET',
    'PAYPALEXPRESS',
    'PAYPALCREDIT',
    'ANDROIDPAY',
    'APPLEPAY',
    'GIFTCARD',
    'Paze',
  ],
  newCardPaymentAllowed: true,
};

export const ServiceModeConfigurationSettings = {
  /** Page for replacing a declined card. "{guid}" is replaced with the booking's id. */
  ccdUrl: `${SITE}/ccdv1/?guid={guid}`,
  /**
   * For signed-in travellers, opens the Trips app instead of the web site after a booking, or when a declined card must
   * be replaced.
   */
  EnableRedirectionAfterBookingCompletion: false,
  EnableRedirectionAfterCCDAtBookingCompletion: false,
  /** Also reports the events of the Trips screens to page analytics. */
  EnableGAEventsLogging: true,
  /** Shows the lists of trips side by side, with tabs in the header. */
  EnableTripsListingEnhancementV2: false,
  /** Platforms on which a swipe moves to the next list, as JSON. */
  EnableTripsListingScroll: JSON.stringify({ ios: true, android: true }),
  /** Offers airport taxis, and shows booked ones in the lists of trips. */
  EnableAirportTaxi: true,
  /** Shows the address of an offered hotel next to its distance from the airport. */
  EnableHotelAddress: true,
  /**
   * Switches for the card of an open booking, as JSON: number of travellers, buttons for flights, and the newer
   * designs.
   */
  BookingCardEnhancementConfigurations: JSON.stringify({
    EnableCompletedBookingCardEnhancement: true,
    EnableCancelledBookingCardEnhancement: true,
    EnableBookingCardCTAs: true,
    EnabledAirportTaxiBookingCardEnhancement: false,
    EnableHotelBookingCardEnhancement: false,
    EnableCarBookingCardEnhancement: false,
  }),
  CCVPhoneNumbers: JSON.stringify(cardCheckNumbers),
  /** Recommends extras for the next trip on the home screen. */
  UpcomingBookingAncillaryRecommendationEnabled: true,
  /** Lets the chat page ask for feedback before the chat closes. */
  EnableChatbotFeedbackListener: false,
  EnableBaggageFeePerBaggage: true,
  /** Selects the alert on the card of an open booking by the kind of schedule change. */
  EnableScheduleChangeMessaging: true,
  /** Also lists upcoming trips that were booked on the other portals in `DEFAULT_PORTAL_LIST`. */
  EnableCrossPortalListing: false,
  /** Loads upcoming trips from version 4 of the trips service, which distinguishes the kinds of schedule change. */
  EnableUpcomingTripsListingEndpointV4: false,
  /** Offers small extras, such as an eSIM, and access to airport lounges. */
  EnableTripAddExtraOffers: true,
  EnableLoungeAccess: true,
  /** Delays before the passengers below a seat map scroll to the next one, in ms, as JSON. */
  ServiceModeSeatMapScrollConfig: JSON.stringify({ firstPaxDelay: 300, paxChangeDelay: 500 }),
  /** Shows the newer help section of a booking when no experiment decides. */
  EnableWhatCanWeHelpSectionEnhancement: false,
  /**
   * Hides the page about a destination while everything but the article is removed from it.
   * `KnowBeforeYouGoWebViewDelayConfig` holds the duration for each platform, as JSON.
   */
  EnableKnowBeforeYouGoWebViewDelay: false,
  KnowBeforeYouGoWebViewDelayConfig: JSON.stringify({
    android: { delayTimeInMs: 1000 },
    ios: { delayTimeInMs: 1000 },
  }),
  /** Payment methods for purchases after the booking, as JSON. */
  ServiceModePaymentMethodsAllowedConfig: JSON.stringify({
    addOns: paymentRule,
    seat: paymentRule,
    baggage: paymentRule,
    boardingPass: paymentRule,
  }),
  /** Codes of the card types that can be entered as a new card for these purchases. */
  SupportedCardType: 'VI,CA,AX,DS,DC,CB,PLCC',
  /** Offers connection protection. */
  ShowPellmoraAddon: true,
};
