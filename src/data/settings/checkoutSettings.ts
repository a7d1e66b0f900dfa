/** Settings of the checkout's loads and of the booking itself. */
export const checkoutSettings = {
  /** Offers a hotel beside a round trip. */
  ShowHotelInPath: false,
  /** Lets a visitor who came straight to a fare find other results behind it. */
  EnableSearchFromPayment: false,
  /** Offers a rental car beside a round trip. */
  ShowCarInPathMobileApp: true,
  CallTaxPriceBreakupAPI: true,
  /** Tells the add-on service about the trip and the traveller, so that it can order its offers. */
  EnablePersonalizationOnAds: false,
  /** Sends the travellers with the booking once more, for the case that the service has lost them. */
  savePaxFallBack: true,
  /** The services take the pictures of the checkout themselves. */
  EnableNewScreenCapture: false,
  /** Where the app files its own pictures while the code "screen_api" is on. */
  ScreenshotApiUrl: 'https://screens.zentaro.example',
  enableBmakScript: false,
  /** How long after a booking the traveller is asked to rate the app, in milliseconds; 0 for never. */
  DelayTimeAppRatingPop: 10_000,
  /** What the phone calls the app when it asks whether the app may send notifications. */
  AppName: 'Zentaro',
};
