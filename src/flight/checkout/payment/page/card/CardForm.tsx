import { View } from 'react-native';
import { FormKit } from '../../../../../common/form/FormKit';
import { useColors } from '../../../../../common/ui/colors';
import { useAppStore } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { type CardDetalils, getcardDataFromStorage } from '../../../billing';
import { selectDue } from '../../../price/ledger';
import { toAmountText } from '../../../price/money';
import { reportFieldChange } from '../../../reportFieldChange';
import { BillingFields } from '../billing/BillingFields';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentPanelProps } from '../paymentPanel';
import { type PaymentFormValues, usePaymentForm } from '../usePaymentForm';
import { CardFields } from './CardFields';

type CardFormProps = PaymentPanelProps & { onSubmit: (values: PaymentFormValues) => void };

export function CardForm({ onSubmit, ...panel }: CardFormProps) {
  const { isCapture, isCcdOnApps, paymentSettings } = panel;
  const store = useAppStore();
  const styles = paymentOptionStyles(useColors());
  const cards = (): CardDetalils[] => {
    const state = store.getState();
    const [first, ...others] = (selectPaymentMethods(state).cardInfo as CardDetalils[] | null) ?? [];
    const amount = toAmountText(selectDue(state));
    if (!first) return [getcardDataFromStorage(amount)];
    return [{ ...first, amount }, ...others.map((card) => ({ ...card, amount: 0 }))];
  };
  const { form, places } = usePaymentForm(panel, { cards, onSubmit });
  return (
    <FormKit form={form} reportField={reportFieldChange} places={places}>
      <View style={styles.cardContainer}>
        <CardFields cardFeeList={paymentSettings.cardFeeList} isCapture={isCapture} />
        <BillingFields {...{ isCapture, isCcdOnApps, paymentSettings }} />
      </View>
    </FormKit>
  );
}
