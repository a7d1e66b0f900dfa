export const selfServeChat = {
  ChatbotMinimiseAlertTitle: 'Quitter le clavardage?',
  ChatbotMinimiseAlertDescription:
    'Nous restons à votre disposition{{customer_name}}. Vous pouvez revenir à cette conversation tant que vous n’ouvrez pas un voyage de votre liste, ou y mettre fin maintenant.',
  ContinueLater: 'Continuer plus tard',
  QuitNow: 'Terminer',
  ChatInputPrompts: JSON.stringify({
    CCDBooking: ['Comment puis-je payer avec une autre carte?'],
    CCVBooking: ['Comment faire vérifier ma carte?'],
    ScheduleChangeBooking: ['Quelles sont mes options avec le nouvel horaire?'],
    UpcomingBooking: ['Puis-je modifier mon vol?', 'Comment ajouter un bagage?'],
    DefaultPrompts: ['Où en est ma réservation?'],
    CompletedBooking: ['Puis-je avoir un reçu?'],
    CancelledBooking: ['Quand recevrai-je mon remboursement?'],
    HotelBooking: ["Puis-je arriver plus tôt à l'hôtel?"],
    CarBooking: ['Que faut-il apporter pour prendre ma voiture?'],
    AirportTaxiBooking: ["Où le chauffeur m'attend-il?"],
    DpBooking: ['Puis-je modifier une partie de mon forfait?'],
  }),
  LoginTitle: 'Ouvrir une session',
  LoginEmail: 'Adresse courriel',
  LoginPassword: 'Mot de passe',
  LoginSkip: 'Passer',
};
