import { superSaverTexts } from './ListingCards';
import { searchTroubleTexts } from './ListingScreen';

export const HomeResources = {
  ...superSaverTexts,
  ...searchTroubleTexts,
  Close: 'Close',
  Halvora: 'Halvora',
  OK: 'OK',
  Zentaro: 'Zentaro',
};
