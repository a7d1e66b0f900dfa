/** The first page of the checkout. */
export const checkoutReviewTexts = {
  FlightDetails: 'Your flights',
  FareRules: 'Fare rules',
  additional: 'additional',
  baggageFees: 'baggage fees',
  mayApply: 'may apply',
  OndrevoIntro: 'Get latest updates on your upcoming flight',
  Complimentary: 'Complimentary',
  ForAppUsers: 'for app users',
  BoardingDetails: 'Boarding details',
  ChangesToFlight: 'Changes to your flight',
  GateChanges: 'Gate changes',
  ConnectionInformation: 'Connection information',
  AirlineAvailability: "Subject to the airline's availability",
  AndSign: '&',
};
