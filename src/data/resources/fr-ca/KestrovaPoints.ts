import type { GroupTexts } from '../texts';

export const kestrovaPointTexts: GroupTexts<'PaymentResources'> = {
  MinimizePopup: 'réduire',
  RedeemPointsButton: 'Utiliser des points',
  RedeemOnSignIn: 'Utiliser des points après la connexion',
  UndoRedeem: 'reprendre les points',
  Congratulations: 'Félicitations',
  SavedWithCode: 'Vous avez économisé %s avec le code promo',
  YouRedeemed: 'Vous avez payé avec vos points : %s',
  GiftCardOrPoints:
    'Carte-cadeau et points ne se combinent pas. Retirez la carte-cadeau pour utiliser vos points.',
  PromoCodeOrPoints: 'Code promo et points ne se combinent pas. Retirez le code pour utiliser vos points.',
  YouCanRedeem: 'Vous pouvez utiliser',
  FromYourTotal: 'pour obtenir',
  off: 'de rabais sur',
  BeingA: 'En tant que',
  KestrovaMember: 'membre Kestrova',
  CanSignOrRedeem: 'connectez-vous et obtenez',
  Today: 'aujourd’hui',
  ValidKestrovaMember: 'Pour les membres Kestrova qui ont assez de points.',
  RedeemPoints50: 'Choisissez un extra et payez-le avec vos points.',
  RewardsAvailable: 'Valeur de vos points',
  RedeemRewards: 'Utiliser des points',
  AddOn: 'rabais sur cet extra',
  TooManyPoints: 'Vous avez %s pts à utiliser pour cette réservation.',
  TooFewPoints: 'Il faut utiliser plus de %s points.',
};
