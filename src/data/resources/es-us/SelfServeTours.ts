export const selfServeTours = {
  CoachMarksSkip: 'Omitir',
  CoachMarksNext: 'Siguiente',
  CoachMarksDone: 'Listo',
  BookingDetailsCoachMarkContent: JSON.stringify({
    SHARE_ICON: { title: 'Comparte tu viaje', description: 'Envía tu itinerario a tu familia y amigos.' },
    TRIP_CARD_ACTIONS: {
      title: 'Todo para tu vuelo',
      description: 'Aquí encuentras {recommendedTripActions}.',
      recommendedContent: {
        seat: 'tus asientos',
        baggage: 'equipaje adicional',
        insurance: 'protección de viaje',
        boardingPass: 'tu pase de abordar',
        lounge: 'salas de espera',
        default: 'todo sobre tu vuelo',
      },
    },
    VIEW_DETAILS: {
      title: 'Todos los detalles',
      description: 'Ve tus vuelos, viajeros y pagos en un solo lugar.',
    },
    WHAT_CAN_WE_HELP_YOU_WITH: {
      title: '¿Cambiaron tus planes?',
      description: 'Cambia o cancela tu reserva aquí mismo.',
    },
    CROSS_SELL: {
      title: 'Completa tu viaje',
      description: 'Agrega en segundos: {recommendCrossSellOptions}.',
      recommendedContent: {
        hotel: 'un hotel',
        car: 'un auto de alquiler',
        airportTaxi: 'un taxi al aeropuerto',
      },
    },
    RECOMMENDED_ADDONS: {
      title: 'Elegido para ti',
      description: 'Te puede interesar: {addonsRecommended}.',
      recommendedContent: {
        10: 'protección de viaje',
        15: 'más protección de viaje',
        45: 'asistencia en viaje',
        70: 'check-in automático',
        220: 'protección para equipaje demorado',
      },
    },
  }),
  ShowMeAround: 'Muéstrame cómo funciona',
};
