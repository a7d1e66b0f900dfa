/** Settings of the results page. */
export const listingSettings = {
  /** Takes sign-ups for fare alerts. */
  DealAlert: 'https://www.zentaro.example/profiles/publicapi/v1/Subscription/DealAlert',
  /** Tells which airport is nearest to the visitor. */
  GeoDealUrl: 'https://deals.zentaro.example/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail',
  /** Reports what was found to the agency's search analytics. */
  enanbledInstrumentationData: false,
  TrackingApiUrl: 'https://tracking.zentaro.example',
  /** With "V3" each item of a baggage allowance says by a number what it is; before that only its wording told. */
  BaggageAllowanceVersion: 'V3',
  /** The service itself waits for the fares that go with a chosen way. */
  IsAchorSearchPooling: true,
};
