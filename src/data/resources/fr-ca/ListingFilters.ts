import type { GroupTexts } from '../texts';

export const listingFilterTexts: GroupTexts<'ListingResources'> = {
  Filters: 'Filtres',
  ActiveFilters: '%s en cours',
  ClearAllFilters: 'Effacer les filtres',
  FilterNotApplied:
    'Votre dernier choix ne nous est pas parvenu : les vols sont restés les mêmes. Veuillez réessayer.',
  Going: 'Aller',
  Returning: 'Retour',
  Alliance: 'Alliances',
  FlightNumber: 'Numéro de vol',
  MoreSpecificTime: 'Choisir une heure plus précise',
  Outbound: 'Aller',
  EarlyMorning: 'Tôt le matin',
  Morning: 'Matin',
  Afternoon: 'Après-midi',
  Evening: 'Soir',
  to: 'vers',
  DepartingFrom: 'Départ de',
  ArrivingTo: 'Arrivée à',
  DepartureAirports: 'Aéroports de départ',
  ArrivalAirports: 'Aéroports d’arrivée',
  LayoverAirports: 'Aéroports d’escale',
  PricePer: 'Prix par voyageur',
  LowestPrice: 'Prix le plus bas',
  HighestPrice: 'Prix le plus élevé',
  Earliest: 'au plus tôt',
  Latest: 'au plus tard',
  TotalDuration: 'Durée totale du voyage depuis %s',
  LayoverDuration: 'Escale la plus longue',
  upto: 'Jusqu’à',
};

export const filterResetTexts = { Reset: 'Réinitialiser' };
