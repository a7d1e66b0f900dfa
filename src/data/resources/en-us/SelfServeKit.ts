/** Texts shared by the Trips screens. Some also appear in other apps, because the components in `src/kit/` use them. */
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
  SelectItem: 'Select item',
  Cancel: 'Cancel',
  Confirm: 'Confirm',
  PickDate: 'Choose a date',
  PickTime: 'Choose a time',
  Copied: 'Copied',
};
