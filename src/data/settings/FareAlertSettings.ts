export const FareAlertSettings = {
  /** A booking's contact is signed up for the newsletter when the traveller asks for deals. */
  EnableSignupOnBooking: true,
};
