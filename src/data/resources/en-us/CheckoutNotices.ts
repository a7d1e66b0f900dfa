/** Notices and offers in the checkout, most of them on its first page. Some texts are parts of one sentence. */
export const checkoutNoticeTexts = {
  PriceChangedVerify: 'The price has changed',
  VerifyPriceChangeMessage: 'Airlines change their fares often. This is the latest price for your flights.',
  AvgPerPassenger: 'avg. per traveler',
  PerPassenger: 'per traveler',

  // rules of a low-cost airline
  RyanDisclaimerHeader: 'Please know the rules of this airline:',
  OneCarrybagAllowed: 'One small carry-on bag is included.',
  OnlineCheckOpens: 'Online check-in opens 24 hours before departure.',
  OnlineCheckCloses: 'Online check-in closes 2 hours before departure.',
  AirportCheckinCost: 'The airline charges a fee for check-in at the airport.',

  // price promise and cancellation
  GreatJob: 'Great choice!',
  ThisFlight: 'This flight costs less than others have paid',
  AndComesWithOur: 'and comes with our',
  Book_now: 'Book now with our',
  Cancellation24: 'the option to cancel within 24 hours.',
  GoldOrPlatinum24Cancellation: 'free cancellation within 24 hours for members of your tier.',
  FourHoursCancellation: 'option to cancel within 4 hours',
  DayCancellation: 'Cancel within 24 hours',
  GoldorPlatinumUserMsg: 'Free cancellation for members of your tier',
  // The link `AFee` ("For a fee") is inserted between the prefix and the suffix.
  FreeCancelationToolTipMsgPrefix: 'Have your plans changed?',
  FreeCancelationToolTipMsgSuffix: ', you can cancel up to 24 hours after booking.',
  FreeCancelationToolTipMsg: 'For a fee, you can cancel up to 24 hours after booking.',
  CancelationMsgForGoldOrPlatinumUser:
    'As a member of your tier you can cancel within 24 hours after you have booked, and we charge no fee.',
  DayCancellationMessage: 'As a member of your tier you pay us no fee for a cancellation.',
  DayCancellationMessage1Prefix: 'Have your plans changed? ',
  DayCancellationMessage1Suffix: ', you can cancel up to 4 hours after booking.',
  DayCancellationMessage1: 'For a fee, you can cancel up to 4 hours after booking.',
  DayCancellationMessage2: 'The whole trip is canceled, for all travelers.',
  DayCancellationMessage3: 'Please cancel online or call us before the time has passed.',
  DayCancellationMessage4: 'We return the money to the card that you paid with.',
  MoreOnCancellation: 'More about cancellation',

  RedeemYourPoints: 'Pay a part of this trip with your Kestrova points',
  SaveNow: 'Save now',
  SignInSaveNow: 'Sign in and save now',
  YourInstantRedemptionOffer: 'Your points take',
  OffOurFeesApplied: 'off our fees.',
  Undo: 'Undo',
  PromoCodeKestrovaPoint:
    'A promo code and Kestrova points cannot be combined. Remove the code to use your points.',
  GiftCardKestrovaPoint:
    'A gift card and Kestrova points cannot be combined. Remove the gift card to use your points.',
  InstantRedemptionOffer: 'Your points pay for extras too',
  YouHaveThe: 'You have the',
  ValueOf: 'value of',
  AvailableInKestrovaPoints: 'in Kestrova points.',
  AddOnsRedeem50: 'Use them for the extras of this trip.',
  CloseTerms: 'Ok',
};
