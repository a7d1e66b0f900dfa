export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Tu tarjeta de crédito actual dejará de aceptarse a finales de junio de 2024. Usa otra tarjeta para evitar inconvenientes.',
  ClickHere: 'Más información',
};

export const cardFormTexts = {
  requiredcardNumber: 'Escribe un número de tarjeta válido.',
  InvalidcardNumber: 'Escribe un número de tarjeta válido.',
  InvalidsupportedCardType: 'Para esta tarifa solo aceptamos tarjetas ###.',
  InvalidexpiryDate: 'La fecha de vencimiento no es válida.',
  requiredaccountHolder: 'Escribe el nombre del titular de la tarjeta.',
  InvalidaccountHolder: 'El nombre del titular debe tener al menos 3 letras.',
  InvalidaccountHolderFirstLastName: 'Escribe el nombre y el apellido del titular.',
  requiredcvvNumber: 'El código de seguridad no es válido.',
  InvalidcvvNumber: 'El código de seguridad no es válido.',
  ...cardNoticeTexts,
  EnterCardNumber: 'Número de tarjeta',
  NameOnNewCard: 'Nombre en la tarjeta',
  EnterExpiry: 'Vencimiento (MM/AA)',
  EnterCvv: 'Código (CVV)',
  CardEndingWith: 'Tarjeta terminada en',
};
