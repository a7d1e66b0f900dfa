import type { HttpResult } from '../../../common/http/apiRequest';
import { mayHaveOffers } from '../../domain/offers/offerRules';
import { dispatchTrips } from '../../domain/state/tripsState';
import { whileInFront } from '../frame/bookingInFront';
import { type CarRequest, type CarSearch, getCarDeals, getSearchCriteria } from './carActions';

/** Requests the cars once the service has returned when and where one would be useful. */
export function carRecommendationsCallback(
  request: CarRequest,
  { statusCode, response }: Partial<HttpResult<CarSearch>> = {},
): void {
  if (statusCode === 200) dispatchTrips(getCarDeals({ ...request, searchCriteriaResponse: response }));
}

export function callCarDeals(request: CarRequest = {}): void {
  if (!request.transactionId || !mayHaveOffers(request.tripType)) return;
  dispatchTrips(
    getSearchCriteria(
      request,
      whileInFront((result) => carRecommendationsCallback(request, result)),
    ),
  );
}
