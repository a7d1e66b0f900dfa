export const Widget = {
  Coach: 'Economy',
  PremiumEconomy: 'Premium Economy',
  Business: 'Business',
  First: 'First',
  PopularDestination: 'Popular destinations',
  FeeChargedForUnaccompaniedMinorV2:
    "Airlines charge a fee for children who travel alone. You can pay it on the airline's website or at the airport before you leave.",
  FeeForMinorsCallUs:
    "The fee is payable prior to departure on the airline's website, at the airport. Please call us at %s",
};
