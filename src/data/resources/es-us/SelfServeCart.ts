import { writtenNote as note } from '../writtenNotes';

export const selfServeCart = {
  CartTitle: 'Tu carrito',
  CartCheckout: 'Pagar',
  InclusiveAllTaxes: 'Impuestos y cargos incluidos',
  CartBreakupSeatsTitle: 'Asientos',
  CartBreakupBaggageTitle: 'Equipaje',
  CartBreakupAddonsTitle: 'Extras',
  CartTripAddExtrasTitle: 'Extras del viaje',
  ShowCartDetails: 'Mostrar lo que hay en tu carrito',
  HideCartDetails: 'Ocultar lo que hay en tu carrito',
  RemoveFromCart: 'Quitar',
  Baggages: 'Equipaje',

  PaymentConfirmation: 'Revisa y paga',
  ReceiptSubTotal: 'Precio',
  TotalPrice: 'Precio total',
  ReceiptTotalCharge: 'Cargo a tu tarjeta',
  InclusiveTaxesDisclaimer: note('Todos los precios incluyen impuestos y cargos.'),
  PaymentDisclaimer: note(
    'El cargo a tu tarjeta se hace en la moneda de tu reserva. El importe en la otra moneda es una referencia, y tu banco puede usar otro tipo de cambio.',
  ),
  PaymentOptionHeader: '¿Cómo quieres pagar?',
  PaymentTitleDetails: JSON.stringify({ savedCard: 'Tarjeta guardada', newCard: 'Tarjeta nueva' }),
  ConfirmAndPay: 'Confirmar y pagar',
  ConfirmationPrompt: 'A tu tarjeta',
  ConfirmationPromptCharged: 'se le cobrarán',

  AddOnsRequestSuccessFeedback: 'Tus extras están reservados.',
  AddOnsRequestFailedFeedback:
    'Los extras que siguen en tu carrito no se pudieron reservar. Inténtalo de nuevo.',
  BaggageRequestSuccessFeedback: 'Tu equipaje está reservado.',
  BaggageRequestFailedFeedback: 'No pudimos reservar tu equipaje. Inténtalo de nuevo.',
  SeatRequestSuccessFeedback: 'Tus asientos están reservados.',
  SeatRequestFailedFeedback: 'No pudimos reservar tus asientos. Elígelos de nuevo.',
  TripAddRequestSuccessFeedback: 'Los extras de tu viaje están reservados.',
  TripAddRequestFailedFeedback: 'No pudimos reservar los extras de tu viaje. Elígelos de nuevo.',
  LoungeRequestSuccessFeedback: 'Tu acceso a la sala está reservado.',
  LoungeRequestFailedFeedback: 'No pudimos reservar tu acceso a la sala. Inténtalo de nuevo.',
  InsuranceRequestSuccessFeedback: 'Tu estadía en el hotel está protegida.',
  InsuranceRequestFailedFeedback: 'No pudimos agregar la protección a tu estadía. Inténtalo de nuevo.',
  CarInsuranceRequestSuccessFeedback: 'Tu auto de alquiler está protegido.',
  CarInsuranceRequestFailedFeedback:
    'No pudimos agregar la protección a tu auto de alquiler. Inténtalo de nuevo.',
  AdditionalBaggagePurchaseFailed: 'No pudimos reservar tu equipaje. Inténtalo de nuevo.',
};
