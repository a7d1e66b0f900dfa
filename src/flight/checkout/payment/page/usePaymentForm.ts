import { useEffect, useRef, useState } from 'react';
import { type FieldErrors, useForm } from 'react-hook-form';
import { createFieldPlaces } from '../../../../common/form/fieldPlaces';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment, selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import type { BillingInfo } from '../../../store/payment/records';
import type { CardDetalils } from '../../billing';
import { isVerified } from '../../steps';
import { updatePriceForAdditionalServices } from '../methodActions';
import { paymentForm } from '../paymentForm';
import type { PaymentPanelProps } from './paymentPanel';
import { useBookTrigger } from './useBookTrigger';

export type BillingValues = BillingInfo;
export type PaymentFormValues = { cardsInfo?: CardDetalils[]; billingInfo: BillingValues };

/** Returns the paths of all fields with an error, such as "cardsInfo.0.cvvNumber". */
function errorPaths(errors: object, before = ''): string[] {
  return Object.entries(errors).flatMap(([key, error]) => {
    if (!error || typeof error !== 'object') return [];
    return 'type' in error && typeof error.type === 'string'
      ? [before + key]
      : errorPaths(error, `${before}${key}.`);
  });
}

type Options = {
  /** Initial card values, for methods whose form has card fields. */
  cards?: () => CardDetalils[];
  /** Prefills the first traveller's email address instead of the stored billing one. */
  takesTravelerEmail?: boolean;
  onSubmit: (values: PaymentFormValues) => void;
};

/**
 * Form of a payment method that needs a billing address. Starts with previously typed values, reports changes through
 * `collectFormValue`, submits when the book button is pressed, and scrolls to the first error.
 */
export function usePaymentForm(
  { collectFormValue, paymentSettings, scrollTo }: PaymentPanelProps,
  { cards, takesTravelerEmail = true, onSubmit }: Options,
) {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const isSnapshot = useIsSnapshot();
  const [places] = useState(() => createFieldPlaces(scrollTo));
  const [defaultValues] = useState((): PaymentFormValues => {
    const billing = selectPaymentMethods(store.getState()).billingInfo;
    const { typedEmail } = paymentForm(store.getState);
    const { locatorkey, DefaultCountryCode } = selectPayment(store.getState());
    const isStillValid =
      typedEmail?.replacedEmail === paymentSettings.email && typedEmail.locatorkey === locatorkey;
    const typed = isStillValid && typedEmail.email;
    const email = typed || (takesTravelerEmail ? paymentSettings.email : billing?.email);
    // There is no billing address after a sign-out, so the country needs a default.
    const country = billing?.country || DefaultCountryCode;
    const billingInfo = { password: '', ...billing, country, email: email ?? '' } as BillingValues;
    return cards ? { cardsInfo: cards(), billingInfo } : { billingInfo };
  });
  const form = useForm<PaymentFormValues>({ mode: 'onBlur', shouldFocusError: false, defaultValues });

  const latest = useRef({ collectFormValue, paymentSettings });
  useEffect(() => {
    latest.current = { collectFormValue, paymentSettings };
  });
  useEffect(() => {
    const reportValues = () => {
      const { cardsInfo, billingInfo } = form.getValues();
      latest.current.collectFormValue(cardsInfo ?? null, billingInfo);
    };
    reportValues();
    return form.subscribe({
      formState: { values: true },
      callback: ({ name }) => {
        reportValues();
        if (name !== 'billingInfo.email') return;
        const replacedEmail = latest.current.paymentSettings.email;
        const { locatorkey } = selectPayment(store.getState());
        paymentForm(store.getState).typedEmail = {
          email: form.getValues(name),
          replacedEmail,
          locatorkey,
        };
      },
    });
  }, [form, store]);

  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  useEffect(() => {
    const { billingInfo } = selectPaymentMethods(store.getState());
    if (!isReady || !billingInfo || isSnapshot) return;
    void dispatch(updatePriceForAdditionalServices(billingInfo.state, billingInfo.country));
  }, [isReady, isSnapshot, store, dispatch]);

  const showFirstError = async (errors: FieldErrors<PaymentFormValues>) => {
    const first = await places.first(errorPaths(errors));
    if (first) scrollTo(first.view);
  };
  useBookTrigger(() => void form.handleSubmit(onSubmit, showFirstError)());
  return { form, places };
}
