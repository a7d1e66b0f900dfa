import { TripType } from '../../domain/vocabulary/bookingKinds';

const airport = (code = '') => `${code} Airport`;

/** Where a rental car is fetched and given back, as each list tells it. */
export function getPickupAndDropoffLocation(
  tripType?: string,
  fromCode?: string,
  toCode?: string,
  fromCity?: string,
): { pickupLocation?: string; dropoffLocation?: string } {
  switch (tripType) {
    case TripType.UPCOMING:
      return { pickupLocation: airport(fromCode), dropoffLocation: toCode };
    case TripType.COMPLETED:
      return { pickupLocation: fromCity, dropoffLocation: airport(toCode) };
    case TripType.CANCELLED:
      return {
        pickupLocation: airport(fromCode),
        dropoffLocation: fromCode === toCode ? 'Same as Pick-up' : toCode,
      };
    default:
      return {};
  }
}
