import { logFailure } from '../../../../common/safeLog';
import { withoutNulls } from '../../../../common/withoutNulls';
import { logAnalyticsEventObj } from '../../../analytics/classic';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { gaAddToCart } from '../../../analytics/ga4';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { saveInSessionStorage } from '../../../config/airStorage';
import { paymentApi } from '../../../config/apiClients';
import { FARE_TEXTS, isWholeFare } from '../../../fare/isWholeFare';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { FlightPrice, PriceDetails } from '../../../store/payment/priceDetails';
import { selectIsSignedIn } from '../../../store/session';
import type { Contract } from '../../../store/types';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { eventNames } from '../../../webcommon/eventNames';
import { noteContract } from '../../contractNames';
import { clearBaggageSelections } from '../../extras/baggageChoice';
import { getBaggageDataPrebookingSDK } from '../../extras/baggageKit';
import { getBaggageAllowance, getBaggageData } from '../../extras/baggageLoads';
import { noteLostWithBrand } from '../../extras/boughtExtras';
import { resetSeatMap } from '../../paymentActions';
import { updateBaggagePrice } from '../../price/lines';
import { applyRedemptionPointV2 } from '../../price/points/applyPoints';
import { FARE } from '../../price/points/payableWithPoints';
import { priceState } from '../../price/priceState';
import { REMOVE } from '../../price/promo/promoCodeRules';
import { tryCode } from '../../price/promo/tryPromoCode';
import { askForPrice, repriceInTurn } from '../../price/repriceInTurn';
import { isPrice, updatePriceDetails } from '../../price/serverPrice';
import { checkSeatMapAvailability } from '../../seatmap/loadSeatMaps';
import { clearAll } from '../../seatmap/seatChoice';

/** 1 moves the fare to the brand that is named, 0 back to the one that it came with. */
type Change = 0 | 1;

/** A fare in one of its brands, at the price of that. */
type Brand = { SelectedBrandOrder: number; SelectedContractDTO: Contract; PriceDetail: Partial<FlightPrice> };
type BrandAnswer = { Data?: Partial<Brand> | null };

/** Nothing for an answer without a body, which does not tell what became of the change. */
function readBrand(answer: BrandAnswer | null): Brand | null {
  if (!answer) return null;
  const { SelectedBrandOrder, SelectedContractDTO, PriceDetail } =
    withoutNulls(answer.Data, FARE_TEXTS) ?? {};
  if (
    !SelectedContractDTO ||
    !isWholeFare(SelectedContractDTO) ||
    SelectedBrandOrder === undefined ||
    !PriceDetail ||
    !isPrice(PriceDetail)
  ) {
    throw new Error('The service named no fare of that brand, or no price');
  }
  return { SelectedBrandOrder, SelectedContractDTO, PriceDetail };
}

/** Opens the question for a better brand, or closes it. */
export const manageUpsellPopupDisplay = (payload: boolean) => ({ type: T.MANAGE_UPSELL_POPUP, payload });

/** Nobody waits for these, and none may stop the others. */
const start =
  (load: FlightThunk<unknown>): FlightThunk =>
  (dispatch) => {
    Promise.resolve(dispatch(load)).catch((error) => logFailure('A load of the upgrade failed', error));
  };

/** Points that a member pays the fare with are taken off and put on again, up to what the new fare allows. */
const renewPoints =
  (prices: PriceDetails, most: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const amount = prices.irPrice.redeemAmount?.[FARE];
    if (!amount) return;
    const pricing = priceState(getState);
    const given = pricing.pointsGiven?.isHere()
      ? pricing.pointsGiven
      : { amount, isHere: noteContract(getState) };
    await dispatch(applyRedemptionPointV2('REMOVE', FARE, most));
    pricing.pointsGiven = given;
    if (selectIsSignedIn(getState())) dispatch(start(applyRedemptionPointV2('ADD', FARE, most)));
  };

/**
 * Some fares take a code only with the brand that they came with. Taking it off brings the new price; where that
 * fails, the price that came with the brand holds.
 */
const renewPrice =
  (price: Partial<FlightPrice>, isCodeDropped: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isCodeDropped) {
      const before = selectPriceDetails(getState()).flightPrice;
      try {
        await dispatch(tryCode(REMOVE, {}));
      } catch (error) {
        logFailure('The promo code was not taken off', error);
      }
      if (selectPriceDetails(getState()).flightPrice !== before) return;
    }
    dispatch(start(updatePriceDetails(price)));
  };

/** Each brand has bags and seats of its own. */
const renewExtras = (): FlightThunk => (dispatch, getState) => {
  dispatch(noteLostWithBrand());
  dispatch(resetSeatMap());
  dispatch(start(checkSeatMapAvailability()));
  // Those of the brand before would be sold until the new ones have come.
  dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: null });
  const { loadBaggageSDK } = selectPayment(getState());
  dispatch(start(loadBaggageSDK ? getBaggageDataPrebookingSDK() : getBaggageData()));
  dispatch(start(clearAll()));
};

function report(value: Change, upgradeFromPopup: boolean, upgradeFromSeatmap: boolean): void {
  const Values = { step: upgradeFromPopup ? 'popup' : 'table' };
  if (value === 1 && upgradeFromSeatmap) {
    if (globalThis.AnalyticsService?.LogEvent) logEvent({ ...analyticsEvents.UpsellSelectedSeatmap });
  } else {
    const { purchased_be_upgrade, removed_be_upgrade } = eventNames;
    logAnalyticsEventObj({ ...(value === 1 ? purchased_be_upgrade : removed_be_upgrade), Values });
  }
  gaAddToCart(value === 1, 'Upgrade');
}

/** Brings bags, seats, points, code and price in line with the brand in which the service holds the fare. */
export const takeBrand =
  (
    { SelectedBrandOrder, SelectedContractDTO, PriceDetail }: Brand,
    value: Change,
    boundType = 0,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameFare = noteContract(getState);
    const prices = selectPriceDetails(getState());
    const { locatorkey, cid } = selectPayment(getState());
    const isCodeDropped =
      Boolean(selectUpsell(getState()).upsellInfo?.ShowTaxMessage) && Boolean(prices.flightPrice.promoCode);
    // With the brand its bags and seats stay.
    const isSameBrand = SelectedBrandOrder === selectPayment(getState()).brandOrder;
    const payload = { contractDetail: SelectedContractDTO, isFareUpgraded: value !== 0 };
    dispatch({ type: T.UPDATE_UPSELL_DETAILS, payload });
    dispatch(start(getBaggageAllowance(value === 1 ? { isComingFromUpsell: true } : undefined)));

    const most = SelectedContractDTO.PriceDetails?.MaxAllowedRedeemAmount ?? 0;
    await dispatch(renewPoints(prices, most));
    dispatch({ type: T.UPDATE_BRAND_ORDER, payload: { brandOrder: SelectedBrandOrder } });
    dispatch({ type: L.UPDATE_MAX_ALLOWED_AMOUNT, payload: most });

    if (!isSameBrand) dispatch(renewExtras());
    await dispatch(renewPrice(PriceDetail, isCodeDropped));
    // Another fare, which has been opened while a code was taken off, keeps its bags.
    if (!isSameFare()) return;
    const hasLostBags = !isSameBrand && prices.baggagePrice.price > 0;
    dispatch({ type: T.SHOW_BAGGAGE_RESET_MSG, payload: hasLostBags });
    if (hasLostBags) await dispatch(clearBaggageSelections());
    // What was chosen with this brand before is booked again, also where no bags are offered any more.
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
    const isSameFare = noteContract(getState);
    const question = {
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
    const ask = async () =>
      readBrand(
        (
          await client.post<BrandAnswer | null>('/ManageAllAirlineUpSellService', question, {
            showLoader: true,
          })
        ).data,
      );
    const brand = await dispatch(askForPrice(ask, (answer) => answer?.PriceDetail));
    // Another fare has been opened meanwhile.
    if (!isSameFare()) return;

    if (brand) await dispatch(takeBrand(brand, value, boundType));
    else priceState(getState).priceDoubt = 'unknown';
    addAttribute('upsell_boundtype', String(boundType));
    report(value, upgradeFromPopup, upgradeFromSeatmap);
    if (!brand) throw new Error('The service did not tell what became of the brand');
  };

/**
 * Books the fare in another brand, and brings bags, seats, points, code and price in line with it. Rejects when the
 * service cannot be asked or names no fare; then everything stays as it was.
 */
export const manageUpsellService =
  (...change: Parameters<typeof changeBrand>): FlightThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(repriceInTurn(changeBrand(...change)));
