export const selfServeBoardingPass = {
  PassportFormLegend: 'Renseignements du passeport',
  PassportTraveler: 'Voyageur',
  Continue: 'Continuer',
  Proceed: 'Passer au paiement',
  PassportNumberPlaceholder: 'Lettres et chiffres',
  IssuingCountry: 'Pays de délivrance',
  SelectCountryLabel: 'Choisissez un pays',
  PaxCitizenCountryLabel: 'Pays de citoyenneté',
  PaxCitizenCountryPlaceholder: 'Choisissez un pays',
  PassportIssueDate: 'Date de délivrance',
  PassportExpiryDate: 'Date d’expiration',
  DateSelectionPlaceholder: 'JJ/MM/AAAA',
  CountryPickerPlaceholder: 'Chercher un pays',
  NoCountryFound: 'Aucun pays ne porte ce nom. Essayez avec moins de lettres.',

  PassportNumberInvalidLengthError:
    'Un numéro de passeport compte de {{min_length}} à {{max_length}} caractères.',
  PassportNumberInvalidError: 'Saisissez les lettres et les chiffres comme sur le passeport, sans espaces.',
  PassportIssuingCountryEmptyError: 'Choisissez le pays qui a délivré le passeport.',
  PassportPassengerCitizenshipCountryEmptyError: 'Choisissez le pays de citoyenneté.',
  PassportIssueDateEmptyError: 'Choisissez la date de délivrance.',
  PassportIssueDateGreaterThanExpiryDateError: 'La date de délivrance doit précéder la date d’expiration.',
  PassportIssueDateInvalidError: 'La date de délivrance doit être passée.',
  PassportExpiryDateEmptyError: 'Choisissez la date d’expiration.',
  PassportExpiryDateLessThanIssueDateError: 'La date d’expiration doit suivre la date de délivrance.',
  PassportExpiryDateInvalidError: 'Le passeport doit être valide jusqu’à la fin de votre voyage.',
  PassportNumberRepeatedError: 'Une autre personne du voyage a le même numéro de passeport.',
  PassportIssuedAfterBookingError: 'Le passeport doit avoir été délivré avant la réservation de ce voyage.',
  PassportDetailsInvalid: 'Veuillez saisir des renseignements valides.',

  FreeCheckIn: 'S’enregistrer gratuitement',
  CheckInRefusedNextStep:
    'Revenez en arrière pour vérifier les renseignements du passeport, ou réessayez dans quelques minutes. Vous pouvez aussi vous enregistrer auprès de votre compagnie aérienne.',
  BoardingPassUnavailableMessage:
    'Vous ne pouvez pas obtenir votre carte d’embarquement ici. La plupart des compagnies aériennes ouvrent leur enregistrement 24 heures avant le départ\u00a0: utilisez votre numéro de confirmation sur leur site ou dans leur application.',
  BoardingPassCopyText: 'Copier',
  CheckInUnderWay:
    "Nous réservons votre enregistrement. Cela peut prendre une minute, et vous n'avez rien d'autre à payer.",
  BoardingPassPendingMessage:
    'Votre enregistrement est réservé. Nous vous enregistrons dès que la compagnie aérienne l’ouvre, en général 24 heures avant le départ. Vos cartes d’embarquement apparaîtront alors ici.',
  BoardingPassPendingNotificationMessage:
    'Votre enregistrement est réservé. Nous vous enregistrons dès que la compagnie aérienne l’ouvre, en général 24 heures avant le départ. Nous vous aviserons quand vos cartes d’embarquement seront ici.',

  BoardingPassConfirmationNumberLabel: 'Confirmation de la compagnie',
  BoardingPassFlightNumberLabel: 'Vol',
  BoardingPassDayDifferenceSingular: 'Arrivée {{days}} jour plus tard',
  BoardingPassDayDifferencePlural: 'Arrivée {{days}} jours plus tard',
  BoardingTime: 'Embarquement',
  DepartTime: 'Départ',
  ArrivalTime: 'Arrivée',
  PNR: 'Confirmation',
  BoardingPassCode: 'Code de la carte d’embarquement',
  BoardingPassCodeFailed: 'Le code ne s’est pas chargé.',
  View: 'Voir',
  AddToAppleWallet: 'Ajouter à Apple Wallet',
  BoardingPassViewAndDownload: 'Voir et télécharger',
  BoardingPassPDFName: 'Carte d’embarquement',
  BoardingPassShareTitle: 'Votre carte d’embarquement',
  BoardingPassViewAndDownloadFailedMessage:
    'Nous n’avons pas pu ouvrir votre carte d’embarquement. Veuillez réessayer.',
  BoardingPassAddToAppleWalletFailedMessage:
    'Nous n’avons pas pu ajouter votre carte d’embarquement à Wallet. Veuillez réessayer.',
  SelectPassengerLabel: 'Choisissez un voyageur',
};
