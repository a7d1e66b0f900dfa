import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import xor from 'lodash/xor';
import { parameterizedString } from '../../../common/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { presentContract } from '../contractNames';
import { selectExtras, titleOf } from '../extras/boughtExtras';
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
 * The page stays open until a booking is answered, and longer when the answer gets lost. An extra that is added or taken out
 * meanwhile changes nothing of what was sent: the checkout becomes that again, and its traveller is told.
 */
export const dropLaterChoices =
  (contract: string): FlightThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { checkout, isHere } = sentContracts(getState).purchases.get(contract) ?? {};
    if (!checkout || !isHere?.() || contract !== presentContract(state)) return;
    const before = { ...state, airPayment: checkout };
    const sent = selectExtras(before);
    const changed = xor(selectExtras(state), sent);
    if (!changed.length && isEqual(amountsOf(state), amountsOf(before))) return;
    sessionValues.removeAll((key) => isOfFare(state, key));
    dispatch(reopenCheckout(contract));
    // The service may hold another code or brand by now: the next press asks for its price.
    priceState(getState).priceDoubt = 'unknown';

    const added = changed.filter((name) => !sent.includes(name)).map(titleOf);
    // A fare that was opened anew comes without what was sent with it. Nobody has taken that out.
    if (!added.length && selectPayment(state) !== checkout.payment) return;
    const { NoLongerIncluded, PriceChecked } = globalThis.iLn.PaymentResources;
    const lost = added.length ? [parameterizedString(NoLongerIncluded, added.join(', '))] : [];
    alertDialog('', [...lost, parameterizedString(PriceChecked, writeTotal(getState()))].join(' '));
  };
