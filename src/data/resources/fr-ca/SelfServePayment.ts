export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Votre carte de crédit actuelle ne sera plus acceptée à la fin de juin 2024. Veuillez utiliser une autre carte.',
  ClickHere: 'En savoir plus',
  OwnCreditCard: 'Carte de crédit Zentaro',
};

export const cardFormTexts = {
  requiredcardNumber: 'Veuillez entrer un numéro de carte valide.',
  InvalidcardNumber: 'Veuillez entrer un numéro de carte valide.',
  InvalidsupportedCardType: 'Pour ce tarif, nous acceptons seulement les cartes ###.',
  InvalidexpiryDate: 'La date d’expiration n’est pas valide.',
  ExpiredCard: 'Cette carte est expirée ou expire aujourd’hui. Vérifiez la date ou utilisez une autre carte.',
  requiredaccountHolder: 'Veuillez entrer le nom du titulaire de la carte.',
  InvalidaccountHolder: 'Le nom du titulaire doit compter au moins 3 lettres.',
  InvalidaccountHolderFirstLastName: 'Veuillez entrer le prénom et le nom du titulaire.',
  InvalidaccountHolderLetters: 'Entrez le nom de votre carte avec les lettres de A à Z.',
  requiredcvvNumber: 'Le code de sécurité n’est pas valide.',
  InvalidcvvNumber: 'Le code de sécurité n’est pas valide.',
  ...cardNoticeTexts,
  EnterCardNumber: 'Numéro de carte',
  NameOnNewCard: 'Nom sur la carte',
  EnterExpiry: 'Expiration (MM/AA)',
  EnterCvv: 'Code (CVV)',
  CardEndingWith: 'Carte se terminant par',
  SavedCardTab: 'Carte enregistrée',
  NewCardTab: 'Nouvelle carte',
};

export const paymentDoubtTexts = {
  PurchaseUnconfirmedFeedback:
    'Nous ne savons pas encore si tout a été réservé. Ne payez pas de nouveau pour l’instant : vos achats figurent dans votre réservation d’ici quelques minutes.',
  PurchaseSignedOutFeedback:
    'Votre session a pris fin avant que nous ayons pu terminer. Ce qui ne figure pas dans votre réservation n’a été ni acheté ni facturé. Ouvrez une session et réessayez.',
  PurchaseNotSentFeedback:
    'Nous n’avons pas pu terminer votre achat. Ce qui ne figure pas dans votre réservation n’a été ni acheté ni facturé. Vérifiez votre connexion et réessayez.',
  LeftBeforePayment:
    'Votre vol est parti : ce que vous aviez choisi pour ce vol ne peut plus être acheté. Rien n’a été débité. S’il reste autre chose dans votre panier, vérifiez le nouveau total avant de payer.',
  BoughtBeforePayment:
    'Vous alliez payer quelque chose que votre réservation comprend déjà : rien n’a été débité. S’il reste autre chose dans votre panier, vérifiez le nouveau total avant de payer.',
  NothingLeftToPay:
    'Votre réservation comprend déjà tout ce que contenait votre panier : il ne reste rien à payer.',
  SignedOutWhilePayingTitle: 'Votre session a pris fin',
  SignedOutWhilePayingText:
    'Nous ne savons pas encore si votre dernier paiement a été accepté. Nous vous le dirons dès que possible. Ne payez pas de nouveau pour l’instant : une fois votre session ouverte, vos achats figureront dans votre réservation.',
  PaymentUnderWay: 'Paiement en cours',
  PaymentUnderWayTitle: 'Votre paiement est en cours',
  PaymentUnderWayText:
    'Ceci est en train d’être payé et ne peut donc pas être modifié. Nous vous dirons dans un instant ce qu’il en est.',
  PaymentNewsTitle: 'À propos de votre dernier paiement',
  PaymentDoubtTitle: 'Votre dernier paiement a peut-être été accepté',
  PaymentDoubtText:
    'Ne payez pas encore de nouveau : vos achats peuvent mettre quelques minutes à figurer dans votre réservation.',
  CheckPaymentAgain: 'Vérifier de nouveau',
  GetHelpWithPayment: 'Obtenir de l’aide',
  PayAgainTitle: 'Voulez-vous payer de nouveau?',
  PayAgainText:
    'Votre réservation n’indique toujours pas votre dernier paiement. S’il était finalement accepté, vous paieriez deux fois.',
  PayAgain: 'Payer de nouveau',
  OfflineTitle: 'Vous êtes hors ligne',
  OfflineText: 'Connectez-vous à Internet pour payer.',
};
