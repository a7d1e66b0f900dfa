import type { GroupTexts } from '../texts';

export const checkoutNoticeTexts: GroupTexts<'PaymentResources'> = {
  PriceChangedVerify: 'El precio cambió',
  VerifyPriceChangeMessage:
    'Las aerolíneas cambian sus tarifas a menudo. Este es el precio más reciente de tus vuelos.',
  AvgPerPassenger: 'prom. por viajero',
  PerPassenger: 'por viajero',

  RyanDisclaimerHeader: 'Conoce las reglas de esta aerolínea:',
  OneCarrybagAllowed: 'Incluye una pequeña pieza de equipaje de mano.',
  OnlineCheckOpens: 'El check-in en línea abre 24 horas antes de la salida.',
  OnlineCheckCloses: 'El check-in en línea cierra 2 horas antes de la salida.',
  AirportCheckinCost: 'La aerolínea cobra por el check-in en el aeropuerto.',

  GreatJob: '¡Buena elección!',
  ThisFlight: 'Este vuelo cuesta menos de lo que otros pagaron',
  AndComesWithOur: 'e incluye nuestra',
  Book_now: 'Reserva ahora con nuestra',
  Cancellation24: 'la opción de cancelar en las primeras 24 horas.',
  GoldOrPlatinum24Cancellation: 'cancelación gratuita en las primeras 24 horas para miembros de tu nivel.',
  FourHoursCancellation: 'opción de cancelar en las primeras 4 horas',
  DayCancellation: 'Cancela en las primeras 24 horas',
  GoldorPlatinumUserMsg: 'Cancelación gratuita para miembros de tu nivel',
  FreeCancelationToolTipMsg: 'Con un cargo, puedes cancelar en las 24 horas después de reservar.',
  CancelationMsgForGoldOrPlatinumUser:
    'Como miembro de tu nivel puedes cancelar en las 24 horas después de reservar, y no te cobramos ningún cargo.',
  DayCancellationMessage: 'Como miembro de tu nivel no nos pagas ningún cargo por cancelar.',
  DayCancellationMessage1: 'Con un cargo, puedes cancelar en las 4 horas después de reservar.',
  DayCancellationMessage2: 'Se cancela todo el viaje, para todos los viajeros.',
  DayCancellationMessage3: 'Cancela en línea o llámanos antes de que termine el plazo.',
  DayCancellationMessage4: 'Devolvemos el dinero a la tarjeta con la que pagaste.',
  MoreOnCancellation: 'Más sobre la cancelación',

  RedeemYourPoints: 'Paga una parte de este viaje con tus puntos Kestrova',
  SaveNow: 'Ahorrar ahora',
  SignInSaveNow: 'Iniciar sesión y ahorrar',
  YourInstantRedemptionOffer: 'Tus puntos descuentan',
  OffOurFeesApplied: 'de nuestros cargos.',
  // The screen adds the closing "?".
  Undo: '¿Deshacer',
  PromoCodeKestrovaPoint:
    'Un código de promoción y los puntos Kestrova no se pueden combinar. Quita el código para usar tus puntos.',
  GiftCardKestrovaPoint:
    'Una tarjeta de regalo y los puntos Kestrova no se pueden combinar. Quita la tarjeta para usar tus puntos.',
  InstantRedemptionOffer: 'Tus puntos también pagan los extras',
  YouHaveThe: 'Tienes',
  ValueOf: 'el equivalente a',
  AvailableInKestrovaPoints: 'en puntos Kestrova.',
  AddOnsRedeem50: 'Úsalos para los extras de este viaje.',
  CloseTerms: 'OK',
};
