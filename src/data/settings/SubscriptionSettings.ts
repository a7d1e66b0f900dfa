export const SubscriptionSettings = {
  EnableLoyaltyIR: true,
  EnableLoyaltyIRPage: 'payment',
  EnableZtrPluse: false,
  MiniPointToDisplayLoyaltyIR: 500,
  ZtrPlusTierName: 'gold,platinum',
};
