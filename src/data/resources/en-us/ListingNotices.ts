/** Notices and offers among the results. Some texts are parts of one sentence. */
export const listingNoticeTexts = {
  // the fare is gone
  SoldOutMsg1: 'This fare has just sold out',
  SoldOutPopDesc:
    'Good fares go fast. We can look for the best ones that are left, or help you on the phone.',
  SoldOutMsg2: 'Good fares go fast. Please choose another flight.',
  CallUs: 'Call us:',
  CallCenterTime: 'we are here to help',

  // a promo code in exchange for an address
  PromoCode: 'Get promo code',
  SaveInstantly: 'Save on this trip',
  TakeUpToText: 'Take up to',
  Off: 'off',
  UMNCouponText: 'For children who travel alone:',
  ApplyText: 'Apply',
  Nicework: 'Nice work!',
  PromocodeText1: 'Your promo code',
  Checkout: 'will be applied at checkout.',
  Great: 'Great',
  AppliedCheckout: 'will be applied at checkout.',
};
