/** Each deployment sets its own keys. */
export const lenderSettings = {
  /** Public key at the lender, and the script that shows the lender's offers. */
  AffirmApiKey: '',
  AffirmApiUrl: 'https://lending.zentaro.example/lender/affirm.js',
  /** Codes of the current offers: "affirm_zero_apr", "affirm_paybright_apr". */
  EnabledOmbrixCodes: '',
};
