/** Texts of fare alerts, the deals newsletter, and the prompt to refresh an outdated search. */
export const fareAlertTexts = {
  CreateFareAlertLabel: 'Create a fare alert',
  CreateLabel: 'Create alert',
  EmailAddress: 'Email address',
  ErrorMsgForPromoCode: 'Please enter a valid email address.',
  FareAlertCreated: 'Your fare alert is set',
  FareAlertFailed: 'We could not set up your fare alert. Please tap the bell above the flights to try again.',
  GetSpecialOffers: 'Fares change quickly. See the latest prices for',
  PrivacyPolicy: 'Privacy Policy',
  RefreshResultText: 'Refresh and get deals',
  RefreshResults: 'Refresh results',
  SignUpFailed: 'We could not sign you up. Please try again.',
  StartFreshSearch: 'Continue with my search',
  TermsAndConditions: 'Terms & Conditions',
  bfcmDisclaimer: 'By entering your email you agree to ',
  bfcmDisclaimer1: 'and to receive our deals by email. You can unsubscribe at any time.',
  fareAlertDescription: 'We will email you when the price changes for',
};
