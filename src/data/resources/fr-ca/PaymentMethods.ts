import type { GroupTexts } from '../texts';

export const paymentMethodTexts: GroupTexts<'PaymentResources'> = {
  NewMethod: 'nouveau',

  ProvideBillingAddress: 'Entrez votre adresse de facturation ci-dessous',
  AvailableOnlyToUSResidents: 'Offert aux résidents des États-Unis seulement',

  PayBrightBuyNowMessage: 'Réservez maintenant, payez plus tard.',
  PayBrightZentaroMessage:
    'Choisissez vos versements à la page suivante. Vous voyez tous les frais avant d’accepter.',
  PaybrightEnterBillingAddressMessage: 'Entrez votre adresse de facturation comme sur votre relevé bancaire.',

  PayPalAccount: 'Vous payez avec le compte PayPal',
  PayPalAccount1: 'Vérifiez vos renseignements de facturation, puis appuyez sur',
  PayPalAccount2: 'pour terminer.',
  PayPalAccount4: 'Votre paiement avec PayPal n’a pas abouti.',
  PayPalUsAccount: 'Nécessite un compte PayPal aux États-Unis',
  PayPalNewTotal: 'Votre total a changé. Confirmez-le de nouveau avec PayPal.',

  VenmoEasy: 'Payer avec Venmo, c’est facile!',
  VenmoBillingFirst: 'Entrez vos renseignements de facturation ci-dessous, puis appuyez sur',
  VenmoButton: 'pour terminer votre achat avec Venmo.',
  VenmoNeedsApp:
    'Il vous faut l’application Venmo. Si vous ne l’avez pas, nous vous menons à la page de téléchargement.',
  VenmoErrorMsg:
    'Vous avez quitté Venmo avant de payer. Appuyez de nouveau, ou choisissez un autre mode de paiement.',
  VenmoErrorMsgShort: 'Votre paiement avec Venmo n’a pas abouti. Choisissez un autre mode de paiement.',

  ApplePayErrorMsg: 'Le paiement avec Apple Pay n’a pas abouti. Choisissez un autre mode de paiement.',
  ApplePayLacksDetails: 'Il manque des renseignements à votre paiement. Complétez-les, puis réessayez.',
  ApplePayNotFinished: 'Votre paiement n’est pas encore terminé',
};
