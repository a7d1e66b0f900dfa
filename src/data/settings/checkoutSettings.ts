export const checkoutSettings = {
  /** Offers a hotel with a round trip or an open-jaw trip. */
  ShowHotelInPath: false,
  /**
   * Runs a search for visitors who came straight to a fare from another site, so that they find other results when they
   * go back.
   */
  EnableSearchFromPayment: false,
  /** Offers a rental car with a round trip. */
  ShowCarInPathMobileApp: true,
  CallTaxPriceBreakupAPI: true,
  /** Sends data about the trip and the traveller to the add-on service, which uses them to sort its offers. */
  EnablePersonalizationOnAds: false,
  /** Repeats the travellers' details in the booking request, in case the service has lost them. */
  savePaxFallBack: true,
  /**
   * True if the services capture the checkout's screens themselves. The app then uploads no screenshots of a booking.
   */
  EnableNewScreenCapture: false,
  /** Service for the app's screenshots. Those of the checkout only go there if the code "screen_api" is on. */
  ScreenshotApiUrl: 'https://screens.zentaro.example',
  enableBmakScript: false,
  /** Delay between a booking and the request to rate the app, in ms. 0 disables the request. */
  DelayTimeAppRatingPop: 10_000,
  /** Name of the app in the question whether it may send notifications. */
  AppName: 'Zentaro',
};
