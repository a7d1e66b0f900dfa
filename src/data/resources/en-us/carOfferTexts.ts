import { carCategories } from './carCategories';

/** Texts of the car list. */
export const onTheList = {
  PICKUP: 'Pickup',
  dropOff: 'Drop-off',
  sameAsPickup: 'Same as Pick-up location',
  soldoutMsg: 'Sorry, this rental car is no longer available',
  add_to_trip: 'Add to Trip',
  remove_from_trip: 'Remove from Trip',
  not_available: 'Not Available',
  taxesAndFee: 'Incl. taxes & fees',
  minDriverAge: 'Driver age should be minimum of 25 years',
  cancelRefundPolicy: 'Cancel and refund policy',
};

const offer = {
  carRentalAdded: 'Car rental has been added to your trip',
  carRentalandInsuranceAdded: 'Car Rental and Protect Your Car has been added to your trip ',
  changeCar: 'Change Car Options',
  addToTrip: 'Add a Car Rental',
  pickup: 'Pick-up',
  seeCarOptions: 'See Car Options',
  carOptions: 'Car Options',
  cancelAndRefund: 'Cancel and refund policy',
  acceptCreditCardPayments: 'Only accept credit card payments',
  driveAway: 'Drive away with our best rates, only in Quillor Deals',
  quillorDeals: 'Quillor Deals',
  payNow: 'Pay Now',
  payLater: 'Pay Later',
};

const features = {
  AUTOMATIC: 'Automatic',
  UNLIMITED_MILES: 'Unlimited Miles',
  LIMITED_MILES: 'Limited Miles',
  AT_AIRPORT: 'At Airport',
  NON_AIRPORT_LOCATION: 'Non Airport Location',
  AvgPricePerDay: 'Avg. price per day',
  PER_DAY: 'Per day',
  AIR_CONDITIONED: 'Air Conditioned',
  NON_AIR_CONDITIONED: 'Non Air Conditioned',
  AC_OR_NON_AC: 'AC or Non AC',
  CAR_RENTAL_SHUTTLE: 'Car Rental Shuttle',
  NO_SHUTTLE: 'No Shuttle',
};

const protection = {
  INSURANCE_TITLE: 'Protect Your Car (CDW)',
  INSURANCE_SUBTITLE: 'We recommend adding Rental Car Damage coverage',
  INSURANCE_PAY_AND_CONTINUE: 'Pay & Continue',
  INSURANCE_NO_THANKS: 'No Thanks',
  INSURANCE_PROCESSING: 'Processing',
  INSURANCE_ADD_CAR_PROTECTION: 'Add Car Protection',
  INSURANCE_REMOVE_CAR_PROTECTION: 'Remove car protection',
  NOT_NOW: 'Not Now',
  INSURANCE_ADDED: 'Added!',
  INSURANCE_CARD_ENDING_IN: 'Your credit card ending in',
  INSURANCE_WILL_BE_CHARGED: 'will be charged',
  INSURANCE_DESCRIPTION__ITEM_01: 'Up to $40,000 of primary coverage for damage to your rental car',
  INSURANCE_DESCRIPTION__ITEM_02: 'Covers collision, theft, vandalism and natural disasters',
  INSURANCE_DESCRIPTION__ITEM_03: 'Up to $500 for baggage that is damaged or stolen from the car',
  INSURANCE_DESCRIPTION__ITEM_04: 'Assistance at any hour, wherever you drive',
  INSURANCE_SUMMARY_TEXT: 'Drive without worry. For example, you are covered when',
  INSURANCE_SUMMARY_TEXT__ITEM_01: 'Another driver hits your parked car',
  INSURANCE_SUMMARY_TEXT__ITEM_02: 'A stone cracks the windshield',
  INSURANCE_SUMMARY_TEXT__ITEM_03: 'The car is stolen during your trip',
  INSURANCE_SUMMARY_TEXT__ITEM_04: 'Hail dents the roof',
  INSURANCE_SUMMARY_TEXT__ITEM_05: 'Plus more! Click',
  INSURANCE_SUMMARY_TEXT__ITEM_05b: 'Description of Coverage',
  INSURANCE_SUMMARY_TEXT__ITEM_05c: 'for all terms and conditions. With any question, write to',
  ASSISTANCE_FEES_EMAIL: 'care@carprotection.example',
  INSURANCE_URL: 'https://www.carprotection.example/coverage',
  INSURANCE_VIEW_PLAN_DETAILS: 'View plan details and disclaimer',
};

/** All texts of the car add-on. Used by the web site's car component, and by the add-on when it runs on its own. */
export const carOfferTexts = { ...carCategories, ...onTheList, ...offer, ...features, ...protection };
