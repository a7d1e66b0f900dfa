export const passengerSettings = {
  /** Format in which dates are entered and shown: "mm/dd/yyyy" or "dd/mm/yyyy". */
  DisplayDateformat: 'mm/dd/yyyy',
  /** Allows hyphens, apostrophes and accents in names. */
  EnableSpecialCharEntry: false,
  /** Asks for known traveller numbers in addition to redress numbers. */
  EnableSSRSection: true,
  /** Signs visitors from the United States up for deals without showing a checkbox. */
  HideNewsletterCheckBoxForUS: false,
  /** Shows a separate support number to parties that consist of seniors. */
  ShowSeniorNumber: true,
};
