/** Of those who lend or keep the traveller's money. Each deployment brings its own keys. */
export const lenderSettings = {
  /** Public key at the lender, and the script that offers his loans. */
  AffirmApiKey: '',
  AffirmApiUrl: 'https://lending.zentaro.example/lender/affirm.js',
  /** Codes of offers that run at present: "affirm_zero_apr", "affirm_paybright_apr". */
  EnabledOmbrixCodes: '',
};
