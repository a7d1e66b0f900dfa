/** Name of the agency's own credit card, and the notice that it will no longer be accepted. */
export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Your current credit card will no longer be supported by end of June 2024. Please use an alternative card to avoid inconvenience.',
  ClickHere: 'Click here',
  OwnCreditCard: 'Zentaro Credit Card',
};

/** Texts of the Trips screens' card form. "###" is replaced with the names of the accepted cards. */
export const cardFormTexts = {
  requiredcardNumber: 'Please provide valid card number.',
  InvalidcardNumber: 'Please provide valid card number.',
  InvalidsupportedCardType: 'We accept only ### card types for this fare.',
  InvalidexpiryDate: 'Invalid Expiry Date.',
  ExpiredCard: 'This card has expired, or expires today. Please check the date or use another card.',
  requiredaccountHolder: "Please provide card holder's name.",
  InvalidaccountHolder: "Card holder's name must be at least 3 letters long.",
  InvalidaccountHolderFirstLastName: "Card holder's name must contain FIRST name and LAST name.",
  InvalidaccountHolderLetters: 'Please enter the name on your card in the letters A to Z.',
  requiredcvvNumber: 'Invalid CVV.',
  InvalidcvvNumber: 'Invalid CVV.',
  InvalidcardAmount: 'Please enter amount between $0.00 or $#totalamount#.\\n',
  ...cardNoticeTexts,
  EnterCardNumber: 'Enter your card number',
  NameOnNewCard: 'Name on card',
  EnterExpiry: 'Enter expiry (MM/YY)',
  EnterCvv: 'Enter CVV',
  CardEndingWith: 'Card ending with',
  SavedCardTab: 'Saved Card',
  NewCardTab: 'New Card',
};

/** Messages about payments that were not made or whose result is not known yet. */
export const paymentDoubtTexts = {
  PurchaseUnconfirmedFeedback:
    "We can't tell yet whether everything went through. Please don't pay again for now: what was bought shows in your booking within a few minutes.",
  PurchaseSignedOutFeedback:
    "Your session ended before we could finish. What isn't in your booking wasn't bought, and you weren't charged for it. Please sign in and try again.",
  PurchaseNotSentFeedback:
    "We couldn't complete your purchase. What isn't in your booking wasn't bought, and you weren't charged for it. Please check your connection and try again.",
  LeftBeforePayment:
    "Your flight has left, so what you chose for it can't be bought anymore. You haven't been charged. If there's more in your cart, please check the new total before you pay.",
  BoughtBeforePayment:
    "You were about to pay for something your booking already includes, so you haven't been charged. If there's more in your cart, please check the new total before you pay.",
  NothingLeftToPay:
    "Everything that was in your cart is already part of your booking, so there's nothing left to pay.",
  SignedOutWhilePayingTitle: "You've been signed out",
  SignedOutWhilePayingText:
    "We don't know yet whether your last payment went through. We'll tell you as soon as we do. Please don't pay again for now: after you sign in, your booking shows what was bought.",
  PaymentUnderWay: 'Payment under way',
  PaymentUnderWayTitle: 'Your payment is under way',
  PaymentUnderWayText:
    "This is being paid for right now, so it can't be changed. We'll tell you in a moment how it went.",
  PaymentNewsTitle: 'About your last payment',
  PaymentDoubtTitle: 'Your last payment may have gone through',
  PaymentDoubtText:
    "Please don't pay again yet: it can take a few minutes until your booking shows what was bought.",
  CheckPaymentAgain: 'Check again',
  GetHelpWithPayment: 'Get help',
  PayAgainTitle: 'Do you want to pay again?',
  PayAgainText:
    "Your booking still doesn't show your last payment. Should that one go through after all, you would pay twice.",
  PayAgain: 'Pay again',
  OfflineTitle: "You're offline",
  OfflineText: 'Please connect to the internet to pay.',
};
