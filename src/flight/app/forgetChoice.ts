import { resetCars } from '../../carinpath/store/actions';
import { store as carStore } from '../../carinpath/store/carStore';
import { clearBaggageSelections } from '../checkout/extras/baggageChoice';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { isChoice, pointKeys } from '../checkout/price/choiceKeys';
import { updateCarPrice, updateHotelPrice } from '../checkout/price/lines';
import { trackRepricing } from '../checkout/price/priceState';
import { clearAll } from '../checkout/seatmap/seatChoice';
import { rememberFormerExtras } from '../checkout/travellers/FormerExtras';
import { sessionValues } from '../config/sessionValues';
import { PROMO_CODE_ACCEPTED } from '../fare/promotedCode';
import { SIGNED_UP_FOR } from '../fareAlert/rememberedSignUp';
import type { FlightThunk } from '../store';
import { selectOptionalServices, selectPayment, selectPriceDetails } from '../store/payment/paymentSelectors';
import { USER_TIER } from '../webcommon/login/sessionOperations';

/** Session values of a traveller that the next search and checkout would use. */
const personalKeys: readonly string[] = [
  'travelersDetails',
  'selectedPaymentOption',
  ...Object.values(pointKeys),
  'IsIRApplied',
  SIGNED_UP_FOR,
  'RecentlyViewContract',
  PROMO_CODE_ACCEPTED,
  USER_TIER,
];

export const clearPersonalValues = (): void => sessionValues.removeAll((key) => personalKeys.includes(key));

/** Removes the chosen extras of all fares from the session. The price of the open fare stays the same. */
export function clearSavedChoices(): void {
  sessionValues.removeAll(isChoice);
  // Otherwise the list of rental cars would add the car again when the next traveller reaches the payment page.
  carStore.dispatch(resetCars());
}

/** Removes the extras that a former member chose from the open fare. */
const removeChosenExtras = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const services = selectOptionalServices(getState()) ?? [];
  const chosen = services.filter(({ Selected, IsTouched }) => Selected && IsTouched);
  const { pellmoraData } = getState().airPayment;
  const names = [
    ...chosen.map(({ ServiceType }) => ServiceType),
    pellmoraData?.IsSelected && 'PellmoraService',
  ];
  const { baggagePrice, seatPrice } = selectPriceDetails(getState());
  if (baggagePrice.price) await dispatch(clearBaggageSelections());
  if (seatPrice.isSeatSelected) await dispatch(clearAll());
  for (const name of names) if (name) await dispatch(manageOptionalService(name, false, 'signed-out'));
  await Promise.all([dispatch(updateHotelPrice()), dispatch(updateCarPrice())]);
};

/**
 * Removes a member's chosen extras after a sign-out, because the next traveller would pay for them. A member who signs
 * in again is told about it.
 */
export const forgetChoice =
  (isBack: () => boolean): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    dispatch(rememberFormerExtras(selectPayment(getState()).deeplink, isBack));
    clearSavedChoices();
    return trackRepricing(getState, dispatch(removeChosenExtras()));
  };
