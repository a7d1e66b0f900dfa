import { useRef, useState } from 'react';
import { View } from 'react-native';
import { FormKit } from '../../../../common/form/FormKit';
import { useAppStore } from '../../../store/hooks';
import type { BillingInfo } from '../../../store/payment/records';
import { updateBillingInfo } from '../../paymentActions';
import { reportFieldChange } from '../../reportFieldChange';
import { BillingFields } from '../page/billing/BillingFields';
import type { PaymentPanelProps } from '../page/paymentPanel';
import { type PaymentFormValues, usePaymentForm } from '../page/usePaymentForm';

type BillingFormProps = {
  panel: PaymentPanelProps;
  /** Uses the first traveller's e-mail address instead of a stored one. */
  takesTravelerEmail?: boolean;
  /** Returns why the payment method is not available at an address, as the middle of a sentence, or an empty string. */
  getAddressError?: (country: string, state: string) => string;
  methodName?: string;
  /** Called with the valid address, which is already in the store, and with the view at the top of the form. */
  onSubmit: (billing: BillingInfo, form: View | null) => void;
};

/** Used for lenders and wallets. Submitted when the book button is pressed. */
export function BillingForm({ panel, takesTravelerEmail, onSubmit, ...props }: BillingFormProps) {
  const { isCapture, scrollTo } = panel;
  // No account is created here. That would change who is signed in, and with it the page, while the traveller is at the
  // lender's.
  const paymentSettings = { ...panel.paymentSettings, showAccountCreation: false };
  const { dispatch, getState } = useAppStore();
  const top = useRef<View>(null);
  const [refusal, setRefusal] = useState('');

  const submit = ({ billingInfo }: PaymentFormValues) => {
    // Prevents a second loan while the first one is being booked.
    if (getState().airPayment.addLoadingClass) return;
    const { password: _, ...billing } = billingInfo;
    const reason = props.getAddressError?.(billing.country, billing.state) ?? '';
    setRefusal(reason);
    if (reason) {
      scrollTo(top.current);
      return;
    }
    dispatch(updateBillingInfo(billing));
    onSubmit(billing, top.current);
  };
  const { form, places } = usePaymentForm(panel, { takesTravelerEmail, onSubmit: submit });
  return (
    <FormKit form={form} reportField={reportFieldChange} places={places}>
      <View ref={top} collapsable={false} />
      <BillingFields
        {...{ isCapture, paymentSettings }}
        affirmErrorMessage={refusal}
        methodName={props.methodName}
      />
    </FormKit>
  );
}
