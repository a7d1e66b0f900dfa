import { useEffect, useRef, useState } from 'react';
import { useIsSnapshot } from '../../../../../common/ui/snapshotPage';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import type { FlightState } from '../../../../store';
import { useAppStore } from '../../../../store/hooks';
import { paymentActionTypes as T } from '../../../../store/payment/paymentActionTypes';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import type { BillingInfo } from '../../../../store/payment/records';
import { setLoadingClassLoader } from '../../../paymentActions';
import { initPayment } from '../../load/initPayment';
import { readPageQuery } from '../../paymentRequest';
import { approvePurchase, dropPurchase, type Purchase, startPurchase } from '../../purchase';
import { completionAddress, type PayBrightFields, payBrightFields, signatureOf } from './payBrightFields';

/** Delay before the lender's site opens, in ms, so that the page can show its loading state first. */
const SIGNING_MS = 2000;

const setError = (payload: boolean) => ({ type: T.UPDATE_PAYBRIGHT_ERROR, payload });
const contains = (address: string, text: string) => address.indexOf(text) > 0;

/** Removes punctuation, which the lender may return either encoded or as it was sent. */
const lettersOf = (text = ''): string => text.replace(/%[\da-f]{2}|\W/gi, '');

/** Returns the query of the payment page, including the result that the lender appended. */
function answeredQuery(address: string): string {
  const [, query = ''] = address.replace('?x_', '&x_').split('?');
  return `?${query}`;
}

/**
 * Checkout on the lender's site: the fields to send, the addresses that may load, and the handling of the result. Set
 * `isRebook` to request a loan for the changed price of a booking.
 */
export function usePayBrightCheckout(isRebook = false) {
  const { dispatch, getState } = useAppStore();
  const isSnapshot = useIsSnapshot();
  const [fields, setFields] = useState<PayBrightFields | null>(null);
  // Stays the same for every attempt while the form is open.
  const [reference] = useState(() => new Date().toUTCString().replaceAll(' ', ''));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Purchase for which a loan was requested, until the lender answers. */
  const open = useRef<Purchase>(undefined);

  /** Closes the lender's window, or cancels it before it opens. The traveller may press again. */
  const close = () => {
    clearTimeout(timer.current);
    setFields(null);
    if (!open.current) return;
    dispatch(dropPurchase(open.current));
    open.current = undefined;
    dispatch(setLoadingClassLoader(false));
  };
  const latestClose = useRef(close);
  latestClose.current = close;
  useEffect(() => {
    if (isSnapshot) return;
    dispatch(setError(false));
    return () => latestClose.current();
  }, [dispatch, isSnapshot]);

  const updateSignature = (billing: BillingInfo, state: FlightState, amount: number) => {
    const setting = selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting;
    if (!setting) return close();
    const unsignedFields = payBrightFields(state, billing, { amount, reference, isRebook });
    setFields({ ...unsignedFields, x_signature: signatureOf(unsignedFields, setting.PayBrightKey) });
  };

  const start = async (billing: BillingInfo) => {
    const purchase = await dispatch(startPurchase('paybright', isRebook));
    if (!purchase) return;
    clearTimeout(timer.current);
    open.current = purchase;
    dispatch(setError(false));
    dispatch(setLoadingClassLoader(true));
    // Uses the state at this moment. Later changes on the page affect neither the loan nor the booking.
    timer.current = setTimeout(updateSignature, SIGNING_MS, billing, getState(), purchase.due);
  };

  const addLogsAndError = (value: string) => {
    close();
    dispatch(setError(true));
    logEvent({ ...analyticsEvents.payBrightFailure, Value: { value: { value } } });
  };

  /** The payment service is informed of the loan before anything is booked with it. */
  const handleGrantedLoan = (purchase: Purchase, url: string) => {
    const query = answeredQuery(url);
    const { x_reference = '', x_amount = '', x_gateway_reference: orderNo } = readPageQuery(query);
    const isSameReference = lettersOf(x_reference) === lettersOf(fields?.x_reference);
    if (!orderNo || !isSameReference || Number(x_amount) !== Number(fields?.x_amount)) {
      addLogsAndError('Another loan');
      return;
    }
    open.current = undefined;
    setFields(null);
    purchase.loan = { orderNo, reference: x_reference, amount: x_amount };
    // With `isRebook` the traveller has already accepted the new price, so the fare must not be loaded like a newly
    // opened one.
    void dispatch(
      approvePurchase(purchase, initPayment(query, isRebook ? 'bookingmidscreen' : 'book', true)),
    );
  };

  const onNavigationStateChange = ({ url = '' }: { url?: string }): boolean => {
    const site = globalThis.torvikSetting.ApplicationSettings.PayBrightSite;
    if (!open.current) return !contains(url, 'x_result=');
    if (contains(url, '/InvalidRequest')) addLogsAndError('Invalid request');
    else if (contains(url, '/Error/PhoneNumber')) {
      logEvent({ ...analyticsEvents.payBrightFailure, Value: { value: 'Invalid Phone Number' } });
    } else if (contains(url, 'x_cancle')) addLogsAndError('Request cancelled');
    else if (contains(url, 'x_result=Completed') && contains(url, 'x_message=Success')) {
      handleGrantedLoan(open.current, url);
      return false;
    } else if (contains(url, `//${site}/`) && contains(url, 'terms-conditions')) {
      globalThis.openLink?.(url);
      return false;
    } else if (url.startsWith(completionAddress(isRebook)) && /x_result=(?!Completed)/.test(url)) {
      addLogsAndError('Request refused');
    }
    return true;
  };
  return { fields, start, close, onNavigationStateChange };
}
