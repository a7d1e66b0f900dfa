import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { MethodLogo } from '../MethodLogo';

export function ApplePay(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const hasFailed = useAppSelector((state) => selectPaymentMethods(state).applePayError);
  const view = useRef<View>(null);
  const texts = paymentTexts();
  const { scrollTo } = panel;
  useEffect(() => {
    if (hasFailed) scrollTo(view.current);
  }, [hasFailed, scrollTo]);
  return (
    <View ref={view} collapsable={false}>
      <OptionRow
        method="applepay"
        label="Apple Pay"
        badge={texts.NewMethod}
        logo={<MethodLogo of="applePay" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'applepay' && hasFailed && (
        <View style={styles.paypalContainer}>
          <NoticeBox kind="error">{texts.ApplePayErrorMsg}</NoticeBox>
        </View>
      )}
    </View>
  );
}
