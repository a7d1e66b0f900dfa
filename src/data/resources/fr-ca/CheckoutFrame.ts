import type { GroupTexts } from '../texts';

export const checkoutFrameTexts: GroupTexts<'PaymentResources'> = {
  BackToPreviousStep: 'Retour',
  CheckoutSteps: 'Étapes de votre réservation',
  Details: 'Détails',
  Passengers: 'Voyageurs',
  Seats: 'Sièges',
  Payment: 'Paiement',
  VerificationInProgressMsg: 'Nous vérifions le prix et les places…',
  ContinueToNextStep: 'Continuer',
  ContinueToSeats: 'Choisir les sièges',
  ContinuetoFinalStep: 'Passer au paiement',
  Update: 'Enregistrer',
  ConfirmAndBook: 'Confirmer et réserver',
  BookWithAffirm: 'Continuer chez le prêteur',
  CcdButtonText: 'Mettre à jour ma carte',
  BookingIsProcessing: 'Nous réservons votre voyage…',
  DoNotCloseBrowserOrHitBackButton: 'Restez sur cette page jusqu’à la fin.',
  SecurePayment: 'Paiement sécurisé',
};
