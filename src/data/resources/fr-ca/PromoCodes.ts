import type { GroupTexts } from '../texts';

export const promoCodeTexts: GroupTexts<'PaymentResources'> = {
  UhOh: 'Oups!',
  TakeUpTo: 'Jusqu’à %s de rabais!',
  PromoCodeField: 'Code promo',
  InvalidPromoCodeSentence: 'Ce code promo n’est pas valide.',
  OnlyFirstAppBooking: 'Ce code ne vaut que pour votre première réservation dans l’appli.',
  OncePerUser: 'Ce code ne peut être utilisé qu’une fois par personne.',
  SignInForCode: 'Veuillez vous connecter pour utiliser ce code.',
  NoCodeOnDeal: 'Ce tarif est déjà à notre meilleur prix : aucun code promo ne s’y applique.',
  PointsOrGiftCard:
    'Carte-cadeau et points Kestrova ne se combinent pas. Retirez les points pour utiliser la carte-cadeau.',
  PointsOrPromoCode:
    'Code promo et points Kestrova ne se combinent pas. Retirez les points pour utiliser le code.',
  ApplyCodeNamed: 'Appliquer le code : %s',
  ApplyCode: 'Appliquer le code',
  SkipCode: 'Passer',
  SignInForOffer: 'Se connecter',
  LearnMoreOfCode: 'En savoir plus',
  LearnMoreLower: 'En savoir plus',
  CodeFromWallet:
    'Nous avons plutôt trouvé ce code promo pour vous dans le portefeuille Kestrova. Utilisez-le pour votre réservation!',
  PromoCodes: 'Codes promo',
  PromoErrorMessage1: 'Entrez un code promotionnel ou une carte-cadeau.',
  PromoErrorMessage2: 'Entrez un code promotionnel.',
  PromoErrorMessage3: 'Entrez une carte-cadeau.',
  PromoErrorMessage4: 'Ce code n’est pas valide. Vérifiez-le et réessayez.',
  PromoCodePlaceholder1: 'Code ou carte-cadeau',
  PromoCodePlaceholder2: 'Code promotionnel',
  GiftCard: 'Carte-cadeau',
  GiftCardEmail: 'Courriel de la carte-cadeau',
  BestDeal: 'Vous avez déjà notre meilleur prix pour ce vol.',
  PromoCodeNotValidMessage: 'Ce code promotionnel n’est pas valide. Essayez-en un autre.',
  CodeNotChecked: 'Nous n’avons pas pu vérifier votre code. Veuillez réessayer.',
};
