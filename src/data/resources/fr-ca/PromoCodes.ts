import type { GroupTexts } from '../texts';

export const promoCodeTexts: GroupTexts<'PaymentResources'> = {
  PromoErrorMessage1: 'Entrez un code promotionnel ou une carte-cadeau.',
  PromoErrorMessage2: 'Entrez un code promotionnel.',
  PromoErrorMessage3: 'Entrez une carte-cadeau.',
  PromoErrorMessage4: 'Ce code n’est pas valide. Vérifiez-le et réessayez.',
  PromoCodePlaceholder1: 'Code ou carte-cadeau',
  PromoCodePlaceholder2: 'Code promotionnel',
  GiftCardEmail: 'Courriel de la carte-cadeau',
  BestDeal: 'Vous avez déjà notre meilleur prix pour ce vol.',
  PromoCodeNotValidMessage: 'Ce code promotionnel n’est pas valide. Essayez-en un autre.',
  CodeNotChecked: 'Nous n’avons pas pu vérifier votre code. Veuillez réessayer.',
};
