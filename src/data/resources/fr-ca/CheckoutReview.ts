import type { GroupTexts } from '../texts';

export const checkoutReviewTexts: GroupTexts<'PaymentResources'> = {
  FlightDetails: 'Vos vols',
  FareRules: 'Règles tarifaires',
  additional: 'certains',
  baggageFees: 'frais de bagages',
  mayApply: 'peuvent s’appliquer',
  OndrevoIntro: 'Recevez les dernières nouvelles de votre vol',
  Complimentary: 'Gratuit',
  ForAppUsers: 'dans l’appli',
  BoardingDetails: 'Embarquement',
  ChangesToFlight: 'Changements de vol',
  GateChanges: 'Changements de porte',
  ConnectionInformation: 'Correspondances',
  AirlineAvailability: 'Selon ce que la compagnie communique',
  AndSign: 'et',
};
