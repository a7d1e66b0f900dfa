import type { GroupTexts } from '../texts';

export const listingNoticeTexts: GroupTexts<'ListingResources'> = {
  SoldOutMsg1: 'Ce tarif vient de s’épuiser',
  SoldOutPopDesc:
    'Les bons tarifs partent vite. Nous pouvons chercher les meilleurs qui restent, ou vous aider au téléphone.',
  SoldOutMsg2: 'Les bons tarifs partent vite. Veuillez choisir un autre vol.',
  CallUs: 'Appelez-nous :',
  CallCenterTime: 'nous sommes là pour vous',

  ResultsIncludeOthers:
    'Les résultats comprennent maintenant des options moins chères à d’autres dates ou depuis des aéroports à proximité.',
  LowerPriceOptions: 'Options moins chères',
  OthersMaySave: 'Ces options peuvent vous faire économiser davantage que les résultats de votre recherche.',
  OthersFound:
    'Nous avons trouvé des options moins chères à d’autres dates ou depuis des aéroports à proximité',
  PriceFrom: 'À partir de',
  Undo: 'Annuler',
  ShowAll: 'Tout voir',
  PhoneUs: 'Téléphone',
  Promotions: 'Promotions',
  PromoTerms: 'Conditions générales',
  FirstAppOffer: 'Première réservation dans l’appli : jusqu’à %s de rabais sur nos frais de vol',
  UsePromoCode: 'Bravo! Utilisez le code promo %s',
  CopyCode: 'Copier le code : %s',
  CopyShort: 'Copier',
  PromoLearnMore: 'En savoir plus',
  BetterPrice: 'Vous avez trouvé un meilleur prix?',
  BetterPriceText: 'Dites-le-nous et nous ferons tout pour faire mieux!',
  KnowMore: 'En savoir plus',
  LetUsKnow: 'Dites-le-nous ici',
  PromoCode: 'Obtenir un code promo',
  SaveInstantly: 'Économisez sur ce voyage',
  TakeUpToText: 'Jusqu’à',
  Off: 'de rabais',
  UMNCouponText: 'Pour les enfants qui voyagent seuls :',
  ApplyText: 'Appliquer',
  Nicework: 'Bravo!',
  PromocodeText1: 'Votre code promo',
  Checkout: 'sera appliqué au paiement.',
  Great: 'Bravo',
  AppliedCheckout: 'sera appliqué au paiement.',
};
