export const ShellResources = {
  Loading: 'Loading',
  Offline: 'Uh-Oh!',
  OfflineMessage: 'Something went wrong. Please check your internet connection and try again.',
  PageFailed: 'Something went wrong on this page. Please start a new search.',
  SessionEnded: 'Your session has ended. Please sign in again.',
  SignInIncomplete: 'Enter your email and password to sign in.',
  SignInRefused:
    'That email or password is not right. Check both and try again, or close this page and continue as a guest.',
  SignInUnavailable:
    'We could not sign you in right now. Try again in a moment, or close this page and continue as a guest.',
  StartNewSearch: 'Start a new search',
};
