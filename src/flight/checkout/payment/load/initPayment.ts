import { gaTrackStep } from '../../../analytics/ga4';
import { saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { selectListing } from '../../../store/listing/listingSelectors';
import { selectPayment, selectTravelerData } from '../../../store/payment/paymentSelectors';
import { resetPayment } from '../../../store/payment/resetPayment';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { keepAwake } from '../../../timeout/idle';
import { returnToTravellers } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import type { CheckoutPage } from '../../pageType';
import { carryPoints } from '../../price/points/pointsInPrice';
import { noteRepricing } from '../../price/priceState';
import { isOpenedAnew, recallBought } from '../../travellers/FormerExtras';
import { getFlightBookingStatus } from '../askForBooking';
import { changeAddOns, forgetAddOns, forgetDeclinedCard, forgetEarlierBooking } from '../leftovers';
import { createPaymentRequest, readPageQuery } from '../paymentRequest';
import { bringBackChoices, reopenCheckout } from '../sentPurchases';
import { noteDeclinedCard } from './applyPayment';
import { endLoad, fetchPayment } from './fetchPayment';
import { redirectToListing } from './leaveFare';

/**
 * Every checkout page calls it once when it opens. The payment data of a fare is loaded once; later pages of the same
 * fare only ask whether it is being booked. `force` loads it all the same.
 */
export const initPayment =
  (query: string, page: CheckoutPage, force = false, brandOrder?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(keepAwake());
    const address = readPageQuery(query);
    const request = await createPaymentRequest(getState(), address, page, brandOrder);
    const { contractLocatorKey, xmlid } = request;
    if (!contractLocatorKey || xmlid < 0) {
      if (page !== 'bookingmidscreen') redirectToListing(selectListing(getState()).search);
      return;
    }
    const { isFromListing, locatorkey, cid } = selectPayment(getState());
    const contract = contractName(contractLocatorKey, xmlid);
    const isOutcome = page === 'ccdpayment' || page === 'bookingmidscreen';
    // The store holds a checkout that was sent, for the page of a declined card: other pages load the fare anew.
    const isDecided = Boolean(getState().airPayment.sent) && !isOutcome;
    const isOpen = contractName(locatorkey, cid) === contract && !isDecided;
    // Which booking needs another card counts only on the wait page and the card page of that booking.
    if (!isOutcome || !isOpen) dispatch(forgetDeclinedCard());
    // The card page has it from its address: the payment service may fail, or leave out the booking number.
    if (page === 'ccdpayment')
      dispatch(noteDeclinedCard({ BookingGuid: address.guid, BookingNumber: Number(address.bookingnumber) }));
    if (isOutcome && !isOpen) dispatch(changeAddOns(contract));
    if (page === 'bookingmidscreen' && !isOpen && dispatch(reopenCheckout(contract))) {
      endLoad();
      return;
    }
    // Else the button would book the fare that was open before, in place of sending the card.
    if (page === 'ccdpayment' && !isOpen) dispatch(resetPayment());
    const load = (isFirst: boolean) => {
      dispatch(updateUserTouchTime());
      if (isFirst && !isOutcome) dispatch(forgetEarlierBooking(page));
      const loadFare = fetchPayment(request, page, { isFirst });
      if (page !== 'bookingmidscreen') return void dispatch(loadFare);
      // If the wait asks for a new price, that includes the extras that were sent.
      const loaded = dispatch(bringBackChoices(contract)).then(() => dispatch(loadFare));
      void noteRepricing(getState, loaded);
    };
    if (isFromListing || page === 'ccdpayment') {
      if (page !== 'recommendedpayment' && page !== 'ccdpayment') {
        dispatch(forgetAddOns());
        dispatch(recallBought(contract, true));
      }
      load(true);
    } else if (force) load(false);
    else if (isOpen) {
      void dispatch(getFlightBookingStatus(page));
      // The service may still hold other travellers than those who are shown.
      if (page === 'book' && !selectTravelerData(getState()).isTravelerValidated) returnToTravellers();
    } else {
      if (page !== 'recommendedpayment' && !isOutcome) {
        if (isOpenedAnew(getState)) await carryPoints(contractLocatorKey, xmlid);
        else {
          dispatch(changeAddOns(contract));
          dispatch(recallBought(contract));
        }
      }
      dispatch(resetPayment());
      load(true);
      void saveInSessionStorage('bm', false);
    }
    gaTrackStep(page);
  };
