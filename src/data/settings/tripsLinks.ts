import { SITE } from './ProfileSettings';

/** Pages of the Trips screens that stand elsewhere on the site or with partners. */
export const tripsLinks = {
  AirlineNumbersUrl: `${SITE}/travel/airline-numbers`,
  InsuranceLearnMore: `${SITE}/info/travel-protection`,
  InsuranceBenefitsURL: `${SITE}/info/travel-protection-benefits`,
  TACLearnMore: `${SITE}/info/travel-assist`,
  OndrevoUrl: `${SITE}/info/flight-watch`,
  MirrellUrl: `${SITE}/info/cancel-anytime`,
  /** Of the agency's own credit card. */
  RewardsTermAndConditions: `${SITE}/info/rewards-terms`,
  HotelPlanURL: `${SITE}/info/hotel-protection`,
  CarPlanURL: `${SITE}/info/car-protection`,
  /** For those who have bought it. */
  CarProtection_Link: `${SITE}/info/car-protection-claims`,
  OndrevoInfoURL: `${SITE}/info/changes-and-cancellations`,
  DpTaxAndFees: `${SITE}/info/package-taxes-and-fees`,
  GeneralTermsFareRules: `${SITE}/info/terms`,
  AcceptableIdsUrl: `${SITE}/info/acceptable-identification`,
  USPassportInformationUrl: `${SITE}/info/us-passports`,
  CanadaVisaUrl: `${SITE}/info/canadian-passports`,
  NewZealandVisaUrl: `${SITE}/info/new-zealand-visa`,
  CanadianSecurityAuthorityUrl: `${SITE}/info/canadian-airport-security`,
  CheckinURL: `${SITE}/info/airport-check-in`,
  BRBServiceAgreementURL: `${SITE}/info/baggage-protection-agreement`,
  /** Parts of addresses at which a page inside the app gives way to a screen, as JSON. */
  SelfServe_RedirectionsFromWebview: JSON.stringify({
    tripnext: '/tripnext',
    deals: '/deals',
    confirmationUrl: '/confirmation/home',
    confirmationNextUrl: '/confirmationnext',
    baggageAncillaryUrl: '/ancillary/baggage',
    seatSelectionUrl: '/ancillary/seats',
    tripsUrl: '/mytrips',
    accountDetailsUrl: '/account/details',
    ccdUrl: '/ccdv1/',
    modifyBookingUrl: '/selfservice/modify',
    cancelBookingUrl: '/selfservice/cancel',
  }),
  /** What pages inside the app may show besides the site's own, and what never, as JSON. */
  SelfServe_DomainControlForWebView: JSON.stringify({
    allowedStrings: ['apply.sherpa.example'],
    restrictedStrings: [],
    chatbotAllowedStrings: ['zentaro.example', 'halvora.example'],
    // In their place the app has screens of its own.
    chatbotRestrictedStrings: [
      '/tripnext',
      '/confirmation/home',
      '/confirmationnext',
      '/ancillary/',
      '/mytrips',
      '/account/details',
      '/deals',
      '/ccdv1/',
      '/selfservice/',
    ],
  }),
  SelfServe_ExternalUrlsForWebView: JSON.stringify({}),
};
