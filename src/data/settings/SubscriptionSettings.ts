export const SubscriptionSettings = {
  /** Members may pay with points, and hear how many a booking earns. */
  EnableLoyaltyIR: true,
  EnableLoyaltyGrowth: true,
  EnableLoyaltyIRPage: 'payment',
  EnableZtrPluse: false,
  MiniPointToDisplayLoyaltyIR: 500,
  /** Tiers of the paid membership, in lower case; their holders get no offer to pay with points. */
  ZtrPlusTierName: 'ztrplus',
  // What the paid membership's offer shows: a sample route with its fare and saving, fees, points and prices.
  ZtrPluseOnD: 'JFK-LAX',
  ZtrPluseDiscount: 50,
  ZtrPluseMinFare: 150,
  AddOnFee: 30,
  BonusRewardPoints: 5000,
  BonusRewardPrice: 50,
  DiscountedPoint: 5000,
  MaxRedeemableAmount: 50,
  ZtrPluseTotalSaving: 150,
  FirstYearDiscount: 50,
  SubscriptionFee: 49,
  SubscriptionFeeOriginal: 99,
  KestrovaCustomerSupportFee: 20,
  /** JSON text: what a benefit is worth that is not sold with the fare, as a list of {serviceName, price}. */
  BenefitsDefaultValues: '[]',
};
