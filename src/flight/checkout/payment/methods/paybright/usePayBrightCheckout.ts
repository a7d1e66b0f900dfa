import { useEffect, useRef, useState } from 'react';
import { useIsStill } from '../../../../../common/ui/stillPage';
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

/** The page shows first that something goes on. */
const SIGNING_MS = 2000;

const setError = (payload: boolean) => ({ type: T.UPDATE_PAYBRIGHT_ERROR, payload });
const contains = (address: string, text: string) => address.indexOf(text) > 0;

/** Signs may come back encoded or not. */
const lettersOf = (text = ''): string => text.replace(/%[\da-f]{2}|\W/gi, '');

/** What the lender's answer adds to the address of the payment page. */
function answeredQuery(address: string): string {
  const [, query = ''] = address.replace('?x_', '&x_').split('?');
  return `?${query}`;
}

/**
 * The checkout at the lender's: what is asked for, where its pages may lead, and what becomes of it. With `isRebook`
 * the lender is asked again, for the changed price of a booking.
 */
export function usePayBrightCheckout(isRebook = false) {
  const { dispatch, getState } = useAppStore();
  const isStill = useIsStill();
  const [fields, setFields] = useState<PayBrightFields | null>(null);
  // The same for every attempt while the form is open.
  const [reference] = useState(() => new Date().toUTCString().replaceAll(' ', ''));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** What the lender is asked for, until it answers. */
  const open = useRef<Purchase>(undefined);

  /** Closes the lender's window, or the wait for it. The traveller may press again. */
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
    if (isStill) return;
    dispatch(setError(false));
    return () => latestClose.current();
  }, [dispatch, isStill]);

  const updateSignature = (billing: BillingInfo, state: FlightState, amount: number) => {
    const setting = selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting;
    if (!setting) return close();
    const asked = payBrightFields(state, billing, { amount, reference, isRebook });
    setFields({ ...asked, x_signature: signatureOf(asked, setting.PayBrightKey) });
  };

  const start = async (billing: BillingInfo) => {
    const purchase = await dispatch(startPurchase('paybright', isRebook));
    if (!purchase) return;
    clearTimeout(timer.current);
    open.current = purchase;
    dispatch(setError(false));
    dispatch(setLoadingClassLoader(true));
    // What changes on the page from here on belongs neither to the loan nor to the booking.
    timer.current = setTimeout(updateSignature, SIGNING_MS, billing, getState(), purchase.due);
  };

  const addLogsAndError = (value: string) => {
    close();
    dispatch(setError(true));
    logEvent({ ...analyticsEvents.payBrightFailure, Value: { value: { value } } });
  };

  /** The payment service hears of the loan before anything is booked with it. */
  const takeLoan = (purchase: Purchase, url: string) => {
    const query = answeredQuery(url);
    const { x_reference = '', x_amount = '', x_gateway_reference: orderNo } = readPageQuery(query);
    const isAsked = lettersOf(x_reference) === lettersOf(fields?.x_reference);
    if (!orderNo || !isAsked || Number(x_amount) !== Number(fields?.x_amount)) {
      addLogsAndError('Another loan');
      return;
    }
    open.current = undefined;
    setFields(null);
    purchase.loan = { orderNo, reference: x_reference, amount: x_amount };
    // The new price is accepted: the fare must not be opened as if nobody had asked.
    void dispatch(
      approvePurchase(purchase, initPayment(query, isRebook ? 'bookingmidscreen' : 'book', true)),
    );
  };

  /** Tells whether the lender's window may go to an address. */
  const onNavigationStateChange = ({ url = '' }: { url?: string }): boolean => {
    const site = globalThis.torvikSetting.ApplicationSettings.PayBrightSite;
    if (!open.current) return !contains(url, 'x_result=');
    if (contains(url, '/InvalidRequest')) addLogsAndError('Invalid request');
    else if (contains(url, '/Error/PhoneNumber')) {
      logEvent({ ...analyticsEvents.payBrightFailure, Value: { value: 'Invalid Phone Number' } });
    } else if (contains(url, 'x_cancle')) addLogsAndError('Request cancelled');
    else if (contains(url, 'x_result=Completed') && contains(url, 'x_message=Success')) {
      takeLoan(open.current, url);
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
