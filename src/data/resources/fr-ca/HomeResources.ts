import type { GroupTexts } from '../texts';
import { superSaverTexts } from './ListingCards';
import { searchTroubleTexts } from './ListingScreen';

export const HomeResources: GroupTexts<'HomeResources'> = {
  ...superSaverTexts,
  ...searchTroubleTexts,
  Close: 'Fermer',
  FindingBestHotelDeals: 'Nous cherchons les meilleures offres d’hôtel pour vous…',
  LearnMore: 'En savoir plus',
  OK: 'OK',
};
