import { withoutNulls } from '../../../../common/http/withoutNulls';
import { logFailure } from '../../../../common/safeLog';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { gaAddToCart } from '../../../analytics/ga4';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { logAnalyticsEventObj } from '../../../analytics/pageAnalytics';
import { saveInSessionStorage } from '../../../config/airStorage';
import { paymentApi } from '../../../config/apiClients';
import { FARE_TEXTS, isCompleteFare } from '../../../fare/isCompleteFare';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { FlightPrice, PriceDetails } from '../../../store/payment/priceDetails';
import { selectIsSignedIn } from '../../../store/session';
import type { Contract } from '../../../store/types';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { eventNames } from '../../../webcommon/eventNames';
import { rememberContract } from '../../contractNames';
import { clearBaggageSelections } from '../../extras/baggageChoice';
import { getBaggageDataPrebookingSDK } from '../../extras/baggageSdk';
import { recordExtrasLostWithBrand } from '../../extras/boughtExtras';
import { getBaggageAllowance, getBaggageData } from '../../extras/loadBaggage';
import { resetSeatMap } from '../../paymentActions';
import { updateBaggagePrice } from '../../price/lines';
import { applyRedemptionPointV2 } from '../../price/points/applyPoints';
import { FARE } from '../../price/points/payableWithPoints';
import { priceState } from '../../price/priceState';
import { REMOVE } from '../../price/promo/promoCodeRules';
import { tryCode } from '../../price/promo/tryPromoCode';
import { repriceInTurn, requestPrice } from '../../price/repriceInTurn';
import { isPrice, updatePriceDetails } from '../../price/serverPrice';
import { checkSeatMapAvailability } from '../../seatmap/loadSeatMaps';
import { clearAll } from '../../seatmap/seatChoice';

/** 1 changes the fare to the given brand, 0 back to the brand that it came with. */
type Change = 0 | 1;

type Brand = { SelectedBrandOrder: number; SelectedContractDTO: Contract; PriceDetail: Partial<FlightPrice> };
type BrandAnswer = { Data?: Partial<Brand> | null };

/** Returns null for a response without a body, which does not say whether the brand was changed. */
function readBrand(answer: BrandAnswer | null): Brand | null {
  if (!answer) return null;
  const { SelectedBrandOrder, SelectedContractDTO, PriceDetail } =
    withoutNulls(answer.Data, FARE_TEXTS) ?? {};
  if (
    !SelectedContractDTO ||
    !isCompleteFare(SelectedContractDTO) ||
    SelectedBrandOrder === undefined ||
    !PriceDetail ||
    !isPrice(PriceDetail)
  ) {
    throw new Error('The service returned no fare or no price for the selected brand');
  }
  return { SelectedBrandOrder, SelectedContractDTO, PriceDetail };
}

export const manageUpsellPopupDisplay = (payload: boolean) => ({ type: T.MANAGE_UPSELL_POPUP, payload });

/** Starts a load without waiting for it. Failures are only logged, so that they cannot stop other loads. */
const start =
  (load: FlightThunk<unknown>): FlightThunk =>
  (dispatch) => {
    Promise.resolve(dispatch(load)).catch((error) =>
      logFailure('Failed to update a part of the checkout after the brand change', error),
    );
  };

/** Removes the points that pay for the fare, and applies them again up to the limit of the new brand. */
const renewPoints =
  (prices: PriceDetails, maxRedeemAmount: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const amount = prices.irPrice.redeemAmount?.[FARE];
    if (!amount) return;
    const pricing = priceState(getState);
    const previousPoints = pricing.pointsBeforeBrandChange?.isSameFare()
      ? pricing.pointsBeforeBrandChange
      : { amount, isSameFare: rememberContract(getState) };
    await dispatch(applyRedemptionPointV2('REMOVE', FARE, maxRedeemAmount));
    pricing.pointsBeforeBrandChange = previousPoints;
    if (selectIsSignedIn(getState())) dispatch(start(applyRedemptionPointV2('ADD', FARE, maxRedeemAmount)));
  };

/**
 * Updates the price after a change of brand. Some fares accept a promo code only with their original brand. Removing
 * the code returns the new price. If that fails, the price that came with the brand is used.
 */
const renewPrice =
  (price: Partial<FlightPrice>, isCodeDropped: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isCodeDropped) {
      const before = selectPriceDetails(getState()).flightPrice;
      try {
        await dispatch(tryCode(REMOVE, {}));
      } catch (error) {
        logFailure('Failed to remove the promo code during the brand change', error);
      }
      if (selectPriceDetails(getState()).flightPrice !== before) return;
    }
    dispatch(start(updatePriceDetails(price)));
  };

/** Reloads bags and seats, because each brand has its own. */
const renewExtras = (): FlightThunk => (dispatch, getState) => {
  dispatch(recordExtrasLostWithBrand());
  dispatch(resetSeatMap());
  dispatch(start(checkSeatMapAvailability()));
  // Bags of the previous brand must not be sold until the new ones have loaded.
  dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: null });
  const { loadBaggageSDK } = selectPayment(getState());
  dispatch(start(loadBaggageSDK ? getBaggageDataPrebookingSDK() : getBaggageData()));
  dispatch(start(clearAll()));
};

function reportBrandChange(value: Change, upgradeFromPopup: boolean, upgradeFromSeatmap: boolean): void {
  const Values = { step: upgradeFromPopup ? 'popup' : 'table' };
  if (value === 1 && upgradeFromSeatmap) {
    if (globalThis.AnalyticsService?.LogEvent) logEvent({ ...analyticsEvents.UpsellSelectedSeatmap });
  } else {
    const { purchased_be_upgrade, removed_be_upgrade } = eventNames;
    logAnalyticsEventObj({ ...(value === 1 ? purchased_be_upgrade : removed_be_upgrade), Values });
  }
  gaAddToCart(value === 1, 'Upgrade');
}

/** Updates bags, seats, points, promo code and price to match the brand that the service holds for the fare. */
export const applyBrand =
  (
    { SelectedBrandOrder, SelectedContractDTO, PriceDetail }: Brand,
    value: Change,
    boundType = 0,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameFare = rememberContract(getState);
    const prices = selectPriceDetails(getState());
    const { locatorkey, cid } = selectPayment(getState());
    const isCodeDropped =
      Boolean(selectUpsell(getState()).upsellInfo?.ShowTaxMessage) && Boolean(prices.flightPrice.promoCode);
    const isSameBrand = SelectedBrandOrder === selectPayment(getState()).brandOrder;
    const payload = { contractDetail: SelectedContractDTO, isFareUpgraded: value !== 0 };
    dispatch({ type: T.UPDATE_UPSELL_DETAILS, payload });

    const maxRedeemAmount = SelectedContractDTO.PriceDetails?.MaxAllowedRedeemAmount ?? 0;
    await dispatch(renewPoints(prices, maxRedeemAmount));
    dispatch({ type: T.UPDATE_BRAND_ORDER, payload: { brandOrder: SelectedBrandOrder } });
    // Loads the allowance of the brand in the store, so the brand must be updated first.
    dispatch(start(getBaggageAllowance(value === 1 ? { isComingFromUpsell: true } : undefined)));
    dispatch({ type: L.UPDATE_MAX_ALLOWED_AMOUNT, payload: maxRedeemAmount });

    if (!isSameBrand) dispatch(renewExtras());
    await dispatch(renewPrice(PriceDetail, isCodeDropped));
    // If another fare was opened while a code was being removed, that fare keeps its bags.
    if (!isSameFare()) return;
    const hasLostBags = !isSameBrand && prices.baggagePrice.price > 0;
    dispatch({ type: T.SHOW_BAGGAGE_RESET_MSG, payload: hasLostBags });
    if (hasLostBags) await dispatch(clearBaggageSelections());
    // Bags chosen earlier with this brand are booked again, even if none are offered any more.
    await dispatch(updateBaggagePrice());
    if (boundType === 0) {
      const chosen = { cid, locatorkey, brandorder: SelectedBrandOrder };
      await saveInSessionStorage('selectedcontractdetails', chosen);
    }
  };

const changeBrand =
  (
    value: Change,
    upgradeFromPopup: boolean,
    brandOrder: number,
    selectedCabin = '',
    boundType = 0,
    upgradeFromSeatmap = false,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const { locatorkey, cid, ombrixTestList } = selectPayment(getState());
    const isSameFare = rememberContract(getState);
    const body = {
      value,
      brandOrder,
      selectedCabin,
      ContractLocatorKey: locatorkey,
      XmlID: cid,
      upgradeFromPopup,
      boundType,
      upgradeBaggageAllowance: ombrixTestList?.upgradeBaggageAllowanceTile,
      upgradeFromSeatmap,
    };
    const client = await paymentApi();
    const postChange = async () =>
      readBrand(
        (
          await client.post<BrandAnswer | null>('/ManageAllAirlineUpSellService', body, {
            showLoader: true,
          })
        ).data,
      );
    const brand = await dispatch(requestPrice(postChange, (answer) => answer?.PriceDetail));
    if (!isSameFare()) return;

    if (brand) await dispatch(applyBrand(brand, value, boundType));
    else priceState(getState).priceDoubt = 'unknown';
    addAttribute('upsell_boundtype', String(boundType));
    reportBrandChange(value, upgradeFromPopup, upgradeFromSeatmap);
    if (!brand) throw new Error('The service returned no result for the brand change');
  };

/**
 * Changes the brand of the fare. Rejects if the service does not respond or returns no fare, and the page then stays as
 * it was.
 */
export const manageUpsellService =
  (...change: Parameters<typeof changeBrand>): FlightThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(repriceInTurn(changeBrand(...change)));
