import { Text, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { selectDue } from '../../../price/ledger';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { BillingForm } from '../BillingForm';
import { MethodLogo } from '../MethodLogo';
import { PayBrightView } from './PayBrightView';
import { PayBrightWindow } from './PayBrightWindow';
import { usePayBrightCheckout } from './usePayBrightCheckout';

function PayBrightForm(panel: PaymentPanelProps) {
  const checkout = usePayBrightCheckout();
  return (
    <>
      <BillingForm panel={panel} onSubmit={(billing) => void checkout.start(billing)} />
      <PayBrightWindow checkout={checkout} />
    </>
  );
}

/** Payment option for instalments, arranged on the lender's own site. */
export function PayBrightPay(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const amountDue = useAppSelector(selectDue);
  const setting = useAppSelector(
    (state) => selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting,
  );
  const texts = paymentTexts();
  if (!setting?.IsPayBrightEnable) return null;
  return (
    <>
      <OptionRow
        method="paybright"
        label={texts.PayBrighteasyinstallments}
        logo={<MethodLogo of="paybright" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'paybright' && (
        <View style={styles.payBrightContainer}>
          <Text style={[styles.text, styles.bold]}>{texts.PayBrightBuyNowMessage}</Text>
          <Text style={styles.text}>{texts.PayBrightZentaroMessage}</Text>
          <PayBrightView amount={amountDue} />
          <NoticeBox kind="info">{texts.PaybrightEnterBillingAddressMessage}</NoticeBox>
          <PayBrightForm {...panel} />
        </View>
      )}
    </>
  );
}
