import { resetCars } from '../../carinpath/store/actions';
import { store as carStore } from '../../carinpath/store/carStore';
import { clearBaggageSelections } from '../checkout/extras/baggageChoice';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { isChoice, pointKeys } from '../checkout/price/choiceKeys';
import { updateCarPrice, updateHotelPrice } from '../checkout/price/lines';
import { noteRepricing } from '../checkout/price/priceState';
import { clearAll } from '../checkout/seatmap/seatChoice';
import { noteFormerExtras } from '../checkout/travellers/FormerExtras';
import { sessionValues } from '../config/sessionValues';
import { CODE_TAKEN_UP } from '../fare/promotedCode';
import { SIGNED_UP_FOR } from '../fareAlert/rememberedSignUp';
import type { FlightThunk } from '../store';
import { selectOptionalServices, selectPayment, selectPriceDetails } from '../store/payment/paymentSelectors';
import { USER_TIER } from '../webcommon/login/sessionOperations';

/** What the session keeps of a person for the next search and checkout. */
const ofPerson: readonly string[] = [
  'travelersDetails',
  'selectedPaymentOption',
  ...Object.values(pointKeys),
  'IsIRApplied',
  SIGNED_UP_FOR,
  'RecentlyViewContract',
  CODE_TAKEN_UP,
  USER_TIER,
];

export const dropPersonal = (): void => sessionValues.removeAll((key) => ofPerson.includes(key));

/** For all fares. What the open one costs is not changed by it. */
export function dropChoices(): void {
  sessionValues.removeAll(isChoice);
  // Else the list would bring the car back when the next traveller comes to the payment.
  carStore.dispatch(resetCars());
}

/** Takes out of the open fare what a former member chose beside it. */
const emptyFare = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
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
 * What a member chose beside fares goes at the sign-out: the next one would pay for it. A member who comes back is
 * told.
 */
export const forgetChoice =
  (isBack: () => boolean): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    dispatch(noteFormerExtras(selectPayment(getState()).deeplink, isBack));
    dropChoices();
    return noteRepricing(getState, dispatch(emptyFare()));
  };
