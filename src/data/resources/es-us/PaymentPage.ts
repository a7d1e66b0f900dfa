import type { GroupTexts } from '../texts';

export const paymentPageTexts: GroupTexts<'PaymentResources'> = {
  CreditOrDebitCard: 'Tarjeta de crédito o débito',
  PayWithSavedCard: 'Pagar con una tarjeta guardada',
  AddNewCard: 'Usar otra tarjeta',
  CardNumber: 'Número de tarjeta *',
  NameOnCard: 'Nombre en la tarjeta',
  ExpiryDate: 'Vence',
  CVV: 'CVV *',
  CVVTitle: '¿Dónde está mi código de seguridad?',
  NoCvvNeeded: 'No hace falta el código de seguridad',
  CVVContent: 'El código de seguridad (CVV) te protege cuando el vendedor no ve tu tarjeta.',
  CVVVisaTitle: 'Visa, Mastercard, Discover y otras',
  CVVVisaContent: 'Los 3 últimos dígitos al dorso de la tarjeta.',
  CVVAmexContent: 'Los 4 dígitos del frente, sobre el número de la tarjeta.',
  SaveThisCard: 'Guardar esta tarjeta para mi próximo viaje',
  BillingPhone: 'Teléfono de facturación',
  BillingAddress: 'Dirección de facturación',

  requiredcardNumber: 'Escribe el número de tu tarjeta.',
  InvalidcardNumber: 'Este número de tarjeta no es correcto. Revísalo.',
  InvalidsupportedCardType: 'Para esta tarifa solo aceptamos ###. Usa otra tarjeta.',
  InvalidexpiryDate: 'Escribe la fecha de tu tarjeta, por ejemplo 05/28.',
  ExpiredCard: 'Esta tarjeta ya venció o vence hoy. Revisa la fecha o usa otra tarjeta.',
  requiredaccountHolder: 'Escribe el nombre que aparece en tu tarjeta.',
  InvalidaccountHolder: 'Escribe el nombre completo, como aparece en tu tarjeta.',
  InvalidaccountHolderFirstLastName: 'Escribe nombre y apellido, como aparecen en tu tarjeta.',
  InvalidaccountHolderLetters: 'Escribe el nombre de tu tarjeta con las letras de la A a la Z.',
  requiredcvvNumber: 'Escribe el código de seguridad de tu tarjeta.',
  InvalidcvvNumber: 'A este código de seguridad le faltan o le sobran dígitos.',
  InvalidcardAmount: 'Escribe una cantidad entre $0.00 y $#totalamount#.',

  BillingInformation: 'Datos de facturación',
  CountryLabel: 'País *',
  AddressLabel: 'Dirección *',
  City: 'Ciudad *',
  StateLabel: 'Estado',
  StateLabel1: 'Estado',
  ChooseState: 'Estado *',
  ProvinceLabel: 'Provincia',
  ChooseProvince: 'Provincia *',
  ZipCode: 'Código ZIP *',
  PostalCode: 'C. postal *',
  Phone: 'Teléfono *',
  EmailLabel: 'Correo electrónico *',
  ContactInformation: 'Datos de contacto',
  ContactInformationMsg: 'La aerolínea necesita tu teléfono para avisarte si cambia tu vuelo.',
  ContactInformationMsgChk: 'Quiero mensajes de texto sobre mi viaje y ofertas',
  SmsConsentMsg1: 'Podemos enviarte mensajes de texto sobre tu reserva y nuestras ofertas.',
  SmsConsentMsg2: 'Tu operador puede cobrarlos. Responde STOP para dejar de recibirlos cuando quieras.',
  BookingConfirmation: 'Tu confirmación llegará a esta dirección.',
  TpNotApplicable: 'Ya compraste la protección para este viaje.',
  TPExcludedForNYHI: 'La protección no está disponible para residentes de Hawái y Nueva York.',
  AffirmIs: 'La opción Affirm está',
  LenderOnlyInCanada: 'limitada a residentes de Canadá',
  LenderOnlyInUS: 'limitada a residentes de Estados Unidos',
  LenderNotInWV: 'excluida para residentes de Virginia Occidental',
  LenderNotInIA: 'excluida para residentes de Iowa',
  residents: '.',
  PleaseChooseAnotherFormOfPaymentToContinue: 'Elige otra forma de pago.',

  CreateAccountManageTrip: 'Crea una cuenta para administrar tu viaje',
  Optional: 'opcional',
  PasswordLabel: 'Contraseña',
  ShowPassword: 'Mostrar la contraseña',
  HidePassword: 'Ocultar la contraseña',
  PasswordRestrictions: 'Al menos 8 caracteres, con una letra y un número.',
  PasswordRefused:
    'Para una cuenta nueva, usa de 8 a 30 letras y números, al menos uno de cada tipo, sin acentos, signos ni espacios. Si no, reservas sin cuenta.',

  Address: 'Escribe la calle y el número de tu dirección de facturación.',
  InvalidAddressMsg: 'Escribe la dirección con las letras de la A a la Z.',
  EnterCity: 'Escribe una ciudad.',
  State: 'Elige un estado.',
  Province: 'Elige una provincia.',
  EnterZip: 'Escribe un código postal.',
  EnterPhoneNO: 'Escribe un teléfono de 8 a 15 dígitos.',
  EmailAddress: 'Escribe una dirección de correo válida.',
  BillingAddressError: 'Revisa la ciudad, el estado y el código postal.',
  CanadianAddressError: 'Revisa la ciudad, la provincia y el código postal.',
  BillingAddressError1: 'Por revisar: ',
  WrongCity: 'ciudad',
  WrongState: 'estado',
  WrongProvince: 'provincia',
  WrongZip: 'código ZIP',
  WrongPostalCode: 'código postal',
  AndBetween: ' y ',

  CreditCardInformation: '¿Cómo quieres pagar?',
  SecuredTransaction: 'Pago seguro',
  EasyMonthlyPayments: 'Pagos mensuales fáciles',
  PayBrighteasyinstallments: 'Pagar en cuotas fáciles',
  PaymentPolicy: 'Política de pagos',
  PrivacyPolicy: 'Privacidad',

  BookBeforeTicketsRunOut: '¡Reserva antes de que se agoten los boletos!',
  TimerTime: '10 minutos',
  TimerMessage: 'es el tiempo que solemos mantener este precio.',
  TimerTooltipData:
    'Los asientos y los precios cambian todo el tiempo. Mantenemos lo que ves mientras la aerolínea nos deja, y te avisamos si algo cambia.',
  PaymentWithAffirmWasUnsuccessful: 'Tu pago con Affirm no se completó.',
  ReviewTripDetails: 'Revisa tu viaje',
  NameVerification: 'Los nombres deben coincidir con la identificación que cada viajero lleva al aeropuerto.',
  ThisIteneraryA: 'Este itinerario usa un',
  PleaseCheckThisBox: 'Marca esta casilla: sé que estos vuelos son distintos de los que busqué.',
  ResortFeeBefore: 'Se cobra un cargo del hotel de',
  ResortFeeAfter: 'por día (no incluido en el precio del paquete), que se paga en el hotel.',

  TechnicalError: 'No pudimos completar tu reserva. Inténtalo de nuevo o elige otra forma de pago.',
  IR_INSUFFICIENT_POINTS: 'Ya no tienes puntos suficientes para esta reserva. Quítalos o usa menos.',
  CardNotChanged:
    'No pudimos cambiar tu tarjeta. Tu vuelo sigue reservado: inténtalo de nuevo o usa otra tarjeta.',
  TotalChanged:
    'Tu total acaba de cambiar a %s y todavía no reservamos nada. Si estás de acuerdo, presiona el botón otra vez.',
  PriceMissing:
    'Aún esperamos el precio de algo que elegiste, como una mejora, un código o un extra. No reservamos nada: inténtalo de nuevo en un momento.',
  NotConnected:
    'Sin conexión a internet no se pudo enviar nada. Cuando tengas conexión, presiona el botón otra vez.',
  TravelersNotSaved:
    'Los nombres de los viajeros no nos llegaron y no reservamos nada. Inténtalo de nuevo en un momento.',
  ApprovedPressAgain:
    'Tu pago está aprobado, pero tu vuelo aún no está reservado. Presiona el botón otra vez, con la misma forma de pago: no pagas dos veces.',
  ApprovedNotBooked:
    '%s1 aprobó tu pago de %s2, pero no reservamos nada con él. Para reservar ese vuelo, ve a su página de pago, elige %s1 y presiona el botón.',
  ApprovedInVain:
    '%s1 aprobó tu pago de %s2, pero esta tarifa se acaba de agotar y no reservamos nada. Pide a %s1 que cancele ese pago y elige otro vuelo.',
  ApprovedAfterSession:
    '%s1 aprobó tu pago de %s2, pero tu sesión había terminado y no reservamos nada. Pide a %s1 que cancele ese pago y reserva tu vuelo de nuevo.',
  UnusedPayment:
    '%s1 aprobó tu pago de %s2 y aún no reservamos nada con él. Para usarlo, reserva ese vuelo con %s1. Para pagar de otra forma, descarta ese pago y presiona el botón una vez más.',
  UnusablePayment:
    '%s1 ya aprobó un pago de %s2, que no se puede usar aquí. Pide a %s1 que lo cancele. Para pagar otra vez con %s1, descarta ese pago y presiona el botón de nuevo.',
  DropPayment: 'Descartar ese pago',
  CardChangeNotKnownYet:
    'Aún no sabemos si tu nueva tarjeta fue aceptada. Tu vuelo sigue reservado. Presiona "%s" otra vez: primero lo revisamos, y nunca cobramos a dos tarjetas.',
  ApplePayNewPriceNotPaid:
    'El nuevo precio no se pagó con Apple Pay, así que tu vuelo no está reservado. Puedes elegirlo de nuevo o tomar otro.',
  BookingNotKnownYet:
    'Aún no sabemos si tu vuelo está reservado. Espera dos minutos y presiona "%s" otra vez: primero lo revisamos, y nunca reservamos dos veces.',
  LastBookingNotKnownYet:
    'Aún no sabemos si tu último vuelo está reservado: revisa tus viajes y tu correo antes de reservarlo de nuevo.',
  OtherFlightSentBefore:
    'Reservaste otro vuelo hace poco. Aquí ves cómo va esa reserva. El vuelo que abriste después no está reservado.',
  SameFlightsSentBefore:
    'Reservaste estos vuelos hace poco. Aquí ves cómo va esa reserva. Cuando termine, puedes reservarlos de nuevo para otras personas.',
  SameFlightsNotKnownYet:
    'Reservaste estos vuelos hace poco y aún no sabemos si esa reserva se completó. Revisa tus viajes y tu correo antes de reservarlos otra vez.',
  ContinueAnyway: 'Continuar de todos modos',
  SessionOverNotBooked:
    'Tu sesión había terminado, así que no reservamos ni cobramos nada. Revisa tu vuelo y resérvalo de nuevo.',
  SessionOverWhileBooking:
    'Tu sesión terminó mientras reservábamos tu vuelo. Aún no sabemos si está reservado: revisa tus viajes y tu correo antes de reservarlo de nuevo.',
  FareSoldOut: 'Tu vuelo se agotó antes de reservarlo. No cobramos nada. Busca otro, por favor.',
  NoLongerIncluded: 'El precio ya no incluye: %s.',
  FareNotLoaded: 'No pudimos cargar esta tarifa. Inténtalo de nuevo o elige otra.',
  NewPriceNotLoaded:
    'No pudimos cargar el precio nuevo. Inténtalo de nuevo. Antes de que pagues, comprobamos qué precio vale.',
  PriceChecked: 'Comprobamos el precio: tu total ahora es de %s.',

  TermsContentMsg3: 'Al reservar aceptas las reglas de tu tarifa',
  SEE: 'ver',
  TermsContentMsg9: 'Los boletos no se pueden pasar a otra persona.',
  TicketCancelled: 'Cancelación:',
  MFree: 'sin costo',
  Free: 'sin costo',
  AFee: 'con un cargo',
  TermsContentMsg4: 'hasta {hours} después de reservar.',
  Four: '4 horas',
  TwentyFour: '24 horas',
  TermsContentMsg5: 'Para cambios y cancelaciones posteriores, consulta',
  OurFee: 'nuestros cargos',
  PostTicketingFees: 'nuestros cargos después de emitir el boleto',
  TermsContentMsg6: 'Todos los precios son para todo el grupo e incluyen impuestos y nuestros cargos.',
};
