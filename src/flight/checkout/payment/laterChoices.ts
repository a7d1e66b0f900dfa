import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import xor from 'lodash/xor';
import { removeCarDeal } from '../../../carinpath/store/actions';
import { store as carStore } from '../../../carinpath/store/carStore';
import { parameterizedString } from '../../../common/text/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import { currentContractName } from '../contractNames';
import { RENTAL_CAR, selectExtras, titleOf } from '../extras/boughtExtras';
import { isOfFare } from '../price/choiceKeys';
import { selectLedger } from '../price/ledger';
import { priceState } from '../price/priceState';
import { sentContracts } from '../sentContracts';
import { writeTotal } from './ensurePriceKnown';
import { reopenCheckout } from './sentPurchases';

/**
 * Amounts that can change while the list of extras stays the same, for example with a second bag. Other extras are
 * either chosen or not, and their prices may follow the fare's, so they are left out.
 */
const amountsOf = (state: FlightState) =>
  pick(selectLedger(state), ['seats', 'bags', 'carNow', 'carDesk', 'points']);

/**
 * Restores the checkout as it was sent, and informs the traveller of changes that were dropped. After a lost response
 * or one step back, extras can still be changed while the booking is running, but such changes are not part of it.
 */
export const dropLaterChoices =
  (contract: string): FlightThunk =>
  (dispatch, getState) => {
    const state = getState();
    const purchase = sentContracts(getState).purchases.get(contract);
    if (!purchase?.checkout || !purchase.isSameTraveller() || contract !== currentContractName(state)) return;
    const { checkout } = purchase;
    // Names that were corrected since then are kept for the next attempt, because the service already has them.
    const travelerData = selectTravelerData(state);
    if (travelerData.isTravelerValidated) purchase.checkout = { ...checkout, travelerData };
    const before = { ...state, airPayment: checkout };
    const sent = selectExtras(before);
    const changed = xor(selectExtras(state), sent);
    if (!changed.length && isEqual(amountsOf(state), amountsOf(before))) return;
    sessionValues.removeAll((key) => isOfFare(state, key));
    dispatch(reopenCheckout(contract));
    // Otherwise the list of cars would restore the car that was added later.
    if (!sent.includes(RENTAL_CAR)) carStore.dispatch(removeCarDeal());
    // The service may hold another promo code or brand by now, so the next press requests the price first.
    priceState(getState).priceDoubt = 'unknown';

    const added = changed.filter((name) => !sent.includes(name)).map(titleOf);
    // A fare that was opened again comes without the extras that were sent. The traveller did not remove them, so there
    // is nothing to report.
    if (!added.length && selectPayment(state) !== checkout.payment) return;
    const { NoLongerIncluded, PriceChecked } = globalThis.iLn.PaymentResources;
    const notices = added.length ? [parameterizedString(NoLongerIncluded, added.join(', '))] : [];
    alertDialog('', [...notices, parameterizedString(PriceChecked, writeTotal(getState()))].join(' '));
  };
