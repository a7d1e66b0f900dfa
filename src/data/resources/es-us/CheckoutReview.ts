import type { GroupTexts } from '../texts';

export const checkoutReviewTexts: GroupTexts<'PaymentResources'> = {
  FlightDetails: 'Tus vuelos',
  FareRules: 'Reglas de la tarifa',
  additional: 'otros',
  baggageFees: 'cargos por equipaje',
  mayApply: 'pueden aplicarse',
};
