import { tripAlertTables } from '../tripAlertTexts';

export const selfServeAlerts = {
  ...tripAlertTables({
    confirmingFlight: 'Nous confirmons votre vol auprès de la compagnie. Vous recevrez un courriel.',
    confirmingRoom: "Nous confirmons votre chambre auprès de l'hôtel. Vous recevrez un courriel.",
    confirmingRide: 'Nous confirmons votre réservation. Vous recevrez un courriel.',
    paymentMissing: "Votre paiement n'a pas encore été traité. Finalisez-le pour garder votre réservation.",
    onHold: 'Votre réservation est en attente.',
    notConfirmed: "Cette réservation n'a pas été confirmée. Clavardez avec nous et nous vous aiderons.",
    cancelled: 'Cette réservation est annulée.',
    scheduleChange: 'La compagnie a modifié votre vol. Voyez ce qui change et ce que vous pouvez faire.',
  }),
  CAStatusConfirmationPending: 'Confirmation en attente',
  CAStatusConfirmed: 'Confirmée',
  CAStatusPaymentNotProcessed: 'Paiement non traité',
  CAStatusBookingOnHold: 'Réservation en attente',
  CAStatusNotConfirmed: 'Non confirmée',
  CAStatusCancelled: 'Annulée',
  UpcomingCCDAlert: 'Votre carte a été refusée. Payez avec une autre pour garder votre réservation.',
  UpcomingCCVAlert: 'Nous devons vérifier votre carte pour confirmer votre réservation.',
  UpcomingSchedChangeAlert: 'La compagnie a modifié votre vol.',
  CreditCardDeclinedAlert: 'Votre carte a été refusée. Payez avec une autre pour garder votre réservation.',
  CCVAlert: 'Nous devons vérifier votre carte pour confirmer votre réservation.',
  ScheduleChangeAlert: 'La compagnie a modifié votre vol. Touchez pour voir ce qui change.',
};
