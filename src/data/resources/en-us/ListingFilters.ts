export const listingFilterTexts = {
  Filters: 'Filters',
  ActiveFilters: '%s in use',
  ClearAllFilters: 'Clear all filters',
  FilterNotApplied: 'Your last choice did not reach us, so the flights are as they were. Please try again.',

  Going: 'Going',
  Returning: 'Returning',
  Alliance: 'Alliance',
  FlightNumber: 'Flight Number',
  MoreSpecificTime: 'Select more specific time',
  Outbound: 'Outbound',
  EarlyMorning: 'Early Morning',
  Morning: 'Morning',
  Afternoon: 'Afternoon',
  Evening: 'Evening',
  to: 'to',
  DepartingFrom: 'Departing from',
  ArrivingTo: 'Arriving at',
  DepartureAirports: 'Departure airports',
  ArrivalAirports: 'Arrival airports',
  LayoverAirports: 'Layover airports',

  PricePer: 'Price per traveler',
  LowestPrice: 'Lowest price',
  HighestPrice: 'Highest price',
  Earliest: 'earliest',
  Latest: 'latest',
  TotalDuration: 'Total travel time from %s',
  LayoverDuration: 'Longest layover',
  upto: 'Up to',
};

/** Part of `PaymentResources`. */
export const filterResetTexts = { Reset: 'Reset' };
