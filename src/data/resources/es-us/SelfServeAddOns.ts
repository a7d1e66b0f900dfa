import { bundleDetails, subHeaders } from '../addOnTables';
import { writtenNote as note } from '../writtenNotes';

const underTitle = subHeaders({
  10: ['Los planes cambian.', ' Protege lo que pagaste por tu viaje.'],
  15: ['Ten más cobertura', ' que con el plan básico.'],
  45: ['¿Necesitas un cambio?', ' Ahórrate nuestro cargo por servicio.'],
  70: ['Evita la fila', ' en el aeropuerto.'],
  220: ['Seguimos tus maletas', ' hasta que vuelvan contigo.'],
});

export const selfServeAddOns = {
  AddNow: 'Agregar',
  Remove: 'Quitar',
  Unavailable: 'No disponible',
  KnowMore: 'Más información',
  LearnMore: 'Más información',
  AncillaryCardShowMore: 'Ver más',
  AncillaryCardHide: 'Ver menos',
  Purchased: 'Tus',
  FallbackForNoAncillaries: 'No hay extras para este viaje.',
  PurchasedTravelProtectionTitle: 'Tu protección de viaje',
  RecommendedTravelProtectionTitle: 'Protégete aún más',
  AncillaryListSubHeaderPoints: underTitle,
  ServiceCardListSubHeaderPoints: underTitle,
  ShowMoreModalSubHeaderPoints: underTitle,
  BundleTypeFlexibleTicket: 'Boleto flexible con seguimiento de vuelo',
  BundleDetails: bundleDetails({
    lumivopack: {
      points: [
        'Cambia o cancela dentro de las 24 horas de la reserva sin nuestro cargo por servicio.',
        'Seguimos tus vuelos y te avisamos al momento si algo cambia.',
        'Recibe {{flightDiscountAmount}} de descuento en tu próximo vuelo.',
      ],
    },
    lumivopluspack: {
      points: [
        'Hacemos tu check-in y tenemos listos tus pases de abordar.',
        'Seguimos tus vuelos y te avisamos al momento si algo cambia.',
        'Recibe {{flightDiscount}} de descuento en tu próximo vuelo.',
      ],
    },
    brastowpack: {
      points: [
        'Recibe hasta {{baggageReimbursementAmount}} por cada maleta que no aparezca.',
        '¿Dudas sobre una maleta? Escribe a {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpluspack: {
      points: [
        'Recibe hasta {{baggageReimbursementAmount}} por cada maleta que no aparezca.',
        'Cambia tu reserva {{sin nuestro cargo por servicio|no_additional_agency_fees}}.',
        '¿Dudas sobre una maleta? Escribe a {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpropack: {
      points: [
        'Recibe hasta {{baggageReimbursementAmount}} por cada maleta que no aparezca.',
        'Pasa tu vuelo a otro día {{sin nuestro cargo por servicio|no_additional_agency_fees}}.',
        '¿Dudas sobre una maleta? Escribe a {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    flexibleticket: {
      points: [
        'Pasa tu vuelo a otro día {{sin nuestro cargo por servicio|no_additional_agency_fees}}.',
        'Seguimos tus vuelos y te avisamos al momento si algo cambia.',
      ],
    },
    flexibleticketWithoutOndrevo: {
      points: ['Puedes hacer cambios hasta 24 horas antes de la salida.'],
      description: 'Tus planes pueden cambiar, y tu vuelo <b>cambia con ellos</b>.',
    },
    supportpremium: {
      points: [
        'Habla primero con nuestros expertos, de día o de noche.',
        'Recibe novedades de tu viaje por mensaje de texto.',
      ],
    },
    supportplatinum: {
      points: [
        'Habla con tu propio experto, de día o de noche.',
        'Recibe novedades de tu viaje por mensaje de texto.',
        'Cambia o cancela sin nuestro cargo por servicio.',
      ],
    },
  }),
  FlexibleTicketDisclaimer: note(
    'Al cambiar tu vuelo pagas la diferencia de tarifa de la aerolínea, si la hay.',
  ),
  LumivoPackDisclaimer: note('El descuento vale para una reserva dentro de un año.'),
  AddBundleAndSave: 'Agrega todos y ahorra',
  ClaimNow: 'Reclamar ahora',
  TripAddDisclaimer: note(
    'Al agregar este extra aceptas sus {{términos y condiciones|trip_add_terms_and_conditions}}.',
  ),
};
