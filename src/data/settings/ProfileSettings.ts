/** The main brand's web site, which also hosts the profile service. */
export const SITE = 'https://www.zentaro.example';
const PROFILES = `${SITE}/profiles`;
const ACCOUNTS = `${SITE}/kestrova-auth/publicapi`;

export const ProfileSettings = {
  DomainId: 'www.zentaro.example',
  GoogleClientId: '586204917358.apps.googleusercontent.com',
  OneTapClientId: '410736952847-q8w3e5r7t2y9u4i6o1p0a3s5d7f2g4h6.apps.googleusercontent.com',
  RecaptchaSignInUrl: `${PROFILES}/publicapi/v5/Authentication/RecaptchaSignIn`,
  SocialSignInUrl: `${PROFILES}/publicapi/v4/Authentication/SocialSignIn`,
  CheckIfUserExists: `${PROFILES}/publicapi/v1/Authentication/CheckIfUserExists?userEmailAddress=`,
  UserDetailsUrl: `${PROFILES}/api/v1/traveler/userdetails`,
  ForgotPasswordUrl: `${PROFILES}/publicapi/v1/Authentication/RecaptchaForgotPassword`,
  SignOutUrl: `${PROFILES}/api/v2/Traveler/SignOut`,
  SignUpUrl: `${PROFILES}/publicapi/v4/Authentication/SignUp`,
  SignUpUrlNew: `${ACCOUNTS}/v1/Authentication/SignUp`,
  ResetTempPassword: `${PROFILES}/publicapi/v4/Authentication/ResetTempPassword`,
  UserbookingdetailsV4: `${PROFILES}/api/v4/Trips?type=2`,
  UserbookingdetailsV5: `${PROFILES}/api/v5/Trips?type=2`,
  LoyaltyPointUrl: `${PROFILES}/api/v1/Loyalty/LoyaltyPointsWithTierStatus`,
  CreditCardUrl: `${PROFILES}/api/v4/CreditCard`,
  CoTravelerUrl: `${PROFILES}/api/v1/CoTraveler`,
  NewsLetterUrl: `${PROFILES}/PublicApi/V1/Subscription/Newsletter`,
  GetCurrentTierStatus: `${PROFILES}/internalapi/v1/Loyalty/GetCurrentTierStatus`,
  CheckUserStatusUrlNew: `${ACCOUNTS}/v1/Authentication/KestrovaUserStatus?userEmailAddress=`,
  PersonDetaildByGuid: `${PROFILES}/publicapi/v1/Person/DetailsByGuid/`,
  EnablePersonNoteApiCall: true,
  ProfileUrl: `${PROFILES}/`,
  ShareItineraryUrl: `${PROFILES}/publicapi/v1/Email/ShareItinerary`,
};
