export const VersionSettings = {
  /** Switches for single offers and labels. The remote settings may also send them as one string, separated by "##". */
  Codes: [
    'contract_tags',
    'flexifare_banner',
    'listing_dynamic_promo',
    'listing_signup_promo',
    'pricematch@3',
    'ir_addon',
    'applepay_form',
    'applepricechange',
    'selfserve_chat',
  ],
};
