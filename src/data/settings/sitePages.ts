/** Links to the pages that each brand has on its own web site. */
export function sitePages(host: string) {
  const site = `https://${host}`;
  return {
    BaggageFeesUrl: `${site}/info/baggage-fees`,
    BestPriceGuarantee: `${site}/info/best-price-guarantee`,
    FlightServiceFeeUrl: `${site}/info/service-fees`,
    ServiceFeeUrl: `${site}/info/service-fees`,
    PostTicketingFeesUrl: `${site}/info/changes-and-cancellations`,
    /** Without a scheme, because the services send such links in this form, too. */
    CheckMyBooking: `//${host}/my-trips`,
    PaymentPolicy: `${site}/info/payment-policy`,
    PrivacyPolicy: `${site}/info/privacy`,
    /** What the travel protection covers: the insurer's own documents, and those of the plan's administrator. */
    TravelProtectionUrl: `${site}/info/travel-protection`,
    TravelProtection_Link: `${site}/info/travel-protection-plan`,
    TravelAssistClassicUrl: `${site}/info/travel-assist`,
    PellmoraServiceUrl: `${site}/info/connection-protection`,
    TripMateConsumerDisclosuresLink: `${site}/info/consumer-disclosures`,
    TaxesFeesUrl: `${site}/info/taxes-and-fees`,
    TermsConditionUrl: `${site}/info/terms`,
    AirlineNumbersUrl: `${site}/travel/airline-numbers`,
    InsuranceLearnMore: `${site}/info/travel-protection`,
    InsuranceBenefitsURL: `${site}/info/travel-protection-benefits`,
    TACLearnMore: `${site}/info/travel-assist`,
    OndrevoUrl: `${site}/info/flight-watch`,
    MirrellUrl: `${site}/info/cancel-anytime`,
    /** Terms of the agency's own credit card. */
    RewardsTermAndConditions: `${site}/info/rewards-terms`,
    HotelPlanURL: `${site}/info/hotel-protection`,
    CarPlanURL: `${site}/info/car-protection`,
    /** For travellers who have bought car protection. */
    CarProtection_Link: `${site}/info/car-protection-claims`,
    OndrevoInfoURL: `${site}/info/changes-and-cancellations`,
    DpTaxAndFees: `${site}/info/package-taxes-and-fees`,
    GeneralTermsFareRules: `${site}/info/terms`,
    AcceptableIdsUrl: `${site}/info/acceptable-identification`,
    USPassportInformationUrl: `${site}/info/us-passports`,
    CanadaVisaUrl: `${site}/info/canadian-passports`,
    NewZealandVisaUrl: `${site}/info/new-zealand-visa`,
    CanadianSecurityAuthorityUrl: `${site}/info/canadian-airport-security`,
    CheckinURL: `${site}/info/airport-check-in`,
    BRBServiceAgreementURL: `${site}/info/baggage-protection-agreement`,
  };
}
