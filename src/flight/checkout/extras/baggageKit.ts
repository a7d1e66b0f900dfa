import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { BaggageSDKRequest } from '../../store/payment/records';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { areBagsShown } from './baggageLoads';
import { kitContract, kitTravelers } from './kitContract';

/** What an outside component for bags is given; it draws and prices them itself. */
function kitRequest(state: FlightState): BaggageSDKRequest | null {
  const { cid, locatorkey, brandOrder, BoundWiseUpsellData } = selectPayment(state);
  const SelectedContract = kitContract(state, 'bags');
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
      FlightSearchDetails: kitTravelers(state),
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

/** In place of a load of the bags, where an outside component sells them. */
export const getBaggageDataPrebookingSDK = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!areBagsShown(getState())) return;
  dispatch(updateUserTouchTime());
  if (!globalThis.enableBaggage) return;
  dispatch({ type: T.UPDATE_BAGGAGE_REQUEST, payload: { baggageSDKRequest: kitRequest(getState()) } });
  dispatch({ type: T.SHOW_BAGGAGE_DESKTOP, payload: 'true' });
};
