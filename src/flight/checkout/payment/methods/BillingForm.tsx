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
  /** The e-mail of the first traveller takes the place of a stored one. */
  takesTravelerEmail?: boolean;
  /** Why nobody at this address can pay in this way: the middle of a sentence, or nothing. */
  refusalOf?: (country: string, state: string) => string;
  methodName?: string;
  /** Gets a right address, which is in the store by then, and the form's place on the page. */
  onSubmit: (billing: BillingInfo, form: View | null) => void;
};

/** The billing address of a lender or a wallet. It is sent when the book button is pressed. */
export function BillingForm({ panel, takesTravelerEmail, onSubmit, ...props }: BillingFormProps) {
  const { isCapture, scrollTo } = panel;
  // An account would change who is signed in, and with that the page, while the traveller is at the lender's.
  const paymentSettings = { ...panel.paymentSettings, showAccountCreation: false };
  const { dispatch, getState } = useAppStore();
  const top = useRef<View>(null);
  const [refusal, setRefusal] = useState('');

  const submit = ({ billingInfo }: PaymentFormValues) => {
    // Nobody borrows a second time while the first loan is being booked.
    if (getState().airPayment.addLoadingClass) return;
    const { password: _, ...billing } = billingInfo;
    const reason = props.refusalOf?.(billing.country, billing.state) ?? '';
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
    <FormKit form={form} report={reportFieldChange} places={places}>
      <View ref={top} collapsable={false} />
      <BillingFields
        {...{ isCapture, paymentSettings }}
        affirmErrorMessage={refusal}
        methodName={props.methodName}
      />
    </FormKit>
  );
}
