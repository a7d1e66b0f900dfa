/** Texts of the wait page, which is shown while a booking is being made, and of the questions it can ask. */
export const bookingWaitTexts = {
  ChosenWell: 'You have chosen well!',
  PrepareBooking: 'We are booking your trip with the airline.',
  LongWait:
    'This takes longer than usual. We do not know yet whether your flight is booked, and keep asking. You can leave this page: the answer goes to %s. Please do not book the flight again before you have it.',
  BookedWithoutPage:
    'Your flight is booked. Your confirmation comes by email, and you find the trip among your trips.',
  ProtectionToBuy:
    'Your flight is booked. The travel protection that you added is not bought yet: continue to buy it now, or add it to the trip later, among your trips.',
  ProtectionNotBought: 'The travel protection that you added was not bought. You can still add it there.',
  ProtectionNotBoughtYet:
    'The travel protection that you added was not bought. Once your flight is booked and paid for, you can add it to the trip, among your trips.',
  ProtectionAfterCard:
    'The travel protection that you added is not bought yet: that comes after the new card.',
  ProtectionDearer:
    'Travel protection now costs more than when you added it, so we have taken it out. You can add it again at the new price.',
  NotBookedElsewhere:
    'The flight that you tried to book earlier was not booked after all. If you still want it, please look for it again.',
  AnswerNeeded:
    'The flight that you tried to book earlier is not booked yet: it needs an answer from you first. If you have booked another one since, you need not answer.',
  CardWantedElsewhere:
    'Your flight is reserved, but your card was declined. To keep it, choose the country again in which you booked it: there you can enter another card.',
  YourEmail: 'your email address',

  // travel protection that can still be added to the booking
  ProtectTrip: 'Protect your trip',
  SomethingOutOfControl: 'Some things are out of your control. The plan helps with:',
  ViewPlanSummaryText: 'View the plan summary',
  PlanUnExpected: 'Be ready for the unexpected',
  ProtectCostTrip: 'Protect what your trip has cost you',
  CreditEnding: 'Your card ending in',
  WillCharged: 'will be charged',
  AddProtection: 'Add protection for',
  SkipTravelProtection: 'Continue without protection',
  BookingInprogress: 'All right. Your booking is in progress.',

  CheckBelow: 'Please check your booking',
  Okay: 'OK',
  Sorry: 'Sorry, we could not',
  Process: 'process',
  OrderInfo: 'your order. Something is wrong with your',
  CardInfo: 'card details.',
  EnterCorrectInformation: 'Please correct them and try again.',
  CardDeclined: 'Your bank declined the card.',
  CardDecline: 'Please try another card, or ask your bank to allow the payment.',
  DearClient: 'Dear traveler,',
  BillingCountryCard: 'the billing country does not match the country in which your card was issued.',
  DifferentcountryCard: 'Please correct the billing country or use another card.',
  ThirdPartyBookings: 'for this flight the card must belong to one of the travelers.',
  FirstPartyCard: 'Please use a card of somebody who travels.',
  FinalStep: 'One last step: your bank could not confirm the card.',
  ValidcardNumber: 'Please check the card number or use another card.',
  DUPLICATEBOOKINGS: 'You have already booked this trip.',
  ViewPreviousBookings: 'VIEW PREVIOUS BOOKINGS',
  CorrectEmailAddress: 'Your email address does not seem to exist. Please correct it.',

  SimilarBooking: 'You have a similar booking',
  SimilarBookingMsg: 'You have already booked a trip like this one.<br />What would you like to do?',
  ViewExisting: 'View my booking',
  ContinueNewBooking: 'Book this one as well',
  SimilarBookingMsg1: 'Not sure?<br />Our agents are happy to help.',
  TalkAgent: 'Talk to an agent',

  FareChange: 'The price has changed',
  OldFare: 'Old price',
  NewFare: 'New price',
  RewardsRedeemed: 'Rewards Redeemed',
  BrandName: 'Zentaro',
  FareChangeMessage: 'checks every fare with the airline, and this one has just changed.',
  FareChangeMessage1: 'Accept the new price to complete your booking, or choose another flight.',
  AcceptPrice: 'Accept the new price',
  SelectNewFlight: 'Choose another flight',
  NewPriceCharging: 'The new price is charged to your',

  // a booking whose card was declined
  BookingHeaderText: 'Your booking number: ',
  CcdHeaderText: 'Your card was declined',
  CcdHaederMsg: 'Your flight is reserved, but not paid yet. <b>Please enter another card</b> to keep it.',

  // paying for a replacement fare with the same card, and the question about notifications
  PaymentDetails: 'Payment details',
  ChangeMsg: 'We will charge',
  ToTheCard: 'to the card',
  EndingCardMsg: 'ending in',
  ChangePaymentInfo: 'Would you like to pay in another way?',
  Change: 'Change',
  AddInsurance: 'Add Insurance',
  StayUpdated: 'Want to Stay Updated on Your Flight?',
  NotificationsTell:
    'Turn your notifications on to get updates on your upcoming flight, the latest deals, and more',
  YesPlease: 'Yes, please!',
  NotNow: 'Not now',
  MayNotify: '“#AppName#” Would Like to Send You Notifications',
  WhatNotificationsDo:
    'Notification may include alerts, sounds, and icon badges. These can be configured in settings.',
  DontAllow: "Don't Allow",
  Allow: 'Allow',
};

/** Shown when an upgraded fare sold out during the booking. Offers the same trip at another price. */
export const lostUpgradeTexts = {
  from: 'from',
  TripOneway: 'oneway flight',
  TripRoundtrip: 'roundtrip flight',
  TripMulticity: 'multi-city flight',
  unableToBookUpsell: 'We could not book the upgrade of your',
  realTimeAvailability: 'Seats sell in real time, and the last upgraded ones have just gone.',
  youCanComplete: 'You can still take the',
  fareOnYour: 'fare on your',
  UpsellSoldoutFor: 'for',
  seeMoreFlightsResults: 'or see more flights.',
  acceptPriceChange: 'Continue with',
  SeeMoreFlights: 'See more flights',

  // other fares to choose from after the fare sold out
  SoldoutMsg: 'The fare you chose was sold out while we were booking it. Nothing was charged.',
  GoodNewsMsg: 'Good news: these fares are still available',
  SelectSoldoutMsg: 'Choose one and book it with the same card.',
  SelectAndPayMsg: 'Choose one, and how you want to pay for it.',
  SearchAgain: 'Search again',
};
