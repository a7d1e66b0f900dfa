export const FareAlertSettings = {
  /** Signs the booking's contact up for the newsletter if the traveller asks for deals. */
  EnableSignupOnBooking: true,
};
