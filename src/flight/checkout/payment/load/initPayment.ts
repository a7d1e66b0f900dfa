import { gaTrackStep } from '../../../analytics/ga4';
import { saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { selectListing } from '../../../store/listing/listingSelectors';
import { selectPayment, selectTravelerData } from '../../../store/payment/paymentSelectors';
import { resetPayment } from '../../../store/payment/resetPayment';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { postponeTimeout } from '../../../timeout/idle';
import { returnToTravellers } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import type { CheckoutPage } from '../../pageType';
import { movePointsToContract } from '../../price/points/pointsInPrice';
import { trackRepricing } from '../../price/priceState';
import { isFareReopened, loadBoughtExtras } from '../../travellers/FormerExtras';
import { forgetAddOns, forgetDeclinedCard, forgetEarlierBooking, swapAddOns } from '../checkoutCleanup';
import { getFlightBookingStatus } from '../findRunningBooking';
import { createPaymentRequest, readPageQuery } from '../paymentRequest';
import { reopenCheckout, restoreSentChoices } from '../sentPurchases';
import { recordDeclinedCard } from './applyPayment';
import { cancelFareLoad, fetchPayment } from './fetchPayment';
import { redirectToListing } from './leaveFare';

/**
 * Called when a checkout page opens. Loads the payment data of a fare once. Later pages of the same fare only ask
 * whether it is being booked, unless `force` is set. The page of a declined card always loads the data.
 */
export const initPayment =
  (query: string, page: CheckoutPage, force = false, brandOrder?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(postponeTimeout());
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
    // For the page of a declined card, the store holds the checkout as it was sent. Other pages must load the fare
    // again.
    const isDecided = Boolean(getState().airPayment.sent) && !isOutcome;
    const isOpen = contractName(locatorkey, cid) === contract && !isDecided;
    // The declined card only matters on the wait page and the card page of its booking. The card page reads the booking
    // from its own address, because the payment service may fail or leave out the booking number.
    if (!isOutcome || !isOpen) dispatch(forgetDeclinedCard());
    if (page === 'ccdpayment')
      dispatch(
        recordDeclinedCard({ BookingGuid: address.guid, BookingNumber: Number(address.bookingnumber) }),
      );
    if (isOutcome && !isOpen) dispatch(swapAddOns(contract));
    if (page === 'bookingmidscreen' && !isOpen && dispatch(reopenCheckout(contract))) {
      cancelFareLoad();
      return;
    }
    // Otherwise the button would book the previously open fare instead of sending the card.
    if (page === 'ccdpayment' && !isOpen) dispatch(resetPayment());
    const load = (isFirst: boolean) => {
      dispatch(updateUserTouchTime());
      if (isFirst && !isOutcome) dispatch(forgetEarlierBooking(page));
      const loadFare = fetchPayment(request, page, { isFirst });
      if (page !== 'bookingmidscreen') return void dispatch(loadFare);
      // If the wait page asks to accept a new price, that price must include the extras that were sent.
      const loaded = dispatch(restoreSentChoices(contract)).then(() => dispatch(loadFare));
      void trackRepricing(getState, loaded);
    };
    if (isFromListing || page === 'ccdpayment') {
      if (page !== 'recommendedpayment' && page !== 'ccdpayment') {
        dispatch(forgetAddOns());
        dispatch(loadBoughtExtras(contract, true));
      }
      load(true);
    } else if (force) load(false);
    else if (isOpen) {
      void dispatch(getFlightBookingStatus(page));
      // The service may still hold other travellers than the ones shown.
      if (page === 'book' && !selectTravelerData(getState()).isTravelerValidated) returnToTravellers();
    } else {
      if (page !== 'recommendedpayment' && !isOutcome) {
        if (isFareReopened(getState)) await movePointsToContract(contractLocatorKey, xmlid);
        else {
          dispatch(swapAddOns(contract));
          dispatch(loadBoughtExtras(contract));
        }
      }
      dispatch(resetPayment());
      load(true);
      void saveInSessionStorage('bm', false);
    }
    gaTrackStep(page);
  };
