export const NativeSettings = {
  /** The card of the results that the app's own promotion stands below, from 0. */
  DynamicPromoIndex: 10,
  EnableAutoSuggestAir: true,
  EnableFontScaling: false,
  EnableSeatmap: true,
  /** Of the service that suggests billing addresses. */
  GoogleApiKey: '',
  PlacesUrl: 'https://places.zentaro.example/maps/api/place',
  TopOnDs: ['FLIGHTS'],
};
