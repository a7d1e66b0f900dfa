import type { GroupTexts } from '../texts';

export const checkoutReviewTexts: GroupTexts<'PaymentResources'> = {
  FlightDetails: 'Tus vuelos',
  FareRules: 'Reglas de la tarifa',
  additional: 'ciertos',
  baggageFees: 'cargos por equipaje',
  mayApply: 'pueden aplicarse',
  OndrevoIntro: 'Recibe las últimas novedades de tu vuelo',
  Complimentary: 'Gratis',
  ForAppUsers: 'en la app',
  BoardingDetails: 'Abordaje',
  ChangesToFlight: 'Cambios en tu vuelo',
  GateChanges: 'Cambios de puerta',
  ConnectionInformation: 'Conexiones',
  AirlineAvailability: 'Según lo que informe la aerolínea',
  AndSign: 'y',
};
