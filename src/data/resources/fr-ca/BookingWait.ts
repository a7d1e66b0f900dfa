import type { GroupTexts } from '../texts';

export const bookingWaitTexts = {
  ChosenWell: 'Vous avez bien choisi!',
  PrepareBooking: 'Nous réservons votre voyage auprès de la compagnie.',
  LongWait:
    'C’est plus long que d’habitude. Nous ne savons pas encore si votre vol est réservé et continuons de vérifier. Vous pouvez quitter cette page : la réponse sera envoyée à %s. Veuillez ne pas réserver le vol de nouveau avant de l’avoir reçue.',
  BookedWithoutPage:
    'Votre vol est réservé. Vous recevrez la confirmation par courriel, et le voyage figure parmi vos voyages.',
  ProtectionToBuy:
    'Votre vol est réservé. La protection voyage que vous avez ajoutée n’est pas encore achetée : continuez pour l’acheter maintenant, ou ajoutez-la plus tard au voyage, parmi vos voyages.',
  ProtectionNotBought:
    'La protection voyage que vous avez ajoutée n’a pas été achetée. Vous pouvez encore l’y ajouter.',
  ProtectionNotBoughtYet:
    'La protection voyage que vous avez ajoutée n’a pas été achetée. Une fois votre vol réservé et payé, vous pourrez l’ajouter au voyage, parmi vos voyages.',
  ProtectionAfterCard:
    'La protection voyage que vous avez ajoutée n’est pas encore achetée : elle le sera après la nouvelle carte.',
  ProtectionDearer:
    'La protection voyage coûte maintenant plus cher que lorsque vous l’avez ajoutée : nous l’avons donc retirée. Vous pouvez l’ajouter de nouveau au nouveau prix.',
  NotBookedElsewhere:
    'Le vol que vous avez essayé de réserver plus tôt n’a finalement pas été réservé. Si vous le voulez toujours, veuillez le chercher de nouveau.',
  AnswerNeeded:
    'Le vol que vous avez essayé de réserver plus tôt n’est pas encore réservé : il attend une réponse de votre part. Si vous en avez réservé un autre depuis, vous n’avez pas besoin de répondre.',
  CardWantedElsewhere:
    'Votre vol est réservé, mais votre carte a été refusée. Pour le garder, choisissez de nouveau le pays où vous l’avez réservé : vous pourrez y entrer une autre carte.',
  YourEmail: 'votre adresse courriel',

  ProtectTrip: 'Protégez votre voyage',
  SomethingOutOfControl: 'Certaines choses ne dépendent pas de vous. Le régime vous aide en cas de :',
  ViewPlanSummaryText: 'Voir le résumé du régime',
  PlanUnExpected: 'Soyez prêt à l’imprévu',
  ProtectCostTrip: 'Protégez ce que votre voyage vous a coûté',
  CreditEnding: 'Votre carte se terminant par',
  WillCharged: 'sera débitée de',
  AddProtection: 'Ajouter la protection pour',
  SkipTravelProtection: 'Continuer sans protection',
  BookingInprogress: 'Très bien. Votre réservation est en cours.',

  CheckBelow: 'Vérifiez votre réservation',
  Okay: 'OK',
  Sorry: 'Désolés, nous n’avons pas pu',
  Process: 'traiter',
  OrderInfo: 'votre commande. Il y a une erreur dans les',
  CardInfo: 'données de votre carte.',
  EnterCorrectInformation: 'Corrigez-les et réessayez.',
  CardDeclined: 'Votre banque a refusé la carte.',
  CardDecline: 'Essayez une autre carte, ou demandez à votre banque d’autoriser le paiement.',
  DearClient: 'Cher voyageur,',
  BillingCountryCard: 'le pays de facturation ne correspond pas au pays d’émission de votre carte.',
  DifferentcountryCard: 'Corrigez le pays de facturation ou utilisez une autre carte.',
  ThirdPartyBookings: 'pour ce vol, la carte doit appartenir à l’un des voyageurs.',
  FirstPartyCard: 'Utilisez la carte d’une personne qui voyage.',
  FinalStep: 'Une dernière étape : votre banque n’a pas pu confirmer la carte.',
  ValidcardNumber: 'Vérifiez le numéro de la carte ou utilisez une autre carte.',
  DUPLICATEBOOKINGS: 'Vous avez déjà réservé ce voyage.',
  ViewPreviousBookings: 'VOIR MES RÉSERVATIONS',
  CorrectEmailAddress: 'Votre adresse courriel ne semble pas exister. Veuillez la corriger.',

  SimilarBooking: 'Vous avez une réservation semblable',
  SimilarBookingMsg: 'Vous avez déjà réservé un voyage comme celui-ci.<br />Que voulez-vous faire?',
  ViewExisting: 'Voir ma réservation',
  ContinueNewBooking: 'Réserver aussi celui-ci',
  SimilarBookingMsg1: 'Vous hésitez?<br />Nos agents vous aident volontiers.',
  TalkAgent: 'Parler à un agent',

  FareChange: 'Le prix a changé',
  OldFare: 'Ancien prix',
  NewFare: 'Nouveau prix',
  RewardsRedeemed: 'Points échangés',
  FareChangeMessage: 'vérifie chaque tarif auprès de la compagnie, et celui-ci vient de changer.',
  FareChangeMessage1: 'Acceptez le nouveau prix pour terminer votre réservation, ou choisissez un autre vol.',
  AcceptPrice: 'Accepter le nouveau prix',
  SelectNewFlight: 'Choisir un autre vol',
  NewPriceCharging: 'Le nouveau prix est porté à votre carte',

  // a booking whose card was declined
  BookingHeaderText: 'Votre numéro de réservation : ',
  CcdHeaderText: 'Votre carte a été refusée',
  CcdHaederMsg: 'Votre vol est réservé, mais pas encore payé. <b>Entrez une autre carte</b> pour le garder.',

  // paying for a replacement fare with the same card
  PaymentDetails: 'Détails du paiement',
  ChangeMsg: 'Nous débiterons',
  ToTheCard: 'de la carte',
  EndingCardMsg: 'se terminant par',
  ChangePaymentInfo: 'Voulez-vous payer autrement?',
  Change: 'Modifier',
  AddInsurance: 'Ajouter l’assurance',
  StayUpdated: 'Rester au courant de votre vol?',
  NotificationsTell:
    'Activez les notifications pour recevoir des nouvelles de votre vol, nos meilleures offres et plus encore',
  YesPlease: 'Oui, volontiers!',
  NotNow: 'Pas maintenant',
  MayNotify: '« #AppName# » souhaite vous envoyer des notifications',
  WhatNotificationsDo:
    'Les notifications peuvent comprendre des alertes, des sons et des pastilles. Vous pouvez les configurer dans les réglages.',
  DontAllow: 'Ne pas autoriser',
  Allow: 'Autoriser',
} satisfies GroupTexts<'PaymentResources'>;

export const lostUpgradeTexts = {
  from: 'de',
  TripOneway: 'vol aller simple',
  TripRoundtrip: 'vol aller-retour',
  TripMulticity: 'vol multidestination',
  unableToBookUpsell: 'Nous n’avons pas pu réserver le surclassement de votre',
  realTimeAvailability:
    'Les places se vendent en temps réel, et les dernières places surclassées viennent de partir.',
  youCanComplete: 'Vous pouvez encore prendre le tarif',
  fareOnYour: 'pour votre',
  UpsellSoldoutFor: 'au prix de',
  seeMoreFlightsResults: 'ou voir d’autres vols.',
  acceptPriceChange: 'Continuer avec',
  SeeMoreFlights: 'Voir d’autres vols',

  // other fares to choose from after the fare sold out
  SoldoutMsg: 'Le tarif choisi s’est épuisé pendant la réservation. Rien n’a été facturé.',
  GoodNewsMsg: 'Bonne nouvelle : ces tarifs sont encore offerts',
  SelectSoldoutMsg: 'Choisissez-en un et réservez-le avec la même carte.',
  SelectAndPayMsg: 'Choisissez-en un, puis votre mode de paiement.',
  SearchAgain: 'Relancer',
} satisfies GroupTexts<'ListingResources'>;
