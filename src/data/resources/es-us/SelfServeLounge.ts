export const selfServeLounge = {
  PurchaseLoungeAccess: 'Espera con comodidad',
  PurchaseLoungeAccessInfo:
    'Bocadillos, bebidas y un asiento tranquilo antes de salir de <b>{{airport}}</b>.',
  LoungeAccessUnavailableTitle: 'No hay sala para este vuelo',
  LoungeAccessUnavailableDescription:
    'Por ahora no tenemos una sala en <b>{{airport}}</b>. Quizá tus otros vuelos tengan una.',
  LoungeTraveler: 'Viajero',
  SelectSameLoungeAccess: 'Elegir una sala para todos',
  NoLoungeAvailable: 'No hay sala disponible para este viajero',
  LoungePurchased: 'Reservada',
  LoungeCartTitle: 'Acceso a salas VIP',
  LoungeDetails: 'Tus salas',
  LoungeConfirmed: 'Reservada',
  LoungeNotAvailable: 'No disponible',
  LoungeNotSelected: 'Sin elegir',
  LoungeServiceFee: 'Cargo por servicio',
  LoungePaymentConfirmation: 'Revisa y paga',
};
