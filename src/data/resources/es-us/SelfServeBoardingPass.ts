export const selfServeBoardingPass = {
  PassportFormLegend: 'Datos tal como aparecen en el pasaporte',
  PassportTraveler: 'Viajero',
  Continue: 'Continuar',
  Proceed: 'Continuar al pago',
  PassportNumberPlaceholder: 'Letras y números',
  IssuingCountry: 'País de emisión',
  SelectCountryLabel: 'Selecciona un país',
  PaxCitizenCountryLabel: 'País de ciudadanía',
  PaxCitizenCountryPlaceholder: 'Selecciona un país',
  PassportIssueDate: 'Fecha de emisión',
  PassportExpiryDate: 'Fecha de vencimiento',
  DateSelectionPlaceholder: 'MM/DD/AAAA',
  CountryPickerPlaceholder: 'Busca un país',
  NoCountryFound: 'Ningún país tiene ese nombre. Prueba con menos letras.',

  PassportNumberInvalidLengthError:
    'El número de pasaporte tiene entre {{min_length}} y {{max_length}} caracteres.',
  PassportNumberInvalidError: 'Escribe las letras y los números como están en el pasaporte, sin espacios.',
  PassportIssuingCountryEmptyError: 'Selecciona el país que emitió el pasaporte.',
  PassportPassengerCitizenshipCountryEmptyError: 'Selecciona el país de ciudadanía.',
  PassportIssueDateEmptyError: 'Selecciona la fecha de emisión.',
  PassportIssueDateGreaterThanExpiryDateError:
    'La fecha de emisión debe ser anterior a la fecha de vencimiento.',
  PassportIssueDateInvalidError: 'La fecha de emisión debe ser una fecha pasada.',
  PassportExpiryDateEmptyError: 'Selecciona la fecha de vencimiento.',
  PassportExpiryDateLessThanIssueDateError:
    'La fecha de vencimiento debe ser posterior a la fecha de emisión.',
  PassportExpiryDateInvalidError: 'El pasaporte debe estar vigente hasta el final de tu viaje.',
  PassportNumberRepeatedError: 'Otro viajero tiene el mismo número de pasaporte.',
  PassportIssuedAfterBookingError: 'El pasaporte debe haberse emitido antes de que reservaras este viaje.',
  PassportDetailsInvalid: 'Ingresa datos válidos.',

  FreeCheckIn: 'Hacer el check-in gratis',
  CheckInRefusedNextStep:
    'Vuelve atrás para revisar los datos del pasaporte o inténtalo de nuevo en unos minutos. También puedes hacer el check-in con tu aerolínea.',
  BoardingPassUnavailableMessage:
    'Aquí no puedes obtener tu pase de abordar. La mayoría de las aerolíneas abren su check-in 24 horas antes de la salida: usa tu número de confirmación en su sitio o en su aplicación.',
  BoardingPassCopyText: 'Copiar',
  CheckInUnderWay: 'Estamos reservando tu check-in. Puede tardar un minuto y no tienes que pagar nada más.',
  BoardingPassPendingMessage:
    'Tu check-in está reservado. Lo hacemos en cuanto la aerolínea lo abra, normalmente 24 horas antes de la salida. Después, tus pases de abordar aparecerán aquí.',
  BoardingPassPendingNotificationMessage:
    'Tu check-in está reservado. Lo hacemos en cuanto la aerolínea lo abra, normalmente 24 horas antes de la salida. Te avisaremos cuando tus pases de abordar estén aquí.',

  BoardingPassConfirmationNumberLabel: 'Confirmación de la aerolínea',
  BoardingPassFlightNumberLabel: 'Vuelo',
  BoardingPassDayDifferenceSingular: 'Llega {{days}} día después',
  BoardingPassDayDifferencePlural: 'Llega {{days}} días después',
  BoardingTime: 'Abordaje',
  DepartTime: 'Salida',
  ArrivalTime: 'Llegada',
  PNR: 'Confirmación',
  BoardingPassCode: 'Código del pase de abordar',
  BoardingPassCodeFailed: 'El código no se cargó.',
  View: 'Ver',
  AddToAppleWallet: 'Agregar a Apple Wallet',
  BoardingPassViewAndDownload: 'Ver y descargar',
  BoardingPassPDFName: 'Pase de abordar',
  BoardingPassShareTitle: 'Tu pase de abordar',
  BoardingPassViewAndDownloadFailedMessage: 'No pudimos abrir tu pase de abordar. Inténtalo de nuevo.',
  BoardingPassAddToAppleWalletFailedMessage:
    'No pudimos agregar tu pase de abordar a Wallet. Inténtalo de nuevo.',
  SelectPassengerLabel: 'Elige un viajero',
};
