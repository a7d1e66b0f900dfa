import { gaTrackStep } from '../../analytics/ga4';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import { resetPayment } from '../../store/payment/resetPayment';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { keepAwake } from '../../timeout/idle';
import { noteRepricing } from '../bookingLife';
import { returnToTravellers } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { carryPoints } from '../price/points/pointsInPrice';
import { isOpenedAnew } from '../travellers/FormerExtras';
import { endLoad, fetchPayment, redirectToListing } from './fetchPayment';
import { getFlightBookingStatus } from './isBeingBooked';
import { changeAddOns, forgetAddOns, startAfresh } from './leftovers';
import { createPaymentRequest, readPageQuery } from './paymentRequest';
import { reopenCheckout } from './sentBookings';

/**
 * Every checkout page calls it once when it opens. The payment data of a fare is loaded once; later pages of the same
 * fare only ask whether it is being booked. `force` loads it all the same.
 */
export const initPayment =
  (query: string, page: CheckoutPage, force = false, brandOrder?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(keepAwake());
    const request = await createPaymentRequest(getState(), readPageQuery(query), page, brandOrder);
    const { contractLocatorKey, xmlid } = request;
    if (!contractLocatorKey || xmlid < 0) {
      if (page !== 'bookingmidscreen') redirectToListing(selectListing(getState()).search);
      return;
    }
    const { isFromListing, locatorkey, cid } = selectPayment(getState());
    const contract = contractName(contractLocatorKey, xmlid);
    const isOpen = contractName(locatorkey, cid) === contract;
    if (page === 'bookingmidscreen' && !isOpen && dispatch(reopenCheckout(contract))) {
      endLoad();
      return;
    }
    // The fare that stands there would be booked in place of the new card.
    if (page === 'ccdpayment' && !isOpen) dispatch(resetPayment());
    const isOutcome = page === 'ccdpayment' || page === 'bookingmidscreen';
    const load = (isFirst: boolean) => {
      dispatch(updateUserTouchTime());
      if (isFirst && !isOutcome) dispatch(startAfresh(page));
      const loaded = dispatch(fetchPayment(request, page, { isFirst }));
      // A new price of a booking holds what was chosen beside the fare.
      if (page === 'bookingmidscreen') void noteRepricing(getState, loaded);
    };
    if (isFromListing || page === 'ccdpayment') {
      if (page !== 'recommendedpayment' && page !== 'ccdpayment') dispatch(forgetAddOns());
      load(true);
    } else if (force) load(false);
    else if (isOpen) {
      void dispatch(getFlightBookingStatus(page));
      // The service may still hold other travellers than those who stand here.
      if (page === 'book' && !selectTravelerData(getState()).isTravelerValidated) returnToTravellers();
    } else {
      if (page !== 'recommendedpayment') {
        if (dispatch(isOpenedAnew())) await carryPoints(contractLocatorKey, xmlid);
        else if (locatorkey) changeAddOns(contractName(locatorkey, cid), contract);
      }
      dispatch(resetPayment());
      load(true);
      void saveInSessionStorage('bm', false);
    }
    gaTrackStep(page);
  };
