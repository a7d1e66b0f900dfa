export const NativeSettings = {
  /** Codes of the lenders' interest-free offers: for the "learn more" link, and for the lender's checkout. */
  AffirmPromoCode: '',
  AffirmCheckoutCode: '',
  /** Zero-based index of the result card below which the app's own promotion is shown. */
  DynamicPromoIndex: 10,
  EnableAutoSuggestAir: true,
  EnableFontScaling: false,
  EnableSeatmap: true,
  /** Key of the service that suggests billing addresses. */
  GoogleApiKey: '',
  /** Tabs whose place pickers also suggest earlier searches and popular places. */
  TopOnDs: ['FLIGHTS', 'VACATIONS', 'HOTELS', 'CARS'],
};
