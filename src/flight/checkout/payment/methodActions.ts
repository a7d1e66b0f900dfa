import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaBeginCheckout } from '../../analytics/ga4';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPaymentMethods, selectTravelers } from '../../store/payment/paymentSelectors';
import type { BillingInfo, CardInfo, PaymentMethod, PaypalInfo } from '../../store/payment/records';
import { setter } from '../../store/setter';
import { selectUserActivity } from '../../store/userActivity';
import { updateBookCount } from '../../store/userActivityActions';
import { getAncillaryData } from '../extras/loadExtras';
import { updateBillingInfo } from '../paymentActions';
import { paymentForm } from './paymentForm';

export const isPayBrightSelected = setter<boolean>(T.SET_PAYBRIGHT_SELECTED);
export const updateSaveFutureCard = setter<boolean>(T.UPDATE_SAVE_FUTURE_CARD);
export const updateCardInfo = setter<CardInfo[] | null>(T.UPDATE_CARD_INFO);
export const updateAffirmCancel = () => ({ type: T.UPDATE_AFFIRM_CANCEL, payload: true });
export const updateAffirmAbort = setter<boolean>(T.UPDATE_AFFIRM_ABORT);
export const handleAffirmError = setter<string>(T.UPDATE_AFFIRM_ERROR);
export const venmoError = setter<string | null>(T.UPDATE_VENMO_ERROR);
export const applePayError = setter<boolean>(T.UPDATE_APPLEPAY_ERROR);
export const pazePayError = setter<boolean>(T.UPDATE_PAZEPAY_ERROR);

export const updateUserConsent = (): FlightThunk => (dispatch, getState) => {
  const { isMobileConsent } = selectPaymentMethods(getState());
  dispatch({ type: T.UPDATE_USER_CONSENT, payload: !isMobileConsent });
};

export const updatePayPalInfo =
  (info: PaypalInfo | null): FlightThunk =>
  (dispatch) => {
    const status = info?.Status ?? 'na';
    addAttribute('paypal_status', status);
    logEvent({ ...analyticsEvents.paypalStatusReceived, Label: status });
    logGA4Event('payment', 'paypal_status', status, info?.totalPriceWithDisount ?? 'na');
    dispatch({ type: T.UPDATE_PAYPALINFO, payload: info });
  };

/**
 * Discards a press on the book button that no form has handled yet. It was meant for the page and form that were open
 * then.
 */
export const clearBookPress = (): FlightThunk => (dispatch, getState) => {
  if (selectUserActivity(getState()).bookCount !== 0) dispatch(updateBookCount(0));
};

export const managePayMethod =
  (method: PaymentMethod): FlightThunk =>
  (dispatch, getState) => {
    const { selectedPaymentMethod } = selectPaymentMethods(getState());
    if (method !== selectedPaymentMethod) {
      dispatch(clearBookPress());
      paymentForm(getState).saveTypedValues?.();
    }
    dispatch({ type: T.UPDATE_PAYMENT_METHODS, payload: method });
    if (airHistory.location.pathname === '/air/book' && method !== selectedPaymentMethod) {
      void gaBeginCheckout(method);
    }
  };

/**
 * Stores the country and state of a new billing address and reloads the add-ons, because the offer and its taxes depend
 * on them.
 */
export const updatePriceForAdditionalServices =
  (state: string, country: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { billingInfo } = selectPaymentMethods(getState());
    dispatch(updateBillingInfo({ ...billingInfo, country, state } as BillingInfo));
    await dispatch(getAncillaryData()).catch((error) =>
      logFailure('Failed to load the add-ons for the new billing address', error),
    );
  };

/**
 * If the e-mail address that is about to be sent was typed on the payment page, gives it to the first traveller, too,
 * so that the old one is not sent.
 */
export const applyTypedEmail =
  (emailToSend: string | undefined): FlightThunk =>
  (dispatch, getState) => {
    const { typedEmail } = paymentForm(getState);
    const contact = selectTravelers(getState())?.[0];
    if (
      !emailToSend ||
      !contact ||
      typedEmail?.email !== emailToSend ||
      typedEmail.replacedEmail !== contact.Email
    )
      return;
    const travelerEmail = { Email: emailToSend, IsDealAlert: contact.IsDealAlert };
    dispatch({ type: T.UPDATE_TRAVELER_EMAIL_ISDEALALERT, payload: { travelerEmail } });
  };
