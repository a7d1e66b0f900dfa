import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { BaggageSDKRequest } from '../../store/payment/records';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { areBagsShown } from './loadBaggage';
import { sdkContract, sdkTravelers } from './sdkContract';

/** Returns the input for the external baggage component, which renders and prices the bags itself. */
function sdkRequest(state: FlightState): BaggageSDKRequest | null {
  const { cid, locatorkey, brandOrder, BoundWiseUpsellData } = selectPayment(state);
  const SelectedContract = sdkContract(state, 'bags');
  if (!SelectedContract) return null;
  const { selectedCurrency, DisplayFrCaSymbol, pixelCulture } = globalThis.appSettings;
  return {
    requestParam: {
      SelectedBrandOrderId: brandOrder,
      ContractLocatorKey: locatorkey ?? '',
      XmlId: Number.parseInt(String(cid), 10),
      BookContract: {
        SelectedBrandOrderId: brandOrder,
        SelectedContract,
        UserPaymentData: { BoundWiseUpsellData },
      },
      FlightSearchDetails: sdkTravelers(state),
      Source: 'Paymentpage',
      ProvideBaggageFeePerBag: true,
    },
    platform: globalThis.platform,
    selectedCurrency,
    displayFrCaSymbol: DisplayFrCaSymbol as boolean | undefined,
    pixelCulture: pixelCulture as string,
    isCAPortal: globalThis.PORTAL_ID === CANADIAN_PORTAL,
  };
}

/** Used instead of `getBaggageData` where the external baggage component sells the bags. */
export const getBaggageDataPrebookingSDK = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!areBagsShown(getState())) return;
  dispatch(updateUserTouchTime());
  if (!globalThis.enableBaggage) return;
  dispatch({ type: T.UPDATE_BAGGAGE_REQUEST, payload: { baggageSDKRequest: sdkRequest(getState()) } });
  dispatch({ type: T.SHOW_BAGGAGE_DESKTOP, payload: 'true' });
};
