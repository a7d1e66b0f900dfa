/** What the Trips screens and the car add-on share. */
export const selfServeKit = {
  GoBack: 'Go back',
  Close: 'Close',
  MoreOptions: 'More options',
  MoreInformation: 'More information',
  Loading: 'Loading',
  DefaultFallbackTitle: 'Something went wrong',
  DefaultFallbackDescription: "We couldn't load this just now. Please try again in a moment.",
  DefaultFallbackReload: 'Try again',
  Reloading: 'Trying again',
  FallbackForWebviews: "We couldn't open this page. Please check your connection and try again.",
  // Titles of the pages shown inside the app
  CarWebviewHeader: 'Rental cars',
  HotelWebviewHeader: 'Hotels',
  TaxiWebviewHeader: 'Airport transfers',
  VisaRequirements: 'Visa requirements',
  KnowBeforeYouGo: 'Know before you go',
  // Controls of forms and sheets
  SelectItem: 'Select item',
  Cancel: 'Cancel',
  Confirm: 'Confirm',
  PickDate: 'Choose a date',
  PickTime: 'Choose a time',
  // Short notices
  BillingDetailsFeedback: 'Your receipt is on its way to',
  Copied: 'Copied',
  EmailFailedFeedback: "We couldn't send the email. Please check the address and try again.",
  EmailToFileFailedFeedback: "We couldn't send the email. Please try again in a moment.",
  KnowBeforeYouGoTo: '%s Know before you go',
};
