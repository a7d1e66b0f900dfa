import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { createFieldPlaces } from '../../../../../common/form/fieldPlaces';
import { singleFlight } from '../../../../../common/singleFlight';
import { addAttribute, logEvent } from '../../../../analytics/logEvent';
import { airHistory } from '../../../../config/airHistory';
import type { FlightThunk } from '../../../../store';
import { useAppDispatch } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import type { BillingInfo } from '../../../../store/payment/records';
import { bookingLife } from '../../../bookingLife';
import { createApplePayBooking } from '../../creators';
import { applePayError } from '../../methodActions';

type Details = Pick<BillingInfo, 'address1' | 'city' | 'state' | 'country' | 'postalCode'> & { name: string };

const toBookPage = (): void =>
  airHistory.replace({ pathname: '/air/book', search: airHistory.location.search });

/** What the wallet has given already. */
function givenDetails(): Details {
  const { billingInfo, cardInfo } = globalThis.applePayPayload ?? {};
  const { address1 = '', city = '', state = '', country, postalCode = '' } = billingInfo ?? {};
  const name = cardInfo?.accountHolder ?? '';
  return { name, country: country?.toUpperCase() || 'US', address1, city, state, postalCode };
}

/** Books with the wallet's payment and the completed address. */
const bookCompleted =
  ({ name, address1, city, state, country, postalCode }: Details): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const payload = globalThis.applePayPayload;
    if (!payload) return toBookPage();
    Object.assign(payload.billingInfo, { address1, city, state, country, postalCode });
    payload.cardInfo.accountHolder = name;
    addAttribute('applepay_billing_form', true);
    logEvent({ Category: 'airPayment', Action: 'applepay_success', Value: {} });
    dispatch(applePayError(false));
    // The wallet was opened before this page asked for the consent.
    const life = bookingLife(getState);
    const { isMobileConsent } = selectPaymentMethods(getState());
    if (life.noted) life.noted = { ...life.noted, fields: { ...life.noted.fields, isMobileConsent } };
    await dispatch(createApplePayBooking(false, payload, life.isWalletRebook));
    // A payment that was refused is spent. The payment page tells why, and has the other ways to pay.
    if (airHistory.location.pathname === '/air/applePayError') toBookPage();
  };

/** The form for what a wallet's payment lacks. */
export function useMissingDetails() {
  const dispatch = useAppDispatch();
  const [places] = useState(createFieldPlaces);
  const [defaultValues] = useState(() => ({ billingInfo: givenDetails() }));
  const form = useForm({ mode: 'onBlur', shouldFocusError: false, defaultValues });
  useEffect(() => {
    logEvent({ Category: 'airPayment', Action: 'applepay_missing_details_form_loaded', Value: '' });
  }, []);
  const [onSubmit] = useState(() =>
    singleFlight(form.handleSubmit(({ billingInfo }) => dispatch(bookCompleted(billingInfo)))),
  );
  return { form, places, onSubmit };
}
