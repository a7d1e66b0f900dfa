import { superSaverTexts } from './ListingCards';
import { searchTroubleTexts } from './ListingScreen';

export const HomeResources = {
  ...superSaverTexts,
  ...searchTroubleTexts,
  Close: 'Close',
  FindingBestHotelDeals: 'Finding the best hotel deals for you..',
  Halvora: 'Halvora',
  LearnMore: 'Learn more',
  OK: 'OK',
  Zentaro: 'Zentaro',
};
