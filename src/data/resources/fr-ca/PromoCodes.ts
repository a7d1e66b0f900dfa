import type { GroupTexts } from '../texts';

export const promoCodeTexts: GroupTexts<'PaymentResources'> = {
  PromoErrorMessage1: 'Entrez un code promotionnel ou une carte-cadeau.',
  PromoErrorMessage2: 'Entrez un code promotionnel.',
  PromoErrorMessage3: 'Entrez une carte-cadeau.',
  PromoErrorMessage4: 'Ce code n’est pas valide. Vérifiez-le et réessayez.',
  EmailAddress: 'Entrez l’adresse courriel à laquelle la carte-cadeau a été envoyée.',
};
