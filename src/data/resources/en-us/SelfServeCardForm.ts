/** Tells who pays with the agency's own card that it will no longer be taken. */
export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Your current credit card will no longer be supported by end of June 2024. Please use an alternative card to avoid inconvenience.',
  ClickHere: 'Click here',
};

/** The card form of the Trips screens. "###" stands for the names of the cards that are taken. */
export const cardFormTexts = {
  requiredcardNumber: 'Please provide valid card number.',
  InvalidcardNumber: 'Please provide valid card number.',
  InvalidsupportedCardType: 'We accept only ### card types for this fare.',
  InvalidexpiryDate: 'Invalid Expiry Date.',
  requiredaccountHolder: "Please provide card holder's name.",
  InvalidaccountHolder: "Card holder's name must be at least 3 letters long.",
  InvalidaccountHolderFirstLastName: "Card holder's name must contain FIRST name and LAST name.",
  requiredcvvNumber: 'Invalid CVV.',
  InvalidcvvNumber: 'Invalid CVV.',
  InvalidcardAmount: 'Please enter amount between $0.00 or $#totalamount#.\\n',
  ...cardNoticeTexts,
  EnterCardNumber: 'Enter your card number',
  NameOnNewCard: 'Name on card',
  EnterExpiry: 'Enter expiry (MM/YY)',
  EnterCvv: 'Enter CVV',
  CardEndingWith: 'Card ending with',
};
