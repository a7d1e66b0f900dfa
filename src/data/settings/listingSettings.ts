export const listingSettings = {
  /** Receives sign-ups for fare alerts. */
  DealAlert: 'https://www.zentaro.example/profiles/publicapi/v1/Subscription/DealAlert',
  /** Finds the airport nearest to the visitor. */
  GeoDealUrl: 'https://deals.zentaro.example/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail',
  /** Reports the search results to the agency's analytics. */
  enanbledInstrumentationData: false,
  TrackingApiUrl: 'https://tracking.zentaro.example',
  /**
   * In "V3", the items of a baggage allowance are identified by a type number. In older versions, only by their
   * description.
   */
  BaggageAllowanceVersion: 'V3',
  /** The service itself waits for the fares that match a chosen flight, so it is not asked to retry. */
  IsAchorSearchPooling: true,
};
