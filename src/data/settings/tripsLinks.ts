import { SITE } from './ProfileSettings';

export const tripsLinks = {
  AirlineNumbersUrl: `${SITE}/travel/airline-numbers`,
  InsuranceLearnMore: `${SITE}/info/travel-protection`,
  InsuranceBenefitsURL: `${SITE}/info/travel-protection-benefits`,
  TACLearnMore: `${SITE}/info/travel-assist`,
  OndrevoUrl: `${SITE}/info/flight-watch`,
  MirrellUrl: `${SITE}/info/cancel-anytime`,
  /** Terms of the agency's own credit card. */
  RewardsTermAndConditions: `${SITE}/info/rewards-terms`,
  HotelPlanURL: `${SITE}/info/hotel-protection`,
  CarPlanURL: `${SITE}/info/car-protection`,
  /** For travellers who have bought car protection. */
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
  /** Parts of web addresses for which the app opens a screen instead of the page, as JSON. */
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
  /** Pages that may be shown inside the app in addition to the site's own, and pages that never may, as JSON. */
  SelfServe_DomainControlForWebView: JSON.stringify({
    allowedStrings: ['apply.sherpa.example'],
    restrictedStrings: [],
    chatbotAllowedStrings: ['zentaro.example', 'halvora.example'],
    // The app has its own screens for these pages.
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
