import { cardCheckNumbers } from './ContactSettings';
import { SITE } from './ProfileSettings';

/** Only plain cards can be charged a second time, not loans, wallets or vouchers; a new card can always pay. */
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
  /** Where a traveller whose card was declined pays with another; "{guid}" stands for the booking. */
  ccdUrl: `${SITE}/ccdv1/?guid={guid}`,
  /** Who is signed in sees a new booking in the Trips app instead of on the site's page. */
  EnableRedirectionAfterBookingCompletion: false,
  EnableRedirectionAfterCCDAtBookingCompletion: false,
  /** The Trips screens report to page analytics too. */
  EnableGAEventsLogging: true,
  /** The lists of trips lie side by side, under tabs in the header. */
  EnableTripsListingEnhancementV2: false,
  /** On which platforms a finger moves from one to the next, as JSON. */
  EnableTripsListingScroll: JSON.stringify({ ios: true, android: true }),
  /** Booked transfers stand in the lists. */
  EnableAirportTaxi: true,
  /** A hotel that is offered tells its street and town beside the way to the airport. */
  EnableHotelAddress: true,
  /** What the card of an opened booking shows, as JSON: how many travel, buttons for flights, the newer looks. */
  BookingCardEnhancementConfigurations: JSON.stringify({
    EnableCompletedBookingCardEnhancement: true,
    EnableCancelledBookingCardEnhancement: true,
    EnableBookingCardCTAs: true,
    EnabledAirportTaxiBookingCardEnhancement: false,
    EnableHotelBookingCardEnhancement: false,
    EnableCarBookingCardEnhancement: false,
  }),
  /** Whom a traveller calls to have a card verified, by country, as JSON. */
  CCVPhoneNumbers: JSON.stringify(cardCheckNumbers),
  /** The home screen recommends what can still be bought for the next trip. */
  UpcomingBookingAncillaryRecommendationEnabled: true,
  /** The chat page asks how it was before the chat ends. */
  EnableChatbotFeedbackListener: false,
  /** Extra bags cost a service fee each. */
  EnableBaggageFeePerBaggage: true,
  /** The strip of an opened booking tells of a schedule change by its scenario. */
  EnableScheduleChangeMessaging: true,
  /** The upcoming trips of the brand's other portals stand in the list too. */
  EnableCrossPortalListing: false,
  /** Which version of the trips service gives the upcoming trips; the newer one tells each schedule change apart. */
  EnableUpcomingTripsListingEndpointV4: false,
  /** What can be bought once a flight is confirmed. */
  EnableTripAddExtraOffers: true,
  EnableLoungeAccess: true,
  /** How long the passengers below a seat map stand still before the next comes to the front, as JSON. */
  ServiceModeSeatMapScrollConfig: JSON.stringify({ firstPaxDelay: 300, paxChangeDelay: 500 }),
  /** The booking's help section where no experiment decides. */
  EnableWhatCanWeHelpSectionEnhancement: false,
  /** The destination's page stays hidden while it is cleared up: for how long on each platform, as JSON. */
  EnableKnowBeforeYouGoWebViewDelay: false,
  KnowBeforeYouGoWebViewDelayConfig: JSON.stringify({
    android: { delayTimeInMs: 1000 },
    ios: { delayTimeInMs: 1000 },
  }),
  /** Which cards may pay for what is bought after the booking, as JSON. */
  ServiceModePaymentMethodsAllowedConfig: JSON.stringify({
    addOns: paymentRule,
    seat: paymentRule,
    baggage: paymentRule,
    boardingPass: paymentRule,
  }),
  /** The new cards that may pay for it, by their codes. */
  SupportedCardType: 'VI,CA,AX,DS,DC,CB,PLCC',
  /** Protection of connections is sold. */
  ShowPellmoraAddon: true,
};
