export const selfServeTours = {
  CoachMarksSkip: 'Passer',
  CoachMarksNext: 'Suivant',
  CoachMarksDone: 'Terminé',
  BookingDetailsCoachMarkContent: JSON.stringify({
    SHARE_ICON: {
      title: 'Partagez votre voyage',
      description: 'Envoyez votre itinéraire à vos proches.',
    },
    TRIP_CARD_ACTIONS: {
      title: 'Tout pour votre vol',
      description: 'Vous trouverez ici {recommendedTripActions}.',
      recommendedContent: {
        seat: 'vos sièges',
        baggage: 'des bagages supplémentaires',
        insurance: 'une protection de voyage',
        boardingPass: "votre carte d'embarquement",
        lounge: "des salons d'aéroport",
        default: 'tout sur votre vol',
      },
    },
    VIEW_DETAILS: {
      title: 'Tous les détails',
      description: 'Vols, voyageurs et paiements au même endroit.',
    },
    WHAT_CAN_WE_HELP_YOU_WITH: {
      title: 'Vos plans ont changé ?',
      description: 'Modifiez ou annulez votre réservation ici même.',
    },
    CROSS_SELL: {
      title: 'Complétez votre voyage',
      description: 'Ajoutez en quelques gestes : {recommendCrossSellOptions}.',
      recommendedContent: {
        hotel: 'un hôtel',
        car: 'une voiture de location',
        airportTaxi: "un taxi pour l'aéroport",
      },
    },
    RECOMMENDED_ADDONS: {
      title: 'Choisi pour vous',
      description: 'À découvrir : {addonsRecommended}.',
      recommendedContent: {
        10: 'protection de voyage',
        15: 'protection de voyage élargie',
        45: 'assistance voyage',
        70: 'enregistrement automatique',
        220: 'protection des bagages retardés',
      },
    },
  }),
  ShowMeAround: 'Faites-moi visiter',
};
