export const tripsLinks = {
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
