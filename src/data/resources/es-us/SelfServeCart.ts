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
  NoPrice: 'Sin precio',
  PricesMissingTitle: 'No pudimos cargar todos los precios',
  PricesMissingText: 'Inténtalo de nuevo, o quita de tu carrito lo que no tiene precio.',
  BagPriceMissingText:
    'La aerolínea aún no registra el equipaje que ya compraste, así que todavía no puede venderte más. Quita de tu carrito el equipaje que no tiene precio. Podrás agregarlo de nuevo en 3 días como máximo.',
  RateMissingText:
    'Falta el tipo de cambio, así que no sabemos cuánto se cobraría a tu tarjeta. Inténtalo de nuevo.',
  ConfirmationPrompt: 'A tu tarjeta',
  ConfirmationPromptCharged: 'se le cobrarán',

  PurchaseRefusedAbout: 'Se trata de: %s. Lo que no está en tu reserva no se cobró.',
  PurchaseRefusedCard: 'Si rechazaron tu tarjeta, paga con otra.',
  AddOnsRequestSuccessFeedback: 'Tus extras están reservados.',
  AddOnsRequestFailedFeedback: 'Los extras que siguen en tu carrito no se reservaron. Inténtalo de nuevo.',
  BaggageRequestSuccessFeedback: 'Tu equipaje está reservado.',
  BaggageRequestFailedFeedback:
    'No pudimos confirmar tu equipaje. Si no aparece en tu reserva, agrégalo de nuevo.',
  SeatRequestSuccessFeedback: 'Tus asientos están reservados.',
  SeatRequestFailedFeedback:
    'No pudimos confirmar tus asientos. Si no aparecen en tu reserva, elígelos de nuevo.',
  TripAddRequestSuccessFeedback: 'Los extras de tu viaje están reservados.',
  TripAddRequestFailedFeedback:
    'No pudimos confirmar los extras de tu viaje. Si no aparecen en tu reserva, elígelos de nuevo.',
  LoungeRequestSuccessFeedback: 'Tu acceso a la sala está reservado.',
  LoungeRequestFailedFeedback:
    'No pudimos confirmar tu acceso a la sala. Si no aparece en tu reserva, elige la sala de nuevo.',
  InsuranceRequestSuccessFeedback: 'Tu estadía en el hotel está protegida.',
  InsuranceRequestFailedFeedback:
    'No pudimos confirmar la protección de tu estadía. Si no aparece en tu reserva, inténtalo de nuevo.',
  CarInsuranceRequestSuccessFeedback: 'Tu auto de alquiler está protegido.',
  CarInsuranceRequestFailedFeedback:
    'No pudimos confirmar la protección de tu auto de alquiler. Si no aparece en tu reserva, inténtalo de nuevo.',
  AdditionalBaggagePurchaseFailed:
    'No pudimos confirmar tu equipaje. Si no aparece en tu reserva, agrégalo de nuevo.',
};
