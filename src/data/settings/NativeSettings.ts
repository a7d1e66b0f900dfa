export const NativeSettings = {
  /** The lenders' offers without interest, as their learn-more lines and their checkouts name them. */
  AffirmPromoCode: '',
  AffirmCheckoutCode: '',
  /** The card of the results that the app's own promotion stands below, from 0. */
  DynamicPromoIndex: 10,
  EnableAutoSuggestAir: true,
  EnableFontScaling: false,
  EnableSeatmap: true,
  /** Of the service that suggests billing addresses. */
  GoogleApiKey: '',
  /** The tabs whose place pickers offer earlier searches and the places that most people look for. */
  TopOnDs: ['FLIGHTS', 'VACATIONS', 'HOTELS', 'CARS'],
};
