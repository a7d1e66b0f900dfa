export const cardNoticeTexts = {
  CreditCardNoLongerSupported:
    'Tu tarjeta de crédito actual dejará de aceptarse a finales de junio de 2024. Usa otra tarjeta para evitar inconvenientes.',
  ClickHere: 'Más información',
  OwnCreditCard: 'Tarjeta de crédito Zentaro',
};

export const cardFormTexts = {
  requiredcardNumber: 'Escribe un número de tarjeta válido.',
  InvalidcardNumber: 'Escribe un número de tarjeta válido.',
  InvalidsupportedCardType: 'Para esta tarifa solo aceptamos tarjetas ###.',
  InvalidexpiryDate: 'La fecha de vencimiento no es válida.',
  ExpiredCard: 'Esta tarjeta ya venció o vence hoy. Revisa la fecha o usa otra tarjeta.',
  requiredaccountHolder: 'Escribe el nombre del titular de la tarjeta.',
  InvalidaccountHolder: 'El nombre del titular debe tener al menos 3 letras.',
  InvalidaccountHolderFirstLastName: 'Escribe el nombre y el apellido del titular.',
  InvalidaccountHolderLetters: 'Escribe el nombre de tu tarjeta con las letras de la A a la Z.',
  requiredcvvNumber: 'El código de seguridad no es válido.',
  InvalidcvvNumber: 'El código de seguridad no es válido.',
  ...cardNoticeTexts,
  EnterCardNumber: 'Número de tarjeta',
  NameOnNewCard: 'Nombre en la tarjeta',
  EnterExpiry: 'Vencimiento (MM/AA)',
  EnterCvv: 'Código (CVV)',
  CardEndingWith: 'Tarjeta terminada en',
  SavedCardTab: 'Tarjeta guardada',
  NewCardTab: 'Tarjeta nueva',
};

export const paymentDoubtTexts = {
  PurchaseUnconfirmedFeedback:
    'Aún no sabemos si todo se completó. Por ahora no pagues de nuevo: lo que compraste aparece en tu reserva en unos minutos.',
  PurchaseSignedOutFeedback:
    'Tu sesión se cerró antes de que pudiéramos terminar. Lo que no aparece en tu reserva no se compró ni se te cobró. Inicia sesión e inténtalo de nuevo.',
  PurchaseNotSentFeedback:
    'No pudimos completar tu compra. Lo que no aparece en tu reserva no se compró ni se te cobró. Revisa tu conexión e inténtalo de nuevo.',
  LeftBeforePayment:
    'Tu vuelo ya salió, así que lo que elegiste para él ya no se puede comprar. No se te cobró nada. Si queda algo más en tu carrito, revisa el nuevo total antes de pagar.',
  BoughtBeforePayment:
    'Ibas a pagar algo que tu reserva ya incluye, así que no se te cobró nada. Si queda algo más en tu carrito, revisa el nuevo total antes de pagar.',
  NothingLeftToPay: 'Tu reserva ya incluye todo lo que había en tu carrito, así que no queda nada por pagar.',
  SignedOutWhilePayingTitle: 'Se cerró tu sesión',
  SignedOutWhilePayingText:
    'Aún no sabemos si tu último pago se realizó. Te avisaremos en cuanto lo sepamos. Por ahora no pagues de nuevo: cuando inicies sesión, tu reserva mostrará lo que compraste.',
  PaymentUnderWay: 'Pago en curso',
  PaymentUnderWayTitle: 'Tu pago está en curso',
  PaymentUnderWayText:
    'Esto se está pagando en este momento, así que no se puede cambiar. Enseguida te diremos cómo fue.',
  PaymentNewsTitle: 'Sobre tu último pago',
  PaymentDoubtTitle: 'Es posible que tu último pago se haya realizado',
  PaymentDoubtText:
    'Todavía no pagues de nuevo: tu reserva puede tardar unos minutos en mostrar lo que compraste.',
  CheckPaymentAgain: 'Comprobar de nuevo',
  GetHelpWithPayment: 'Obtener ayuda',
  PayAgainTitle: '¿Quieres pagar de nuevo?',
  PayAgainText:
    'Tu reserva aún no muestra tu último pago. Si ese pago se realizara después de todo, pagarías dos veces.',
  PayAgain: 'Pagar de nuevo',
  OfflineTitle: 'No tienes conexión',
  OfflineText: 'Conéctate a internet para pagar.',
};
