import type { GroupTexts } from '../texts';

export const kestrovaPointTexts: GroupTexts<'PaymentResources'> = {
  MinimizePopup: 'minimizar',
  RedeemPointsButton: 'Usar puntos',
  RedeemOnSignIn: 'Usar puntos al iniciar sesión',
  UndoRedeem: 'recuperar los puntos',
  Congratulations: 'Felicidades',
  SavedWithCode: 'Ahorraste %s con el código',
  YouRedeemed: 'Pagaste con tus puntos: %s',
  GiftCardOrPoints:
    'La tarjeta de regalo y los puntos no se combinan. Quita la tarjeta para usar tus puntos.',
  PromoCodeOrPoints: 'El código y los puntos no se combinan. Quita el código para usar tus puntos.',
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
  TooManyPoints: 'Tienes %s pts disponibles para esta reserva.',
  TooFewPoints: 'Debes usar más de %s puntos.',
};
