import type { GroupTexts } from '../texts';

export const CarResources: GroupTexts<'CarResources'> = {
  PICKUP: 'Recogida',
  dropOff: 'Devolución',
  sameAsPickup: 'En el lugar de recogida',
  soldoutMsg: 'Lo sentimos, este auto ya no está disponible',
  add_to_trip: 'Agregar al viaje',
  remove_from_trip: 'Quitar del viaje',
  not_available: 'No disponible',
  taxesAndFee: 'Impuestos y cargos incluidos',
  minDriverAge: 'El conductor debe tener al menos 25 años',
  cancelRefundPolicy: 'Cancelación y reembolso',
  CarsNotAvailable: 'No hay autos disponibles',
  CarNotAdded: 'No pudimos agregar este auto. Inténtalo de nuevo.',
  LoadingCars: 'Buscando autos',
  Passengers: 'Viajeros',
  Bags: 'Maletas',
  CarBannerHeader: 'Agrega un auto',
  CarBannerTitle: 'Ahorra al instante con el',
  CarBannerTitleTag: 'Precio de miembro',
  CarBannerContentCarAdded: 'El auto de alquiler se agregó a tu viaje',
  CarBannerContent:
    '{"startBold":false,"textContent":["Reserva un auto junto con tu vuelo y ","ahorra hasta un {{carDiscountPercentage}}%"," en el alquiler."]}',
  CarBannerButtonSeeCar: 'Ver autos',
  CarBannerButtonChangeCar: 'Cambiar de auto',
  CarPopupHeaderCarAdded: 'El auto de alquiler se agregó a tu viaje',
  CarPopupHeaderAdd: 'Agrega un auto: ahorra hasta un {{carDiscountPercentage}}% con el ',
  CarPopupSubHeader:
    'Estos precios ya incluyen el ahorro para miembros. Reserva el auto con este vuelo y disfruta de la tarifa rebajada.',
};
