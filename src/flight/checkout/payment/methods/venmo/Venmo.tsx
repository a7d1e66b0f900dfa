import { Text, View } from 'react-native';
import { inQuotes } from '../../../../../common/text/language';
import { useColors } from '../../../../../common/ui/colors';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { submitValidation } from '../allowedRegions';
import { BillingForm } from '../BillingForm';
import { MethodFailure } from '../MethodFailure';
import { MethodLogo } from '../MethodLogo';
import { payWithVenmo } from './payWithVenmo';

function VenmoForm({ panel, merchant }: { panel: PaymentPanelProps; merchant: string | undefined }) {
  const dispatch = useAppDispatch();
  return (
    <BillingForm
      panel={panel}
      getAddressError={submitValidation}
      methodName="Venmo"
      onSubmit={() => void dispatch(payWithVenmo(merchant))}
    />
  );
}

/** The book button opens the Venmo app, and the approval there sends the booking. */
export function Venmo(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const { venmoError, paymentMethodSettings } = useAppSelector(selectPaymentMethods);
  const setting = paymentMethodSettings?.BrainTreeSetting;
  const texts = paymentTexts();
  if (!setting) return null;
  return (
    <>
      <OptionRow
        method="venmo"
        label="Venmo"
        badge={texts.NewMethod}
        logo={<MethodLogo of="venmo" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'venmo' && (
        <View style={styles.paypalContainer}>
          <MethodFailure text={venmoError} scrollTo={panel.scrollTo} />
          <Text style={[styles.text, styles.bold]}>{texts.VenmoEasy}</Text>
          <Text style={styles.text}>
            {`${texts.VenmoBillingFirst} ${inQuotes(texts.ConfirmAndBook)} ${texts.VenmoButton}`}
          </Text>
          <Text style={styles.note}>{texts.VenmoNeedsApp}</Text>
          <VenmoForm panel={panel} merchant={setting.MerchantIdentifier} />
        </View>
      )}
    </>
  );
}
