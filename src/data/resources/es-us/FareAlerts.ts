export const fareAlertTexts = {
  CreateFareAlertLabel: 'Crear una alerta de tarifa',
  CreateLabel: 'Crear alerta',
  EmailAddress: 'Correo electrónico',
  ErrorMsgForPromoCode: 'Escribe un correo electrónico válido.',
  FareAlertCreated: 'Tu alerta de tarifa está lista',
  FareAlertFailed:
    'No pudimos crear tu alerta de tarifa. Toca la campana encima de los vuelos para intentarlo de nuevo.',
  GetSpecialOffers: 'Las tarifas cambian rápido. Mira los precios más recientes para',
  PrivacyPolicy: 'Política de privacidad',
  RefreshResultText: 'Actualizar y recibir ofertas',
  RefreshResults: 'Actualizar resultados',
  SignUpFailed: 'No pudimos registrarte. Inténtalo de nuevo.',
  StartFreshSearch: 'Continuar con mi búsqueda',
  TermsAndConditions: 'Términos y condiciones',
  bfcmDisclaimer: 'Al escribir tu correo aceptas los documentos de ',
  bfcmDisclaimer1: 'y recibir nuestras ofertas por correo. Puedes cancelar cuando quieras.',
  fareAlertDescription: 'Te escribiremos cuando cambie el precio de',
};
