import { tripAlertTables } from '../tripAlertTexts';

export const selfServeAlerts = {
  ...tripAlertTables({
    confirmingFlight: 'Estamos confirmando tu vuelo con la aerolínea. Te avisaremos por correo.',
    confirmingRoom: 'Estamos confirmando tu habitación con el hotel. Te avisaremos por correo.',
    confirmingRide: 'Estamos confirmando tu reserva. Te avisaremos por correo.',
    paymentMissing: 'Tu pago aún no se ha procesado. Complétalo para conservar tu reserva.',
    onHold: 'Tu reserva está en espera.',
    notConfirmed: 'Esta reserva no se confirmó. Escríbenos por chat y te ayudaremos.',
    cancelled: 'Esta reserva está cancelada.',
    scheduleChange: 'La aerolínea cambió tu vuelo. Mira qué cambió y qué puedes hacer.',
  }),
  CAStatusConfirmationPending: 'Confirmación pendiente',
  CAStatusConfirmed: 'Confirmada',
  CAStatusPaymentNotProcessed: 'Pago no procesado',
  CAStatusBookingOnHold: 'Reserva en espera',
  CAStatusNotConfirmed: 'No confirmada',
  CAStatusCancelled: 'Cancelada',
  UpcomingCCDAlert: 'Tu tarjeta fue rechazada. Paga con otra para conservar tu reserva.',
  UpcomingCCVAlert: 'Necesitamos verificar tu tarjeta para confirmar tu reserva.',
  UpcomingSchedChangeAlert: 'La aerolínea cambió tu vuelo.',
  CreditCardDeclinedAlert: 'Tu tarjeta fue rechazada. Paga con otra para conservar tu reserva.',
  CCVAlert: 'Necesitamos verificar tu tarjeta para confirmar tu reserva.',
  ScheduleChangeAlert: 'La aerolínea cambió tu vuelo. Toca para ver qué cambió.',
};
