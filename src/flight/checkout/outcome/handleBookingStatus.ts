import { noteQuestion } from '../../../common/noteQuestion';
import { alertDialog } from '../../../platform/alertDialog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectTravelers } from '../../store/payment/paymentSelectors';
import { currentQuery, forgetWait, openPage } from '../checkoutRoutes';
import { contractName, noteContract } from '../contractNames';
import { selectExtras } from '../extras/boughtExtras';
import { choose } from '../extras/chooseExtra';
import { goneExtras } from '../extras/goneExtras';
import { readOptionalServices } from '../extras/optionalServices';
import { takeProtection } from '../payment/addedProtection';
import { isOwnCard } from '../payment/cardOfLostFare';
import { isBooked } from '../payment/fetchBookingStatus';
import { dropSpentApproval, emptyRefusedCard } from '../payment/leftovers';
import { noteStanding } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { selectDue } from '../price/ledger';
import { priceState, waitForPrices } from '../price/priceState';
import { GetAdditionalServiceTotalPrice } from '../price/purchases';
import { updatePriceDetails } from '../price/serverPrice';
import type { Standing } from '../sentContracts';
import { emailState } from '../travellers/emailState';
import { checkCardAtBank, startCardinal } from './bankChecks';
import { completeBooking } from './completeBooking';
import { isWaitedFor, readMethod } from './protectionOffer';
import { removeAncilliaryServices } from './removeAncilliaryServices';
import { handleSoldOut } from './soldOut';
import { isOpen, isSessionOver, newFarePrice, type StatusAnswer, type WaitQuery } from './statusAnswer';

/**
 * How a step of the wait goes on: whether it still counts, another question after a pause, and what tells the answer to a
 * traveller who has opened another page meanwhile.
 */
export type NextStep = { isLatest: () => boolean; askAgain: () => void; tellAside?: () => void };

const errors = [
  'INVALIDEMAIL',
  'DUPEBOOKING',
  'BILLINGCOUNTRYVAL',
  'CCD',
  'INVALIDCC',
  'CARDINALFAILED',
  'ZEROAUTH',
  'UNHANDLEDCODE',
  'NOERRORCODE',
  'SIMILARBOOKING',
  'INSUFFICIENT_POINTS',
];

const showErrorMessage = () => ({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: true });

/** The attempt is over, or nobody will hear of its end here. The next one offers protection anew. */
const endsProtection = (answer: StatusAnswer): boolean =>
  isSessionOver(answer) || (errors.includes(answer.Message) && answer.Message !== 'SIMILARBOOKING');

const updateBookingMessageStatus =
  (answer: StatusAnswer, isProtectionLost: boolean): FlightThunk =>
  (dispatch) => {
    if (errors.includes(answer.Message)) {
      dispatch(showErrorMessage());
      dispatch(dropSpentApproval());
    } else if (isSessionOver(answer)) {
      openPage('/', 'SESSIONTIMEOUT=sessiontimeout');
      forgetWait();
      const { SessionOverWhileBooking, ProtectionNotBoughtYet } = globalThis.iLn.PaymentResources;
      const text = isProtectionLost
        ? `${SessionOverWhileBooking} ${ProtectionNotBoughtYet}`
        : SessionOverWhileBooking;
      alertDialog('', text);
    }
  };

/** With these an attempt is over, or waits for the traveller: another one may start. */
const ended = [...errors, 'SOLDOUT', 'NOTBOOKED', 'CHANGEPRICE', 'UPSELLSOLDOUT'];

/** Of a session that is over, a check at the bank and a status that nobody here knows, the end is still to be asked. */
function standingOf(answer: StatusAnswer): Standing | null {
  if (ended.includes(answer.Message)) return null;
  if (isBooked(answer)) return 'booked';
  return isOpen(answer) || answer.Message === 'PROCESSCARDINAL' ? 'running' : 'unknown';
}

/** Shows the old price and the new one, to which `extras` are added. The fare tells what their list lacks. */
const changePrice =
  (answer: StatusAnswer, extras = 0): FlightThunk =>
  (dispatch, getState) => {
    const { Errors } = answer;
    const before = Errors?.[1];
    const payload = {
      newPrice: Number(newFarePrice(answer)) + extras,
      // Nothing, or "1,234.50", is no sum.
      oldPrice: Number(before) > 0 ? before : String(selectDue(getState())),
      isAffirmSelected: Errors?.[2],
      totalRedeemAmount: Errors?.[4],
    };
    dispatch({ type: T.UPDATE_CHANGE_PRICE_DATA, payload });
  };

/** Where the fare isn't told with its price, the one that was sent is still the right one. */
const takeFare =
  ({ Data }: StatusAnswer): FlightThunk =>
  (dispatch) => {
    const contractDetail = Data?.ContractDetail;
    if (contractDetail) dispatch({ type: T.UPDATE_CONTRACT_DETAILS, payload: { contractDetail } });
  };

const handleChangedPrice =
  (answer: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { PriceDetails } = answer.Data ?? {};
    // A wait that begins anew asks once more, and counts by itself.
    const isStillAsked = noteQuestion(() => [waitState(getState).newPrice]);
    dispatch(takeFare(answer));
    await dispatch(updatePriceDetails(PriceDetails ?? {}, isStillAsked));
  };

/** The better brand is gone, and with it the protection, the bags and the seats that were bought for it. */
const handleLostUpgrade =
  (answer: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    addAttribute('upsell_soldout', 'true');
    logEvent(analyticsEvents.upsellBookingSoldoutPageLoaded);
    const isStillOpen = noteContract(getState);
    // A promo code is not lost: it belongs to the contract, which stays.
    goneExtras(getState).extrasBefore = { names: selectExtras(getState()), code: null };
    const kept = choose(await readOptionalServices(getState()), 'Insurance', false);
    const { PaymentDetails, PriceDetails } = answer.Data ?? {};
    const method = await dispatch(readMethod());
    const paymentDetails = !method || isOwnCard(method) ? PaymentDetails : null;
    dispatch(takeFare(answer));
    dispatch({ type: T.UPDATE_PAYMENT_DETAILS, payload: { paymentDetails } });
    dispatch(changePrice(answer, GetAdditionalServiceTotalPrice(kept)));
    await dispatch(updatePriceDetails(PriceDetails ?? {})).finally(
      // What was chosen beside another fare meanwhile stays.
      () => isStillOpen() && dispatch(removeAncilliaryServices()),
    );
  };

/**
 * The question comes up at once, and can be answered when its price is complete. After a new start of the app the checkout
 * that was booked is still on its way.
 */
const offerNewPrice =
  (answer: StatusAnswer, load: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    dispatch(changePrice(answer));
    const complete = async () => {
      await waitForPrices(priceState(getState));
      if (isWaitedFor(getState(), currentQuery())) await dispatch(load);
    };
    const completed = complete();
    waitState(getState).newPrice = completed;
    return completed;
  };

const follow =
  (answer: StatusAnswer, query: WaitQuery, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Message, Data, RedirectURL } = answer;
    if (isOpen(answer)) return next.askAgain();
    if (isBooked(answer)) return dispatch(completeBooking(answer, query, next));
    switch (Message) {
      case 'SOLDOUT':
      case 'NOTBOOKED':
        return dispatch(handleSoldOut(Data ?? {}, query, next));
      case 'CHANGEPRICE':
        return dispatch(offerNewPrice(answer, handleChangedPrice(answer)));
      case 'UPSELLSOLDOUT':
        return dispatch(offerNewPrice(answer, handleLostUpgrade(answer)));
      case 'PROCESSCARDINAL':
        return dispatch(startCardinal(Data?.jwtToken, next));
      case 'THIRDPARTYVAL':
        if (Data?.CardVerificationRedirectURL)
          dispatch(checkCardAtBank(Data.CardVerificationRedirectURL, next));
        else dispatch(showErrorMessage());
        return;
      case 'SIMILARBOOKING':
        dispatch({ type: T.UPDATE_SIMILAR_BOOKING_DATA, payload: RedirectURL });
        return;
      case 'DUPEBOOKING':
        dispatch({ type: T.UPDATE_DUPLICATE_BOOKING_DATA, payload: RedirectURL });
        return;
      case 'ZEROAUTH':
        dispatch({ type: T.UPDATE_QIRAUTH_MESSAGE, payload: Data?.ZeroAuthErrorMessage });
        dispatch(emptyRefusedCard());
        return;
      case 'INVALIDEMAIL':
        emailState(getState).refusedEmail = selectTravelers(getState())?.[0]?.Email ?? null;
        return;
      case 'CCD':
      case 'INVALIDCC':
      case 'CARDINALFAILED':
        dispatch(emptyRefusedCard());
        return;
      default:
        if (!errors.includes(Message) && !isSessionOver(answer)) dispatch(showErrorMessage());
    }
  };

/** Turns a status into what the traveller sees next. It never rejects: what was done before a failure stays. */
export const handleBookingStatus =
  (answer: StatusAnswer, query: WaitQuery, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      dispatch(noteStanding(query, standingOf(answer)));
      const contract = contractName(query.locatorkey, query.cid);
      const isProtectionLost = endsProtection(answer) && dispatch(takeProtection(contract));
      dispatch(updateBookingMessageStatus(answer, isProtectionLost));
      await dispatch(follow(answer, query, next));
    } catch (error) {
      addAttribute('booking_status_error', JSON.stringify(error instanceof Error ? error.stack : ''));
      logEvent({ ...analyticsEvents.bookingMidscreenErrorEvent, Label: answer.Message });
    }
  };
