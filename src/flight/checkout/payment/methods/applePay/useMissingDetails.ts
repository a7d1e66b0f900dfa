import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ignoreWhileRunning } from '../../../../../common/async/ignoreWhileRunning';
import { createFieldPlaces } from '../../../../../common/form/fieldPlaces';
import { addAttribute, logEvent } from '../../../../analytics/logEvent';
import { airHistory } from '../../../../config/airHistory';
import type { FlightThunk } from '../../../../store';
import { useAppDispatch, useAppStore } from '../../../../store/hooks';
import type { BillingInfo } from '../../../../store/payment/records';
import { requireConnection } from '../../agreedTotal';
import { createApplePayBooking } from '../../bookWithMethod';
import { applePayError } from '../../methodActions';
import { checkCharge, type Purchase } from '../../purchase';
import { purchaseState } from '../../purchaseState';

type Details = Pick<BillingInfo, 'address1' | 'city' | 'state' | 'country' | 'postalCode'> & { name: string };

const returnToBookPage = (): void =>
  airHistory.replace({ pathname: '/air/book', search: airHistory.location.search });

function walletDetails(purchase: Purchase | null): Details {
  const { billingInfo, cardInfo } = purchase?.incompletePayment ?? {};
  const { address1 = '', city = '', state = '', country, postalCode = '' } = billingInfo ?? {};
  const name = cardInfo?.accountHolder ?? '';
  return { name, country: country?.toUpperCase() || 'US', address1, city, state, postalCode };
}

const bookWithDetails =
  ({ name, address1, city, state, country, postalCode }: Details): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { purchase } = purchaseState(getState);
    if (!purchase?.incompletePayment) return returnToBookPage();
    // When offline, the form stays open, so that the traveller's input is not lost.
    if (!(await dispatch(requireConnection()))) return;
    const { billingInfo, cardInfo, ...wallet } = purchase.incompletePayment;
    const payload = {
      ...wallet,
      billingInfo: { ...billingInfo, address1, city, state, country, postalCode },
      cardInfo: { ...cardInfo, accountHolder: name },
    };
    addAttribute('applepay_billing_form', true);
    logEvent({ Category: 'airPayment', Action: 'applepay_success', Value: {} });
    dispatch(applePayError(false));
    if (purchase.isRebook || (await dispatch(checkCharge(purchase.due))))
      await dispatch(createApplePayBooking(purchase, payload));
    // Nothing was booked if this page is still open. The payment page shows the reason and the other payment methods. A
    // refused wallet payment cannot be used again.
    if (airHistory.location.pathname === '/air/applePayError') returnToBookPage();
  };

/** Returns the form for the details that the wallet's payment lacks. */
export function useMissingDetails() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [places] = useState(createFieldPlaces);
  const [defaultValues] = useState(() => ({
    billingInfo: walletDetails(purchaseState(getState).purchase),
  }));
  const form = useForm({ mode: 'onBlur', shouldFocusError: false, defaultValues });
  useEffect(() => {
    logEvent({ Category: 'airPayment', Action: 'applepay_missing_details_form_loaded', Value: '' });
  }, []);
  const [onSubmit] = useState(() =>
    ignoreWhileRunning(form.handleSubmit(({ billingInfo }) => dispatch(bookWithDetails(billingInfo)))),
  );
  return { form, places, onSubmit };
}
