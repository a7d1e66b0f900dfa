import { noteRepricing } from '../checkout/bookingLife';
import { CAR } from '../checkout/car/chosenCar';
import { clearBaggageSelections } from '../checkout/extras/baggageChoice';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { PROTECTION } from '../checkout/extras/missedConnections';
import { SERVICES } from '../checkout/extras/optionalServices';
import { ROOM } from '../checkout/hotel/hotelChoice';
import { updateCarPrice, updateHotelPrice } from '../checkout/price/lines';
import { clearAll } from '../checkout/seatmap/seatChoice';
import { noteFormerExtras } from '../checkout/travellers/FormerExtras';
import { sessionValues } from '../config/sessionValues';
import type { FlightThunk } from '../store';
import { selectOptionalServices, selectPayment, selectPriceDetails } from '../store/payment/paymentSelectors';

const others: readonly string[] = [SERVICES, PROTECTION, ROOM, CAR];
/** Bags and seats lie under the name of their fare. Seats that the app gives out belong to nobody. */
const isChoice = (key: string) => /^(selected|generic_seat_selection)_/.test(key) || others.includes(key);

/** Without these no seat can be booked. */
const isOfSeats = (key: string) => /^(auto_selected_seats|seatmap_info)_/.test(key);

/** For a later start of the app: the session ends with it. */
export const readChoices = () => sessionValues.readAll((key) => isChoice(key) || isOfSeats(key));

/** Before a checkout opens, whose price is made of them. */
export function bringBackChoices(choices: ReturnType<typeof readChoices>): void {
  for (const [key, value] of choices) sessionValues.save(key, value);
}

/** For all fares. What the open one costs is not changed by it. */
export const dropChoices = (): void => sessionValues.removeAll(isChoice);

/** Takes out of the open fare what somebody chose beside it who has left. */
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

/** What somebody chose beside his fares goes with him: the next one would pay for it. He is told, should he come back. */
export const forgetChoice =
  (isBack: () => boolean): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    dispatch(noteFormerExtras(selectPayment(getState()).deeplink, isBack));
    dropChoices();
    return noteRepricing(getState, dispatch(emptyFare()));
  };
