import { useEffect } from 'react';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import { getRefundDetails } from '../../../services/refunds/refundActions';
import { getRefundDetailsObject } from '../../../services/refunds/refundRecords';
import {
  getRefundDetailsErrorSelector,
  getRefundDetailsLoaderSelector,
  getRefundDetailsSelector,
} from '../../../services/refunds/refundSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { getUserSelector } from '../../../shell/user/userSelectors';
import type { TripTypeName } from '../detailsRecords';

/** Returns the refund of a cancelled booking. Requests it unless the store already has it. */
export function useRefundDetails(tripType?: TripTypeName, trip?: TripListItem) {
  const record = useTripsSelector(getRefundDetailsSelector);
  const loader = useTripsSelector(getRefundDetailsLoaderSelector);
  const error = useTripsSelector(getRefundDetailsErrorSelector);

  const onGetRefundDetails = (guid?: string) => {
    if (guid && tripType === 'CANCELLED') dispatchTrips(getRefundDetails({ guid }));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: requested when the receipt opens, and again for another booking
  useEffect(() => {
    const state = tripsState();
    if (!Object.keys(getUserSelector(state) ?? {}).length) return;
    const id = getTransactionIdFromTrip(trip);
    const known = getRefundDetailsSelector(state);
    // The service sends the number either as a string or as a number.
    if (!known || (id && String(known.transaction_id) !== String(id)))
      onGetRefundDetails(getTransactionGuidFromTrip(trip));
  }, [trip]);
  return { refundDetails: getRefundDetailsObject(record), loader, error, onGetRefundDetails };
}
