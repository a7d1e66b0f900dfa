import type { GroupTexts } from '../texts';
import { travellerFormTexts } from './TravellerForm';
import { travelPartyTexts } from './TravelParty';

export const TravelerResources: GroupTexts<'TravelerResources'> = {
  ...travellerFormTexts,
  ...travelPartyTexts,
};
