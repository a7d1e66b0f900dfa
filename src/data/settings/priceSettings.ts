/** Settings of what is sold beside the fare, and of the codes and points that lower its price. */
export const priceSettings = {
  /** Sells bags in the checkout, and shows those that the fare includes. */
  EnableBaggage: true,
  EnableBaggageAllowance: true,
  /** JSON text: for which offers the service is asked whether a code would apply. */
  IsCallPromocodeApplicableApi: '{"monthlyPromo": true}',
  /** Coupons made for the visitors of single affiliates, and the file that lists them. */
  EnableAffiliateCouponCode: false,
  CustomizeCouponCodePath: 'customize-coupon-codes.json',
  /** Hides whatever needs an account, promotional codes included. */
  DisableSignIn: false,
  /** Lets the offer to pay with points open as a full pop-up. */
  ShowIrPopup: true,
  /** JSON text with the support number of visitors who came from another brand, and the affiliates that get it. */
  CallGrowthNumber: '{}',
  CrossBrandPhoneAffiliate: '',
};
