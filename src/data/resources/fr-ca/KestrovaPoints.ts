import type { GroupTexts } from '../texts';

export const kestrovaPointTexts: GroupTexts<'PaymentResources'> = {
  YouCanRedeem: 'Vous pouvez utiliser',
  FromYourTotal: 'pour obtenir',
  off: 'de rabais sur',
  BeingA: 'En tant que',
  KestrovaMember: 'membre Kestrova',
  CanSignOrRedeem: 'connectez-vous et obtenez',
  Today: 'aujourd’hui',
  ValidKestrovaMember: 'Pour les membres Kestrova qui ont assez de points.',
  RedeemPoints50: 'Choisissez un supplément et payez-le avec vos points.',
  RewardsAvailable: 'Valeur de vos points',
  RedeemRewards: 'Utiliser des points',
  AddOn: 'rabais sur ce supplément',
};
