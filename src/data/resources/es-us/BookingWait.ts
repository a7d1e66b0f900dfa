import type { GroupTexts } from '../texts';

export const bookingWaitTexts = {
  ChosenWell: '¡Buena elección!',
  PrepareBooking: 'Estamos reservando tu viaje con la aerolínea.',
  LongWait:
    'Esto tarda más de lo normal. Aún no sabemos si tu vuelo está reservado y seguimos preguntando. Puedes salir de esta página: la respuesta llegará a %s. No reserves el vuelo de nuevo antes de recibirla.',
  BookedWithoutPage:
    'Tu vuelo está reservado. Recibirás la confirmación por correo electrónico, y el viaje está entre tus viajes.',
  ProtectionToBuy:
    'Tu vuelo está reservado. La protección de viaje que agregaste aún no está comprada: continúa para comprarla ahora, o agrégala más tarde al viaje, entre tus viajes.',
  ProtectionNotBought: 'La protección de viaje que agregaste no se compró. Todavía puedes agregarla allí.',
  ProtectionNotBoughtYet:
    'La protección de viaje que agregaste no se compró. Cuando tu vuelo esté reservado y pagado, podrás agregarla al viaje, entre tus viajes.',
  ProtectionAfterCard:
    'La protección de viaje que agregaste aún no está comprada: eso viene después de la nueva tarjeta.',
  ProtectionDearer:
    'La protección de viaje ahora cuesta más que cuando la agregaste, así que la quitamos. Puedes agregarla de nuevo al precio nuevo.',
  NotBookedElsewhere:
    'Al final, el vuelo que intentaste reservar antes no se reservó. Si aún lo quieres, búscalo de nuevo, por favor.',
  AnswerNeeded:
    'El vuelo que intentaste reservar antes aún no está reservado: primero necesita una respuesta tuya. Si desde entonces reservaste otro, no hace falta que respondas.',
  CardWantedElsewhere:
    'Tu vuelo está reservado, pero tu tarjeta fue rechazada. Para conservarlo, elige otra vez el país en el que lo reservaste: allí puedes ingresar otra tarjeta.',
  YourEmail: 'tu correo',

  // The screen adds the closing "!".
  ProtectTrip: '¡Protege tu viaje',
  SomethingOutOfControl: 'Algunas cosas no dependen de ti. El plan te ayuda con:',
  ViewPlanSummaryText: 'Ver el resumen del plan',
  PlanUnExpected: 'Prepárate para lo inesperado',
  ProtectCostTrip: 'Protege lo que te costó el viaje',
  CreditEnding: 'A tu tarjeta terminada en',
  WillCharged: 'se le cobrarán',
  AddProtection: 'Agregar protección por',
  SkipTravelProtection: 'Continuar sin protección',
  BookingInprogress: 'De acuerdo. Tu reserva está en curso.',

  CheckBelow: 'Revisa tu reserva',
  Okay: 'OK',
  Sorry: 'Lo sentimos, no pudimos',
  Process: 'procesar',
  OrderInfo: 'tu pedido. Hay un error en los',
  CardInfo: 'datos de tu tarjeta.',
  EnterCorrectInformation: 'Corrígelos e inténtalo de nuevo.',
  CardDeclined: 'Tu banco rechazó la tarjeta.',
  CardDecline: 'Prueba con otra tarjeta o pide a tu banco que autorice el pago.',
  DearClient: 'Estimado viajero:',
  BillingCountryCard: 'el país de facturación no coincide con el país en que se emitió tu tarjeta.',
  DifferentcountryCard: 'Corrige el país de facturación o usa otra tarjeta.',
  ThirdPartyBookings: 'para este vuelo, la tarjeta debe ser de uno de los viajeros.',
  FirstPartyCard: 'Usa la tarjeta de alguien que viaje.',
  FinalStep: 'Un último paso: tu banco no pudo confirmar la tarjeta.',
  ValidcardNumber: 'Revisa el número de la tarjeta o usa otra tarjeta.',
  DUPLICATEBOOKINGS: 'Ya reservaste este viaje.',
  ViewPreviousBookings: 'VER MIS RESERVAS',
  CorrectEmailAddress: 'Tu correo electrónico no parece existir. Corrígelo, por favor.',

  SimilarBooking: 'Tienes una reserva parecida',
  SimilarBookingMsg: 'Ya reservaste un viaje como este.<br />¿Qué quieres hacer?',
  ViewExisting: 'Ver mi reserva',
  ContinueNewBooking: 'Reservar este también',
  SimilarBookingMsg1: '¿Tienes dudas?<br />Nuestros agentes te ayudan con gusto.',
  TalkAgent: 'Hablar con un agente',

  FareChange: 'El precio cambió',
  OldFare: 'Precio anterior',
  NewFare: 'Precio nuevo',
  RewardsRedeemed: 'Puntos canjeados',
  FareChangeMessage: 'verifica cada tarifa con la aerolínea, y esta acaba de cambiar.',
  FareChangeMessage1: 'Acepta el precio nuevo para terminar tu reserva, o elige otro vuelo.',
  AcceptPrice: 'Aceptar el precio nuevo',
  SelectNewFlight: 'Elegir otro vuelo',
  NewPriceCharging: 'El precio nuevo se cobra a tu tarjeta',

  // a booking whose card was declined
  BookingHeaderText: 'Tu número de reserva: ',
  CcdHeaderText: 'Tu tarjeta fue rechazada',
  CcdHaederMsg:
    'Tu vuelo está reservado, pero aún no está pagado. <b>Ingresa otra tarjeta</b> para conservarlo.',

  // paying for a replacement fare with the same card
  PaymentDetails: 'Detalles del pago',
  ChangeMsg: 'Cobraremos',
  ToTheCard: 'a la tarjeta',
  EndingCardMsg: 'terminada en',
  ChangePaymentInfo: '¿Quieres pagar de otra forma?',
  Change: 'Cambiar',
  AddInsurance: 'Agregar el seguro',
  StayUpdated: '¿Quieres estar al tanto de tu vuelo?',
  NotificationsTell:
    'Activa las notificaciones para recibir novedades de tu vuelo, las mejores ofertas y más',
  YesPlease: '¡Sí, por favor!',
  NotNow: 'Ahora no',
  MayNotify: '“#AppName#” quiere enviarte notificaciones',
  WhatNotificationsDo:
    'Las notificaciones pueden incluir alertas, sonidos y globos en los íconos. Puedes configurarlas en los ajustes.',
  DontAllow: 'No permitir',
  Allow: 'Permitir',
} satisfies GroupTexts<'PaymentResources'>;

export const lostUpgradeTexts = {
  from: 'de',
  TripOneway: 'vuelo de ida',
  TripRoundtrip: 'vuelo de ida y vuelta',
  TripMulticity: 'vuelo con varios destinos',
  unableToBookUpsell: 'No pudimos reservar la mejora de tu',
  realTimeAvailability: 'Los asientos se venden en tiempo real, y los últimos con mejora acaban de agotarse.',
  youCanComplete: 'Todavía puedes tomar la tarifa',
  fareOnYour: 'para tu',
  UpsellSoldoutFor: 'por',
  seeMoreFlightsResults: 'o ver más vuelos.',
  acceptPriceChange: 'Continuar con',
  SeeMoreFlights: 'Ver más vuelos',

  // other fares to choose from after the fare sold out
  SoldoutMsg: 'La tarifa que elegiste se agotó mientras la reservábamos. No se cobró nada.',
  GoodNewsMsg: 'Buenas noticias: estas tarifas siguen disponibles',
  SelectSoldoutMsg: 'Elige una y resérvala con la misma tarjeta.',
  SelectAndPayMsg: 'Elige una y cómo quieres pagarla.',
  SearchAgain: 'Buscar de nuevo',
} satisfies GroupTexts<'ListingResources'>;
