import type { GroupTexts } from '../texts';

export const travellerFormTexts: GroupTexts<'TravelerResources'> = {
  TravelerDetails: 'Datos de los viajeros',
  ContactDetails: 'Datos de contacto',
  Traveler: 'Viajero',
  Years: 'años',
  Cancel: 'Cancelar',
  FasterCheckout: 'Inicia sesión para reservar más rápido',
  MatchPassportNameMsg:
    'Los nombres deben coincidir con el pasaporte o la identificación oficial con foto que se muestre en el aeropuerto.',
  FirstName: 'Nombre*',
  MiddleName: 'Segundo nombre',
  LastName: 'Apellido*',
  DOB: 'Fecha de nacimiento',
  Month: 'Mes*',
  Day: 'Día*',
  Year: 'Año*',
  Gender: 'Sexo',
  Male: 'Hombre',
  Female: 'Mujer',
  EmailAddress: 'Correo electrónico*',
  SendTravelDeals: 'Envíenme ofertas de viaje y alertas de tarifas',
  UMNRCheck: 'Los menores de 18 años necesitan el permiso de uno de sus padres o de su tutor.',

  Adult: 'Adulto',
  SeniorHeader: 'Adulto mayor (65 años o más)',
  ChildHeader: 'Niño',
  SeatInfantHeader: 'Bebé con asiento (menor de 2 años)',
  LapInfantHeader: 'Bebé en brazos (menor de 2 años)',
  SelectSavedTravelers: 'Elegir un viajero guardado',
  SavedTraveler: 'Viajeros guardados',

  PassportHeader: 'Pasaporte',
  PassportNumber: 'Número de pasaporte*',
  IssueDate: 'Fecha de emisión',
  ExpiryDate: 'Fecha de vencimiento',
  IssuingCountry: 'País de emisión*',
  SelectIssuer: 'Elegir',

  mSherpaBannerHeaderS1: '¿Viajas al extranjero?',
  SherpaBannerHeaderS2: 'Consulta qué visas y documentos necesitas',
  SherpaBannerHeaderS5: 'antes de partir.',
  Requirements: 'Requisitos de viaje',
  RequirementsFailed:
    'Los requisitos de viaje no se pueden mostrar en este momento. Pregunta en la embajada del país al que viajas.',
  RequirementsFlight: 'Vuelo',

  FrequentFlyerOptionalRequests: 'Viajero frecuente y solicitudes opcionales',
  FrequentFlyer: 'Número de viajero frecuente',
  MealPreference: 'Comida preferida',
  SelectMeal: 'Elegir una comida',
  SpecialServices: 'Servicios especiales',
  SelectSpecialServices: 'Elegir un servicio especial',
  redressnumber: 'Número de reparación (redress)',
  ktnumber: 'Número de viajero conocido',
  TSARedress: 'Número de reparación de la TSA',
  issuecountry: 'País de emisión*',
  SelectCountry: 'Elegir un país',
  redresscopy:
    'El Departamento de Seguridad Nacional da un número de reparación a los viajeros que se confunden con una persona vigilada.',
  ktncopy:
    'El número de viajero conocido viene con TSA PreCheck, Global Entry, NEXUS o SENTRI y puede acortar el control de seguridad.',

  RequiredfirstName: 'Escribe el nombre',
  RequiredlastName: 'Escribe el apellido',
  InvalidfirstName: 'Escribe un nombre válido',
  InvalidmiddleName: 'Escribe un segundo nombre válido',
  InvalidlastName: 'Escribe un apellido válido',
  InvalidCharMsg: 'Usa solo letras de la A a la Z.',
  InvalidLastNameCharMsg: 'El apellido debe tener al menos 2 letras.',
  RequireddateOfBirth: 'Escribe la fecha de nacimiento',
  InvaliddateOfBirth: 'Escribe una fecha de nacimiento válida',
  InvaliddateOfBirthAdult: 'Un adulto debe tener al menos ##age## años cuando empieza el viaje',
  InvaliddateOfBirthSenior: 'Un adulto mayor debe tener 65 años o más',
  InvaliddateOfBirthKid: 'Este viajero debe tener de 12 a 15 años durante todo el viaje',
  InvaliddateOfBirthChild: 'Un niño debe tener de 2 a 11 años durante todo el viaje',
  InvaliddateOfBirthInfant: 'Un bebé debe tener la edad permitida durante todo el viaje',
  UnderYearsOld: '(menor de ##age## años)',
  SearchAgainAs: 'Si esta fecha es correcta, busca de nuevo y cuenta a este viajero como: ##kind##.',
  BookEachWay: 'Si esta fecha es correcta, reserva cada vuelo por separado o llámanos.',
  InvaliddobFormat: 'Escribe la fecha de nacimiento como MM/DD/YYYY',
  Requiredgender: 'Confirma el sexo',
  Requiredemail: 'Escribe el correo electrónico',
  Invalidemail: 'Escribe un correo electrónico válido',
  RequiredpassportNumber: 'Escribe el número de pasaporte',
  RequiredissueCountry: 'Elige el país que emitió el pasaporte',
  IssuingCountryValidation: 'Elige el país de emisión',
  InvalidissuedateFormat: 'Escribe una fecha de emisión válida',
  RequiredissueDate: 'La fecha de emisión no puede ser futura',
  InvalidissueDate: 'El pasaporte del viajero ##order# no puede ser anterior a su nacimiento',
  InvalidexpirydateFormat: 'Escribe una fecha de vencimiento válida',
  RequiredexpiryDate: 'El pasaporte debe ser válido durante todo el viaje',

  DuplicateMessage: 'Dos viajeros tienen el mismo nombre. Revisa los nombres y cambia uno de ellos.',
  AdultMessage:
    'Un viajero que va como adulto es demasiado joven. Revisa la fecha de nacimiento o busca de nuevo con un niño.',
  UmnrUnder18Msg:
    'Los menores de 18 años no pueden reservar en línea sin un adulto. Agrega un adulto o llámanos para reservar.',
  UMNRPopupMessage:
    'Menores no acompañados<br/><br/>Esta aerolínea no acepta a estos viajeros sin un adulto.<br/><br/>Agrega un adulto o un adulto mayor al viaje, o llámanos y les encontraremos un vuelo.',
  UMNRPopupMessage_AU:
    'Menores no acompañados<br/><br/>Esta aerolínea no acepta a estos viajeros sin un adulto.<br/><br/>Agrega un adulto o un adulto mayor al viaje, o llámanos: nuestros agentes en Australia les encontrarán un vuelo.',
  UMNRPopupMessage_IN:
    'Menores no acompañados<br/><br/>Esta aerolínea no acepta a estos viajeros sin un adulto.<br/><br/>Agrega un adulto o un adulto mayor al viaje, o llámanos: nuestros agentes en India les encontrarán un vuelo.',
};

export const passengerStepTexts: GroupTexts<'PaymentResources'> = {
  TravelAdvisory: 'Aviso a los viajeros',
  ChinesePassportHoldersAdv:
    'Los titulares de un pasaporte de China continental necesitan un permiso de entrada para Taiwán y quizá deban viajar por un tercer país.',
  MainlandChinaPassport:
    'Los titulares de un pasaporte de China continental que cambian de avión en Hong Kong:',
  passengersMustPossess: 'deben tener un permiso válido para Hong Kong, o',
  alternativelyPassengersMust: 'deben tener un boleto confirmado a un tercer país y la visa que este exige.',
  OptionalField: 'Este campo es opcional.',
  DHSMsg:
    'El Departamento de Seguridad Nacional da un número de reparación a los viajeros que se confunden con una persona vigilada.',
  SpecialRequestDisclaimer:
    'Las aerolíneas deciden sobre las solicitudes especiales. <b>Las solicitudes especiales no están garantizadas.</b> Confírmalas con la aerolínea.',
  UnaccompaniedMinor: 'Menores no acompañados',
  UnderEighteenRestrictionMsg:
    'Todos los viajeros son menores de 18 años. Algunas aerolíneas piden un formulario firmado por uno de los padres o no aceptan menores solos. Para estar seguro, llámanos al',
  Continue: 'Continuar',
  ChangeBirthDate: 'Cambiar la fecha de nacimiento',
  EditNames: 'Editar',
  ConfirmText1: 'Confirma que el',
  FirstName: 'nombre',
  MiddleName: 'el segundo nombre',
  LastName: 'el apellido',
  TravelerAccurateText: 'de cada viajero están tal como en el pasaporte o la identificación',
  NameChangeNotPermittedText: 'Los nombres no se pueden cambiar después de la reserva',
  CubaTravel: 'Viaje a Cuba',
  IText: 'Yo',
  CubaConfirmationText: 'certifico que todos los viajeros de esta reserva van a Cuba por esta razón',
  MoreInfoText: 'Más información',
  SelectTraveler: 'Elegir un viajero',
  EnterNameHere: 'Escribe un nombre',
  Done: 'Listo',
};

export const minorTexts: GroupTexts<'ListingResources'> = {
  MinorBooking: 'Este vuelo no se puede reservar en línea sin un adulto.',
  RestrictionsForBooking:
    'Las aerolíneas tienen sus propias reglas para los niños y adolescentes que viajan solos.',
  CallNow: 'Llámanos para reservar',
};
