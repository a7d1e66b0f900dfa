import { writtenNote as note, quotedCurrencyNote } from '../writtenNotes';

export const selfServeTripNotes = {
  TripDetailsNote: note({
    points: [
      'Todas las horas son locales de cada aeropuerto.',
      'Los horarios pueden cambiar. Consulta a tu aerolínea antes de salir hacia el aeropuerto.',
    ],
  }),
  AirlineAndBaggageDisclaimer: note(
    'Cada aerolínea decide qué puedes llevar y cuánto cuesta. Consulta {{las reglas de equipaje|baggage_policy}} y {{los cargos por equipaje|baggage_fees}}.',
  ),
  BrevassaReminder: note(
    'Reservaste boletos separados. Recoge tu equipaje después del primer vuelo, vuelve a registrarlo y calcula tiempo suficiente para hacerlo.',
  ),
  ValueDealReminder: note(
    'Esta oferta combina boletos separados. Recoge tu equipaje después del primer vuelo y haz de nuevo el registro para el siguiente.',
  ),
  LayoverAirportReminder: note(
    'Cambias de avión en {{!layover_airport}}. {{!connecting_airline}} te lleva a {{!that_destination}} desde {{!connecting_airport}}.',
  ),
  WaitingTimeReminder: note('Tienes {{!layover_time}} entre tus vuelos.'),
  HotelResortFeeNote: note(
    'Algunos hoteles cobran una tarifa de resort que pagas en la recepción. Para tu estadía es de {{=resort_fee}}.',
  ),
  HotelDetailsNote: note(
    'Lleva una identificación con foto y una tarjeta de crédito. El hotel te pedirá ambas al llegar.',
  ),
  CarRentalDetailsNote: note(
    'Lleva tu licencia de conducir y una tarjeta de crédito a nombre del conductor. El combustible, los peajes y los extras se pagan en el mostrador.',
  ),

  Notice: 'Aviso',
  FlightBookingTermsConditions: 'Condiciones de tu reserva de vuelo',
  TimeAllowanceAirlineCheckIn: 'Cuándo llegar al aeropuerto',
  NonRefudableDisclaimer: note({
    legend: 'Reembolsos:',
    text: 'Muchos boletos no son reembolsables. Lee {{las reglas de la tarifa|farerules}} antes de cambiar o cancelar.',
  }),
  ThirdPartyCreditCardDisclaimer: note({
    legend: 'Tarjeta de otra persona:',
    text: 'Si el titular de la tarjeta no viaja, podemos pedirle que confirme el pago antes de emitir tus boletos.',
  }),
  FeedbackDisclaimer: note({
    legend: 'Tu opinión:',
    text: 'Cuéntanos cómo lo hicimos: {{=feedback_zentaroca}}.',
  }),
  AdviceToTravellerCaDisclaimer: note({
    points: [
      'Lleva una identificación válida con foto, y tu pasaporte si sales del país.',
      'Consulta qué puedes pasar por {{el control de seguridad|catsa}}.',
      'Imprime o guarda tu itinerario antes de viajar.',
    ],
  }),
  PassportVisaDisclaimer: note({
    legend: 'Pasaporte y visa:',
    text: 'Necesitas los documentos que pide cada país de tu ruta, también donde solo cambias de avión. {{Mira qué necesitas|visa_requirements}}.',
  }),
  AirCarrierDisclaimer: note({
    legend: 'Tu aerolínea:',
    text: 'La aerolínea que opera tu vuelo es responsable de él. A bordo valen sus propias condiciones. Aquí están {{los teléfonos de las aerolíneas|airline_numbers}}.',
  }),
  TicketPolicyDisclaimer: note({
    legend: 'Boletos:',
    text: 'El nombre debe coincidir con la identificación del viajero. Los boletos no se pueden ceder a otra persona y muchos no son reembolsables. Consulta {{las reglas de la tarifa|farerules}}.',
  }),
  TravelDealsDisclaimer: note({
    legend: 'Ofertas:',
    text: 'Las ofertas y los ahorros estaban disponibles cuando reservaste. Es posible que ya no lo estén para otra reserva.',
  }),
  BaggageFeesAndRulesDisclaimer: note({
    legend: 'Equipaje:',
    text: 'Cada aerolínea cobra el equipaje a su manera. Consulta {{los cargos por equipaje|baggage_fees}} y {{qué puedes llevar en la cabina|tsa_carryon_rules}}.',
  }),
  SeatsDisclaimer: note({
    legend: 'Asientos:',
    text: 'La aerolínea puede cambiarte de asiento. Lee {{cómo se asignan los asientos|seat_assignment}}.',
  }),
  VoluntaryChangesDisclaimer: note({
    legend: 'Cambios que haces tú:',
    text: 'Pagas la diferencia de tarifa y los cargos de la aerolínea. También puede haber {{cargos por nuestro servicio|post_ticketing_service_fees}}.',
  }),
  InvoluntaryChangesDisclaimer: note({
    legend: 'Cambios de la aerolínea:',
    text: 'Si tu aerolínea cambia o cancela un vuelo, te diremos entre qué puedes elegir.',
  }),
  TravelProtectionDisclaimer: note({
    legend: 'Protección de viaje:',
    text: 'Si compraste un plan, mira {{qué cubre|coverage}}.',
  }),
  CancelForAnyReasonDisclaimer: note({
    legend: 'Cancelación por cualquier motivo:',
    text: 'Si compraste esta opción, puedes cancelar hasta el momento que indica tu plan y recuperar la parte de la tarifa que indica.',
  }),
  PhotoIdDisclaimer: note({
    legend: 'Identificación con foto:',
    text: 'Todos los adultos necesitan una identificación válida con foto. Consulta {{cuáles se aceptan|identification}}.',
  }),
  DomesticFlightsDisclaimer: note({
    legend: 'Vuelos nacionales:',
    text: 'Llega al menos 2 horas antes de la salida.',
  }),
  InternationalFlightsDisclaimer: note({
    legend: 'Vuelos internacionales:',
    text: 'Llega al menos 3 horas antes de la salida.',
  }),
  TicketCounterNote: note({
    legend: 'Mostrador:',
    text: 'Los mostradores cierran antes de la salida, a menudo una hora antes. Tu aerolínea te dirá cuándo.',
  }),
  OnlineCheckInDisclaimer: note({
    legend: 'Check-in en línea:',
    text: 'La mayoría de las aerolíneas te permite {{registrarte en línea|airport_check_in}} desde 24 horas antes de la salida.',
  }),
  FareChangesDisclaimer: note({
    legend: 'Tarifas:',
    text: 'Una tarifa solo está garantizada cuando se emiten tus boletos.',
  }),
  UpToMinuteFlightDetailsDisclaimer: note({
    legend: 'Horarios al día:',
    text: 'Pregunta a tu aerolínea antes de salir. Aquí están {{los teléfonos de las aerolíneas|airline_numbers}}.',
  }),
  FAQDisclaimer: note({
    legend: 'Preguntas:',
    text: 'Encuentra respuestas en {{nuestras páginas de ayuda|faq}}.',
  }),
  TermsAndConditionDisclaimer: note({
    legend: 'Condiciones:',
    text: 'Tu reserva sigue {{nuestros términos y condiciones|terms_and_conditions}}.',
  }),
  EuropeanTravelDisclaimer: note({
    legend: 'Vuelos desde y hacia Europa:',
    text: 'Si un vuelo así se retrasa o se cancela, puedes tener derecho a ayuda o a dinero. Pregunta a la aerolínea que lo opera.',
  }),
  AgentsAssistDisclaimer: note({
    legend: '¿Necesitas ayuda?',
    text: 'Nuestros agentes están a cualquier hora. Abre el chat desde tu viaje.',
  }),

  HotelBookingTermsConditions: 'Condiciones de tu reserva de hotel',
  HotelCancellationPolicy: 'Cambios y cancelación',
  HotelGeneralDisclaimer: note({
    points: [
      'Quien se registra debe tener la edad que pide el hotel, a menudo 18 o 21 años.',
      'Los deseos, como una habitación tranquila o una cama especial, se transmiten pero no se garantizan.',
      'Extras como el estacionamiento, el minibar y los impuestos locales se pagan en el hotel.',
    ],
  }),
  HotelCancellationPolicyDisclaimer: note({ legend: 'Cancelación:', text: '{{=hotel_cancel_policy}}' }),
  CAHotelCancellationPolicyDisclaimer: note({ legend: 'Cancelación:', text: '{{=hotel_cancel_policy}}' }),
  HotelPropertyPoliciesDisclaimer: note({
    legend: 'Reglas de la casa:',
    text: 'Cada hotel tiene sus propias reglas sobre mascotas, tabaco, camas adicionales y llegadas tardías. Llama antes si llegas tarde.',
  }),
  HotelChangePoliciesDisclaimer: note({
    legend: 'Cambios:',
    text: 'Para cambiar fechas o huéspedes, habla primero con nosotros: {{=customer_service_no}}, o {{=outside_us_customer_service_no}} desde el extranjero.',
  }),
  CreditCardMultipleBillingDisclaimer: note({
    legend: 'Tu estado de cuenta:',
    text: 'La estadía puede aparecer como más de un cargo. Juntos forman el total de tu recibo.',
  }),

  CarBookingTermsConditions: 'Condiciones de tu auto de alquiler',
  CarAdditionalChargesDisclaimer: note({
    legend: 'Cargos adicionales:',
    text: 'Las sillas para niños, el navegador, los peajes y los conductores adicionales se pagan en el mostrador.',
  }),
  CarGeneralDisclaimer: note({
    legend: 'Tu auto:',
    text: 'Reservas una clase de auto. El modelo puede ser distinto al de la foto.',
  }),
  TaxesAirportFeesDisclaimer: note({
    legend: 'Impuestos y cargos de aeropuerto:',
    text: 'Al reservar son una estimación. La compañía de alquiler calcula el monto final.',
  }),
  IdentificationLicenseInfoDisclaimer: note({
    legend: 'Licencia de conducir:',
    text: 'Cada conductor muestra una licencia válida durante todo el alquiler.',
  }),
  RefuelingPolicyDisclaimer: note({
    legend: 'Combustible:',
    text: 'Devuelve el auto con tanto combustible como tenía, o paga el servicio de carga.',
  }),
  AgeRestrictionDisclaimer: note({
    legend: 'Edad:',
    text: 'Los menores de 25 años pueden pagar más, y algunos autos no son para ellos.',
  }),
  AdditionalDriverDisclaimer: note({
    legend: 'Más conductores:',
    text: 'Todos los que conducen se registran en el mostrador. Puede haber un cargo.',
  }),
  CrossBorderDisclaimer: note({
    legend: 'Cruzar una frontera:',
    text: 'Pregunta a la compañía de alquiler antes de llevar el auto a otro estado o país.',
  }),
  PickupDropoffOutsideHrsDisclaimer: note({
    legend: 'Fuera del horario:',
    text: 'El mostrador puede estar cerrado o cobrar un cargo. Llama antes.',
  }),
  OneWayRentalDisclaimer: note({
    legend: 'Solo ida:',
    text: 'Dejar el auto en otro lugar puede costar más.',
  }),
  CarFormOfPaymentDisclaimer: note({
    legend: 'Pago en el mostrador:',
    text: 'Necesitas una tarjeta de crédito a nombre del conductor para el depósito.',
  }),
  IdentificationLicenseDisclaimer: note({
    legend: 'Documentos:',
    text: 'En el extranjero puedes necesitar un permiso internacional además de tu licencia.',
  }),
  CarInsuranceDisclaimer: note({
    legend: 'Seguro:',
    text: 'Revisa qué cubre tu propio seguro o tu tarjeta antes de comprar más en el mostrador.',
  }),
  DriverAgeOfRenterDisclaimer: note({
    legend: 'Quién alquila:',
    text: 'Quien reserva debe tener la edad para alquilar un auto en el lugar de recogida.',
  }),
  DriverAgeOfDriverDisclaimer: note({
    legend: 'Quién conduce:',
    text: 'Las edades mínima y máxima cambian según el país y la compañía.',
  }),
  RoadsideAssistanceDisclaimer: note({
    legend: 'Avería:',
    text: 'Llama al número que está en los papeles del alquiler. La ayuda que pidas por tu cuenta quizá no se te devuelva.',
  }),
  CarRateBasis: note({
    legend: 'Días de alquiler:',
    text: 'Un día son 24 horas desde la recogida. Devolver el auto tarde puede costar un día más.',
  }),
  CustomerSupportDisclaimer: note({
    legend: 'Preguntas:',
    text: 'Encuentra respuestas en {{nuestras páginas de ayuda|faq}}.',
  }),
  TaxesAndSurchargesDisclaimer: note({
    text: 'Este monto incluye lo que piden el estado y el lugar de alquiler:',
    points: [
      'Impuestos sobre ventas y turismo',
      'Cargos de aeropuerto e instalaciones',
      'Cargos de matrícula y medio ambiente',
    ],
  }),

  ReceiptDisclaimer: note({
    points: [
      'Todos los montos están en {{=booking_currency}}.',
      'Tu estado de cuenta puede mostrar más de un cargo. Juntos suman {{charged_total}}.',
      'El equipaje, los asientos y las comidas que compras a la aerolínea no están incluidos. Consulta {{los cargos por equipaje|baggage_fees}}.',
    ],
  }),
  HotelReceiptDisclaimer: note({
    points: [
      'Todos los montos están en {{=booking_currency}}.',
      'Lo que pagas en el hotel, como el estacionamiento o los impuestos locales, no está en este total.',
    ],
  }),
  CarRentalReceiptDisclaimer: note({
    points: [
      'Todos los montos están en {{=booking_currency}}.',
      'Lo que pagas en el mostrador no está en este total.',
    ],
  }),
  PackageReceiptDisclaimer: note({
    points: [
      'Todos los montos están en {{=booking_currency}}.',
      'Este total incluye todas las partes de tu paquete.',
      'Lo que pagas en el hotel o en el mostrador de alquiler no está incluido.',
    ],
  }),
  QuotedCurrencyDisclaimer: quotedCurrencyNote(
    'Los montos están en {{display_currency}}, al cambio de tu reserva: 1 {{default_currency}} = {{display_currency_ratio}} {{display_currency}}.',
    'Reservaste en {{display_currency}} y pagaste {{charged_total}}. Los montos de arriba están convertidos para ti.',
  ),
  RefundDisclaimer: note({
    points: [
      'Tu banco puede tardar hasta 10 días hábiles en mostrar un reembolso.',
      'Se pueden descontar cargos de la aerolínea y de nuestro servicio.',
    ],
  }),
};
