import type { GroupTexts } from '../texts';

export const checkoutFrameTexts: GroupTexts<'PaymentResources'> = {
  BackToPreviousStep: 'Volver',
  CheckoutSteps: 'Pasos de tu reserva',
  Details: 'Detalles',
  Passengers: 'Viajeros',
  Seats: 'Asientos',
  Payment: 'Pago',
  VerificationInProgressMsg: 'Estamos verificando el precio y los asientos…',
  ContinueToNextStep: 'Continuar',
  ContinueToSeats: 'Elegir asientos',
  ContinuetoFinalStep: 'Ir al pago',
  Update: 'Guardar cambios',
  ConfirmAndBook: 'Confirmar y reservar',
  BookWithAffirm: 'Continuar con el prestamista',
  CcdButtonText: 'Actualizar mi tarjeta',
  BookingIsProcessing: 'Estamos reservando tu viaje…',
  DoNotCloseBrowserOrHitBackButton: 'Quédate en esta página hasta que terminemos.',
  SecurePayment: 'Pago seguro',
};
