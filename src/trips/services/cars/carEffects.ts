import { BookingSource } from '../../../common/tables/bookingSources';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { inQuery } from '../frame/addressValues';
import type { Headers } from '../frame/authHeader';
import { createRequestEffect, hasErrorStatus, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { ApplicationId, Source } from '../frame/requestSources';
import {
  type CarDeals,
  type CarDealsRequest,
  type CarRequest,
  type CarSearch,
  CarActionTypes as types,
} from './carActions';
import { carDealsBody } from './carDealsBody';
import { FlowType } from './carWords';

function failureText({ toCity }: CarRequest): string {
  const { FallbackForCarFailure, FallbackForCar = '' } = globalThis.iLn.SelfServeResources;
  return toCity ? `${FallbackForCarFailure} ${toCity}` : FallbackForCar;
}

const text = (value: unknown) => (value === undefined || value === null ? undefined : String(value));

const headersOf = ({ portalId, uid, profileUserId, guid }: CarRequest): Headers => ({
  ContentType: 'application/json;charset=UTF-8',
  PortalID: text(portalId),
  BookingSource: String(BookingSource.SERVICE_MODE),
  ClientIP: '',
  UID: '-1',
  ApplicationId: String(ApplicationId),
  AnonymousID: text(uid),
  PersonGuid: text(profileUserId),
  VqAffList: '',
  Conversationkey: guid,
});

/** The response is only used by the callback, which requests the cars. */
export const GetSearchCriteria = createRequestEffect<CarRequest, CarSearch>({
  headers: headersOf,
  call: (request) => {
    if (!request.transactionId) throw new RequestFailure(failureText(request));
    const query = `transactionId=${inQuery(request.transactionId)}&requestedFlowType=${FlowType.CAR}&Source=${Source}`;
    return { url: `${getBaseUrls().TAVO}/CrossSellV1/GetSearchCriteria?${query}` };
  },
  result: 'SEARCH_CRITERIA_API_RESULT',
  error: 'SEARCH_CRITERIA_API_FAILURE',
  acceptsEmptyAnswer: true,
  noAnswerError: '',
  done: (search: CarSearch | null, request) => {
    if (!search) throw new RequestFailure(failureText(request));
    return { type: types.SEARCH_CRITERIA_SUCCESS, payload: { ...search } };
  },
  failed: types.SEARCH_CRITERIA_FAILURE,
  defaultError: '',
});

export const GetCarDeals = createRequestEffect<CarDealsRequest, CarDeals>({
  start: types.FETCH_CAR_DEALS,
  headers: (request) => {
    const site = globalThis.torvikSetting?.ProfileSettings?.DomainId;
    return { ...headersOf(request), Initiatesearch: 'true', Origin: site, Referer: site };
  },
  call: (request) => {
    if (!request.transactionId) throw new RequestFailure(failureText(request));
    const url = `${getBaseUrls().TAVO}/car/getdeals?Source=${Source}`;
    return { method: 'POST', url, data: carDealsBody(request) };
  },
  result: 'GET_DEALS_API_RESULT',
  error: 'GET_DEALS_API_FAILURE',
  acceptsEmptyAnswer: true,
  noAnswerError: '',
  done: (deals: CarDeals | null, request, result) => {
    const hasFailed = hasErrorStatus(result) || typeof result.statusCode !== 'number';
    if (!deals?.CarAvails && hasFailed) throw new RequestFailure(failureText(request));
    const { transactionId, toCity, flowType } = request;
    const eventValues = { transactionId, toCity, flowType };
    if (deals?.CarAvails) logEvent(EventNames.CAR_RECOMMENDATION_SHOWN, eventValues, eventValues);
    const cars = deals?.CarAvails ? deals : { CarAvails: [] };
    return { type: types.UPDATE_CAR_DEALS, payload: { cars: { ...cars, TransactionId: transactionId } } };
  },
  failed: types.FAILED_CAR_DEALS,
  defaultError: '',
});

export function* CarSaga() {
  yield takeLatest(types.GET_SEARCH_CRITERIA, endedBy('RESET_CONFIRMATION', GetSearchCriteria));
  yield takeLatest(types.GET_CAR_DEALS, endedBy('RESET_CONFIRMATION', GetCarDeals));
}
