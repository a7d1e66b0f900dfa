export const selfServeSignIn = {
  SignIn: 'Sign In',
  SignOut: 'Sign Out',
  LoginTitle: 'Login',
  LoginEmail: 'Email',
  LoginPassword: 'Password',
  LoginSkip: 'Skip',
  LoginRefused: 'That email or password is not right. Check both and try again.',
  LoginUnavailable: 'We could not sign you in right now. Please try again in a moment.',
};
