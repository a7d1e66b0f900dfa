import { parameterizedString } from '../../../common/text/placeholders';
import type { RentalPlace } from '../../domain/records/confirmationTrip';
import { TripType } from '../../domain/vocabulary/bookingKinds';

const texts = () => globalThis.iLn.SelfServeResources;
const airport = (code?: string) => (code ? parameterizedString(texts().AirportNamed, code) : undefined);

/** Returns the address of a rental desk, line by line. */
export const deskLines = ({
  locationName,
  locationAddress1,
  locationAddress2,
  locationAddress3,
}: RentalPlace = {}) => [locationName, locationAddress1, locationAddress2, locationAddress3].filter(Boolean);

/** Every trip list stores these places in a different form. */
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
        dropoffLocation: fromCode === toCode ? texts().SameAsPickUp : toCode,
      };
    default:
      return {};
  }
}
