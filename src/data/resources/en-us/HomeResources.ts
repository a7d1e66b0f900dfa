import { superSaverTexts } from './ListingCards';
import { searchTroubleTexts } from './ListingScreen';

export const HomeResources = {
  ...superSaverTexts,
  ...searchTroubleTexts,
  Close: 'Close',
  Halvora: 'Halvora',
  LearnMore: 'Learn more',
  OK: 'OK',
  Zentaro: 'Zentaro',
};
