/** Settings of the home screen's searches for hotels, cars and packages. */
export const homeSearchSettings = {
  /** The products that stand beside flights on the home screen. */
  EnableHotel: true,
  EnableCar: true,
  EnableVacation: true,
  /** Parties of more than nine go on to the group pages in place of a message. */
  isGroupTravelRedirection: false,
  /** The partner's hotel search, up to where the place begins. */
  HotelWhiteLableSearchURL: 'https://hotels.zentaro.example/searchresults.html?ss=',
  /** The site's search of one hotel, up to where the query begins. */
  HotelRemoteSearch: 'https://www.zentaro.example/remotesearch?t=h&',
};
