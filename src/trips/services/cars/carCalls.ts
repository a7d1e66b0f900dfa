import type { HttpResult } from '../../../common/apiRequest';
import { dispatchTrips } from '../../domain/state/tripsState';
import { TripType } from '../../domain/vocabulary/bookingKinds';
import { whileInFront } from '../frame/bookingInFront';
import { type CarRequest, type CarSearch, getCarDeals, getSearchCriteria } from './carActions';

/** The service has said where and when a car would be of use: now for the cars. */
export function carRecommendationsCallback(
  request: CarRequest,
  { statusCode, response }: Partial<HttpResult<CarSearch>> = {},
): void {
  if (statusCode === 200) dispatchTrips(getCarDeals({ ...request, searchCriteriaResponse: response }));
}

export function callCarDeals(request: CarRequest = {}): void {
  if (!request.transactionId || request.tripType === TripType.CANCELLED) return;
  dispatchTrips(
    getSearchCriteria(
      request,
      whileInFront((result) => carRecommendationsCallback(request, result)),
    ),
  );
}
