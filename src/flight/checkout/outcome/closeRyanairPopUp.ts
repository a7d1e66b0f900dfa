import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { currentQuery, forgetWait, openPage } from '../checkoutRoutes';
import { waitState } from '../payment/waitState';
import { askLater } from './askForStatus';

/** Closes the page of the bank: with `resume` the wait goes on, else the traveller is back at the book step. */
export const closeRyanairPopUp =
  (resume = false): FlightThunk =>
  (dispatch, getState) => {
    dispatch({ type: T.ClOSE_RYANAIR_POPUP, payload: true });
    if (resume) {
      dispatch(askLater(waitState(getState).wait.start().isLatest));
      return;
    }
    const { locatorkey, cid } = currentQuery();
    openPage('/air/book', `&locatorKey=${locatorkey}&cid=${cid}`);
    forgetWait();
  };
