export const homeSearchSettings = {
  /** Products offered on the home screen in addition to flights. */
  EnableHotel: true,
  EnableCar: true,
  EnableVacation: true,
  /**
   * Shows no error for a hotel search with more than nine guests, because the web site sends such groups to its group
   * travel pages.
   */
  isGroupTravelRedirection: false,
  /** The partner's hotel search. The place is appended. */
  HotelWhiteLableSearchURL: 'https://hotels.zentaro.example/searchresults.html?ss=',
  /** The web site's search for a single hotel. The rest of the query is appended. */
  HotelRemoteSearch: 'https://www.zentaro.example/remotesearch?t=h&',
};
