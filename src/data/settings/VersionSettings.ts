export const VersionSettings = {
  /** Switches of single offers and marks. The remote settings may send them as one text with "##" between them. */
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
