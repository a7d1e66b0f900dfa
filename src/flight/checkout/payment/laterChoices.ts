import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import xor from 'lodash/xor';
import { removeCarDeal } from '../../../carinpath/store/actions';
import { store as carStore } from '../../../carinpath/store/carStore';
import { parameterizedString } from '../../../common/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import { presentContract } from '../contractNames';
import { RENTAL_CAR, selectExtras, titleOf } from '../extras/boughtExtras';
import { isOfFare } from '../price/choiceKeys';
import { selectLedger } from '../price/ledger';
import { priceState } from '../price/priceState';
import { sentContracts } from '../sentContracts';
import { reopenCheckout } from './sentPurchases';
import { writeTotal } from './settlePrice';

/** A second bag has the name of the first. Other extras are there or not, and their prices may follow that of the fare. */
const amountsOf = (state: FlightState) =>
  pick(selectLedger(state), ['seats', 'bags', 'carNow', 'carDesk', 'points']);

/**
 * When the answer to a booking gets lost, its page is open to changes while it may be running; and one step back, seats are
 * so until it is answered. That changes nothing of what was sent: the checkout becomes that again, and its traveller is
 * told.
 */
export const dropLaterChoices =
  (contract: string): FlightThunk =>
  (dispatch, getState) => {
    const state = getState();
    const purchase = sentContracts(getState).purchases.get(contract);
    if (!purchase?.checkout || !purchase.isHere() || contract !== presentContract(state)) return;
    const { checkout } = purchase;
    // Names that were mended since are those of the next attempt: the service has them.
    const travelerData = selectTravelerData(state);
    if (travelerData.isTravelerValidated) purchase.checkout = { ...checkout, travelerData };
    const before = { ...state, airPayment: checkout };
    const sent = selectExtras(before);
    const changed = xor(selectExtras(state), sent);
    if (!changed.length && isEqual(amountsOf(state), amountsOf(before))) return;
    sessionValues.removeAll((key) => isOfFare(state, key));
    dispatch(reopenCheckout(contract));
    // Else the list of cars would bring back the one that was added.
    if (!sent.includes(RENTAL_CAR)) carStore.dispatch(removeCarDeal());
    // The service may hold another code or brand by now: the next press asks for its price.
    priceState(getState).priceDoubt = 'unknown';

    const added = changed.filter((name) => !sent.includes(name)).map(titleOf);
    // A fare that was opened anew comes without what was sent with it. Nobody has taken that out.
    if (!added.length && selectPayment(state) !== checkout.payment) return;
    const { NoLongerIncluded, PriceChecked } = globalThis.iLn.PaymentResources;
    const lost = added.length ? [parameterizedString(NoLongerIncluded, added.join(', '))] : [];
    alertDialog('', [...lost, parameterizedString(PriceChecked, writeTotal(getState()))].join(' '));
  };
