import { useReducer } from 'react';
import { Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '../../../../common/ui/colors';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import type { PaymentMethod } from '../../../store/payment/records';
import { paymentTexts } from '../../paymentTexts';
import { managePayMethod } from '../methodActions';
import { methodPanels } from './methodPanels';
import { PaymentSeals } from './PaymentSeals';
import { paymentOptionStyles } from './paymentOptionStyles';
import type { PaymentPanelProps } from './paymentPanel';
import { useOfferedMethods } from './useOfferedMethods';
import { useTypedValues } from './useTypedValues';

type PaymentOptionsProps = Pick<
  PaymentPanelProps,
  'isCapture' | 'isCcdOnApps' | 'paymentSettings' | 'scrollTo'
>;

const LockIcon = ({ color }: { color: string }) => (
  <Svg width={10} height={12} viewBox="0 0 20 24" aria-hidden>
    <Path d="M2 10H18V23H2Z" fill={color} />
    <Path d="M5 10V7A5 5 0 0 1 15 7V10" stroke={color} strokeWidth={2.5} fill="none" />
  </Svg>
);

export function PaymentOptions(props: PaymentOptionsProps) {
  const { isCapture = false, isCcdOnApps } = props;
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const texts = paymentTexts();
  const selectedPaymentOption = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const offered = useOfferedMethods(isCcdOnApps);
  const { collectFormValue, saveInfo } = useTypedValues(isCapture);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const onPaymentOptionChange = (method: PaymentMethod) => {
    saveInfo();
    dispatch(managePayMethod(method));
    // Renders at once, because the store notifies its screens late. Anything typed until then would be lost with the
    // old form.
    redraw();
    logEvent({ ...analyticsEvents.paymentOptionSelect, Label: method });
  };
  const panel = { ...props, selectedPaymentOption, onPaymentOptionChange, collectFormValue };
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.headTitle}>
          {texts.CreditCardInformation}
        </Text>
        <View style={styles.secured}>
          <LockIcon color={colors.success} />
          <Text style={styles.headerTextNew}>{texts.SecuredTransaction}</Text>
        </View>
      </View>
      <View role="radiogroup" aria-label={texts.CreditCardInformation}>
        {offered.map((method) => {
          const Panel = methodPanels[method]?.();
          return Panel && <Panel key={method} {...panel} />;
        })}
      </View>
      <PaymentSeals />
    </View>
  );
}
