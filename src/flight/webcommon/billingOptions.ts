import { mealOptions } from '../../common/tables/meals';

export { affiliateGroups as getChannelName } from '../../common/affiliateGroup';
export { COUNTRY_CODEMAPPING } from '../../common/tables/dialPrefixes';
export { BILLING_STATE } from '../../common/tables/states';
export { PROPENSITY_KEY } from '../config/propensityKeys';

export const MEAL_OPTIONS = mealOptions('passenger');

export const GenericSeatType = {
  SeatTogether: { Type: 1, BookedSeatType: 0, Number: 'ST' },
  WindowSeat: { Type: 3, BookedSeatType: 2, Number: 'NW' },
  AisleSeat: { Type: 4, BookedSeatType: 3, Number: 'NA' },
} as const;
