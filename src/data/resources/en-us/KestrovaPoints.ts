/** Texts for paying part of the trip with loyalty points. Some are parts of one sentence. */
export const kestrovaPointTexts = {
  MinimizePopup: 'minimize popup',
  RedeemPointsButton: 'Redeem points',
  RedeemOnSignIn: 'Redeem points on sign in',
  UndoRedeem: 'undo redeem points',
  Congratulations: 'Congratulations',
  SavedWithCode: 'You have saved  %s with promo code',
  YouRedeemed: 'You have redeemed %s',
  GiftCardOrPoints:
    'Gift Card and Reward Points cannot be combined. Please remove gift card to apply your Reward Points.',
  PromoCodeOrPoints:
    'Promo Code and Reward Points cannot be combined. Please remove promo code to apply your Reward Points.',
  // "You can use 1,500 Kestrova points to take $15.00 off our fees"
  YouCanRedeem: 'You can use',
  FromYourTotal: 'to take',
  off: 'off',
  // "As a Kestrova member, / you can sign in and take / $15.00 off our fees today"
  BeingA: 'As a',
  KestrovaMember: 'Kestrova member',
  CanSignOrRedeem: 'you can sign in and take',
  Today: 'today',
  ValidKestrovaMember: 'For Kestrova members with enough points.',

  // extras
  RedeemPoints50: 'Choose an extra and pay for it with your points.',
  RewardsAvailable: 'Points worth',
  RedeemRewards: 'Use points',
  AddOn: 'off this extra',
  TooManyPoints: 'You have %s pts available to redeem for this booking.',
  TooFewPoints: 'Minimum points to redeem should be greater than %s',
};
