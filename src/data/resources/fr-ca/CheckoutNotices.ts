import type { GroupTexts } from '../texts';

export const checkoutNoticeTexts: GroupTexts<'PaymentResources'> = {
  PriceChangedVerify: 'Le prix a changé',
  VerifyPriceChangeMessage:
    'Les compagnies changent souvent leurs tarifs. Voici le prix le plus récent de vos vols.',
  AvgPerPassenger: 'moy. par voyageur',
  PerPassenger: 'par voyageur',

  RyanDisclaimerHeader: 'Les règles de cette compagnie :',
  OneCarrybagAllowed: 'Un petit bagage de cabine est compris.',
  OnlineCheckOpens: 'L’enregistrement en ligne ouvre 24 heures avant le départ.',
  OnlineCheckCloses: 'L’enregistrement en ligne ferme 2 heures avant le départ.',
  AirportCheckinCost: 'La compagnie facture l’enregistrement à l’aéroport.',

  GreatJob: 'Bon choix!',
  ThisFlight: 'Ce vol coûte moins que ce que d’autres ont payé',
  AndComesWithOur: 'et comprend notre',
  Book_now: 'Réservez maintenant avec notre',
  Cancellation24: 'la possibilité d’annuler dans les 24 heures.',
  GoldOrPlatinum24Cancellation: 'l’annulation gratuite dans les 24 heures pour les membres de votre niveau.',
  FourHoursCancellation: 'possibilité d’annuler dans les 4 heures',
  DayCancellation: 'Annulation dans les 24 heures',
  GoldorPlatinumUserMsg: 'Annulation gratuite pour les membres de votre niveau',
  FreeCancelationToolTipMsg:
    'Moyennant des frais, vous pouvez annuler dans les 24 heures suivant la réservation.',
  CancelationMsgForGoldOrPlatinumUser:
    'En tant que membre de votre niveau, vous pouvez annuler dans les 24 heures suivant la réservation, et nous ne facturons aucuns frais.',
  DayCancellationMessage: 'En tant que membre de votre niveau, vous ne nous payez aucuns frais d’annulation.',
  DayCancellationMessage1:
    'Moyennant des frais, vous pouvez annuler dans les 4 heures suivant la réservation.',
  DayCancellationMessage2: 'Tout le voyage est annulé, pour tous les voyageurs.',
  DayCancellationMessage3: 'Annulez en ligne ou appelez-nous avant la fin du délai.',
  DayCancellationMessage4: 'Nous remboursons la carte qui a servi au paiement.',
  MoreOnCancellation: 'En savoir plus sur l’annulation',

  RedeemYourPoints: 'Payez une partie de ce voyage avec vos points Kestrova',
  SaveNow: 'Économiser',
  SignInSaveNow: 'Me connecter et économiser',
  YourInstantRedemptionOffer: 'Vos points retirent',
  OffOurFeesApplied: 'de nos frais.',
  Undo: 'Annuler',
  PromoCodeKestrovaPoint:
    'Un code promo et des points Kestrova ne peuvent pas être combinés. Retirez le code pour utiliser vos points.',
  GiftCardKestrovaPoint:
    'Une carte-cadeau et des points Kestrova ne peuvent pas être combinés. Retirez la carte pour utiliser vos points.',
  InstantRedemptionOffer: 'Vos points paient aussi les extras',
  YouHaveThe: 'Vous avez',
  ValueOf: 'l’équivalent de',
  AvailableInKestrovaPoints: 'en points Kestrova.',
  AddOnsRedeem50: 'Utilisez-les pour les extras de ce voyage.',
  CloseTerms: 'OK',
};
