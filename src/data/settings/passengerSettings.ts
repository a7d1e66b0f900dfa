/** Settings of the passenger step. */
export const passengerSettings = {
  /** How dates are typed and shown, "mm/dd/yyyy" or "dd/mm/yyyy". */
  DisplayDateformat: 'mm/dd/yyyy',
  /** Names may hold hyphens, apostrophes and accents. */
  EnableSpecialCharEntry: false,
  /** Asks for known traveller numbers beside redress numbers. */
  EnableSSRSection: true,
  /** Visitors from the United States are signed up for deals without a box to tick. */
  HideNewsletterCheckBoxForUS: false,
  /** Parties of seniors get a support number of their own. */
  ShowSeniorNumber: true,
};
