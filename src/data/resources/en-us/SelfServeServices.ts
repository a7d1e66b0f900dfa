/** What was asked for a traveller, and what is offered beside a booking. */
export const selfServeServices = {
  // What became of a request
  MealSelectionSuccess: "We've passed your meal choice on to the airline.",
  MealSelectionFailure: "We couldn't save your meal choice. Please try again.",
  SpecialRequestSuccess: "We've passed your special request on to the airline.",
  SpecialRequestFailure: "We couldn't save your special request. Please try again.",
  FrequentFlyerSuccess: "We've added your frequent flyer number.",
  FrequentFlyerFailure: "We couldn't save your frequent flyer number. Please try again.",
  SpecialRequestSuccessFeedback: "We've passed your requests on to the airline.",
  SpecialRequestFailedFeedback: "We couldn't save your requests. Please try again.",
  // Hotels and cars; the first text of each ends with the city
  FallbackForHotelFailure: "We couldn't load hotels in",
  FallbackForHotel: "We couldn't load hotels for your trip.",
  HotelRefundable: 'Refundable',
  HotelNonRefundable: 'Non-refundable',
  HotelPartialRefundable: 'Partially refundable',
  FallbackForCarFailure: "We couldn't load rental cars in",
  FallbackForCar: "We couldn't load rental cars for your trip.",
  CarMileageNA: 'Mileage: ask at the desk',
  CarMileageUNL: 'Unlimited mileage',
  // Refunds; the first two are the services' own words, by which a refund is known in every language
  RefundStatusProcessed: 'Processed',
  RefundStatusInProcess: 'In Process',
  ReceiptRefunded: 'Refunded',
  ReceiptRefundInProcess: 'Refund in process',
  EmailFailedFeedback: "We couldn't send the email. Please check the address and try again.",
};
