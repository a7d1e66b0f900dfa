import { latestOnly } from '../../../../common/async/latestOnly';
import { rememberRequest } from '../../../../common/async/rememberRequest';
import { countSignOuts } from '../../../../common/person';
import { readCookie } from '../../../../common/storage/deviceCookies';
import { updateUserLogin } from '../../../config/settingsBridge';
import type { FlightState, FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { selectOptionalServices, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { perStore } from '../../../store/perStore';
import { selectUser } from '../../../store/session';
import { loginHelpers } from '../../../webcommon/login/loginHelpers';
import { getPersonGuid } from '../../../webcommon/personId';
import { isOnListing } from '../analyticsPage';
import { toAmountText } from '../money';
import { FARE, serviceProduct } from './payableWithPoints';
import { callEarningPointApi, type EarningPointsRequest } from './pointsRequests';

const AIR_FLOW = 1;

function earningRequest(state: FlightState, PGuid: string | null): EarningPointsRequest {
  const user = selectUser(state);
  const { irPrice, flightPrice } = selectPriceDetails(state);
  const paidByPoints = (product: string) => irPrice.redeemAmount?.[product] ?? 0;
  const chosen = (selectOptionalServices(state) ?? []).filter(({ Selected }) => Selected);
  return {
    domainId: globalThis.torvikSetting.ProfileSettings.DomainId,
    Email: user?.Email || user?.email || null,
    PGuid,
    ApplicationId: globalThis.platform === 'desktop' ? 0 : 1,
    Products: [{ FlowType: AIR_FLOW, Amount: toAmountText(flightPrice.flightCost - paidByPoints(FARE)) }],
    AdditionalServices: chosen.map(({ ServiceType, ServiceTypeCode, TotalAmount }) => ({
      AdditionalServiceType: ServiceTypeCode,
      Amount: toAmountText(TotalAmount - paidByPoints(serviceProduct(ServiceType))),
    })),
  };
}

/** Drops responses to older requests, because the price may change during a request. */
const requests = perStore(latestOnly);

/** Stores how many points the booking in progress will earn. */
export const getPointsEarnAfterBooking = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!globalThis.torvikSetting.SubscriptionSettings.EnableLoyaltyGrowth || isOnListing()) return;
  const { isLatest } = requests(getState).start();
  const personGuid = await getPersonGuid();
  // Built only now, because the price may have changed during the wait above.
  const request = earningRequest(getState(), personGuid);
  let answer: Awaited<ReturnType<typeof callEarningPointApi>> | undefined;
  try {
    if (request.PGuid || request.Email) answer = await callEarningPointApi(JSON.stringify(request), request);
  } finally {
    // If the service returns nothing, the points of the previous price are cleared.
    if (isLatest())
      dispatch({ type: L.UPDATE_POINT_EARN_AFTER_BOOKING, payload: answer?.data?.data ?? null });
  }
};

export const updateLoyaltyPoints = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await readCookie('X-SessionToken'))) return;
  const isSamePerson = rememberRequest(() => [countSignOuts()]);
  const { status, data } = await loginHelpers.getLoyaltyPoints();
  if (status !== 200 || !isSamePerson()) return;
  dispatch(updateUserLogin({ ...selectUser(getState()), loyaltyData: data }));
  dispatch({ type: L.UPDATE_AVAILABLE_POINTS, payload: data.TotalPoint });
};
