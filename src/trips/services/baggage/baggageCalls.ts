import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { checkExtraBaggagesInAllLegs } from '../../domain/baggage/bagsOnSale';
import { getBaggageStatusBooking } from '../../domain/baggage/includedBags';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { whileInFront } from '../frame/bookingInFront';
import { getBaggageData, getUpcomingBaggageData } from './baggageActions';

/** Logs which bags the booking has and can still buy. */
export function baggageDataCallback(guid?: string, result: Partial<HttpResult<BaggageAnswer>> = {}): void {
  const { statusCode, response } = result;
  if (statusCode !== 200 || !response) return;
  const { IsBaggageAvailable } = response;
  const BaggageSegments = response.BaggageSegments ?? [];
  const trip = getConfirmationSelector(tripsState());
  const { checkedBagStatus, carryOnBagStatus } = getBaggageStatusBooking(trip, BaggageSegments.length);
  logEvent(EventNames.BAGGAGE_AVAILABLE_ON_BOOKING, { guid }, { guid, carryOnBagStatus, checkedBagStatus });

  if (!IsBaggageAvailable) return;
  const { carryOnBag, checkedBag } = checkExtraBaggagesInAllLegs(BaggageSegments);
  const attributes = { guid, carryOnBag, checkedBag };
  logEvent(EventNames.EXTRA_BAGGAGE_AVAILABILITY, { guid }, { guid });
  if (carryOnBag) logEvent(EventNames.CARRYON_BAGGAGE_AVAILABLE_IN_SOME_LEG, { guid }, attributes);
  if (checkedBag) logEvent(EventNames.CHECKED_BAGGAGE_AVAILABLE_IN_SOME_LEG, { guid }, attributes);
}

export const callBaggage = (transactionGUID?: string, enableBaggageFeePerBaggage?: boolean): void =>
  dispatchTrips(
    getBaggageData(
      { transactionGUID, enableBaggageFeePerBaggage },
      whileInFront((result) => baggageDataCallback(transactionGUID, result)),
    ),
  );

/** Requests the bags of the booking on the home screen. */
export const callUpcomingBaggage = (transactionGUID?: string, enableBaggageFeePerBaggage?: boolean): void =>
  dispatchTrips(getUpcomingBaggageData({ transactionGUID, enableBaggageFeePerBaggage }));
