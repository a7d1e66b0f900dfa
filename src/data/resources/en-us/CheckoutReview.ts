/** The first page of the checkout. */
export const checkoutReviewTexts = {
  FlightDetails: 'Your flights',
  FareRules: 'Fare rules',
  additional: 'additional',
  baggageFees: 'baggage fees',
  mayApply: 'may apply',
};
