import type { GroupTexts } from '../texts';

export const listingFilterTexts: GroupTexts<'ListingResources'> = {
  Filters: 'Filtros',
  ActiveFilters: '%s en uso',
  ClearAllFilters: 'Borrar los filtros',
  FilterNotApplied: 'Tu última selección no nos llegó y los vuelos siguen igual. Inténtalo de nuevo.',
  Going: 'Ida',
  Returning: 'Regreso',
  Alliance: 'Alianzas',
  FlightNumber: 'Número de vuelo',
  MoreSpecificTime: 'Elegir una hora más precisa',
  Outbound: 'Ida',
  EarlyMorning: 'Madrugada',
  Morning: 'Mañana',
  Afternoon: 'Tarde',
  Evening: 'Noche',
  to: 'a',
  DepartingFrom: 'Salida de',
  ArrivingTo: 'Llegada a',
  DepartureAirports: 'Aeropuertos de salida',
  ArrivalAirports: 'Aeropuertos de llegada',
  LayoverAirports: 'Aeropuertos de escala',
  PricePer: 'Precio por viajero',
  LowestPrice: 'Precio más bajo',
  HighestPrice: 'Precio más alto',
  Earliest: 'más temprano',
  Latest: 'más tarde',
  TotalDuration: 'Duración total del viaje desde %s',
  LayoverDuration: 'Escala más larga',
  upto: 'Hasta',
};

export const filterResetTexts = { Reset: 'Restablecer' };
