import type { GroupTexts } from '../texts';
import { superSaverTexts } from './ListingCards';
import { searchTroubleTexts } from './ListingScreen';

export const HomeResources: GroupTexts<'HomeResources'> = {
  ...superSaverTexts,
  ...searchTroubleTexts,
  Close: 'Cerrar',
  FindingBestHotelDeals: 'Buscamos las mejores ofertas de hotel para ti…',
  LearnMore: 'Más información',
  OK: 'Aceptar',
};
