import { useEffect, useRef } from 'react';
import { useFormContext } from 'react-hook-form';
import { FormField } from '../../../../../common/form/FormField';
import { normalizeAlphaNumericWithSpace } from '../../../../../common/form/normalisers';
import { BILLING_STATE, stateChoices } from '../../../../../common/tables/states';
import { paymentTexts } from '../../../paymentTexts';
import type { PaymentFormValues } from '../usePaymentForm';
import { validateState } from './billingFieldRules';
import { regionWords } from './regionWords';

const hasStateList = (country: string): country is keyof typeof BILLING_STATE => country in BILLING_STATE;

type StateFieldProps = {
  billingCountry: string;
  /** Despite the name, true means that a state is required in the US and Canada only. */
  isStateMandatory: boolean;
  isCapture?: boolean;
  updatePriceForAdditionalServices?: (state: string, country: string) => void;
};

/** Picker for countries whose states are known, otherwise a text input. */
export function StateField({ billingCountry, isStateMandatory, isCapture, ...props }: StateFieldProps) {
  const texts = paymentTexts();
  const { setValue } = useFormContext<PaymentFormValues>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onChange = (state: string) => {
    if (state) props.updatePriceForAdditionalServices?.(state, billingCountry);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setValue('billingInfo.state', state, { shouldValidate: true, shouldTouch: true });
    }, 1);
  };
  const { label, choose, missing } = regionWords(billingCountry, texts);
  const field = {
    name: 'billingInfo.state',
    isNarrow: true,
    hideErrorMessage: true,
    isCapture,
    validate: (state: string) => validateState(state, isStateMandatory, billingCountry, texts) && missing,
  };
  if (!hasStateList(billingCountry)) {
    const isNeeded = Boolean(validateState('', isStateMandatory, billingCountry, texts));
    return (
      <FormField
        {...field}
        fieldType="input"
        label={`${texts.StateLabel1}${isNeeded ? ' *' : ''}`}
        meta={{ keyboardType: 'default', normalize: normalizeAlphaNumericWithSpace, onChange }}
      />
    );
  }
  const options = [{ value: '', text: choose }, ...stateChoices(billingCountry)];
  return <FormField {...field} fieldType="select" label={label} meta={{ options, onChange }} />;
}
