/** Texts of the guided tour of a booking's page. */
export const selfServeTours = {
  CoachMarksSkip: 'Skip',
  CoachMarksNext: 'Next',
  CoachMarksDone: 'Done',
  BookingDetailsCoachMarkContent: JSON.stringify({
    SHARE_ICON: { title: 'Share your trip', description: 'Send your itinerary to family and friends.' },
    TRIP_CARD_ACTIONS: {
      title: 'Everything for your flight',
      // Shown in lower case except for the first letter.
      description: 'Here you find {recommendedTripActions}.',
      recommendedContent: {
        seat: 'your seats',
        baggage: 'extra bags',
        insurance: 'travel protection',
        boardingPass: 'your boarding pass',
        lounge: 'airport lounges',
        default: 'all about your flight',
      },
    },
    VIEW_DETAILS: {
      title: 'All the details',
      description: 'See your flights, travelers and payments in one place.',
    },
    WHAT_CAN_WE_HELP_YOU_WITH: {
      title: 'Plans changed?',
      description: 'Change or cancel your booking right here.',
    },
    CROSS_SELL: {
      title: 'Complete your trip',
      description: 'Add {recommendCrossSellOptions} in a few taps.',
      recommendedContent: { hotel: 'a hotel', car: 'a rental car', airportTaxi: 'an airport taxi' },
    },
    RECOMMENDED_ADDONS: {
      title: 'Picked for you',
      description: 'Worth a look: {addonsRecommended}.',
      recommendedContent: {
        10: 'travel protection',
        15: 'more travel protection',
        45: 'travel assistance',
        70: 'automatic check-in',
        220: 'delayed baggage protection',
      },
    },
  }),
  ShowMeAround: 'Show me around',
};
