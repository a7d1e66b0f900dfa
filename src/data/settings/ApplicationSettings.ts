export const ApplicationSettings = {
  ServiceBaseUrl: '/api/',
  /** Stands in front of the paths that page views are reported with. */
  ServiceUrlSuffix: '',
  EnableSearchWidgetUMNR: true,
  /** Public token of the map service; each deployment brings its own. */
  MapAccessToken: '',
  AffirmPromoApiUrl: 'https://lending.zentaro.example/api/promos',
  AirLinesRoutes: '{"DL":"JFK-LAX,LAX-JFK","B6":"JFK-BOS,BOS-JFK"}',
  CallNewBookingNextApi: true,
  DisabledResetFlightMoreOptions: false,
  EnableRouteHappy: true,
  ExcludeBillingCountry: 'CU,IR,KP,SY',
  GA4ID: 'G-4T7XQ2ZN8M',
  GetBookingsByMailUrl: 'https://trips.zentaro.example/confirmation/confirmationservice/getbookingsbyemail',
  HotelApiBaseUrl: 'https://hotels.zentaro.example/',
  HotelInpathUrl: 'https://hotels.zentaro.example/inpath/',
  ShowHideFeatureKey: '{}',
  XAppId: 'zentaro-phone',
  /** Each deployment brings its own. */
  XAppSecret: '',
  defaultCurrency: 'USD',
  defaultCurrencySymbol: '$',
  enableBeaconScript: true,
  enabledSettingAPI: true,
  loyaltyPopupPropensity: '[]',
  opaqueMap: '{}',
  GeoDealsKey: 'f1b7d3a9-6c4e-4b2d-8e1f-3a9c7b5d2e60',
};
