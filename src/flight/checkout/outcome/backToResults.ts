import type { FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { forgetWait, openPage } from '../checkoutRoutes';

/** Where a traveller goes who does not take what the wait asks him: back to the book step, or to the results. */
export const handlePaymentRedirection =
  (choice?: string): FlightThunk =>
  (_dispatch, getState) => {
    const state = getState();
    if (choice === 'book') {
      const { locatorkey, cid } = selectMidScreen(state);
      openPage('/air/book', `locatorKey=${locatorkey}&cid=${cid}`);
    } else openPage('/air/listing', selectListing(state).search || selectPayment(state).search);
    forgetWait();
  };

export const handlePaymentRedirectionOnSoldOut = (): FlightThunk => (dispatch, getState) => {
  dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'NONE' });
  openPage('/air/listing', `${selectPayment(getState()).search}&issoldout=true`);
  forgetWait();
};
