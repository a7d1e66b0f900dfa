export const selfServeLounge = {
  PurchaseLoungeAccess: 'Attendez confortablement',
  PurchaseLoungeAccessInfo:
    'Des collations, des boissons et un siège tranquille avant de partir de <b>{{airport}}</b>.',
  LoungeAccessUnavailableTitle: 'Pas de salon pour ce vol',
  LoungeAccessUnavailableDescription:
    "Nous n'avons pas de salon à <b>{{airport}}</b> pour le moment. Vos autres vols en ont peut-être un.",
  LoungeTraveler: 'Voyageur',
  SelectSameLoungeAccess: 'Choisir un salon pour tout le monde',
  NoLoungeAvailable: 'Aucun salon offert à ce voyageur',
  LoungePurchased: 'Réservé',
  LoungeCartTitle: 'Accès aux salons',
  LoungeDetails: 'Vos salons',
  LoungeConfirmed: 'Réservé',
  LoungeNotAvailable: 'Non offert',
  LoungeNotSelected: 'Aucun choix',
  LoungeServiceFee: 'Frais de service',
  LoungePaymentConfirmation: 'Vérifier et payer',
};
