import { rememberRequest } from '../../common/async/rememberRequest';
import { currentPortal, MAIN_PORTAL } from '../../common/tables/portals';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { getDataFromSessionStorage } from '../config/airStorage';
import { apiClients } from '../config/apiClients';
import type { FlightState, FlightThunk } from '../store';
import { listingActionTypes } from '../store/listing/listingActionTypes';
import { selectCriteria } from '../store/listing/listingSelectors';
import { paymentActionTypes } from '../store/payment/paymentActionTypes';
import { selectPayment } from '../store/payment/paymentSelectors';

/** Returns the phone number for visitors referred by another brand. */
async function crossBrandNumber(): Promise<string | undefined> {
  const { CallGrowthNumber, CrossBrandPhoneAffiliate } = globalThis.torvikSetting.ApplicationSettings;
  const { affiliateId } = globalThis.appSettings;
  const portal = await getDataFromSessionStorage<number | string>('mktportal');
  const affiliates = CrossBrandPhoneAffiliate || '*';
  const isMeant = affiliateId && (affiliates === '*' || affiliates.includes(String(affiliateId)));
  if (Number(portal) !== MAIN_PORTAL || !isMeant) return undefined;
  return (JSON.parse(CallGrowthNumber || '{}') as { CrossBrand?: string }).CrossBrand;
}

/** Updates the phone number shown in the checkout. Keeps the current one if there is no new number. */
export const updateDynamicPhoneNumber =
  (number: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const dynamicPhoneNumber = (await crossBrandNumber()) || number;
    if (!dynamicPhoneNumber) return;
    globalThis.appSettings.dynamicPhoneNumber = dynamicPhoneNumber;
    dispatch({ type: listingActionTypes.UPDATE_DYNAMIC_PHONENUMBER, payload: dynamicPhoneNumber });
    dispatch({
      type: paymentActionTypes.UPDATE_APPSETTINGS_DYNAMIC_PHONENUMBER,
      payload: { dynamicPhoneNumber },
    });
  };

type Affiliate = { TollFreeNumber?: string };

/**
 * Returns the kind of party that the phone number depends on: seniors have their own. Undefined while the party is
 * unknown.
 */
function partyKind(state: FlightState): 'seniors' | null | undefined {
  const party = (selectCriteria(state) ?? selectPayment(state).criteria)?.numTravelers;
  if (!party) return undefined;
  return party.Total === party.seniors ? 'seniors' : null;
}

/** Requests the phone number for the current party. */
export const getSeniorPaxTollFreeNumber = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!globalThis.torvikSetting.ApplicationSettings.ShowSeniorNumber) return;
  const paxType = partyKind(getState());
  if (paxType === undefined) return;
  const isStillCurrent = rememberRequest(() => [partyKind(getState()), currentPortal()]);
  try {
    const { data } = await apiClients
      .affiliateTrackingApi()
      .post<Affiliate | null>('affiliatetracking/getaffiliates', { isTollFreeRequired: true, paxType });
    if (data && isStillCurrent()) await dispatch(updateDynamicPhoneNumber(data.TollFreeNumber));
  } catch {
    logEvent({ ...analyticsEvents.seniorsNumber, Action: 'error' });
  }
};
