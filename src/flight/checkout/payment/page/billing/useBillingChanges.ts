import { useCallback, useEffect, useRef } from 'react';
import { useFormContext } from 'react-hook-form';
import { callNoteAPI } from '../../../../analytics/abandonment';
import { useAppDispatch } from '../../../../store/hooks';
import { paymentTexts } from '../../../paymentTexts';
import { updatePriceForAdditionalServices } from '../../methodActions';
import type { PaymentFormValues } from '../usePaymentForm';
import { validateEmail, validatePhoneNumber } from './billingFieldRules';

const SECOND_HALF_MS = 100;
const emptied = { shouldValidate: true, shouldTouch: true };
const rules = { phone: validatePhoneNumber, email: validateEmail };

export function useBillingChanges() {
  const dispatch = useAppDispatch();
  const { setValue, getValues } = useFormContext<PaymentFormValues>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Clears the rest of the address, which belongs to the previous country. */
  const onCountryChange = (country: string) => {
    if (!country) return;
    setValue('billingInfo.address1', '', emptied);
    setValue('billingInfo.city', '', emptied);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setValue('billingInfo.state', '', emptied);
      setValue('billingInfo.postalCode', '', emptied);
    }, SECOND_HALF_MS);
  };

  /**
   * Records a new phone number or e-mail address, in case the traveller leaves the checkout. Card data is not included.
   */
  const validateAndCallNoteAPI = (field: keyof typeof rules, value: string) => {
    if (rules[field](value, paymentTexts())) return;
    const { password: _, ...billingInfo } = getValues('billingInfo');
    void dispatch(callNoteAPI('air/payment', value, field, { billingInfo }));
  };

  const updatePrice = useCallback(
    (state: string, country: string) => void dispatch(updatePriceForAdditionalServices(state, country)),
    [dispatch],
  );
  return { onCountryChange, validateAndCallNoteAPI, updatePrice };
}
