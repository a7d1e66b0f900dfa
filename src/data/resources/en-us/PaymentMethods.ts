/** Texts for paying with a lender or a wallet. */
export const paymentMethodTexts = {
  NewMethod: 'new',

  ProvideBillingAddress: 'Please enter your billing address below',
  AvailableOnlyToUSResidents: 'Available to residents of the United States only',

  PayBrightBuyNowMessage: 'Book now, pay over time.',
  PayBrightZentaroMessage: 'Choose your installments on the next page. You see all costs before you agree.',
  PaybrightEnterBillingAddressMessage: 'Enter your billing address as it stands on your bank statement.',

  PayPalAccount: 'You are paying with the PayPal account',
  PayPalAccount1: 'Check your billing information, then press',
  PayPalAccount2: 'to finish.',
  PayPalAccount4: 'Your payment with PayPal did not go through.',
  PayPalUsAccount: 'Needs a PayPal account in the United States',
  PayPalNewTotal: 'Your total has changed. Please confirm it with PayPal once more.',

  VenmoEasy: 'Paying is easy with Venmo!',
  VenmoBillingFirst: 'Please provide your billing information below, then select the',
  VenmoButton: 'button to complete your purchase with Venmo.',
  VenmoNeedsApp:
    "You'll need a Venmo app to complete this transaction. If you don't have the app, you'll be brought to a download page.",
  VenmoErrorMsg: 'You left Venmo before paying. Press the button again, or choose another way to pay.',
  VenmoErrorMsgShort: 'Your payment with Venmo did not go through. Please choose another way to pay.',

  ApplePayErrorMsg:
    'Payment with Apple Pay was unsuccessful. Please choose another form of payment to continue',
  ApplePayLacksDetails:
    'There was an error processing your payment. Please fill out the following details and then try again',
  ApplePayNotFinished: 'Your payment is not finished yet',
};
