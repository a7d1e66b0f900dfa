import { travellerFormTexts } from './TravellerForm';
import { travelPartyTexts } from './TravelParty';

export const TravelerResources = { ...travellerFormTexts, ...travelPartyTexts };
