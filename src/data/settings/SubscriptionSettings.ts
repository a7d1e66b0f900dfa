export const SubscriptionSettings = {
  /** Members may pay with points, and hear how many a booking earns. */
  EnableLoyaltyIR: true,
  EnableLoyaltyGrowth: true,
  EnableLoyaltyIRPage: 'payment',
  EnableZtrPluse: false,
  MiniPointToDisplayLoyaltyIR: 500,
  /** Tiers of the paid membership, in lower case; their holders get no offer to pay with points. */
  ZtrPlusTierName: 'ztrplus',
};
