export const fareAlertTexts = {
  CreateFareAlertLabel: 'Créer une alerte de prix',
  CreateLabel: 'Créer l’alerte',
  EmailAddress: 'Adresse courriel',
  ErrorMsgForPromoCode: 'Veuillez entrer une adresse courriel valide.',
  FareAlertCreated: 'Votre alerte de prix est créée',
  FareAlertFailed:
    'Votre alerte de prix n’a pas pu être créée. Touchez la cloche au-dessus des vols pour réessayer.',
  GetSpecialOffers: 'Les tarifs changent vite. Voyez les derniers prix pour',
  PrivacyPolicy: 'Politique de confidentialité',
  RefreshResultText: 'Actualiser et recevoir des offres',
  RefreshResults: 'Actualiser les résultats',
  SignUpFailed: 'Nous n’avons pas pu vous inscrire. Veuillez réessayer.',
  StartFreshSearch: 'Continuer ma recherche',
  TermsAndConditions: 'Conditions générales',
  bfcmDisclaimer: 'En entrant votre courriel, vous acceptez les documents de ',
  bfcmDisclaimer1: 'et de recevoir nos offres par courriel. Vous pouvez vous désabonner en tout temps.',
  fareAlertDescription: 'Nous vous écrirons quand le prix changera pour',
};
