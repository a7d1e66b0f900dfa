export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Votre carte de crédit actuelle ne sera plus acceptée à la fin de juin 2024. Veuillez utiliser une autre carte.',
  ClickHere: 'En savoir plus',
};

export const cardFormTexts = {
  requiredcardNumber: 'Veuillez entrer un numéro de carte valide.',
  InvalidcardNumber: 'Veuillez entrer un numéro de carte valide.',
  InvalidsupportedCardType: 'Pour ce tarif, nous acceptons seulement les cartes ###.',
  InvalidexpiryDate: 'La date d’expiration n’est pas valide.',
  requiredaccountHolder: 'Veuillez entrer le nom du titulaire de la carte.',
  InvalidaccountHolder: 'Le nom du titulaire doit compter au moins 3 lettres.',
  InvalidaccountHolderFirstLastName: 'Veuillez entrer le prénom et le nom du titulaire.',
  requiredcvvNumber: 'Le code de sécurité n’est pas valide.',
  InvalidcvvNumber: 'Le code de sécurité n’est pas valide.',
  ...cardNoticeTexts,
  EnterCardNumber: 'Numéro de carte',
  NameOnNewCard: 'Nom sur la carte',
  EnterExpiry: 'Expiration (MM/AA)',
  EnterCvv: 'Code (CVV)',
  CardEndingWith: 'Carte se terminant par',
};
