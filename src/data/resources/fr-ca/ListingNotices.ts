import type { GroupTexts } from '../texts';

export const listingNoticeTexts: GroupTexts<'ListingResources'> = {
  SoldOutMsg1: 'Ce tarif vient de s’épuiser',
  SoldOutPopDesc:
    'Les bons tarifs partent vite. Nous pouvons chercher les meilleurs qui restent, ou vous aider au téléphone.',
  SoldOutMsg2: 'Les bons tarifs partent vite. Veuillez choisir un autre vol.',
  CallUs: 'Appelez-nous :',
  CallCenterTime: 'nous sommes là pour vous',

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
