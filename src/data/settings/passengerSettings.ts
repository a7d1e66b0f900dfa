export const passengerSettings = {
  /** Format in which dates are entered and shown: "mm/dd/yyyy" or "dd/mm/yyyy". */
  DisplayDateformat: 'mm/dd/yyyy',
  /** Keeps hyphens and apostrophes in names, which are otherwise removed. Accents are always removed. */
  EnableSpecialCharEntry: false,
  /** Asks for known traveller numbers in addition to redress numbers. */
  EnableSSRSection: true,
  /** Signs visitors from the United States up for deals without showing a checkbox. */
  HideNewsletterCheckBoxForUS: false,
  /** Shows a separate support number to parties that consist of seniors. */
  ShowSeniorNumber: true,
};
