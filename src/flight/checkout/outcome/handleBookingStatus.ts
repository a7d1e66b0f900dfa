import { rememberRequest } from '../../../common/async/rememberRequest';
import { alertDialog } from '../../../platform/alertDialog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectTravelers } from '../../store/payment/paymentSelectors';
import { currentQuery, forgetWaitPage, openPage } from '../checkoutRoutes';
import { contractName, rememberContract } from '../contractNames';
import { selectExtras } from '../extras/boughtExtras';
import { chooseService } from '../extras/chooseExtra';
import { lostExtrasState } from '../extras/lostExtrasState';
import { readOptionalServices } from '../extras/optionalServices';
import { clearAddedProtection } from '../payment/addedProtection';
import { clearSecurityCode, dropSpentApproval } from '../payment/checkoutCleanup';
import { isBooked } from '../payment/fetchBookingStatus';
import { isOwnCard } from '../payment/reusableCard';
import { recordBookingStatus } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { selectDue } from '../price/ledger';
import { priceState, waitForPrices } from '../price/priceState';
import { GetAdditionalServiceTotalPrice } from '../price/purchases';
import { updatePriceDetails } from '../price/serverPrice';
import type { SentBookingStatus } from '../sentContracts';
import { emailState } from '../travellers/emailState';
import { checkCardAtBank, startCardinal } from './bankChecks';
import { completeBooking } from './completeBooking';
import { isWaitedFor, readPaymentMethod } from './protectionOffer';
import { removeAncilliaryServices } from './removeAncilliaryServices';
import { handleSoldOut } from './soldOut';
import { isInProgress, isSessionOver, newFarePrice, type StatusAnswer, type WaitQuery } from './statusAnswer';

/**
 * What the handler of a status can do next. `isLatest` says whether the status still counts, `askAgain` requests a new
 * one after a pause, and `notifyInBackground` notifies a traveller who has opened another page.
 */
export type NextStep = { isLatest: () => boolean; askAgain: () => void; notifyInBackground?: () => void };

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

/**
 * True if the attempt has failed, or its outcome can no longer be received here. The next attempt offers protection
 * again.
 */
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
      forgetWaitPage();
      const { SessionOverWhileBooking, ProtectionNotBoughtYet } = globalThis.iLn.PaymentResources;
      const text = isProtectionLost
        ? `${SessionOverWhileBooking} ${ProtectionNotBoughtYet}`
        : SessionOverWhileBooking;
      alertDialog('', text);
    }
  };

/** Statuses after which another attempt may start: this one has failed or waits for the traveller. */
const retryableStatuses = [...errors, 'SOLDOUT', 'NOTBOOKED', 'CHANGEPRICE', 'UPSELLSOLDOUT'];

/**
 * Returns the status of the booking, or null if another attempt may start. After an expired session, a check on the
 * bank's page or an unrecognised status, the status is "unknown".
 */
function sentBookingStatusOf(answer: StatusAnswer): SentBookingStatus | null {
  if (retryableStatuses.includes(answer.Message)) return null;
  if (isBooked(answer)) return 'booked';
  return isInProgress(answer) || answer.Message === 'PROCESSCARDINAL' ? 'running' : 'unknown';
}

/**
 * Shows the old price and the new one, plus `extras`. A price missing from `Errors` is taken from the fare or the
 * checkout.
 */
const changePrice =
  (answer: StatusAnswer, extras = 0): FlightThunk =>
  (dispatch, getState) => {
    const { Errors } = answer;
    const before = Errors?.[1];
    const payload = {
      newPrice: Number(newFarePrice(answer)) + extras,
      // The old price may be missing, or formatted such as "1,234.50".
      oldPrice: Number(before) > 0 ? before : String(selectDue(getState())),
      isAffirmSelected: Errors?.[2],
      totalRedeemAmount: Errors?.[4],
    };
    dispatch({ type: T.UPDATE_CHANGE_PRICE_DATA, payload });
  };

/** If the response contains no fare, the one that was sent is still correct. */
const updateFare =
  ({ Data }: StatusAnswer): FlightThunk =>
  (dispatch) => {
    const contractDetail = Data?.ContractDetail;
    if (contractDetail) dispatch({ type: T.UPDATE_CONTRACT_DETAILS, payload: { contractDetail } });
  };

const handleChangedPrice =
  (answer: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { PriceDetails } = answer.Data ?? {};
    // If the wait page is reopened meanwhile, it requests the price again and calculates the total itself.
    const isStillCurrent = rememberRequest(() => [waitState(getState).newPrice]);
    dispatch(updateFare(answer));
    await dispatch(updatePriceDetails(PriceDetails ?? {}, isStillCurrent));
  };

/** The protection, bags and seats bought with the sold-out upgrade are lost too. */
const handleLostUpgrade =
  (answer: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    addAttribute('upsell_soldout', 'true');
    logEvent(analyticsEvents.upsellBookingSoldoutPageLoaded);
    const isStillOpen = rememberContract(getState);
    // A promo code is not lost: it belongs to the contract, which stays.
    lostExtrasState(getState).soldOutExtras = { names: selectExtras(getState()), code: null };
    const remainingServices = chooseService(await readOptionalServices(getState()), 'Insurance', false);
    const { PaymentDetails, PriceDetails } = answer.Data ?? {};
    const method = await dispatch(readPaymentMethod());
    const paymentDetails = !method || isOwnCard(method) ? PaymentDetails : null;
    dispatch(updateFare(answer));
    dispatch({ type: T.UPDATE_PAYMENT_DETAILS, payload: { paymentDetails } });
    dispatch(changePrice(answer, GetAdditionalServiceTotalPrice(remainingServices)));
    await dispatch(updatePriceDetails(PriceDetails ?? {})).finally(
      // Extras chosen for another fare meanwhile must be kept.
      () => isStillOpen() && dispatch(removeAncilliaryServices()),
    );
  };

/**
 * Asks the traveller to accept a new price. The question appears at once, but can only be answered when the price is
 * complete. After an app restart, the checkout that was booked may still be loading.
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

const handleStatusAnswer =
  (answer: StatusAnswer, query: WaitQuery, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Message, Data, RedirectURL } = answer;
    if (isInProgress(answer)) return next.askAgain();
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
        dispatch(clearSecurityCode());
        return;
      case 'INVALIDEMAIL':
        emailState(getState).refusedEmail = selectTravelers(getState())?.[0]?.Email ?? null;
        return;
      case 'CCD':
      case 'INVALIDCC':
      case 'CARDINALFAILED':
        dispatch(clearSecurityCode());
        return;
      default:
        if (!errors.includes(Message) && !isSessionOver(answer)) dispatch(showErrorMessage());
    }
  };

/** Shows the traveller what follows from a status. Never rejects: steps completed before a failure remain in effect. */
export const handleBookingStatus =
  (answer: StatusAnswer, query: WaitQuery, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      dispatch(recordBookingStatus(query, sentBookingStatusOf(answer)));
      const contract = contractName(query.locatorkey, query.cid);
      const isProtectionLost = endsProtection(answer) && dispatch(clearAddedProtection(contract));
      dispatch(updateBookingMessageStatus(answer, isProtectionLost));
      await dispatch(handleStatusAnswer(answer, query, next));
    } catch (error) {
      addAttribute('booking_status_error', JSON.stringify(error instanceof Error ? error.stack : ''));
      logEvent({ ...analyticsEvents.bookingMidscreenErrorEvent, Label: answer.Message });
    }
  };
