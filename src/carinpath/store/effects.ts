import { all, call, put } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../common/http/apiRequest';
import { withoutNulls } from '../../common/http/withoutNulls';
import { logFailure } from '../../common/safeLog';
import { BookingSource } from '../../common/tables/bookingSources';
import { takeLatest } from '../../kit/store/guardedRuns';
import { ApplicationId, getBaseUrls, requestOrigin, Source } from '../carAddresses';
import { type CarDealsResponse, type CarVerification, conversationOf } from '../carRecords';
import { offeredCars } from '../offeredCars';
import { isGone, isVerified } from '../verifiedCar';
import {
  type CarCallback,
  type getCarDeals,
  carActionTypes as T,
  updateCarDeals,
  type verifyCarDeal,
} from './actions';

const NO_DEALS = 'Cannot fetch car deals at the moment!';
const NOT_VERIFIED = 'Cannot verify car at the moment!';

type DealsAction = ReturnType<typeof getCarDeals>;
type VerifyAction = ReturnType<typeof verifyCarDeal>;
type CarRequest = DealsAction['payload']['payload'] | VerifyAction['payload']['payload'];

function headersOf({ portalId, uid, profileUserId, locatorKey, cid }: CarRequest): Record<string, string> {
  const headers = {
    ContentType: 'application/json;charset=UTF-8',
    PortalID: portalId,
    BookingSource: BookingSource.IN_PATH,
    // The service expects the id of the person here, not an IP address.
    ClientIP: profileUserId,
    UID: uid,
    ApplicationId,
    AnonymousID: uid,
    PersonGuid: profileUserId,
    VqAffList: '',
    Conversationkey: conversationOf(locatorKey, cid),
    Initiatesearch: true,
    Origin: requestOrigin(),
    Referer: `${requestOrigin()}/`,
  };
  const sent = Object.entries(headers).filter(([, value]) => value != null);
  return Object.fromEntries(sent.map(([name, value]) => [name, String(value)]));
}

function postCarRequest<Body>(
  name: string,
  request: CarRequest,
  data: object | undefined,
  callback?: CarCallback<Body>,
) {
  const options = { method: 'POST', responseType: 'json', headers: headersOf(request), data } as const;
  return apiRequest<Body>(`${getBaseUrls().TAVO}/car/${name}?Source=${Source}`, options, callback);
}

const failure = (type: string, error: unknown, more?: { isCarGone: boolean }) => {
  logFailure('cars error', error);
  return put({ type, payload: { ...more, error: error instanceof Error ? error.message : String(error) } });
};

/** A response without `CarAvails`, such as an error response, counts as an empty list. */
export function* GetCarDeals({ payload }: DealsAction) {
  const { payload: request, callback } = payload ?? {};
  yield put({
    type: T.FETCH_CAR_DEALS,
    payload: request && { conversationId: conversationOf(request.locatorKey, request.cid) },
  });
  try {
    if (!request) throw new Error(NO_DEALS);
    const { searchCriteriaResponse, verifiedCarData } = request;
    const result: HttpResult<Partial<CarDealsResponse>> | undefined = yield call(
      postCarRequest<Partial<CarDealsResponse>>,
      'getdeals',
      request,
      searchCriteriaResponse,
      callback,
    );
    if (!result) throw new Error(NO_DEALS);
    const first = verifiedCarData ? [verifiedCarData] : [];
    const response = withoutNulls(result.response, ['PickUpDateTime', 'DropOffDateTime']);
    if (!response?.CarAvails) {
      yield put(updateCarDeals({ CarAvails: first }));
      return;
    }
    const offered = offeredCars(response);
    if (!offered) throw new Error(NO_DEALS);
    // Ids are sent as numbers or as text.
    const others = offered.filter(({ CarID }) => String(CarID) !== String(verifiedCarData?.CarID));
    yield put(updateCarDeals({ ...response, CarAvails: [...first, ...others] }));
  } catch (error) {
    yield failure(T.FAILED_CAR_DEALS, error);
  }
}

export function* VerifyCarDeal({ payload }: VerifyAction) {
  const { payload: request, callback } = payload ?? {};
  yield put({ type: T.VERIFY_CAR_DEAL_REQUEST });
  let isCarGone = false;
  try {
    if (!request) throw new Error(NOT_VERIFIED);
    const result: HttpResult<CarVerification> | undefined = yield call(
      postCarRequest<CarVerification>,
      'VerifyCar',
      request,
      { CarID: request.carId },
      callback,
    );
    isCarGone = Boolean(result && isGone(result));
    const answer = result?.response;
    if (!isVerified(answer)) throw new Error(answer?.Message || NOT_VERIFIED);
    const verifyCar = { ...answer, verifiedTime: new Date().toISOString() };
    yield put({ type: T.VERIFY_CAR_DEAL_SUCCESS, payload: { verifyCar } });
  } catch (error) {
    yield failure(T.VERIFY_CAR_DEAL_FAILURE, error, { isCarGone });
  }
}

function* verifyOrDrop(action: VerifyAction | { type: typeof T.DROP_CAR_VERIFICATION }) {
  if (action.type === T.VERIFY_CAR_DEAL) yield call(VerifyCarDeal, action);
}

/** Only the latest request of each kind may update the store. */
function* watchCars() {
  yield takeLatest(T.GET_CAR_DEALS, GetCarDeals);
  yield takeLatest([T.VERIFY_CAR_DEAL, T.DROP_CAR_VERIFICATION], verifyOrDrop);
}

export function* rootEffect() {
  yield all([call(watchCars)]);
}
