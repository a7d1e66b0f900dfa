export const selfServeLounge = {
  PurchaseLoungeAccess: 'Wait in comfort',
  PurchaseLoungeAccessInfo: 'Snacks, drinks and a quiet seat before you fly from <b>{{airport}}</b>.',
  LoungeAccessUnavailableTitle: 'No lounge on this flight',
  LoungeAccessUnavailableDescription:
    'We have no lounge at <b>{{airport}}</b> right now. Your other flights may have one.',
  LoungeTraveler: 'Traveler',
  SelectSameLoungeAccess: 'Choose a lounge for everyone',
  NoLoungeAvailable: 'No lounge available for this traveler',
  LoungePurchased: 'Booked',
  LoungeCartTitle: 'Lounge access',
  LoungeDetails: 'Your lounges',
  LoungeConfirmed: 'Booked',
  LoungeNotAvailable: 'Not available',
  LoungeNotSelected: 'None chosen',
  LoungeServiceFee: 'Service fee',
  LoungePaymentConfirmation: 'Review and pay',
};
