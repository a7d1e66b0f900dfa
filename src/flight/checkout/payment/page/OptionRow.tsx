import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { RadioMark } from '../../../../common/ui/Choices';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import type { PaymentMethod } from '../../../store/payment/records';
import { paymentOptionStyles } from './paymentOptionStyles';
import type { PaymentPanelProps } from './paymentPanel';

type OptionRowProps = Pick<PaymentPanelProps, 'selectedPaymentOption' | 'onPaymentOptionChange'> & {
  method: PaymentMethod;
  label: string;
  badge?: string;
  logo?: ReactNode;
};

/** Row of a payment method. The form of the selected method follows its row. */
export function OptionRow({ method, label, badge, logo, ...chooser }: OptionRowProps) {
  const styles = paymentOptionStyles(useColors());
  const isChosen = chooser.selectedPaymentOption === method;
  return (
    <PressArea
      role="radio"
      aria-checked={isChosen}
      accessibilityLabel={label}
      onPress={() => chooser.onPaymentOptionChange(method)}
      style={styles.paymentOptionHead}
      testID={`payment-option-${method}`}
    >
      <RadioMark isChosen={isChosen} size={16} dotSize={10} />
      <Text style={styles.radioButtonLabel}>{label}</Text>
      {Boolean(badge) && <Text style={styles.venmotooltipBg}>{badge}</Text>}
      {logo}
    </PressArea>
  );
}
