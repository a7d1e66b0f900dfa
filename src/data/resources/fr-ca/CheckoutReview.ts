import type { GroupTexts } from '../texts';

export const checkoutReviewTexts: GroupTexts<'PaymentResources'> = {
  FlightDetails: 'Vos vols',
  FareRules: 'Règles tarifaires',
  additional: 'autres',
  baggageFees: 'frais de bagages',
  mayApply: 'peuvent s’appliquer',
};
