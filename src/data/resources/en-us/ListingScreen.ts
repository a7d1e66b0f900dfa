/** Texts around the results: header, tabs, filter chips, messages and footer. */
export const listingScreenTexts = {
  // while the search runs
  LoaderMsg1: 'Searching for cheap flights',
  LoaderMsg2: 'We are comparing fares of hundreds of airlines.',
  LoaderMsg3: 'This takes only a few seconds.',
  LoaderMsg4: 'The best deals come first.',
  AnimationMessage5: 'Finding the best fares to #destination#',
  TryAgain: 'Try again',

  // header, and messages about the search
  Edit: 'Edit',
  EditSearch: 'Change your search',
  Home: 'Home',
  Back: 'Back',
  Chat: 'Chat',
  Menu: 'Menu',
  BellIcon: 'Bell Icon',
  PreviousDate: 'previous date',
  NextDate: 'next date',
  AlternateDatesAirports: 'Alternate Dates/Nearby Airports',
  SelectReturnFlight: 'Select Your Return Flight',
  SelectDepartureFlight: 'Select Your Departure Flight',
  SelectWay: 'select',
  CanadianFares:
    "[Airfares] are %s, displayed as a total price listed incl. any applicable [taxes & fees] as well as [Our Fees] and Partner Travel Suppliers' Fees. Airfares include applied Booking Bonus. Additional [baggage Charges] may apply. ~Some flights displayed may be for alternate dates and/or airports. Certain results may be outside your search criteria.",
  FareOneWay: 'oneway',
  FareRoundTrip: 'round trip',
  FareMultiCity: 'multi-city',
  ToTop: 'go to top',
  SearchUpdate: 'Search the new dates',
  SearchUpdatetxt: 'You changed your dates.',
  DatesNotChanged: 'Your new dates could not be searched. Please try again.',
  SearchErrorNoFlightMessage:
    'We found no flights for this search. Please try other dates or a nearby airport.',
  SearchFailed: 'This search did not work. Please check it and try again.',
  SearchNoAnswer: 'This search got no answer. Please check your internet connection and try again.',
  SearchSessionOver: 'Your session has ended. Please search again.',
  MoreNotLoaded: 'More flights could not be loaded.',
  FareNotOpened: 'This fare could not be opened. Please try again.',
  AlreadySubscribedFareAlert: 'Your fare alert is already set for this search.',

  // tabs and chips
  SortBy: 'Sort by',
  Recommended: 'Recommended',
  Cheapest: 'Cheapest',
  Shortest: 'Shortest',
  TabWithoutFlights: 'There are no flights under this tab.',
  FilterBy: 'Filter by',
  Stops: 'Stops',
  Airline: 'Airlines',
  Time: 'Time',
  Duration: 'Duration',
  Price: 'Price',
  Airport: 'Airports',

  // one flight of a round trip chosen, the other still to choose
  DepartingFlight: 'Your Departing Flight',
  ReturnFlight: 'Your Return Flight',
  Change: 'Change',
  SelectYour: 'Select your',

  // fares in another cabin than the one searched for
  ChecoutalternateSearch: 'Check out the',
  alternateEconomy: 'Economy',
  alternateBusiness: 'Business',
  alternateFirst: 'First Class',
  alternateFlightsbelow: 'flights below.',
  alternatemsgNoFlight: 'No',
  alternateMsgFlightavailable: 'flights are available for your search.',

  // closest results when no flight matches the filters
  NoResultNearbyMsg1: 'No flights match your filters.',
  NoResultNearbyMsg2: 'These leave from or go to nearby airports. See',
  NoResultNearbyMsg3: 'alternate dates and nearby airports',
  NoResultNearbyMsg4: 'for more choices.',
  NoResultAlternateDateMsg1: 'No flights match your filters.',
  NoResultAlternateDateMsg2: 'These fly on other dates. See',
  NoResultAlternateDateMsg3: 'alternate dates and nearby airports',
  NoResultAlternateDateMsg4: 'for more choices.',
  NoResultAltAandNearby:
    'No flights match your filters. These fly on other dates or from and to nearby airports.',
  FilterMsg1: 'No flights match all of your filters.',
  FilterMsg2: 'These come closest.',
  Filtermsg3: 'Change your filters to see more.',

  // what a fare includes
  FaresFor: 'Fares are for',
  TripInc: 'trips and include all',
  Taxes: 'taxes',
  AndAll: 'and our ',
  Fees: 'service fees',
  BookingBonus: 'They include any booking bonus.',
  Additional: 'Additional',
  BaggageFees: 'baggage fees',
  MayApply: 'may apply.',
  FlightsDisplayed:
    'Some flights may be on other dates or from other airports than the ones you searched for.',
};

/** Texts about fares in `PaymentResources`. */
export const fareTermTexts = {
  TaxesAndFee: 'Taxes and Fees',
  OurServiceFees: 'our Service Fees',
  DepartFlight: 'departing flight',
  ReturnFlight: 'return flight',
};

/** Failed searches and the choice of a currency. Part of `HomeResources`. */
export const searchTroubleTexts = {
  Sorry: 'Sorry',
  HighSearchVolume: 'Many people are searching right now, and this search got no answer',
  CallMsg: 'Please try again, or call us at',
  SelectCurrency: 'Select a Currency',
  CurrencyDesc1:
    "Select a default currency for your searches. You'll usually get the right deals if you select the country you are in",
  Save: 'Save',
};
