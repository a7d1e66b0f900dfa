import type { GroupTexts } from '../texts';

export const paymentMethodTexts: GroupTexts<'PaymentResources'> = {
  NewMethod: 'nuevo',

  ProvideBillingAddress: 'Escribe tu dirección de facturación abajo',
  AvailableOnlyToUSResidents: 'Solo para residentes de Estados Unidos',

  PayBrightBuyNowMessage: 'Reserva ahora y paga a plazos.',
  PayBrightZentaroMessage:
    'Elige tus plazos en la página siguiente. Verás todos los costos antes de aceptar.',
  PaybrightEnterBillingAddressMessage:
    'Escribe tu dirección de facturación como aparece en tu estado de cuenta.',

  PayPalAccount: 'Estás pagando con la cuenta de PayPal',
  PayPalAccount1: 'Revisa tus datos de facturación y pulsa',
  PayPalAccount2: 'para terminar.',
  PayPalAccount4: 'Tu pago con PayPal no se completó.',
  PayPalUsAccount: 'Requiere una cuenta de PayPal en Estados Unidos',
  PayPalNewTotal: 'Tu total cambió. Confírmalo de nuevo con PayPal.',

  VenmoEasy: '¡Pagar con Venmo es fácil!',
  VenmoBillingFirst: 'Escribe tus datos de facturación abajo y pulsa',
  VenmoButton: 'para completar tu compra con Venmo.',
  VenmoNeedsApp:
    'Necesitas la aplicación Venmo. Si no la tienes, te llevaremos a la página para descargarla.',
  VenmoErrorMsg: 'Saliste de Venmo antes de pagar. Pulsa el botón otra vez o elige otra forma de pago.',
  VenmoErrorMsgShort: 'Tu pago con Venmo no se completó. Elige otra forma de pago.',

  ApplePayErrorMsg: 'El pago con Apple Pay no se completó. Elige otra forma de pago.',
  ApplePayLacksDetails: 'Faltan datos para tu pago. Complétalos y vuelve a intentarlo.',
  ApplePayNotFinished: 'Tu pago aún no ha terminado',
};
