import { withoutNulls } from '../../../common/http/withoutNulls';
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaViewItem } from '../../analytics/ga4';
import { logEvent } from '../../analytics/logEvent';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { flightBaggageApi } from '../../config/apiClients';
import { sendTimeEvent, setTimer } from '../../config/helpers/userSegments';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectUpsell } from '../../store/payment/paymentSelectors';
import type { BaggageSegment, BaggageSelection } from '../../store/payment/records';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { rememberBrand } from '../contractNames';
import { bagKeys } from '../price/choiceKeys';
import { updateBaggagePrice } from '../price/lines';
import { handleAssistedBaggage } from './assistedBaggage';
import { markSavedBags } from './baggageChoice';
import { readBagOffer } from './bagOffer';

type BaggageAnswer = { BaggageSegments?: BaggageSegment[]; IsBaggageAvailable?: boolean; Error?: unknown };
type AllowanceAnswer = {
  BaggageAllowanceDetailList?: unknown[];
  UpgradedAllowanceData?: unknown;
  Error?: unknown;
};

const WAIT = { timeout: 60_000, showLoader: true };

/** True if bags and the baggage allowance may be requested for the current contract. */
export const areBagsShown = (state: FlightState): boolean =>
  Boolean(selectPayment(state).ombrixTestList?.ShowBaggageAllowance);

const contractId = ({ cid }: { cid: number | null }) => Number.parseInt(String(cid), 10);
const rememberOpenBrand = (getState: () => FlightState) => rememberBrand(getState);

/** Bags chosen from an earlier offer are still booked, so they stay in the price. */
export const showNoBags = (): FlightThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: T.SHOW_BAGGAGE_DESKTOP, payload: 'false' });
  await dispatch(handleAssistedBaggage());
  await dispatch(updateBaggagePrice());
};

async function fetchBags(state: FlightState): Promise<BaggageAnswer | null> {
  const { locatorkey, brandOrder, ...payment } = selectPayment(state);
  const body = {
    ContractLocatorKey: locatorkey,
    XmlID: contractId(payment),
    hideLoader: true,
    BrandOrder: brandOrder,
    ProvideBaggageFeePerBag: true,
  };
  const { data } = await flightBaggageApi().post<BaggageAnswer | null>('payment/GetBaggageData', body, WAIT);
  return data;
}

export const getBaggageData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!areBagsShown(getState())) return;
  dispatch(updateUserTouchTime());
  if (!globalThis.enableBaggage) return;
  const isSameBrand = rememberOpenBrand(getState);
  setTimer('paymentBagggageTimer');
  let answer: BaggageAnswer | null;
  try {
    answer = await fetchBags(getState());
  } catch (error) {
    logFailure('The bags were not loaded', error);
    if (isSameBrand()) await dispatch(updateBaggagePrice());
    return;
  }
  if (!isSameBrand()) return;
  const offer = readBagOffer(answer?.BaggageSegments, getState());
  if (!offer || answer?.Error) return dispatch(showNoBags());

  sendTimeEvent('paymentBagggageTimer', 'baggage_data_api_time', 'baggage_data_loaded');
  const saved = await getDataFromSessionStorage<BaggageSelection[]>(bagKeys(getState()).selections);
  if (!isSameBrand()) return;
  dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: markSavedBags(offer, saved ?? []) });
  if (!answer?.IsBaggageAvailable) return dispatch(showNoBags());
  dispatch({ type: T.SHOW_BAGGAGE_DESKTOP, payload: 'true' });
  await dispatch(updateBaggagePrice());
  logEvent(analyticsEvents.paidBaggageTilesShown);
  gaViewItem('Baggage');
};

const setAllowance = (baggageAllowanceData: unknown[] | null, baggageAllowanceABTest: 'true' | 'false') => ({
  type: T.UPDATE_BAGGAGE_ALLOWANCE,
  payload: { baggageAllowanceData, baggageAllowanceABTest },
});

/** After an upgrade, the old fare's allowance is cleared. */
export const getBaggageAllowance =
  (options?: { isComingFromUpsell?: boolean }): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!areBagsShown(getState())) return;
    dispatch(updateUserTouchTime());
    const { locatorkey, brandOrder, brandName, ombrixTestList, ...payment } = selectPayment(getState());
    const isAllowanceNeeded =
      !selectUpsell(getState()).isFareUpgraded &&
      Boolean(globalThis.torvikSetting.ApplicationSettings.EnableBaggageAllowance);
    const isUpgradeShown = isAllowanceNeeded && Boolean(ombrixTestList?.upgradeBaggageAllowanceTile);
    if (!isUpgradeShown && options?.isComingFromUpsell) {
      dispatch(setAllowance(null, 'false'));
      return;
    }
    if (!isAllowanceNeeded) return;

    const isSameBrand = rememberOpenBrand(getState);
    const path = isUpgradeShown ? 'GetUpgradedBaggageAllowance' : 'GetBaggageAllowance';
    const body = { contractId: locatorkey, xmlId: contractId(payment), brandName, brandOrderId: brandOrder };
    setTimer('paymentBaggageAllowanceTimer');
    try {
      const { data } = await flightBaggageApi().post<AllowanceAnswer | null>(`payment/${path}`, body, WAIT);
      sendTimeEvent('paymentBaggageAllowanceTimer', 'baggage_allowance_api_time', 'baggage_allowance_loaded');
      if (!isSameBrand() || !data || data.Error || (isUpgradeShown && !data.UpgradedAllowanceData)) return;
      dispatch(setAllowance(withoutNulls(data.BaggageAllowanceDetailList) ?? null, 'true'));
      if (!isUpgradeShown) logEvent(analyticsEvents.baggageInformationTilesShown);
    } catch (error) {
      logFailure('The baggage allowance was not loaded', error);
    }
  };
