import type { GroupTexts } from '../texts';

export const promoCodeTexts: GroupTexts<'PaymentResources'> = {
  PromoErrorMessage1: 'Escribe un código promocional o una tarjeta de regalo.',
  PromoErrorMessage2: 'Escribe un código promocional.',
  PromoErrorMessage3: 'Escribe una tarjeta de regalo.',
  PromoErrorMessage4: 'Este código no es válido. Revísalo e inténtalo de nuevo.',
  PromoCodePlaceholder1: 'Código o tarjeta regalo',
  PromoCodePlaceholder2: 'Código promocional',
  GiftCardEmail: 'Correo de la tarjeta',
  BestDeal: 'Ya tienes nuestro mejor precio para este vuelo.',
  PromoCodeNotValidMessage: 'Este código promocional no es válido. Prueba con otro.',
  CodeNotChecked: 'No pudimos comprobar tu código. Inténtalo de nuevo.',
};
