export const selfServeChat = {
  ChatbotMinimiseAlertTitle: '¿Quieres salir del chat?',
  ChatbotMinimiseAlertDescription:
    'Seguimos aquí para ayudarte{{customer_name}}. Puedes volver a este chat hasta que abras un viaje de tu lista, o terminarlo ahora.',
  ContinueLater: 'Seguir después',
  QuitNow: 'Terminar chat',
  ChatInputPrompts: JSON.stringify({
    CCDBooking: ['¿Cómo puedo pagar con otra tarjeta?'],
    CCVBooking: ['¿Cómo verifico mi tarjeta?'],
    ScheduleChangeBooking: ['¿Qué opciones tengo con los nuevos horarios?'],
    UpcomingBooking: ['¿Puedo cambiar mi vuelo?', '¿Cómo agrego una maleta?'],
    DefaultPrompts: ['¿Cuál es el estado de mi reserva?'],
    CompletedBooking: ['¿Me pueden enviar un recibo?'],
    CancelledBooking: ['¿Cuándo recibiré mi reembolso?'],
    HotelBooking: ['¿Puedo llegar antes al hotel?'],
    CarBooking: ['¿Qué necesito para recoger mi auto?'],
    AirportTaxiBooking: ['¿Dónde me espera el conductor?'],
    DpBooking: ['¿Puedo cambiar una parte de mi paquete?'],
  }),
  LoginTitle: 'Inicia sesión',
  LoginEmail: 'Correo electrónico',
  LoginPassword: 'Contraseña',
  LoginSkip: 'Omitir',
};
