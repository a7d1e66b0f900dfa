import { gaTrackStep } from '../../analytics/ga4';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import { resetPayment } from '../../store/payment/resetPayment';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { bookingLife } from '../bookingLife';
import { returnToTravellers } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { fetchPayment, redirectToListing } from './fetchPayment';
import { forgetAttempt } from './forgetAttempt';
import { getFlightBookingStatus } from './isBeingBooked';
import { createPaymentRequest, readPageQuery } from './paymentRequest';

/** Nothing of an earlier booking may decide on this one, nor the card that it was declined. */
const startAfresh =
  (page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    const declined = { BookingNumber: 0, BookingGUID: null, IsCcd: false };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
    dispatch(forgetAttempt());
    // The fare that takes the place of a lost one tells what went with that.
    if (page !== 'recommendedpayment') bookingLife(getState).extrasBefore = { names: [], code: null };
  };

const forgetAddOns = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: null });
  for (const key of ['OptionalServices', 'PellmoraData', 'UPDATE_POINT_CONSUMED', 'IR']) {
    void saveInSessionStorage(key, null);
  }
};

/**
 * Every checkout page calls it once when it opens. The payment data of a fare is loaded once; later pages of the same
 * fare only ask whether it is being booked. `force` loads it all the same.
 */
export const initPayment =
  (query: string, page: CheckoutPage, force = false, brandOrder?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const request = await createPaymentRequest(getState(), readPageQuery(query), page, brandOrder);
    const { contractLocatorKey, xmlid } = request;
    if (!contractLocatorKey || xmlid < 0) {
      if (page !== 'bookingmidscreen') redirectToListing(selectListing(getState()).search);
      return;
    }
    const { isFromListing, locatorkey, cid } = selectPayment(getState());
    const isOutcome = page === 'ccdpayment' || page === 'bookingmidscreen';
    const load = (isFirst: boolean) => {
      if (isFirst && !isOutcome) dispatch(startAfresh(page));
      void dispatch(fetchPayment(request, page, { isFirst }));
    };
    if (isFromListing || page === 'ccdpayment') {
      if (page !== 'recommendedpayment' && page !== 'ccdpayment') dispatch(forgetAddOns());
      load(true);
    } else if (force) load(false);
    else if (contractName(locatorkey, cid) === contractName(contractLocatorKey, xmlid)) {
      void dispatch(getFlightBookingStatus(page));
      // The service may still hold other travellers than those who stand here.
      if (page === 'book' && !selectTravelerData(getState()).isTravelerValidated) returnToTravellers();
    } else {
      dispatch(resetPayment());
      load(true);
      void saveInSessionStorage('bm', false);
    }
    gaTrackStep(page);
  };
