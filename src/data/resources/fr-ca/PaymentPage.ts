import type { GroupTexts } from '../texts';

export const paymentPageTexts: GroupTexts<'PaymentResources'> = {
  CreditOrDebitCard: 'Carte de crédit ou de débit',
  PayWithSavedCard: 'Payer avec une carte enregistrée',
  AddNewCard: 'Utiliser une autre carte',
  CardNumber: 'Numéro de carte *',
  NameOnCard: 'Nom sur la carte',
  ExpiryDate: 'Expire',
  CVV: 'CVV *',
  CVVTitle: 'Où est mon code de sécurité?',
  NoCvvNeeded: 'Aucun code de sécurité requis',
  CVVContent: 'Le code de sécurité (CVV) vous protège quand le vendeur ne voit pas votre carte.',
  CVVVisaTitle: 'Visa, Mastercard, Discover et autres',
  CVVVisaContent: 'Les 3 derniers chiffres au dos de la carte.',
  CVVAmexContent: 'Les 4 chiffres au recto, au-dessus du numéro de carte.',
  SaveThisCard: 'Enregistrer cette carte pour mon prochain voyage',
  BillingPhone: 'Téléphone de facturation',
  BillingAddress: 'Adresse de facturation',

  requiredcardNumber: 'Entrez le numéro de votre carte.',
  InvalidcardNumber: 'Ce numéro de carte n’est pas valide. Vérifiez-le.',
  InvalidsupportedCardType: 'Pour ce tarif, nous acceptons seulement ###. Utilisez une autre carte.',
  InvalidexpiryDate: 'Entrez la date de votre carte, par exemple 05/28.',
  ExpiredCard: 'Cette carte est expirée ou expire aujourd’hui. Vérifiez la date ou utilisez une autre carte.',
  requiredaccountHolder: 'Entrez le nom qui figure sur votre carte.',
  InvalidaccountHolder: 'Entrez le nom complet, comme sur votre carte.',
  InvalidaccountHolderFirstLastName: 'Entrez le prénom et le nom, comme sur votre carte.',
  InvalidaccountHolderLetters: 'Entrez le nom de votre carte avec les lettres de A à Z.',
  requiredcvvNumber: 'Entrez le code de sécurité de votre carte.',
  InvalidcvvNumber: 'Ce code de sécurité a trop ou trop peu de chiffres.',
  InvalidcardAmount: 'Entrez un montant entre 0,00 $ et #totalamount# $.',

  BillingInformation: 'Adresse de facturation',
  CountryLabel: 'Pays *',
  AddressLabel: 'Adresse *',
  City: 'Ville *',
  StateLabel: 'État',
  StateLabel1: 'Région',
  ChooseState: 'État *',
  ProvinceLabel: 'Province',
  ChooseProvince: 'Province *',
  ZipCode: 'Code ZIP *',
  PostalCode: 'Code postal *',
  Phone: 'Téléphone *',
  EmailLabel: 'Courriel *',
  ContactInformation: 'Coordonnées',
  ContactInformationMsg: 'La compagnie a besoin de votre numéro pour vous joindre si votre vol est modifié.',
  ContactInformationMsgChk: 'M’envoyer des textos sur mon voyage et vos offres',
  SmsConsentMsg1: 'Nous pouvons vous envoyer des textos sur votre réservation et nos offres.',
  SmsConsentMsg2:
    'Votre fournisseur peut les facturer. Répondez STOP pour ne plus en recevoir, à tout moment.',
  BookingConfirmation: 'Votre confirmation sera envoyée à cette adresse.',
  TpNotApplicable: 'Vous avez déjà une protection pour ce voyage.',
  TPExcludedForNYHI: 'La protection n’est pas offerte aux résidents d’Hawaï et de New York.',
  AffirmIs: 'Affirm est',
  LenderOnlyInCanada: 'offert seulement aux résidents du Canada',
  LenderOnlyInUS: 'offert seulement aux résidents des États-Unis',
  LenderNotInWV: 'indisponible pour les résidents de la Virginie-Occidentale',
  LenderNotInIA: 'indisponible pour les résidents de l’Iowa',
  residents: '.',
  PleaseChooseAnotherFormOfPaymentToContinue: 'Choisissez un autre mode de paiement.',

  CreateAccountManageTrip: 'Créez un compte pour gérer votre voyage',
  Optional: 'facultatif',
  PasswordLabel: 'Mot de passe',
  ShowPassword: 'Afficher le mot de passe',
  HidePassword: 'Masquer le mot de passe',
  PasswordRestrictions: 'Au moins 8 caractères, avec une lettre et un chiffre.',
  PasswordRefused:
    'Pour un nouveau compte, il faut de 8 à 30 lettres et chiffres, au moins un de chaque, sans accent, signe ni espace. Sinon, vous réservez sans compte.',

  Address: 'Entrez le numéro et la rue de votre adresse de facturation.',
  InvalidAddressMsg: 'Écrivez l’adresse avec les lettres de A à Z.',
  EnterCity: 'Entrez une ville.',
  State: 'Choisissez un État.',
  Province: 'Choisissez une province.',
  EnterZip: 'Entrez un code postal.',
  EnterPhoneNO: 'Entrez un numéro de téléphone de 8 à 15 chiffres.',
  EmailAddress: 'Entrez une adresse courriel valide.',
  BillingAddressError: 'Vérifiez la ville, l’État et le code postal.',
  CanadianAddressError: 'Vérifiez la ville, la province et le code postal.',
  BillingAddressError1: 'À vérifier : ',
  WrongCity: 'ville',
  WrongState: 'État',
  WrongProvince: 'province',
  WrongZip: 'code ZIP',
  WrongPostalCode: 'code postal',
  AndBetween: ' et ',

  CreditCardInformation: 'Comment voulez-vous payer?',
  SecuredTransaction: 'Paiement sécurisé',
  EasyMonthlyPayments: 'Paiements mensuels faciles',
  PayBrighteasyinstallments: 'Payer en versements faciles',
  PaymentPolicy: 'Politique de paiement',
  PrivacyPolicy: 'Confidentialité',

  BookBeforeTicketsRunOut: 'Réservez avant qu’il ne reste plus de billets!',
  TimerMessage: '– c’est le temps pendant lequel nous gardons en général ce prix.',
  TimerTooltipData:
    'Les places et les prix changent sans cesse. Nous gardons ce que vous voyez aussi longtemps que la compagnie le permet, et vous avisons de tout changement.',
  PaymentWithAffirmWasUnsuccessful: 'Votre paiement avec Affirm n’a pas abouti.',
  ReviewTripDetails: 'Vérifiez votre voyage',
  NameVerification:
    'Les noms doivent correspondre à la pièce d’identité que chaque voyageur présente à l’aéroport.',
  ThisIteneraryA: 'Cet itinéraire passe par un',
  PleaseCheckThisBox: 'Cochez cette case : je sais que ces vols diffèrent de ma recherche.',
  ResortFeeBefore: 'Un supplément hôtelier de',
  ResortFeeAfter: 'par jour s’applique (non compris dans le prix du forfait), à payer à l’hôtel.',

  TechnicalError:
    'Votre réservation n’a pas pu être terminée. Réessayez ou choisissez un autre mode de paiement.',
  IR_INSUFFICIENT_POINTS:
    'Vous n’avez plus assez de points pour cette réservation. Retirez-les ou utilisez-en moins.',
  CardNotChanged:
    'Nous n’avons pas pu changer votre carte. Votre vol est toujours réservé : réessayez ou utilisez une autre carte.',
  TotalChanged:
    'Votre total vient de passer à %s : rien n’est encore réservé. S’il vous convient, appuyez de nouveau sur le bouton.',
  PriceMissing:
    'Nous attendons encore le prix d’un élément que vous avez choisi, comme un surclassement, un code ou un extra. Rien n’a été réservé : veuillez réessayer dans un instant.',
  NotConnected:
    'Sans connexion à Internet, rien n’a pu être envoyé. Une fois en ligne, appuyez de nouveau sur le bouton.',
  TravelersNotSaved:
    'Les noms des voyageurs ne nous sont pas parvenus : rien n’a été réservé. Veuillez réessayer dans un instant.',
  ApprovedPressAgain:
    'Votre paiement est approuvé, mais votre vol n’est pas encore réservé. Appuyez de nouveau sur le bouton, avec le même mode de paiement : vous ne payez pas deux fois.',
  ApprovedNotBooked:
    '%s1 a approuvé votre paiement de %s2, mais rien n’a été réservé avec celui-ci. Pour réserver ce vol, allez à sa page de paiement, choisissez %s1 et appuyez sur le bouton.',
  ApprovedInVain:
    '%s1 a approuvé votre paiement de %s2, mais ce tarif vient d’être épuisé : rien n’est réservé. Veuillez demander à %s1 d’annuler ce paiement, puis choisissez un autre vol.',
  ApprovedAfterSession:
    '%s1 a approuvé votre paiement de %s2, mais votre session avait pris fin : rien n’est réservé. Veuillez demander à %s1 d’annuler ce paiement, puis réservez de nouveau votre vol.',
  UnusedPayment:
    '%s1 a approuvé votre paiement de %s2, et rien n’a encore été réservé avec celui-ci. Pour l’utiliser, réservez ce vol avec %s1. Pour payer autrement, abandonnez ce paiement et appuyez encore une fois sur le bouton.',
  UnusablePayment:
    '%s1 a déjà approuvé un paiement de %s2, qui ne peut pas être utilisé ici. Veuillez demander à %s1 de l’annuler. Pour payer de nouveau avec %s1, abandonnez ce paiement et appuyez encore une fois sur le bouton.',
  DropPayment: 'Abandonner ce paiement',
  CardChangeNotKnownYet:
    'Nous ne savons pas encore si votre nouvelle carte a été acceptée. Votre vol est toujours réservé. Appuyez de nouveau sur « %s » : nous vérifions d’abord, et ne débitons jamais deux cartes.',
  ApplePayNewPriceNotPaid:
    'Le nouveau prix n’a pas été payé avec Apple Pay : votre vol n’est donc pas réservé. Vous pouvez le choisir de nouveau ou en prendre un autre.',
  BookingNotKnownYet:
    'Nous ne savons pas encore si votre vol est réservé. Attendez deux minutes, puis appuyez de nouveau sur « %s » : nous vérifions d’abord, et ne réservons jamais deux fois.',
  LastBookingNotKnownYet:
    'Nous ne savons pas encore si votre dernier vol est réservé : consultez vos voyages et vos courriels avant de le réserver de nouveau.',
  OtherFlightSentBefore:
    'Vous avez réservé un autre vol il y a peu. Voici où en est cette réservation. Le vol que vous avez ouvert depuis n’est pas réservé.',
  SameFlightsSentBefore:
    'Vous avez réservé ces vols il y a peu. Voici où en est cette réservation. Une fois qu’elle sera réglée, vous pourrez les réserver de nouveau pour d’autres personnes.',
  SameFlightsNotKnownYet:
    'Vous avez réservé ces vols il y a peu, et nous ne savons pas encore si cette réservation a abouti. Consultez vos voyages et vos courriels avant de les réserver une autre fois.',
  ContinueAnyway: 'Continuer quand même',
  SessionOverNotBooked:
    'Votre session avait pris fin : rien n’a été réservé ni débité. Vérifiez votre vol, puis réservez-le de nouveau.',
  SessionOverWhileBooking:
    'Votre session a pris fin pendant la réservation de votre vol. Nous ne savons pas encore s’il est réservé : consultez vos voyages et vos courriels avant de le réserver de nouveau.',
  FareSoldOut:
    'Votre vol a été vendu avant d’être réservé. Rien n’a été débité. Veuillez en chercher un autre.',
  NoLongerIncluded: 'Le prix ne comprend plus : %s.',
  FareNotLoaded: 'Nous n’avons pas pu charger ce tarif. Réessayez ou choisissez-en un autre.',
  NewPriceNotLoaded:
    'Nous n’avons pas pu charger le nouveau prix. Réessayez. Avant le paiement, nous vérifions quel prix est valable.',
  PriceChecked: 'Nous avons vérifié le prix : votre total est maintenant de %s.',

  TermsContentMsg3: 'En réservant, vous acceptez les règles de votre tarif',
  SEE: 'voir',
  TermsContentMsg9: 'Les billets ne peuvent pas être cédés à une autre personne.',
  TicketCancelled: 'Annulation :',
  MFree: 'sans frais',
  Free: 'sans frais',
  AFee: 'avec des frais',
  TermsContentMsg4: 'jusqu’à {hours} après la réservation.',
  Four: '4 heures',
  TwentyFour: '24 heures',
  TermsContentMsg5: 'Pour les modifications et annulations ultérieures, voir',
  OurFee: 'nos frais',
  PostTicketingFees: 'nos frais après l’émission du billet',
  TermsContentMsg6:
    'Tous les prix sont pour tout le groupe et comprennent les taxes et nos frais de service.',
};
