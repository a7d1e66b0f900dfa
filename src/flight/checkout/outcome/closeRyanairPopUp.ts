import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { currentQuery, forgetWaitPage, openPage } from '../checkoutRoutes';
import { waitState } from '../payment/waitState';
import { checkStatusLater } from './pollBookingStatus';

/**
 * Closes the bank's page. With `resume`, polling the booking's status continues. Otherwise the traveller returns to the
 * book step.
 */
export const closeRyanairPopUp =
  (resume = false): FlightThunk =>
  (dispatch, getState) => {
    dispatch({ type: T.ClOSE_RYANAIR_POPUP, payload: true });
    if (resume) {
      dispatch(checkStatusLater(waitState(getState).wait.start().isLatest));
      return;
    }
    const { locatorkey, cid } = currentQuery();
    openPage('/air/book', `&locatorKey=${locatorkey}&cid=${cid}`);
    forgetWaitPage();
  };
