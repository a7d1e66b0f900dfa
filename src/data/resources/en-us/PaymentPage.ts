/** Texts of the page on which a flight is paid for, by section. */
const cardTexts = {
  CreditOrDebitCard: 'Credit or debit card',
  PayWithSavedCard: 'Pay with a saved card',
  AddNewCard: 'Use another card',
  CardNumber: 'Card number *',
  NameOnCard: 'Name on card',
  ExpiryDate: 'Expiry',
  CVV: 'CVV *',
  CVVTitle: 'Where is my security code?',
  NoCvvNeeded: 'No security code needed',
  CVVContent: 'The security code (CVV) protects you when your card is not at hand for the seller.',
  CVVVisaTitle: 'Visa, Mastercard, Discover and others',
  CVVVisaContent: 'The last 3 digits on the back of the card.',
  CVVAmexTitle: 'American Express',
  CVVAmexContent: 'The 4 digits on the front, above the card number.',
  SaveThisCard: 'Save this card for my next trip',
  BillingPhone: 'Billing phone',
  BillingAddress: 'Billing address',

  requiredcardNumber: 'Please enter your card number.',
  InvalidcardNumber: 'This card number is not right. Please check it.',
  InvalidsupportedCardType: 'For this fare we accept ### only. Please use another card.',
  InvalidexpiryDate: 'Please enter the date on your card, as in 05/28.',
  ExpiredCard: 'This card has expired, or expires today. Please check the date or use another card.',
  requiredaccountHolder: 'Please enter the name on your card.',
  InvalidaccountHolder: 'Please enter the whole name as it stands on your card.',
  InvalidaccountHolderFirstLastName: 'Please enter first and last name as they stand on your card.',
  InvalidaccountHolderLetters: 'Please enter the name on your card in the letters A to Z.',
  requiredcvvNumber: 'Please enter the security code of your card.',
  InvalidcvvNumber: 'This security code has too few or too many digits.',
  InvalidcardAmount: 'Please enter an amount between $0.00 and $#totalamount#.',
};

const billingTexts = {
  BillingInformation: 'Billing information',
  CountryLabel: 'Country *',
  AddressLabel: 'Address *',
  City: 'City *',
  StateLabel: 'State',
  StateLabel1: 'State or region',
  ChooseState: 'State *',
  ProvinceLabel: 'Province',
  ChooseProvince: 'Province *',
  ZipCode: 'ZIP code *',
  PostalCode: 'Postal code *',
  Phone: 'Phone *',
  EmailLabel: 'Email *',
  ContactInformation: 'Contact information',
  ContactInformationMsg: 'The airline needs your phone number to reach you if your flight changes.',
  ContactInformationMsgChk: 'Text me about my trip and about offers',
  SmsConsentMsg1: 'We may send you text messages about your booking and about our offers.',
  SmsConsentMsg2: 'Your carrier may charge for them. Reply STOP to end them at any time.',
  BookingConfirmation: 'Your confirmation goes to this address.',
  TpNotApplicable: 'You have already bought travel protection for this trip.',
  TPExcludedForNYHI: 'Travel protection is not available to residents of Hawaii and New York.',
  AffirmIs: 'Affirm is',
  LenderOnlyInCanada: 'only available for Canadian',
  LenderOnlyInUS: 'only available for United States',
  LenderNotInWV: 'not available to West Virginia',
  LenderNotInIA: 'not available to IOWA',
  residents: 'residents.',
  PleaseChooseAnotherFormOfPaymentToContinue: 'Please choose another way to pay.',

  CreateAccountManageTrip: 'Create an account to manage your trip',
  Optional: 'optional',
  PasswordLabel: 'Password',
  ShowPassword: 'Show password',
  HidePassword: 'Hide password',
  PasswordRestrictions: 'At least 8 characters, with a letter and a number.',
  PasswordRefused:
    'For a new account, use 8 to 30 letters and numbers, at least one of each, without accents, signs or spaces. Otherwise you book without one.',

  Address: 'Please enter the street and number of your billing address.',
  InvalidAddressMsg: 'Please write the address in the letters A to Z.',
  EnterCity: 'Please enter a city.',
  State: 'Please choose a state.',
  Province: 'Please choose a province.',
  EnterZip: 'Please enter a postal code.',
  EnterPhoneNO: 'Please enter a phone number with 8 to 15 digits.',
  EmailAddress: 'Please enter a valid email address.',
  BillingAddressError: 'Please check the city, state and postal code.',
  CanadianAddressError: 'Please check the city, province and postal code.',
  BillingAddressError1: 'Please check the ',
  WrongCity: 'city',
  WrongState: 'state',
  WrongProvince: 'province',
  WrongZip: 'ZIP code',
  WrongPostalCode: 'postal code',
  AndBetween: ' and ',
};

const chooserTexts = {
  CreditCardInformation: 'How would you like to pay?',
  SecuredTransaction: 'Secure payment',
  PayPal: 'PayPal',
  EasyMonthlyPayments: 'Easy monthly payments',
  PayBrighteasyinstallments: 'Pay in easy installments',
  PaymentPolicy: 'Payment policy',
  PrivacyPolicy: 'Privacy policy',
};

const pageTexts = {
  BookBeforeTicketsRunOut: 'Book before tickets run out!',
  TimerTime: '10 minutes',
  TimerMessage: 'is how long we can usually hold this price.',
  TimerTooltipData:
    'Seats and prices change all the time. We hold what you see as long as the airline lets us, and tell you if anything changes.',
  PaymentWithAffirmWasUnsuccessful: 'Your payment with Affirm did not go through.',
  ReviewTripDetails: 'Review your trip',
  NameVerification: 'Names must match the ID that each traveler brings to the airport.',
  ThisIteneraryA: 'This itinerary uses a',
  PleaseCheckThisBox: 'Please tick this box: I know that these flights differ from what I searched for.',
  ResortFeeBefore: 'Additional',
  ResortFeeAfter: '/day resort fee applies (not included in package price), payable at hotel.',

  // messages after the book button was pressed
  TechnicalError: 'Your booking could not be completed. Please try again or choose another way to pay.',
  IR_INSUFFICIENT_POINTS:
    'You no longer have enough points for this booking. Please remove them or use fewer.',
  CardNotChanged:
    'Your card could not be changed. Your flight is still reserved: please try again, or use another card.',
  TotalChanged:
    'Your total has just changed to %s, so nothing was booked yet. If you agree, press the button again.',
  PriceMissing:
    'We are still waiting for the price of something you chose, such as an upgrade, a code or an add-on. Nothing has been booked: please try again in a moment.',
  NotConnected:
    'Nothing could be sent without an internet connection. Once you are online, press the button again.',
  TravelersNotSaved:
    "Your travelers' names did not reach us, so nothing was booked. Please try again in a moment.",
  ApprovedPressAgain:
    'Your payment is approved, but your flight is not booked yet. Press the button again, with the same way to pay: you do not pay twice.',
  ApprovedNotBooked:
    '%s1 has approved your payment of %s2, but nothing is booked with it. To book that flight, go to its payment page, choose %s1 and press the button.',
  ApprovedInVain:
    '%s1 has approved your payment of %s2, but this fare has just sold out, so nothing is booked. Please ask %s1 to cancel that payment, then choose another flight.',
  ApprovedAfterSession:
    '%s1 has approved your payment of %s2, but your session had ended, so nothing is booked. Please ask %s1 to cancel that payment, then book your flight again.',
  UnusedPayment:
    '%s1 has approved your payment of %s2, and nothing is booked with it yet. To use it, book that flight with %s1. To pay in another way, drop that payment and press the button once more.',
  UnusablePayment:
    '%s1 has already approved a payment of %s2, which cannot be used here. Please ask %s1 to cancel it. To pay with %s1 once more, drop that payment and press the button again.',
  DropPayment: 'Drop that payment',
  CardChangeNotKnownYet:
    'We do not know yet whether your new card was accepted. Your flight is still reserved. Press "%s" again: we check first, and never charge two cards.',
  ApplePayNewPriceNotPaid:
    'The new price was not paid with Apple Pay, so your flight is not booked. You can choose it again, or take another one.',
  BookingNotKnownYet:
    'We do not know yet whether your flight is booked. Please wait two minutes, then press "%s" again: we check first, and never book twice.',
  LastBookingNotKnownYet:
    'We do not know yet whether your last flight is booked: please look at your trips and your email before you book it again.',
  OtherFlightSentBefore:
    'You booked another flight a little earlier. Here is how that booking stands. The flight that you opened since then is not booked.',
  SameFlightsSentBefore:
    'You booked these flights a little earlier. Here is how that booking stands. Once it is settled, you can book them again for others.',
  SameFlightsNotKnownYet:
    'You booked these flights a little earlier, and we cannot tell yet whether that booking went through. Please look at your trips and your email before you book them once more.',
  ContinueAnyway: 'Continue anyway',
  SessionOverNotBooked:
    'Your session had ended, so nothing was booked or charged. Please check your flight, then book it again.',
  SessionOverWhileBooking:
    'Your session ended while we were booking your flight. We do not know yet whether it is booked: please look at your trips and your email before you book it again.',
  FareSoldOut: 'Your flight sold out before it was booked. Nothing was charged. Please look for another one.',
  NoLongerIncluded: 'No longer included in the price: %s.',
  FareNotLoaded: 'We could not load this fare. Please try it again, or choose another one.',
  NewPriceNotLoaded:
    'We could not load the new price. Please try again. Before you pay, we check which price counts.',
  PriceChecked: 'We have checked the price: your total is now %s.',
};

const termsTexts = {
  // Loyalty tiers as the services name them. Do not translate, because they are compared with the traveller's tier.
  PlatinumTier: 'Platinum',
  Gold: 'Gold',
  TermsContentMsg3: 'By booking you accept the rules of your fare',
  SEE: 'see',
  TermsContentMsg9: 'Tickets cannot be passed on to another person.',
  TicketCancelled: 'Cancellation:',
  MFree: 'Free of charge',
  Free: 'Free of charge',
  AFee: 'For a fee',
  TermsContentMsg4: 'up to {hours} after booking.',
  Four: '4 hours',
  TwentyFour: '24 hours',
  TermsContentMsg5: 'For later changes and cancellations, see',
  OurFee: 'our fees',
  PostTicketingFees: 'our fees after ticketing',
  TermsContentMsg6: 'All prices are for the whole party and include taxes and our service fees.',
};

export const paymentPageTexts = {
  ...cardTexts,
  ...billingTexts,
  ...chooserTexts,
  ...pageTexts,
  ...termsTexts,
};
