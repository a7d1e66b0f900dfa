/** Settings of the extras sold with a fare, and of the codes and points that lower the price. */
export const priceSettings = {
  /** Sells bags during checkout, and shows which bags the fare includes. */
  EnableBaggage: true,
  EnableBaggageAllowance: true,
  /** JSON: the offers for which the service is asked whether a promo code applies to the fare. */
  IsCallPromocodeApplicableApi: '{"monthlyPromo": true}',
  /** Offers coupons to the visitors of certain affiliates. The file lists these coupons. */
  EnableAffiliateCouponCode: false,
  CustomizeCouponCodePath: 'customize-coupon-codes.json',
  /**
   * Hides the sign-in banner on the travellers' page, and stops requesting the promo code that the agency promotes for
   * a search.
   */
  DisableSignIn: false,
  /** Allows the offer to pay with points to open as a full pop-up. */
  ShowIrPopup: true,
  /** JSON with the support number for visitors who came from another brand, and the affiliates for which it applies. */
  CallGrowthNumber: '{}',
  CrossBrandPhoneAffiliate: '',
};
