export const SubscriptionSettings = {
  /** Lets members pay with points, and shows how many points a booking earns. */
  EnableLoyaltyIR: true,
  EnableLoyaltyGrowth: true,
  EnableLoyaltyIRPage: 'payment',
  EnableZtrPluse: false,
  MiniPointToDisplayLoyaltyIR: 500,
  /** Tiers of the paid membership, in lower case. Travellers in these tiers are not offered to pay with points. */
  ZtrPlusTierName: 'ztrplus',
  // Values shown when the paid membership is offered: a sample route with its fare and saving, fees, points and prices.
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
  /** JSON list of `{serviceName, price}`: prices of membership benefits that are not sold with the fare. */
  BenefitsDefaultValues: '[]',
};
