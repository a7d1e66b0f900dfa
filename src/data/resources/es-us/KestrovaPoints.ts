import type { GroupTexts } from '../texts';

export const kestrovaPointTexts: GroupTexts<'PaymentResources'> = {
  YouCanRedeem: 'Puedes usar',
  FromYourTotal: 'para obtener',
  off: 'de descuento en',
  BeingA: 'Como',
  KestrovaMember: 'miembro de Kestrova',
  CanSignOrRedeem: 'puedes iniciar sesión y obtener',
  Today: 'hoy',
  ValidKestrovaMember: 'Para miembros de Kestrova con puntos suficientes.',
  RedeemPoints50: 'Elige un extra y págalo con tus puntos.',
  RewardsAvailable: 'Valor de tus puntos',
  RedeemRewards: 'Usar puntos',
  AddOn: 'descuento en este extra',
};
