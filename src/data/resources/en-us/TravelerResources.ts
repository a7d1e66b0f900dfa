import { travellerFormTexts } from './TravellerForm';

export const TravelerResources = { ...travellerFormTexts };
