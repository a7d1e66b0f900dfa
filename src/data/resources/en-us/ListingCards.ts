const cards = {
  RecommendedResults: 'Recommended results',
  RecommendedResultsTxt:
    'We put the fares first that travelers like you choose most, by price, duration, number of stops and other factors.',
  AvgPricePerTraveler: 'Average price per traveler',
  TotalPricePerTraveler: 'Total price per traveler',
  WaitWhileSearch: 'We are still looking for the best fares. Please choose your flight in a moment.',
  SelectDepartureAndReturn: 'You can now choose your departure and return flights one by one.',
  GotIt: 'Got it',
  SelectThisFare: 'Select this fare',
  Viewed: 'Viewed',
  Avg: 'Avg.',
  Roundtrip: 'round trip',
  MexicoTourism: 'A tourism fee may be charged on arrival in Mexico.',

  SpecialDealForSuperSaver: '<b>Super Saver Fare</b>',
  SpecialDeal: 'Super Saver Fare',
  SuperSaverOpaqueAA: 'Special fare of this airline',
  SuperSaverFaresMsgAA: 'You will see the airline and the exact times <b>after you have booked</b>.',
  SuperSaverFaresMsg:
    'This fare costs less because the airline and the exact times are shown <b>after you have booked</b>.',
  SuperSaverDescription: '<br>It cannot be changed or canceled.',
  GoldOrPlatinumSuperSaverMsg: '<br>As a member of your tier you also collect points with it.',
  // Loyalty tiers as the services name them. Do not translate, because they are compared with the traveller's tier.
  Gold: 'Gold',
  Platinum: 'Platinum',

  UpgradeAvailable: 'Upgrade available',
  DepartureUpgrade: 'Upgrade available for your departure',
  ReturnUpgrade: 'Upgrade available for your return',
  UpgradeTooltip: 'An upgraded fare can include:',
  FreeCarryBags: 'Free carry-on bags',
  ComplimentrySeatSelection: 'Free seat selection',
  GeneralBoarding: 'Earlier boarding',
  AndMore: 'and more.',
  PriceOptions: 'See price options',

  // choice of fare brands
  UpgradeHeaderMsg: 'Choose your fare',
  Plus: '+',
  PerPerson: 'per person',
  ContinueWith: 'Continue with',
  UpgradeTo: 'Upgrade to',

  RewardsPointsNotApplicable: 'Points cannot be used for this fare',
  RewardsPointsNotApplicableTooltipMessage:
    'This fare has no part that points can pay. Choose another fare to use your points.',

  // one direction of a trip
  withOthers: 'with others',
  NonStop: 'Nonstop',
  OneStop: '1 Stop',
  Stop: 'Stop',
  Best: 'Best',
  BestBy: 'This is our most recommended option based on duration, price, number of stops, and other factors.',
  CheapestFare: 'Cheapest',
  Approximately: 'Approximately',
  RouteTo: 'to',
  Details: 'Details',
  BaggageDetails: 'Baggage Details',
  SuperSaverFares: 'Super Saver Fares',
  FlightNo: 'Flight %s',
  FlightTime: '%s Flight',
  FinalPriceAfterReturn: 'Select your return flight to see the final upgrade price.',
  FinalPriceAfterDepart: 'Select your depart flight to see the final upgrade price.',
  IfYouFlyFrom: 'if you fly from %s',
  IfYouFlyTo: 'if you fly to %s',
  BrevassaNotice:
    '<b>Brevassas</b> help you book cheaper flights and/or find more convenient time options by combining multiple one-way tickets.',
  Between: 'between',
  Arrives: 'Arrives',
  Departs: 'Departs',
  Returns: 'Returns',
  Depart: 'Depart',
  Return: 'Return',
  SameDayUpper: 'Same Day',
  NextDayUpper: 'Next Day',
  BorderCityDeals: 'Border city deal',
  Operated: 'Operated by',
  BetweenAnd: ' - ',
};

const details = {
  FlightDetails: 'Flight details',
  FlightBaggageDetails: 'Flight and baggage details',
  CloseFlightDetails: 'Close flight details',
  CloseFlightBaggageDetails: 'Close flight and baggage details',
  Close: 'Close',
  CloseDetails: 'Close details',
  Xx: '×',
  MixedCabinText: 'The flights of this trip are in different cabins.',
  LastMinuteFlight: 'Last-minute flight',
  Aircraft: 'Aircraft',
  BoatService: 'Boat service',
  ListingTrainServiceMessage: 'This part of your trip is by train.',
  ListingBusServiceMessage: 'This part of your trip is by bus.',
  AirportChangeMsg: 'Your next flight leaves from another airport.',

  // between two flights
  Layover: 'Layover in',
  ShortLanding: 'Short landing in',
  ConnectingAirport: 'Change of airport: your next flight leaves from',
  NewTransitVisaMessage: 'You may need a ## for #region#.',
  NewTransitVisaMessageForSA: 'You may need a ## to change planes in #region#.',
  NewTransitVisaMessageForSN: 'You may need a ## to enter #region#, even for a short stop.',
  TransitVisa: 'transit visa',
  BaggageAlert: 'Collect your bags',
  BaggageAlertMsg:
    'Between your flights from##depart1## and##depart2## to##arrival##, please collect your bags and check them in again with your next airline##airline##.',
  TransitVisaAlert: 'Transit visa may be needed',
  VisaAlert: 'Transit visa',
  NeedTransitVisa: 'You may need a transit visa at',
  VerifyVisaStatus: 'Check whether you need a visa',
  ZentaroProtection: 'Connection protection',
  AssistConnectingFlights: 'We help you when you miss your connection.',
  LearnMore: 'Learn more',
  Less: 'Less',
  Learn: 'Learn more',

  // special kinds of fares
  BrevassaLearnMore:
    'Each ticket has its own rules for bags, changes and refunds. If one flight is delayed, the airline of the next one may not have to rebook you.',
  ValueDeal: '<b>Value Deal:</b> separate tickets that together cost less.',
  ValueDealsDescription:
    'Between your flights you may have to collect your bags and check them in again. Allow for enough time, and check whether you need a visa.',
  BasicEconomyDescription: '<b>Basic fare:</b> the lowest price, with restrictions.',
  BasicEconomyLearnMore:
    '<li>Seats are assigned at check-in</li><li>Changes and refunds may not be allowed</li><li>Carry-on bags may cost extra</li>',
  UpToStops: '0-%s stops',
};

/** Texts for fares whose dates or airports differ from the search. */
const otherSearch = {
  Save: 'Save',
  YouSaved: 'You saved',
  AlternateNearByMessage: 'on other dates and with a nearby airport',
  SelectAlternateNearBy: 'by choosing other dates and a nearby airport',
  AlternateMessage: 'on other dates',
  SelectingFlexibleDate: 'by choosing other dates',
  NearbyMsg: 'with a nearby airport',
  SelectNearBy: 'by choosing a nearby airport',
  SelectingCanadianNearBy: 'by choosing an airport across the border',
  AlternateDatesNearbyAirport: 'Other dates and nearby airport:',
  AltNearbyPaymentMsg: 'These are not the dates and airports you searched for.',
  nearbyUSairportHeaderMgs: 'Flies from or to an airport across the border',
  NearbyPaymentMsg: 'Flies from or to a nearby airport',
  NearbyUSAirportMessageSmall: 'nearby US airport',
  alternateDateMessage: 'Other dates:',
  AlternateDates: 'Other dates:',
  AlternatePaymentMsg: 'These are not the dates you searched for.',
  US: 'US',
  Canadian: 'Canadian',
  BorderCityCountryMsg: 'with a #Country# airport',
  CanadianMsg: 'with a Canadian airport',
  BorderCityTooltipMsg1: 'This trip starts or ends at an airport across the border.',
  BorderCityTooltipMsg2: 'Please check which travel documents you need to cross it.',
  GreenTooltipMsgNearby1: 'This trip uses',
  GreenbarTooltipNearby: 'a nearby airport',
  GreenbarTooltipMsgNearby2: 'instead of the one you searched for.',
  GreenbarTooltipMsgNearby3: 'Please check the airports before you book.',
  GreenTooltipMsg1: 'This trip is on',
  GreenbarTooltipAlternate: 'other dates',
  GreenbarTooltipMsg2: 'than the ones you searched for.',
  GreenbarTooltipMsg3: 'Please check the dates before you book.',
  GreenTooltipMsgAltNearby1: 'This trip is on',
  GreenbarTooltipAlternateNearby: 'other dates, from or to a nearby airport',
  GreenbarTooltipMsgAltNearby2: 'than you searched for.',
  GreenbarTooltipMsgAltNearby3: 'Please check dates and airports before you book.',
};

export const listingCardTexts = { ...cards, ...details, ...otherSearch };

/** Baggage allowance of a fare. Part of `PaymentResources`. */
export const baggageAllowanceTexts = {
  Depart: 'Depart',
  Return: 'Return',
  PersonalItem: 'Personal item',
  PersonalItemDescription: 'Fits under the seat in front of you.',
  CarryOnBag: 'Carry-on bag',
  CarryOnBags: 'Carry-on bags',
  CarryOnBagDescription: 'Fits in the overhead bin.',
  BaggageCheckedBag: 'Checked bag',
  OneCheckedBag: '1 Checked Bag',
  CheckedBags: 'Checked bags',
  Included: 'Included',
  NotIncluded: 'Not included',
  BaggagePolicy: 'baggage policy',
  AirlineBaggagePolicy: 'Airline baggage policy',
};

/** Part of `HomeResources`. */
export const superSaverTexts = { SuperSaverFare: 'Super Saver Fare' };
