import { logFailure } from '../../../common/safeLog';
import { formatDate, readDate } from '../../../common/time/dates';
import { flightSeatApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import {
  selectPayment,
  selectSeatMap,
  selectTravelers,
  selectUpsell,
} from '../../store/payment/paymentSelectors';
import type { SeatmapSDKRequest } from '../../store/payment/records';
import { rememberBrand } from '../contractNames';
import { sdkContract, sdkTravelers } from '../extras/sdkContract';
import type { SeatMapAnswer } from './seatsAfterReload';

/**
 * Support for an external component that renders the seat maps. The checkout only passes it the trip and processes what
 * it reports. The component stores the chosen seats itself, in the session.
 */

const birthDate = (date: string | null | undefined) => (date ? formatDate(readDate(date), 'mm/dd/yyyy') : '');

function sdkRequest(state: FlightState): SeatmapSDKRequest | null {
  const SelectedContract = sdkContract(state, 'seats');
  if (!SelectedContract) return null;
  return {
    selectedCurrency: state.currencyDetails.selectedCurrency,
    DisplayFrCaSymbol: true,
    platform: globalThis.platform,
    requestParam: {
      PassengerDetails: (selectTravelers(state) ?? []).map((traveler, PaxId) => ({
        PaxId,
        PassengerType: traveler.Type,
        FirstName: traveler.FirstName ?? '',
        MiddleName: traveler.MiddleName ?? '',
        LastName: traveler.LastName ?? '',
        DateOfBirth: birthDate(traveler.BirthDate),
        FrequentFlyerInformation: { AirlineCode: '', FrequentFlyerNumber: '', TierLevel: '' },
      })),
      BookContract: { SelectedBrandOrderId: selectPayment(state).brandOrder, SelectedContract },
      FlightSearchDetails: sdkTravelers(state),
      source: 'Paymentpage',
    },
  };
}

const setRequest = (seatmapSDKRequest: SeatmapSDKRequest | null) => ({
  type: T.UPDATE_SEAT_SDK_REQUEST,
  payload: { seatmapSDKRequest },
});

/** Requests only whether seat maps are available, because the external component loads the maps itself. */
export const updateSeatMapWithSDK =
  (hideSeatMap = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const request = sdkRequest(getState());
    if (!request) return;
    if (selectUpsell(getState()).isFareUpgraded) dispatch({ type: T.SHOW_SEAT_UPSELL, payload: false });
    dispatch(setRequest(request));
    dispatch({ type: T.UPDATE_SEAT, payload: { hideSeatMap } });
    // Compares the contract and brand, not the request: the request also changes with the travellers' names.
    const isSameBrand = rememberBrand(getState);
    const { source: _source, ...body } = request.requestParam;
    let answer: SeatMapAnswer | null = null;
    try {
      const options = { headers: { source: 1 } };
      answer = (await flightSeatApi().post<SeatMapAnswer | null>('v2/Availability', body, options)).data;
    } catch (error) {
      logFailure('Seat map availability could not be determined', error);
    }
    if (!isSameBrand()) return;
    dispatch({ type: T.CHECK_SEATMAP_LOADCOMPLETED, payload: { isSeatMapLoadCompleted: true } });
    if (!answer) return;
    dispatch({ type: T.UPDATE_SEAT_AVAILABILITY, payload: answer.IsSeatMapAvailable });
    if (!answer.IsSeatMapAvailable) {
      dispatch({ type: T.SHOW_SEAT_UPSELL, payload: Boolean(answer.IsEligibleForPopupUpsell) });
    }
  };

/** Updates the component's request with the names and birth dates that the travellers have saved since. */
export const updateSeatmapSDKRequest = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { seatmapSDKRequest: request } = selectSeatMap(getState());
  const travelers = selectTravelers(getState()) ?? [];
  if (!request?.requestParam) {
    dispatch(setRequest(request));
    return;
  }
  const PassengerDetails = request.requestParam.PassengerDetails.map((passenger, at) => {
    const traveler = travelers[at];
    if (!traveler) return passenger;
    const { FirstName, MiddleName, LastName, BirthDate } = traveler;
    return {
      ...passenger,
      FirstName: FirstName ?? '',
      MiddleName: MiddleName ?? '',
      LastName: LastName ?? '',
      DateOfBirth: BirthDate ?? '',
    };
  });
  dispatch(setRequest({ ...request, requestParam: { ...request.requestParam, PassengerDetails } }));
};
